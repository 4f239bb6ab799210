using Marivel.Look.Drawing;

namespace Marivel.Game.Memories;

/// <summary>Photographs memories one after the other, each as soon as everything on the stage is dressed and painted.</summary>
public sealed class MomentCapture : Component
{
    public const float Shape = 4f / 3;

    public static readonly SKSizeI Size = new(1080, 810);

    private readonly Queue<(CustomizedMomentData Moment, Action<SKImage> Taken)> waiting = [];

    public required MomentsCreator Creator { get; init; }

    /// <summary>Pixels of a memory's photograph for one of the game's pictures.</summary>
    internal static float ScaleOf(NMomentLayout layout) => Size.Width / (layout.Background.Width * Iso.PixelsPerUnit);

    /// <param name="taken">Gets the picture, which is gone when it returns.</param>
    public void CaptureMoment(CustomizedMomentData moment, Action<SKImage> taken)
    {
        waiting.Enqueue((moment, taken));
        if (waiting.Count == 1)
            Start(TakeAll());
    }

    private IEnumerator<Wait> TakeAll()
    {
        while (waiting.TryPeek(out var next))
        {
            Creator.LoadMoment(next.Moment);
            yield return Wait.Until(Creator.IsReady);
            using (var picture = Creator.Photograph())
                Guard.Call(() => next.Taken(picture));
            Creator.ClearAll();
            waiting.Dequeue();
        }
    }
}
