using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Dialogue;

/// <summary>The cardboard theatre around every play: boards, curtains and light, those who play, and the couple in the first row.</summary>
public sealed partial class Theatre : NSceneObject, ISpokenOnStage
{
    private static readonly FocusSettings close = new(44) { PositionAxis = FocusAxis.X | FocusAxis.Y };

    /// <summary>Where the camera looks at those it goes to.</summary>
    private const float Faces = 0.95f;

    private readonly PlayStage stage = new();
    private readonly List<StageActor> actors = [];
    private readonly Canvas row = DialogCharacterController.Make();
    private readonly Canvas wayHome;
    private SKRect frame;
    private bool isClose, isTold;

    public Theatre() => wayHome = GoingHome.Make("LeavePlay", GoHome, way =>
    {
        if (isTold || NarrativeAssets.LastFlowchart is not { IsTalking: true })
            GoHome();
        else
            way.Ask();
    });

    /// <summary>Whether all have bowed. Then everybody has time for a word.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Null while nobody speaks who can be seen.</summary>
    internal StageSpeaker? Speaker { get; private set; }

    StageSpeaker? ISpokenOnStage.Speaker => Speaker;

    public override void OnSceneLoadEnd(NSceneController scene)
    {
        Owner.Add(stage);
        Scenes.Add(row);
        Scenes.Add(wayHome);
        foreach (var controller in scene.GeneratedActivityControllers)
            Join(controller);
        scene.Joined.Add(Join);
        Fit();
        if (scene.FocusedActivity?.Get<StageActor>() is not { } first)
            return;
        first.Take(ScreenAlign.Center, walks: false);
        stage.Light(first.Goal.X);
    }

    public override bool StopAutomaticDiaries() => true;

    /// <summary>Lets somebody do what goes with their line, and everybody turn to them.</summary>
    internal void Direct(string speaker, Manner manner)
    {
        foreach (var leaving in actors.Where(static each => each.IsLeaving))
            leaving.Leave();
        var how = manner.Stage!;
        Speaker = row.Get<DialogCharacterController>()!.Speak(speaker, manner.Face);
        var actor = actors.Find(each => each.Actor.Character?.Speaker == speaker);
        if (actor is not null)
        {
            if (how.Place != ScreenAlign.None || !actor.IsOnStage)
                actor.Take(how.Place == ScreenAlign.None ? ScreenAlign.Center : how.Place, how.Enters);
            actor.Speak(how, manner.Face);
            foreach (var other in actors.Where(each => each != actor))
            {
                if (how.IsAlone)
                    other.Leave();
                else
                    other.ListenTo(actor.Goal.X);
            }
            Speaker = new StageSpeaker(actor.Actor, actor.Side, () => Camera.Main.ScreenPoint(actor.Goal).X);
            stage.Light(actor.Goal.X);
        }
        else
        {
            stage.Light(null);
        }
        Look(how.IsClose ? actor : null);
    }

    protected override void OnFrame()
    {
        if (frame != NGameManager.Frame)
            Fit();
        if (IsOver && Speaker is not null && NarrativeAssets.LastFlowchart is not { IsTalking: true })
            FallSilent();
    }

    protected override void OnDestroy()
    {
        NarrativeAssets.StopAllBlocksInLastFlowcharts();
        NarrativeAssets.ResetAllActiveSayDialogs();
        row.Destroy();
        wayHome.Destroy();
    }

    private static void GoHome()
    {
        NarrativeAssets.StopAllBlocksInLastFlowcharts();
        NSceneManager.ChangeToScene(NSceneData.House);
    }

    /// <summary>Nobody cheers or bows for ever.</summary>
    private void FallSilent()
    {
        Speaker = null;
        foreach (var actor in actors)
            actor.ListenTo(0);
    }

    private void Fit() => stage.Fit(frame = NGameManager.Frame);

    /// <summary>Parts are known to the talk by whoever plays them today.</summary>
    private void Join(NActivityController controller)
    {
        if (controller is NWispActorPetActivityController pet)
            Invite(pet);
        if (controller is not NActorActivityController { Owner: Figure, Data: NCharacterActivityData activity })
            return;
        var actor = new StageActor();
        controller.Owner.Add(actor);
        actors.Add(actor);
        if (activity.Role is { } role && NarrativeAssets.GetActiveFlowchart(activity.FlowchartId) is { } talk && talk.GetOwnVariable(role) is not null)
            talk.SetVariable(role, '=', $"{activity.Id}");
    }

    /// <summary>One of the player's pets; who has none is not visited by any.</summary>
    private static void Invite(NWispActorPetActivityController stranger)
    {
        var pets = PetStoreHelper.GetPets();
        stranger.Owner.Active = pets.Count > 0;
        stranger.Owner.Position = new Vector2(NGameManager.Frame.Left - 1, 0);
        if (pets.Count > 0)
            stranger.SetPetData(pets[Device.Current.Random.Next(pets.Count)]);
    }

    /// <summary>Goes to somebody, or back to where everything is seen.</summary>
    private void Look(StageActor? actor)
    {
        if (Zell.CameraDrag is not { Settings: { } whole } view)
            return;
        if (actor is not null)
            view.FocusSmoothly(close, new Vector2(actor.Goal.X, Faces));
        else if (isClose)
            view.FocusSmoothly(close with { FOV = whole.FOV }, whole.Position);
        isClose = actor is not null;
    }
}
