using static Marivel.Look.Art.Shapes;
using static Marivel.Look.Interface.Glyph;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Interface;

/// <summary>Money, prizes and what there is to do.</summary>
internal static class GameIcons
{
    private static readonly SKColor Gold = SKColor.Parse("#F0A62B");
    private static readonly SKColor Lilac = SKColor.Parse("#C3B6FF");

    public static readonly Dictionary<string, Glyph> All = new()
    {
        ["coin"] = Icon(
            Puff(Sunny, Disc(48, 48, 41)),
            Flat(Gold, Cut(Disc(48, 48, 32), Disc(48, 48, 28.5f))),
            Puff(Gold, Join(Poly(4, "48,26 70,46 26,46"), Box(32, 42, 32, 25, 4))),
            Flat(Sunny.Pale(0.5f), Heart(48, 53, 14)),
            Flat(Ivory.Fade(0.7f), Stroke(4.5f, "M17 38 C20 29 26 22 34 18"))),

        ["gem"] = Icon(
            Puff(Violet, Poly(6, "26,14 70,14 91,40 48,87 5,40")),
            In(Flat(Lilac.Fade(0.75f), "M26 10 L5 40 L30 40 L40 10 Z")),
            In(Flat(Lilac.Pale(0.45f), "M40 10 L30 40 L66 40 L57 10 Z")),
            In(Flat(Lilac.Fade(0.35f), "M30 40 L66 40 L48 90 Z")),
            In(Flat(Violet.Rich(0.5f).Fade(0.45f), "M66 40 L95 40 L48 90 Z")),
            In(Flat(Ivory.Fade(0.85f), Stroke(4, "M19 34 L29 21")))),

        ["star"] = Icon(
            Puff(Azure, Star(48, 52, 102, waist: 0.55f, round: 8)),
            // Close to the edge, or a level's first digit seems to have a minus before it.
            Flat(Ivory.Fade(0.75f), Stroke(4, "M21 39.5 L35 35.5 L42 22"))),

        ["golden-star"] = Icon(
            Puff(Sunny, Star(48, 52, 102, waist: 0.55f, round: 8)),
            Flat(Ivory.Fade(0.75f), Stroke(5, "M29 41 L39 38 L44 28"))),

        ["token"] = Icon(
            Puff(Teal, Poly(9, "48,6 85,27 85,69 48,90 11,69 11,27")),
            Flat(Teal.Pale(0.55f), Cut(Poly(7, "48,15 77,32 77,64 48,81 19,64 19,32"), Poly(7, "48,19.5 73,34 73,62 48,76.5 23,62 23,34"))),
            Puff(Plum.Pale(0.2f), Box(32, 58, 32, 11, 5)),
            Rod(Silver, 6, "M48 58 V42"),
            Puff(Coral, Disc(48, 35, 10))),

        ["store"] = Icon(
            Rod(Sunny, 6, "M32 40 V23 A14 14 0 0 1 60 23 V40"),
            Puff(Coral, Poly(7, "11,29 85,29 80,89 16,89")),
            In(Flat(Coral.Rich(0.3f), "M70 24 H92 V96 H66 Z")),
            In(Flat(Coral.Pale(0.4f), "M4 29 H70 L69.5 38 H4 Z")),
            Puff(Cream, Heart(42, 64, 29))),

        ["quests"] = Icon(
            Puff(Wood, Box(15, 14, 66, 75, 11)),
            Puff(Ivory, Box(23, 24, 50, 57, 5)),
            Puff(Coral, Join(Box(32, 12, 32, 16, 6), Disc(48, 14, 8))),
            Line(Leaf.Rich(0.15f), 6, "M31 43 L36 48 L44 38"),
            Line(Leaf.Rich(0.15f), 6, "M31 64 L36 69 L44 59"),
            Line(Mauve.Pale(0.4f), 5.5f, "M52 44 H65 M52 65 H65")),

        ["memories"] = Icon(
            Puff(Pink, Box(12, 12, 74, 74, 11)),
            In(Flat(Pink.Rich(0.45f), Box(12, 12, 14, 74, 0))),
            Puff(Ivory, Box(33, 24, 44, 48, 5)),
            Puff(Sky, Box(38, 29, 34, 29, 3)),
            In(Flat(Leaf, "M36 60 L48 45 L56 53 L62 47 L76 60 Z")),
            In(Flat(Sunny, Disc(63, 37, 4.5f))),
            Flat(Coral, Heart(55, 65, 9))),

        ["minigames"] = Icon(
            Puff(Violet, Svg("M30 24 H66 C80 24 86 36 89 54 C92 70 88 80 79 80 C70 80 67 66 59 66 H37 C29 66 26 80 17 80 C8 80 4 70 7 54 C10 36 16 24 30 24 Z")),
            Puff(Cream, Join(Box(20, 41, 23, 8.5f, 3), Box(27.2f, 33.8f, 8.5f, 23, 3))),
            Puff(Sunny, Disc(63, 51, 6)),
            Puff(Coral, Disc(73, 40, 6))),

        ["gacha"] = Icon(
            Puff(Sky.Pale(0.35f), Disc(48, 48, 41)),
            Puff(Sunny, Star(48, 34, 40, round: 3)),
            Puff(Coral, "M7 48 H89 A41 41 0 0 1 7 48 Z"),
            Puff(Cream, Box(4, 44, 88, 11, 5.5f)),
            Flat(Ivory.Fade(0.85f), Stroke(5, "M18 34 C21 27 26 21 33 18"))),

        ["gift"] = Icon(
            Puff(Teal, Box(15, 42, 66, 46, 8)),
            In(Puff(Coral, Box(40, 36, 16, 60, 0))),
            Puff(Teal.Pale(0.12f), Box(9, 30, 78, 20, 7)),
            In(Puff(Coral, Box(39, 24, 18, 30, 0))),
            Puff(Coral, Cut(Both(Svg("M48 30 C40 10 22 4 19 16 C17 26 32 31 48 30 Z")), Both(Svg("M40 24 C36 16 28 13 27 18 C27 22 33 25 40 24 Z"))))),

        ["heart"] = Icon(
            Puff(Coral, Heart(48, 49, 84)),
            Flat(Ivory.Fade(0.8f), Stroke(6, "M20 38 C20 30 24 25 31 24"))),

        ["rating"] = Icon(
            Puff(Sunny, Star(48, 52, 102, waist: 0.55f, round: 8)),
            Flat(Ivory.Fade(0.8f), Stroke(5, "M29 41 L39 38 L44 28"))),

        ["album"] = Icon(
            Puff(Leaf, Box(12, 10, 72, 78, 10)),
            In(Flat(Leaf.Rich(0.4f), Box(12, 10, 13, 78, 0))),
            Puff(Cream, Box(33, 24, 43, 36, 6)),
            Puff(Coral, Join(Box(40, 32, 29, 16, 5), Box(37, 40, 35, 13, 5))),
            Flat(Cream, Box(38, 70, 33, 6, 3))),

        ["trophy"] = Icon(
            Rod(Gold, 7, "M26 22 H12 C12 42 20 50 32 52 M70 22 H84 C84 42 76 50 64 52"),
            Puff(DarkWood, Box(28, 76, 40, 13, 5)),
            Puff(Gold, Box(42, 54, 12, 25, 4)),
            Puff(Sunny, Svg("M22 10 H74 C76 42 68 62 48 62 C28 62 20 42 22 10 Z")),
            Flat(Ivory, Star(48, 32, 28, round: 2))),

        ["wheel"] = Icon(
            Puff(Coral, Disc(48, 50, 39)),
            In(Flat(Sunny, "M48 50 L48 0 L96 26 Z M48 50 L96 76 L48 100 Z M48 50 L0 26 V76 Z")),
            In(Flat(Ivory.Fade(0.9f), Cut(Disc(48, 50, 40), Disc(48, 50, 34)))),
            Puff(Ivory, Disc(48, 50, 11)),
            Puff(Violet, Poly(4, "36,2 60,2 48,24"))),

        ["dice"] = Icon(
            Puff(Ivory, Turn(Box(16, 16, 64, 64, 15), -12)),
            Flat(Coral, Turn(Join(Disc(33, 33, 7), Disc(63, 33, 7), Disc(48, 48, 7), Disc(33, 63, 7), Disc(63, 63, 7)), -12))),
    };
}
