namespace Marivel.Look.Drawing;

/// <summary>How a pattern lies on a solid: falling over its edges, along its longest side, or level round its sides.</summary>
public enum Lay { Over, Along, Level }

/// <summary>What a part is made of. Gloss is the strength of the edge light, Glow makes it shine by itself.</summary>
public sealed record Stuff(SKColor Colour, float Gloss = 0.35f, float Sharpness = 14, Pattern? Pattern = null, float Glow = 0, Lay Lay = Lay.Over, float Rim = 1)
{
    /// <summary>The colour that shade is mixed from; rims are mixed from Colour.</summary>
    public SKColor Body => Pattern?.Middle ?? Colour;
}
