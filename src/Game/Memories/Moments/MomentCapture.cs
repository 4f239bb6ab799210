using Marivel.Look.Drawing;

namespace Marivel.Game.Memories;

/// <summary>Photographs memories one after the other, each as soon as everything on the stage is dressed and painted.</summary>
public sealed class MomentCapture : Component
{
    public const float Shape = 4f / 3;

    public static readonly SKSizeI Size = new(1080, 810);

    private readonly Queue<Wanted> waiting = [];
    private readonly HashSet<string> underWay = [];

    public required MomentsCreator Creator { get; init; }

    /// <summary>Pixels of a memory's photograph for one of the game's pictures.</summary>
    internal static float ScaleOf(NMomentLayout layout) => Size.Width / (layout.Background.Width * Iso.PixelsPerUnit);

    /// <summary>Takes the picture that is known by a key, unless that is under way.</summary>
    /// <param name="done">Told whether it is on disk.</param>
    public void CaptureMoment(CustomizedMomentData moment, string key, Action<bool>? done = null)
    {
        if (!underWay.Add(key))
            return;
        waiting.Enqueue(new(moment, key, done));
        if (waiting.Count == 1)
            Start(TakeAll());
    }

    /// <summary>What somebody waits for, such as the photo of an evening, can't be taken again another day.</summary>
    protected override void OnQuit()
    {
        foreach (var next in waiting.Where(static each => each is { Done: not null, IsTaken: false }))
        {
            Creator.LoadMoment(next.Moment);
            Take(next);
        }
    }

    private IEnumerator<Wait> TakeAll()
    {
        while (waiting.TryPeek(out var next))
        {
            // By itself, so that a memory that can't be shown costs neither the next one nor those who wait for it.
            yield return Start(TakeWhenReady(next));
            Creator.ClearAll();
            if (!next.IsTaken)
                End(next, isWritten: false);
            waiting.Dequeue();
        }
    }

    private IEnumerator<Wait> TakeWhenReady(Wanted next)
    {
        Creator.LoadMoment(next.Moment);
        yield return Wait.Until(Creator.IsReady);
        Take(next);
    }

    private void Take(Wanted next)
    {
        using var picture = Creator.Photograph();
        SystemPicture.WriteTextureFile(next.Key, picture, isWritten => End(next, isWritten));
        next.IsTaken = true;
    }

    private void End(Wanted next, bool isWritten)
    {
        underWay.Remove(next.Key);
        next.Done?.Invoke(isWritten);
    }

    private sealed record Wanted(CustomizedMomentData Moment, string Key, Action<bool>? Done)
    {
        /// <summary>It only has to be written.</summary>
        public bool IsTaken { get; set; }
    }
}
