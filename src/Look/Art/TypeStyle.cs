namespace Marivel.Look.Art;

public enum Face
{
    Heading,
    Title,
    Body,
}

/// <summary>How a piece of text looks.</summary>
public sealed record TypeStyle(Face Face, float Size, SKColor Colour)
{
    public static TypeStyle Heading(float size) => new(Face.Heading, size, Palette.Plum);

    public static TypeStyle Body(float size) => new(Face.Body, size, Palette.Plum);
}
