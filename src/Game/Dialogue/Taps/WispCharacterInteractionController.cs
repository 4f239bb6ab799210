using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Dialogue;

/// <summary>A tap on a person or pet: they say something that fits what they are doing.</summary>
public class WispCharacterInteractionController : NInteractionControllerBase
{
    private const float SecondsBetweenTaps = 0.5f, SecondsOfInvitation = 0.35f, HopSeconds = 0.4f;
    private static readonly PerRun<LastPet> lastPet = new(static () => new LastPet());
    private static readonly Vector2 hop = new(-0.05f, 0.1f);
    private readonly TapGuard taps = new(SecondsBetweenTaps);

    /// <summary>The pet that was tapped last.</summary>
    public static PetStoredData? ClickedPetData => lastPet.Value.Data;

    /// <summary>Runs this block instead of the activity's own.</summary>
    public string InitBlockName { get; init; } = "";

    /// <summary>Whether a block of its own runs once when it appears.</summary>
    public bool CallStartBlock { get; init; }

    public string StartBlockName { get; init; } = "Start";

    private CharacterThoughtBalloon? Balloon => Owner.Find<CharacterThoughtBalloon>(inactiveToo: true);

    private static EventRoomManager? Dates => EventRoomManager.Instance;

    public override void Init()
    {
        base.Init();
        // What has only just come can't be meant.
        taps.Accepts();
        if (CallStartBlock)
            BeginStartBlock();
    }

    public override void OnPointerClick(PointerEvent touch)
    {
        if (!Narrative.TutorialManager.Finished(Narrative.TutorialKeys.TutorialEnded) || Dates is { IsEventRoomLoaded: true, EventState: not EventStates.Finished })
        {
            // A talk would cut off that of the first day, or of the evening.
            Owner.Punch(hop, HopSeconds);
            return;
        }
        if (!taps.Accepts())
            return;
        if (ZellSayDialog.IsTalkOpen || !IsQuiet)
        {
            // They have noticed, but let others finish.
            Owner.Punch(hop, HopSeconds);
            return;
        }
        Get<NWispActorPetActivityController>()?.ResetCharacterName();
        if (Balloon is null)
        {
            CallFlowChart();
        }
        else
        {
            if (Zell.PopUp.IsAnyPopupOpen() && EventRoomManager.State == EventStates.Idle)
                return;
            Reply = Start(Launch());
        }
        if (Dates?.LoadedRoomName is { } room)
            Report(room, ActivityName);
    }

    /// <summary>Says the activity's block.</summary>
    public virtual void CallFlowChart()
    {
        if (Flowchart is not null)
        {
            if (Dates is { EventState: not EventStates.Idle, LoadedRoomName: { } room })
                Report(ActivityName, "EventRoom_" + room);
            CountForQuests();
        }
        CallFlowChart(BlockToCall());
    }

    /// <summary>Shows or hides what waits to be talked about.</summary>
    public void CheckThoughtBalloon()
    {
        if (Balloon is { IsInteractable: true } balloon && Flowchart is not null && Flowchart.HasBlock(ActivityName)
            && (balloon.ThoughtBalloonType != EThoughtBalloon.Dialog || EventRoomManager.State == EventStates.Triggered))
            balloon.TriggerThoughtBalloon();
    }

    /// <summary>Gives a balloon of one kind another meaning.</summary>
    /// <param name="miniGame">Only balloons of this minigame are meant.</param>
    public void OverrideMiniGameThoughBalloon(EThoughtBalloon currentBalloonType, EThoughtBalloon newBalloonType, string? miniGame, bool shouldHide, bool activateInteraction)
    {
        if (Balloon is not { } balloon || balloon.ThoughtBalloonType != currentBalloonType)
            return;
        if (currentBalloonType == EThoughtBalloon.MiniGame && balloon.SelectedMiniGame is { } selected && selected != miniGame)
            return;
        balloon.SetupThoughtBalloon(newBalloonType, null);
        if (shouldHide)
            balloon.HideThoughtBalloon();
        if (activateInteraction)
            balloon.UpdateInteractionInSaveManager();
    }

    /// <summary>Whether they have something to tell before they invite to anything.</summary>
    protected virtual bool HasNews() => false;

    protected virtual void BeginStartBlock() => After(0, () => Flowchart?.ExecuteBlock(StartBlockName));

    protected override void OnEnable() => CheckThoughtBalloon();

    protected override void OnFirstFrame() => CheckThoughtBalloon();

    private static void Report(string eventName, string characterName) =>
        MVAnalytics.Send("Event_Character_Tapped", new() { ["Event_Name"] = eventName, ["Character_Name"] = characterName });

    private string BlockToCall()
    {
        var own = InitBlockName == "" ? ActivityName : InitBlockName;
        return Flowchart?.HasBlock(own) ?? false ? own : "Init";
    }

    private void CountForQuests()
    {
        if (Get<NWispActorPetActivityController>() is { } pet)
        {
            lastPet.Value.Data = pet.PetData;
            Deeds.Done.Raise(Quest.TalkToPet);
        }
        else if (Get<NWispActorActivityController>()?.CharacterName == GivenNames.Partner)
        {
            Deeds.Done.Raise(Quest.TalkToPartner);
        }
    }

    /// <summary>An invitation gets a moment to be seen before it is accepted.</summary>
    private IEnumerator<Wait> Launch()
    {
        var isDating = Dates is { IsEventRoomLoaded: true };
        yield return Dates?.HavePreLoadedEventRoom() == true && !isDating ? Wait.Seconds(SecondsOfInvitation) : Wait.EndOfFrame;
        if ((Zell.PopUp.IsAnyPopupOpen() && !isDating) || ZellSayDialog.IsTalkOpen || Balloon is not { } balloon)
            yield break;
        if (HasNews())
        {
            CallFlowChart();
            yield break;
        }
        var invites = balloon.Balloon.IsActive;
        balloon.Interact();
        if (balloon.ThoughtBalloonType == EThoughtBalloon.Date)
            Dates?.CallPreLoadedRoom();
        else if (balloon.ThoughtBalloonType == EThoughtBalloon.Dialog || !invites)
            CallFlowChart();
    }

    private sealed class LastPet
    {
        public PetStoredData? Data { get; set; }
    }
}
