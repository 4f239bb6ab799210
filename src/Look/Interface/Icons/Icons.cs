namespace Marivel.Look.Interface;

/// <summary>All icons, on a 96 grid with a live area from 8 to 88.</summary>
public static class Icons
{
    public static readonly IReadOnlyDictionary<string, Glyph> All =
        new[] { GameIcons.All, SignIcons.All, HomeIcons.All, WorldIcons.All, StreetIcons.All, Flags.Spoken }.SelectMany(icons => icons).ToDictionary();

    public static Glyph Get(string name) => All[name];

    /// <summary>Whether an icon is a plain sign that takes the colour of its surroundings.</summary>
    public static bool IsSign(string name) => All[name].Marks[0].Colour == Glyph.Sign;

    /// <summary>An icon as an image of its own. Ink colours signs; stickers have a white edge for bright ground.</summary>
    public static SKImage Paint(string name, int size, SKColor? ink = null, bool shadow = false, bool sticker = false) =>
        Paper.Draw(size, size, canvas => canvas.Paint(Get(name), SKRect.Create(size, size), ink, shadow, sticker));
}
