namespace Marivel.Host;

/// <summary>What a window shows already. Only the rest of a frame is brought into it.</summary>
public sealed class Shown
{
    private bool isStale = true;
    private SKRectI[] over = [];

    /// <summary>Whether the canvas of the next frame still holds the one before.</summary>
    public bool IsHeld { get; set; }

    /// <summary>The parts of the canvas that the last frame has drawn. None if the window shows it already.</summary>
    public IReadOnlyList<SKRectI> Parts { get; private set; } = [];

    /// <summary>All of the next frame is drawn, whatever has changed.</summary>
    public void Forget() => isStale = true;

    /// <param name="changes">Where the picture differs from the one before.</param>
    /// <param name="flakes">Where something will be drawn over the picture.</param>
    /// <returns>Where the canvas needs the picture anew.</returns>
    internal IReadOnlyList<SKRectI> Change(IReadOnlyList<SKRectI> changes, IReadOnlyList<SKRectI> flakes, SKSizeI size)
    {
        IReadOnlyList<SKRectI> stale = [.. changes, .. over];
        over = [.. flakes];
        if (isStale || (stale.Count + over.Length > 0 && !IsHeld))
            Parts = stale = [SKRectI.Create(size)];
        else
            Parts = [.. stale, .. over];
        isStale = false;
        return stale;
    }
}
