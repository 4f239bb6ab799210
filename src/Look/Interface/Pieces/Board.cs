namespace Marivel.Look.Interface;

/// <summary>Something that can be touched: the piece as drawn and the comfortable area around it.</summary>
public sealed record Touchable(string Name, SKRect Model, SKRect Area);

/// <summary>
/// A surface to lay pieces on. It remembers every touch area, for hit testing and for checks.
/// Pictures gives the baked picture of a thing, person or place by its name.
/// </summary>
public sealed partial class Board(SKCanvas canvas, Lettering lettering, Func<string, SKImage> pictures)
{
    public const float Width = 1920;
    public const float Height = 1080;
    public const float Margin = 40;
    public const float SmallestTouch = 88;

    private readonly List<Touchable> touches = [];

    public SKCanvas Canvas => canvas;

    public Lettering Lettering => lettering;

    public IReadOnlyList<Touchable> Touches => touches;

    public static SKRect Screen => SKRect.Create(Width, Height);

    public static SKRect Safe => Screen.Grown(-Margin);

    /// <summary>Marks an area as touchable; small pieces get the smallest comfortable area around them.</summary>
    public void Touch(string name, SKRect area) =>
        touches.Add(new(name, area, area.Grown(Math.Max(0, SmallestTouch - area.Width) / 2, Math.Max(0, SmallestTouch - area.Height) / 2)));

    public float Measure(string text, TypeStyle style) => lettering.Measure(text, style);

    public void Write(string text, float x, float middle, TypeStyle style, SKTextAlign align = SKTextAlign.Center, float room = float.MaxValue) =>
        lettering.Write(canvas, text, x, middle, style, align, room);

    public void WriteLines(string text, SKRect area, TypeStyle style, SKTextAlign align = SKTextAlign.Left, bool centred = false) =>
        lettering.WriteLines(canvas, text, area, style, align, centred);
}
