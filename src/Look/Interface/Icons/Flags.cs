using static Marivel.Look.Art.Shapes;
using static Marivel.Look.Interface.Glyph;

namespace Marivel.Look.Interface;

/// <summary>Languages and their flags, in the 96 grid's middle band.</summary>
public static class Flags
{
    private static readonly SKPath Cloth = Box(4, 18, 88, 60, 12);
    private static readonly SKColor Red = SKColor.Parse("#E8505B");
    private static readonly SKColor Blue = SKColor.Parse("#3F66B8");
    private static readonly SKColor Green = SKColor.Parse("#3FA56B");
    private static readonly SKColor Yellow = SKColor.Parse("#FFCE4A");
    private static readonly SKColor Black = SKColor.Parse("#46404F");
    private static readonly SKColor White = SKColor.Parse("#FFFDF9");

    public static readonly (string Language, Glyph Flag)[] All =
    [
        ("English", Flag(Blue,
            In(Line(White, 13, "M4 18 L92 78 M92 18 L4 78")), In(Line(Red, 4, "M4 18 L92 78 M92 18 L4 78")),
            In(Line(White, 20, "M48 10 V86 M0 48 H96")), In(Line(Red, 11, "M48 10 V86 M0 48 H96")))),
        ("Deutsch", Rows(Black, Red, Yellow)),
        ("Français", Columns(Blue, White, Red)),
        ("Español", Flag(Yellow, In(Flat(Red, Join(Box(0, 18, 96, 15, 0), Box(0, 63, 96, 15, 0)))))),
        ("Italiano", Columns(Green, White, Red)),
        ("Polski", Flag(White, In(Flat(Red, Box(0, 48, 96, 40, 0))))),
        ("Svenska", Flag(Blue, In(Line(Yellow, 12, "M36 8 V88 M-8 48 H104")))),
        ("العربية", Flag(Green, In(Flat(White, Cut(Disc(44, 48, 19), Disc(51, 48, 16)))), In(Flat(White, Star(60, 48, 17))))),
        ("Português", Flag(Red, In(Flat(Green, Box(0, 18, 38, 60, 0))), In(Flat(Yellow, Disc(38, 48, 13))), In(Flat(White, Disc(38, 48, 6))))),
    ];

    /// <summary>Those of the languages that the game speaks, by their codes.</summary>
    public static readonly IReadOnlyDictionary<string, Glyph> Spoken = new[] { ("en", "English"), ("es", "Español"), ("ar", "العربية") }
        .ToDictionary(static each => "flag " + each.Item1, static each => All.Single(flag => flag.Language == each.Item2).Flag);

    private static Glyph Flag(SKColor ground, params Mark[] marks) => Icon([Puff(ground, Cloth), .. marks, Gloss]);

    private static Glyph Rows(SKColor top, SKColor middle, SKColor bottom) =>
        Flag(middle, In(Flat(top, Box(0, 18, 96, 20, 0))), In(Flat(bottom, Box(0, 58, 96, 22, 0))));

    private static Glyph Columns(SKColor left, SKColor middle, SKColor right) =>
        Flag(middle, In(Flat(left, Box(0, 18, 33.3f, 60, 0))), In(Flat(right, Box(62.7f, 18, 34, 60, 0))));

    private static Mark Gloss => In(Soft(White.Fade(0.28f), "M0 14 H96 V36 C64 44 32 36 0 50 Z"));
}
