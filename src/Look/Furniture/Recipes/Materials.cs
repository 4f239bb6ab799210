using Marivel.Look.Drawing;

namespace Marivel.Look.Recipes;

/// <summary>The stuffs that furniture is made of.</summary>
public static partial class Palette
{
    public static readonly Stuff Steel = Enamel(new(0xD5, 0xD9, 0xE6));
    public static readonly Stuff Brass = Enamel(new(0xF2, 0xBE, 0x5C));
    public static readonly Stuff China = Enamel(new(0xFF, 0xFB, 0xF6));

    public static Stuff Timber(SKColor colour) => new(colour, 0.3f, Pattern: Patterns.Grain(colour), Lay: Lay.Along);

    public static Stuff Paint(SKColor colour) => new(colour, 0.4f, 16);

    public static Stuff Enamel(SKColor colour) => new(colour, 0.75f, 26);

    public static Stuff Cloth(SKColor colour, Pattern? pattern = null) => new(colour, 0.12f, 5, pattern);

    public static Stuff Lit(SKColor colour) => new(colour, 0, Glow: 0.75f);
}
