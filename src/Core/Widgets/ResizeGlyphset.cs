namespace Marivel.Core;

/// <summary>Lets the board behind a text grow and shrink with it.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class ResizeGlyphset : Component
{
    private float baseHeight;
    private float oldHeight;
    private float newHeight;

    public required Control BgImage { get; init; }

    public required Label Text { get; init; }

    /// <summary>How far the board may shrink below its first height, and grow above it.</summary>
    public Vector2 SizingRange { get; init; } = new(0, 500);

    public float Extrapadding { get; init; } = 70;

    protected override void OnCreate() => baseHeight = BgImage.Height ?? BgImage.Size.Y;

    protected override void OnEnable() => Text.TextChanged.Add(OnTextChanged);

    protected override void OnDisable() => Text.TextChanged.Remove(OnTextChanged);

    protected override void OnLateFrame()
    {
        if (oldHeight == newHeight)
            return;
        BgImage.Height = oldHeight = newHeight;
    }

    private void OnTextChanged(string text)
    {
        var width = Text.Size.X > 0 ? Text.Size.X : float.PositiveInfinity;
        var height = Text.SizeIn(new Vector2(width, float.PositiveInfinity)).Y + Extrapadding;
        newHeight = Math.Clamp(height, baseHeight - SizingRange.X, baseHeight + SizingRange.Y);
    }
}
