using static Marivel.Look.Art.Shapes;
using static Marivel.Look.Interface.Glyph;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Interface;

/// <summary>What lies about in front of the house: treasures, and what somebody should tidy up.</summary>
internal static class StreetIcons
{
    private static readonly SKColor Toffee = SKColor.Parse("#B9784E");
    private static readonly SKColor Dough = SKColor.Parse("#E9B676");
    private static readonly SKColor Dust = SKColor.Parse("#C9BFD0");
    private static readonly SKColor Steel = SKColor.Parse("#B4BDD0");

    public static readonly Dictionary<string, Glyph> All = new()
    {
        ["shell"] = Icon(
            Puff(Coral.Pale(0.35f), Box(34, 70, 28, 18, 7)),
            Puff(Coral.Pale(0.5f), "M48 82 C30 82 6 62 8 38 C10 26 20 26 24 30 C26 16 40 12 48 20 C56 12 70 16 72 30 C76 26 86 26 88 38 C90 62 66 82 48 82 Z"),
            In(Line(Coral, 4, "M48 80 V28 M45 80 L26 38 M51 80 L70 38 M42 80 L12 50 M54 80 L84 50")),
            Flat(Ivory.Fade(0.7f), Stroke(5, "M19 42 C19 38 21 37 23 38"))),

        ["oddments"] = Icon(
            Rod(Steel, 7, "M60 18 C84 16 86 30 64 30 C86 30 88 44 66 44 C88 44 90 58 68 58"),
            Puff(Teal, Disc(36, 56, 29)),
            In(Flat(Teal.Rich(0.4f), Cut(Disc(36, 56, 23), Disc(36, 56, 19.5f)))),
            Flat(Plum, Join(Disc(29, 49, 4), Disc(43, 49, 4), Disc(29, 63, 4), Disc(43, 63, 4))),
            Puff(Sunny, Star(70, 76, 30, round: 3))),

        ["candy"] = Icon(
            Puff(Pink, Poly(5, "30,48 8,26 6,52 14,72")),
            Puff(Pink, Poly(5, "66,48 88,26 90,52 82,72")),
            Puff(Violet, Disc(48, 49, 26)),
            In(Line(Ivory.Fade(0.85f), 7, "M30 26 C44 38 44 60 34 76 M52 18 C64 34 64 64 54 80")),
            Flat(Ivory.Fade(0.75f), Disc(37, 37, 4.5f))),

        ["cookie"] = Icon(
            Puff(Dough, Cut(Disc(48, 49, 39), Join(Disc(84, 22, 15), Disc(70, 12, 9)))),
            Flat(Toffee.Rich(0.2f), Join(Disc(32, 36, 6), Disc(56, 42, 5), Disc(40, 60, 6.5f), Disc(64, 64, 6), Disc(24, 54, 4), Disc(48, 78, 4))),
            Flat(Ivory.Fade(0.6f), Stroke(5, "M18 40 C21 31 26 25 33 20"))),

        ["bolt"] = Icon(
            Rod(Steel, 17, "M42 44 L74 76"),
            In(Line(Steel.Rich(0.35f), 4, "M44 62 L60 46 M53 71 L69 55 M62 80 L78 64")),
            Puff(Steel.Pale(0.25f), Turn(Poly(5, "32,10 53,22 53,44 32,56 11,44 11,22"), 14, 32, 33)),
            In(Line(Steel.Rich(0.4f), 6, "M22 32 L42 35"))),

        ["yuzu"] = Icon(
            Puff(Sunny, "M48 22 C72 16 90 34 88 56 C86 78 68 88 48 88 C28 88 10 78 8 56 C6 34 24 16 48 22 Z"),
            In(Soft(Orange.Fade(0.4f), Oval(60, 78, 34, 18))),
            Flat(Orange.Fade(0.7f), Join(Disc(30, 62, 2.5f), Disc(44, 74, 2.5f), Disc(62, 66, 2.5f), Disc(70, 48, 2.5f), Disc(48, 52, 2.5f))),
            Puff(Leaf, "M48 24 C52 6 72 4 80 10 C76 24 62 30 48 24 Z"),
            Flat(Ivory.Fade(0.75f), Stroke(5.5f, "M20 48 C21 41 25 36 31 34"))),

        ["cup"] = Icon(
            Puff(Coral, Poly(7, "18,20 78,20 69,88 27,88")),
            In(Flat(Coral.Rich(0.35f), Box(10, 40, 76, 6, 0))),
            In(Flat(Coral.Rich(0.35f), Box(10, 62, 76, 6, 0))),
            Puff(Ivory, Box(12, 10, 72, 15, 7)),
            Flat(Ivory.Fade(0.6f), Stroke(5, "M30 34 L34 76"))),

        ["splinter"] = Icon(
            Puff(Wood, Turn(Poly(4, "8,38 20,42 26,36 74,36 92,46 74,58 24,58 16,52 6,56"), -24)),
            In(Line(DarkWood, 3.5f, "M18 62 L76 36 M28 68 L60 54")),
            Puff(Ivory, Poly(4, "42,12 62,30 38,36")),
            Flat(Coral, Heart(47, 27, 9))),

        ["bird"] = Icon(
            Puff(Azure.Rich(0.2f), Poly(5, "20,56 2,44 4,62")),
            Puff(Azure, Oval(44, 56, 29, 21)),
            Puff(Azure, Disc(66, 38, 17)),
            Puff(Sunny, Poly(3, "80,32 95,39 80,44")),
            Puff(Azure.Pale(0.45f), "M26 50 C20 24 38 12 46 8 C56 28 58 44 50 56 Z"),
            Flat(Plum, Disc(70, 35, 3.5f))),

        ["litter poop"] = Icon([
            Puff(Toffee, Oval(48, 74, 37, 15)),
            Puff(Toffee, Oval(48, 56, 27, 13)),
            Puff(Toffee, "M32 44 C32 32 52 34 46 14 C64 20 68 34 64 44 C60 52 36 52 32 44 Z"),
            .. Face(48, 66, 12),
            Puff(Sunny, Box(66, 12, 22, 15, 3)),
            Line(Mauve, 2.5f, "M66 22 L56 34")]),

        ["litter dust"] = Icon([
            Puff(Dust, Join(Cloud(48, 52, 90), Disc(30, 58, 19), Disc(64, 60, 21), Disc(48, 44, 22))),
            In(Line(Dust.Rich(0.3f), 3.5f, "M26 66 C30 56 40 58 38 66 M60 72 C70 72 74 64 68 60")),
            .. Face(48, 54, 13),
            Line(Dust.Rich(0.2f), 4, "M24 34 C18 26 12 30 12 36 M70 34 C74 24 82 26 84 32")]),

        ["litter garbage"] = Icon([
            Puff(Orange, Poly(4, "60,30 88,18 80,42")),
            Puff(Violet.Rich(0.1f), "M38 28 C14 40 4 66 12 84 C16 90 80 90 84 84 C92 66 82 40 58 28 Z"),
            Puff(Violet, "M34 12 C40 18 56 18 62 12 C66 20 60 28 58 30 H38 C36 28 30 20 34 12 Z"),
            Rod(Coral, 6, "M35 30 H61"),
            .. Face(48, 60, 14),
            Flat(Ivory.Fade(0.5f), Stroke(5, "M20 66 C20 56 25 48 31 43"))]),

        ["litter can"] = Icon([
            Puff(Steel, Turn(Box(24, 10, 48, 76, 12), 16)),
            Puff(Coral, Turn(Box(23, 24, 50, 48, 4), 16)),
            .. Face(47, 48, 12),
            Flat(Steel.Rich(0.4f), Turn(Oval(48, 17, 14, 4), 16)),
            Flat(Ivory.Fade(0.6f), Turn(Stroke(4.5f, "M31 32 V62"), 16))]),

        ["litter cockroach"] = Icon([
            Line(Toffee.Rich(0.4f), 5, "M30 48 L10 40 M28 60 L8 64 M34 72 L18 86 M66 48 L86 40 M68 60 L88 64 M62 72 L78 86"),
            Line(Toffee.Rich(0.4f), 4, "M40 22 C36 8 24 6 18 12 M56 22 C60 8 72 6 78 12"),
            Puff(Toffee, Oval(48, 58, 23, 31)),
            In(Line(Toffee.Rich(0.4f), 3.5f, "M48 44 V92 M26 46 C36 52 60 52 70 46")),
            Puff(Toffee.Pale(0.2f), Disc(48, 30, 16)),
            .. Face(48, 29, 8),
            Puff(Teal, Poly(3, "36,48 46,52 36,57")),
            Puff(Teal, Poly(3, "60,48 50,52 60,57"))]),

        ["litter rat"] = Icon([
            Rod(Pink, 5, "M72 78 C94 80 92 58 82 56"),
            Puff(Mauve.Pale(0.3f), "M20 84 C14 56 30 42 48 42 C68 42 82 58 78 84 C76 90 22 90 20 84 Z"),
            Puff(Ivory, Oval(47, 76, 15, 12)),
            Puff(Pink, Disc(26, 30, 12)),
            Puff(Pink, Disc(68, 30, 12)),
            Puff(Mauve.Pale(0.3f), Oval(47, 40, 25, 20)),
            .. Face(47, 41, 12),
            Puff(Plum, Join(Box(36, 4, 22, 17, 4), Box(29, 18, 36, 6, 3)))]),

        ["litter flies"] = Icon([
            .. Fly(30, 34), .. Fly(68, 28), .. Fly(52, 68),
            Line(Mauve.Fade(0.5f), 3, "M12 50 C8 62 18 70 26 62 M74 50 C86 52 88 66 78 70")]),
    };

    /// <summary>Whatever lies there means well.</summary>
    private static Mark[] Face(float x, float y, float apart) =>
    [
        Flat(Plum, Join(Disc(x - apart * 0.6f, y, apart * 0.26f), Disc(x + apart * 0.6f, y, apart * 0.26f))),
        Flat(Plum, Stroke(apart * 0.2f, Svg(FormattableString.Invariant($"M{x - apart * 0.3f} {y + apart * 0.35f} Q{x} {y + apart * 0.85f} {x + apart * 0.3f} {y + apart * 0.35f}")))),
        Soft(Pink.Fade(0.7f), Join(Disc(x - apart, y + apart * 0.4f, apart * 0.24f), Disc(x + apart, y + apart * 0.4f, apart * 0.24f))),
    ];

    private static Mark[] Fly(float x, float y) =>
    [
        Puff(Sky.Pale(0.4f), Turn(Oval(x - 9, y - 9, 10, 6), 40, x - 9, y - 9)),
        Puff(Sky.Pale(0.4f), Turn(Oval(x + 9, y - 9, 10, 6), -40, x + 9, y - 9)),
        Puff(Plum.Pale(0.15f), Oval(x, y, 11, 12)),
        Flat(Ivory, Join(Disc(x - 4, y - 2, 4), Disc(x + 4, y - 2, 4))),
        Flat(Plum, Join(Disc(x - 3, y - 1, 2), Disc(x + 3, y - 1, 2))),
    ];
}
