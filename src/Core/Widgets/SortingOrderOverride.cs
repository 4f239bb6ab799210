namespace Marivel.Core;

/// <summary>Puts an outline above what it surrounds.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class SortingOrderOverride : Component
{
    public required Sprite Outline { get; init; }

    public required Sprite Fill { get; init; }

    protected override void OnEnable() => (Outline.Order, Fill.Order) = (20, 19);
}
