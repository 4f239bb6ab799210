using static Marivel.Look.Art.Shapes;
using static Marivel.Look.Interface.Glyph;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Interface;

/// <summary>Plain signs that take the colour of what they lie on, and the marks of states.</summary>
internal static class SignIcons
{
    public static readonly Dictionary<string, Glyph> All = new()
    {
        ["check"] = Icon(Line(Sign, 15, "M19 51 L39 71 L77 28")),

        ["close"] = Icon(Line(Sign, 15, "M26 26 L70 70 M70 26 L26 70")),

        ["back"] = Icon(Line(Sign, 15, "M58 20 L30 48 L58 76")),

        ["next"] = Icon(Line(Sign, 15, "M38 20 L66 48 L38 76")),

        ["up"] = Icon(Line(Sign, 15, "M20 60 L48 32 L76 60")),

        ["down"] = Icon(Line(Sign, 15, "M20 36 L48 64 L76 36")),

        ["plus"] = Icon(Line(Sign, 15, "M48 20 V76 M20 48 H76")),

        ["minus"] = Icon(Line(Sign, 15, "M20 48 H76")),

        ["menu"] = Icon(Line(Sign, 12, "M20 26 H76 M20 48 H76 M20 70 H76")),

        ["play"] = Icon(Flat(Sign, Poly(9, "26,12 84,48 26,84"))),

        ["pause"] = Icon(Flat(Sign, Join(Box(24, 18, 17, 60, 7), Box(55, 18, 17, 60, 7)))),

        ["rotate"] = Icon(
            Flat(Sign, Join(Stroke(10, "M19 58 A32 32 0 0 1 70 23"), Poly(3, "80,36 58,33 77,10"))),
            Flat(Sign, Join(Stroke(10, "M77 38 A32 32 0 0 1 26 73"), Poly(3, "16,60 38,63 19,86"))),
            Flat(Sign, Join(Poly(2, "48,29 64,37 48,45 32,37"), Poly(2, "31,41 46,49 46,66 31,58"), Poly(2, "65,41 50,49 50,66 65,58")))),

        ["copy"] = Icon(
            Flat(Sign, Cut(Box(12, 12, 52, 52, 11), Box(22, 22, 32, 32, 4))),
            Flat(Sign, Box(34, 34, 50, 50, 11))),

        ["sparkle"] = Icon(
            Flat(Sign, Svg("M48 6 C52 34 62 44 90 48 C62 52 52 62 48 90 C44 62 34 52 6 48 C34 44 44 34 48 6 Z"))),

        ["accept"] = Icon(
            Puff(Leaf, Disc(48, 48, 41)),
            Line(Leaf.Rich(0.8f).Fade(0.5f), 12, "M28 52 L42 66 L69 36"),
            Line(Ivory, 12, "M28 49 L42 63 L69 33")),

        ["lock"] = Icon(
            Rod(Silver, 10, "M30 46 V31 A18 18 0 0 1 66 31 V46"),
            Puff(Sunny, Box(15, 41, 66, 48, 12)),
            Flat(Plum, Join(Disc(48, 60, 7), Poly(2, "46,60 50,60 53,77 43,77")))),

        ["info"] = Icon(
            Puff(Azure, Disc(48, 48, 41)),
            Flat(Ivory, Join(Disc(48, 28, 7), Stroke(11, "M48 46 V69")))),

        ["warning"] = Icon(
            Puff(Sunny, Poly(13, "48,2 96,88 0,88")),
            Flat(Plum, Join(Disc(48, 74, 6.5f), Poly(4, "41,32 55,32 52,63 44,63")))),

        ["question"] = Icon(
            Puff(Teal, Disc(48, 48, 41)),
            Line(Ivory, 10, "M36 36 C38 24 60 24 60 38 C60 48 48 48 48 58"),
            Flat(Ivory, Disc(48, 72, 6))),

        ["hand"] = Icon(
            Puff(Coral, Turn(Box(50, 62, 34, 30, 9), -28, 66, 78)),
            Puff(Cream, Join(Turn(Box(14, 6, 18, 54, 9), -28, 23, 52), Svg("M30 42 C40 34 48 32 54 35 C62 34 68 39 70 46 C78 56 78 68 68 77 C56 87 42 83 34 74 C28 68 20 62 20 56 C20 50 26 48 34 54 Z"))),
            Line(Wood.Fade(0.75f), 3.2f, "M45 50 L41 41 M57 47 L53 38 M67 51 L64 44")),

        ["eye"] = Icon(
            Puff(Ivory, "M4 48 C20 20 76 20 92 48 C76 76 20 76 4 48 Z"),
            Puff(Teal, Disc(48, 47, 18)),
            Flat(Plum, Disc(48, 47, 9)),
            Flat(Ivory, Disc(42, 40, 4.5f))),

        ["search"] = Icon(
            Rod(DarkWood, 14, "M64 64 L80 80"),
            Puff(Sunny, Disc(41, 41, 33)),
            Puff(Sky.Pale(0.3f), Disc(41, 41, 23)),
            Flat(Ivory, Stroke(5, "M27 38 C28 32 32 28 38 27"))),

        ["delete"] = Icon(
            Puff(Silver, Poly(7, "20,32 76,32 70,89 26,89")),
            In(Line(Silver.Rich(0.7f), 5, "M38 46 L40 76 M58 46 L56 76")),
            Rod(Coral.Rich(0.15f), 6, "M38 22 V16 H58 V22"),
            Puff(Coral, Box(12, 21, 72, 15, 6))),

        ["broom"] = Icon(
            Turned(38,
                Rod(Wood, 9, "M48 -8 V52"),
                Puff(Sunny, Poly(7, "35,60 61,60 74,100 22,100")),
                In(Line(Sunny.Rich(0.35f), 4, "M41 70 L35 96 M48 70 V96 M55 70 L61 96")),
                Puff(Coral, Box(32, 50, 32, 16, 6)))),

        ["box"] = Icon(
            Flat(Wood.Rich(0.3f), Poly(2, "16,46 80,46 80,60 16,60")),
            Rod(Teal, 12, "M48 8 V34"),
            Puff(Teal, Poly(4, "28,28 68,28 48,52")),
            Puff(Wood.Pale(0.15f), Box(15, 52, 66, 37, 6)),
            Puff(Wood.Pale(0.4f), Poly(3, "15,46 24,62 4,68 2,60")),
            Puff(Wood.Pale(0.4f), Poly(3, "81,46 72,62 92,68 94,60"))),

        ["share"] = Icon(
            Rod(Teal, 8, "M26 48 L70 23 M26 48 L70 73"),
            Puff(Teal, Disc(70, 23, 15)),
            Puff(Teal, Disc(70, 73, 15)),
            Puff(Coral, Disc(25, 48, 17))),

        ["pencil"] = Icon(
            Turned(45,
                Puff(Pink, Box(37, -6, 22, 22, 7)),
                Puff(Silver, Box(37, 9, 22, 10, 0)),
                Puff(Sunny, Box(37, 17, 22, 52, 0)),
                Puff(Cream, Poly(1.5f, "37,69 59,69 48,98")),
                Flat(Plum, Poly(1, "44,87 52,87 48,97")))),
    };

    private static Mark[] Turned(float degrees, params Mark[] marks) =>
        [.. marks.Select(mark => mark with { Shape = Turn(mark.Shape, degrees) })];
}
