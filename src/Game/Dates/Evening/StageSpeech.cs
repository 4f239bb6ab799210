using Marivel.Game.Dialogue;
using Marivel.Game.People;

namespace Marivel.Game.Dates;

/// <summary>Lets those who speak on a date do it on the stage: with the line's face and a little hop, while everybody looks at each other.</summary>
internal sealed class StageSpeech(EventRoomDisplay stage) : Component, ISpokenOnStage
{
    private const float HopSeconds = 0.35f;

    private static readonly Vector2 hop = new(-0.03f, 0.08f);

    public StageSpeaker? Speaker =>
        stage.Room.Parent is DateStage { IsSeen: true }
        && Scenes.Find<ZellSayDialog>() is { ZellCharacter: { } character }
        && stage.Find(character.Name) is { } figure
        && figure.Get<NActorActivityController>() is { } actor
            ? new StageSpeaker(actor, null, () => Camera.Main.ScreenPoint(figure.WorldPosition).X)
            : null;

    /// <summary>Nobody speaks any more.</summary>
    public void Rest()
    {
        foreach (var figure in stage.Figures)
        {
            figure.Expression = null;
            figure.Gaze = null;
        }
    }

    protected override void OnEnable() => ZellSayDialog.OnCharacterSetup.Add(Speak);

    protected override void OnDisable() => ZellSayDialog.OnCharacterSetup.Remove(Speak);

    private void Speak()
    {
        if (Scenes.Find<ZellSayDialog>() is not { ZellCharacter: { } character, Face: var face } || stage.Find(character.Name) is not { } speaker)
            return;
        foreach (var figure in stage.Figures)
        {
            figure.Expression = null;
            figure.Gaze = Gaze.Ahead;
        }
        speaker.Expression = face;
        speaker.Punch(hop, HopSeconds);
    }
}
