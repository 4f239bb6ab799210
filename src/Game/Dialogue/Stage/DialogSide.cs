using Marivel.Game.People;
using Marivel.Look.Kit;

namespace Marivel.Game.Dialogue;

/// <summary>Whoever speaks on a stage.</summary>
/// <param name="Side">Where their name stands; null for where names always do.</param>
/// <param name="X">Where they are seen on the screen just now.</param>
internal sealed record StageSpeaker(NActorActivityController Actor, ScreenAlign? Side, Func<float> X);

/// <summary>Knows who speaks on a stage.</summary>
internal interface ISpokenOnStage
{
    StageSpeaker? Speaker { get; }
}

/// <summary>Lets a speech box point at whoever speaks on a stage, with their name on their side and in their colour.</summary>
internal sealed class DialogSide : Component
{
    private const float Aside = 32, Above = -38;

    /// <summary>Beside the couple in the first row, whose names these aren't.</summary>
    private const float BesideFirstRow = 270;

    public required ZellSayDialog Dialog { get; init; }

    /// <summary>Everything that comes up with what is said.</summary>
    public required Control Box { get; init; }

    public required SpeechTip Tip { get; init; }

    private static StageSpeaker? Speaker => Scenes.FindAll<ISpokenOnStage>().Select(static stage => stage.Speaker).FirstOrDefault(static speaker => speaker is not null);

    protected override void OnEnable()
    {
        ZellSayDialog.OnCharacterSetup.Add(SetDialogSide);
        SetDialogSide();
    }

    protected override void OnDisable() => ZellSayDialog.OnCharacterSetup.Remove(SetDialogSide);

    protected override void OnFrame()
    {
        if (Tip.Active && Speaker is { } speaker)
            Tip.Place = Place.On(Part(speaker.X()), 0, 0, -SpeechTip.Tall / 2);
    }

    /// <summary>Left is the screen's left, whichever way people read.</summary>
    private void SetDialogSide()
    {
        var speaker = Speaker;
        Dialog.SetNameBackgroundColor(speaker?.Actor);
        Tip.Active = speaker is not null;
        Dialog.NamePlate.Place = speaker?.Side switch
        {
            null => Place.TopLeft(Aside, Above),
            ScreenAlign.Center => Place.On(0.62f, 0),
            ScreenAlign.Left when !Screen.RightToLeft => Place.TopLeft(BesideFirstRow, Above),
            ScreenAlign.Right when Screen.RightToLeft => Place.TopLeft(BesideFirstRow, Above),
            _ => Place.TopRight(BesideFirstRow, Above),
        };
    }

    /// <summary>Of the box's width, from where lines begin.</summary>
    private float Part(float x)
    {
        var part = Math.Clamp((x - Box.OnScreen.Left) / Math.Max(1, Box.OnScreen.Width), 0.05f, 0.95f);
        return Screen.RightToLeft ? 1 - part : part;
    }
}
