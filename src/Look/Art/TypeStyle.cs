namespace Marivel.Look.Art;

public enum Face
{
    Heading,
    Title,
    Body,
    Strong,
}

/// <summary>How a piece of text looks. An outline keeps light letters readable on bright colours.</summary>
public sealed record TypeStyle(Face Face, float Size, SKColor Colour, SKColor? Outline = null, float OutlineWidth = 6)
{
    public static TypeStyle Heading(float size) => new(Face.Heading, size, Palette.Plum);

    public static TypeStyle Body(float size) => new(Face.Body, size, Palette.Plum);

    /// <summary>For explanations, quieter than the text they explain.</summary>
    public static TypeStyle Note(float size) => new(Face.Body, size, Palette.Mauve);
}
