using Marivel.Look.Kit;

namespace Marivel.Game.Dialogue;

/// <summary>Makes a speech box lively, for pets and songs: the letters spring into place, and whoever speaks bobs along with them.</summary>
public sealed class ZellInklineSayDialog : Component
{
    private const float LetterSeconds = 0.3f;

    /// <summary>How far they stretch, how often in a second, and how soon they come to rest.</summary>
    private const float Stretch = 0.02f, Pace = 2.8f, RestSeconds = 0.25f;

    private Vector2 size;
    private float zeal;

    public required ZellSayDialog Dialog { get; init; }

    public required Bust Portrait { get; init; }

    protected override void OnCreate()
    {
        Dialog.StoryText.SpringSeconds = LetterSeconds;
        size = Portrait.Scale;
        Portrait.Pivot = new Vector2(0.5f, 1);
        Portrait.Place = Place.Bottom();
    }

    protected override void OnFrame()
    {
        zeal = Dialog.IsWriting ? 1 : Math.Max(0, zeal - Time.Delta / RestSeconds);
        var stretch = zeal * Stretch * (float)Math.Sin(Time.Game * Pace * Math.Tau);
        Portrait.Scale = size * new Vector2(1 - stretch, 1 + stretch);
    }
}
