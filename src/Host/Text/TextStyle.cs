namespace Marivel.Host;

/// <summary>How a text looks.</summary>
/// <param name="Size">In reference units.</param>
public sealed record TextStyle(FontFace Font, float Size, SKColor Color)
{
    public static TextStyle Plain { get; } = new(new FontFace("Nunito_700Bold", "NotoSansArabicUI_700Bold"), 32, new SKColor(0x4A, 0x2F, 0x5E));

    /// <summary>A line around the letters, a little heavier below them.</summary>
    public SKColor? Outline { get; init; }

    public float OutlineWidth { get; init; }

    public SKColor? Shadow { get; init; }

    /// <summary>From line to line, in sizes.</summary>
    public float Leading { get; init; } = 1.32f;
}
