using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>The game's text styles.</summary>
public static class Letters
{
    private const string RoundArabic = "Lemonada_700Bold";
    private const string PlainArabic = "NotoSansArabicUI_700Bold";
    private const string OtherScripts = "Nunito_800ExtraBold";

    private static readonly FontFace title = new("Fredoka_700Bold", OtherScripts, RoundArabic) { CompanionScale = 0.86f };
    private static readonly FontFace heading = new("Fredoka_600SemiBold", OtherScripts, RoundArabic) { CompanionScale = 0.86f };
    private static readonly FontFace body = new("Nunito_700Bold", PlainArabic);

    /// <summary>Light letters with a deeper edge, readable on pictures and bright colours.</summary>
    public static TextStyle Title(float size = 56, SKColor? edge = null) =>
        new(title, size, Palette.Ivory) { Outline = edge ?? Palette.Plum, OutlineWidth = size * 0.18f, Leading = 1.15f };

    /// <summary>The same heavy letters without an edge, for numbers that count.</summary>
    public static TextStyle Number(float size, SKColor? colour = null) => new(title, size, colour ?? Palette.Plum);

    public static TextStyle Heading(float size = 36, SKColor? colour = null) => new(heading, size, colour ?? Palette.Plum) { Leading = 1.2f };

    public static TextStyle Body(float size = 32, SKColor? colour = null) => new(body, size, colour ?? Palette.Plum);

    /// <summary>For explanations, quieter than the text they explain.</summary>
    public static TextStyle Note(float size = 28) => Body(size, Palette.Mauve);

    /// <summary>What stands on a button of these colours.</summary>
    public static TextStyle On(Style look, float size = 36) =>
        new(heading, size, look.Text) { Outline = look.Outline, OutlineWidth = size * 0.17f, Leading = 1.2f };
}
