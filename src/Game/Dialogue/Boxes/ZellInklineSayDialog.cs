namespace Marivel.Game.Dialogue;

/// <summary>Makes a speech box lively, for pets and songs: the letters spring into place, and whoever speaks bobs along with them.</summary>
public sealed class ZellInklineSayDialog : Component
{
    private const float LetterSeconds = 0.3f;

    /// <summary>How far they stretch, and how often in a second.</summary>
    private const float Stretch = 0.02f, Pace = 4;

    private ZellSayDialog Dialog => Get<ZellSayDialog>()!;

    protected override void OnCreate() => Dialog.StoryText.SpringSeconds = LetterSeconds;

    protected override void OnFrame()
    {
        var portrait = Get<DialogActivityCharacter>()!.Portrait;
        portrait.Pivot = new Vector2(0.5f, 1);
        var stretch = Dialog.IsWriting ? Stretch * MathF.Sin((float)Time.Game * Pace * MathF.Tau) : 0;
        portrait.Scale = new Vector2(1 - stretch, 1 + stretch);
    }
}
