using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Interface;

public enum Finish
{
    /// <summary>Shaded like a soft toy: gradient, light from the upper left, thin rim.</summary>
    Puffy,

    /// <summary>Plain colour, for small marks.</summary>
    Flat,

    /// <summary>Plain colour with a blurred edge, for shade and blush.</summary>
    Soft,
}

/// <summary>One coloured shape of a picture. A mark that is <paramref name="Inside"/> stays within the last puffy mark before it.</summary>
public sealed record Mark(SKColor Colour, SKPath Shape, Finish Finish, bool Inside = false);

/// <summary>A small drawing on a square grid, made of marks from back to front.</summary>
public sealed record Glyph(float Size, params Mark[] Marks)
{
    public const float IconGrid = 96;

    /// <summary>Stands for "the colour the user of the icon asks for".</summary>
    public static readonly SKColor Sign = new(1, 2, 3);

    public static Glyph Icon(params Mark[] marks) => new(IconGrid, marks);

    public static Mark Puff(SKColor colour, SKPath shape) => new(colour, shape, Finish.Puffy);

    public static Mark Puff(SKColor colour, string svg) => Puff(colour, Svg(svg));

    public static Mark Flat(SKColor colour, SKPath shape) => new(colour, shape, Finish.Flat);

    public static Mark Flat(SKColor colour, string svg) => Flat(colour, Svg(svg));

    public static Mark Soft(SKColor colour, SKPath shape) => new(colour, shape, Finish.Soft);

    public static Mark Soft(SKColor colour, string svg) => Soft(colour, Svg(svg));

    public static Mark Rod(SKColor colour, float width, string spine) => Puff(colour, Stroke(width, spine));

    public static Mark Line(SKColor colour, float width, string spine) => Flat(colour, Stroke(width, spine));

    public static Mark In(Mark mark) => mark with { Inside = true };
}
