using static Marivel.Look.Art.Shapes;
using static Marivel.Look.Interface.Glyph;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Interface;

/// <summary>Weather, time and the way out.</summary>
internal static class WorldIcons
{
    private static readonly SKColor Gold = SKColor.Parse("#F0A62B");
    private static readonly SKColor Lilac = SKColor.Parse("#C3B6FF");
    private static readonly SKColor Night = SKColor.Parse("#7C6BB8");

    public static readonly Dictionary<string, Glyph> All = new()
    {
        ["sun"] = Icon(
            Puff(Orange, Star(48, 48, 90, 10, 0.74f, 5)),
            Puff(Sunny, Disc(48, 48, 27)),
            Flat(Ivory.Fade(0.7f), Stroke(5, "M31 42 C33 36 37 32 42 30"))),

        ["cloud"] = Icon(
            Puff(Orange, Disc(65, 32, 20)),
            Puff(Ivory, Cloud(46, 55, 105))),

        ["overcast"] = Icon(
            Puff(Night.Pale(0.45f), Cloud(62, 34, 72)),
            Puff(Silver.Pale(0.35f), Cloud(42, 57, 96))),

        ["rain"] = Icon(
            Puff(Azure, Join(Drop(27, 77, 26), Drop(49, 81, 26), Drop(71, 77, 26))),
            Puff(Silver.Pale(0.35f), Cloud(48, 38, 105))),

        ["storm"] = Icon(
            Puff(Night.Pale(0.2f), Cloud(48, 36, 105)),
            Puff(Sunny, Poly(2.5f, "44,46 62,46 55,62 67,62 40,92 47,71 34,71"))),

        ["snow"] = Icon(
            Puff(Azure, Emblems.At(Emblem.Snow, 48, 48, 84)),
            Flat(Ivory.Fade(0.9f), Disc(48, 48, 5))),

        ["moon"] = Icon(
            Puff(Sunny, Cut(Disc(46, 50, 38), Disc(63, 37, 31))),
            Puff(Sunny.Pale(0.3f), Star(72, 30, 26, round: 2))),

        ["fire"] = Icon(
            Puff(Coral, "M50 5 C54 24 84 34 82 62 C80 80 66 90 48 90 C30 90 14 80 14 60 C14 44 26 38 28 24 C36 28 39 34 40 40 C48 32 50 20 50 5 Z"),
            Puff(Sunny, "M50 42 C52 54 66 58 64 72 C62 82 56 86 48 86 C38 86 32 80 32 70 C32 62 38 58 39 52 C44 54 45 57 46 60 C49 56 50 50 50 42 Z")),

        ["clock"] = Icon(
            Puff(Coral, Disc(48, 48, 41)),
            Puff(Ivory, Disc(48, 48, 30)),
            Line(Plum, 7, "M48 31 V49 L60 56")),

        ["calendar"] = Icon(
            Puff(Ivory, Box(12, 17, 72, 71, 12)),
            In(Puff(Coral, Box(8, 10, 80, 30, 0))),
            Rod(Plum.Pale(0.25f), 6.5f, "M31 11 V24"),
            Rod(Plum.Pale(0.25f), 6.5f, "M65 11 V24"),
            Flat(Lilac, Join(Box(22, 48, 12, 11, 3.5f), Box(42, 48, 12, 11, 3.5f), Box(62, 48, 12, 11, 3.5f), Box(22, 67, 12, 11, 3.5f))),
            Puff(Coral, Heart(56, 72, 19))),

        ["globe"] = Icon(
            Puff(Azure, Disc(48, 48, 41)),
            In(Puff(Leaf, "M8 30 C20 8 44 4 50 14 C54 24 36 26 38 38 C40 48 26 48 24 58 C22 66 8 60 4 50 Z")),
            In(Puff(Leaf, "M58 42 C66 34 84 32 92 40 C94 60 84 78 70 84 C60 80 66 68 58 62 C50 56 52 48 58 42 Z")),
            Flat(Ivory.Fade(0.7f), Stroke(4.5f, "M17 34 C20 28 24 23 29 20"))),

        ["map"] = Icon(
            Puff(Leaf, Poly(4, "8,24 35,15 35,78 8,87")),
            Puff(Cream, Poly(4, "35,15 62,24 62,87 35,78")),
            Puff(Sky, Poly(4, "62,24 89,15 89,78 62,87")),
            Line(Coral, 4.5f, "M17 70 C24 58 28 66 35 64"),
            Line(Coral, 4.5f, "M43 65 L49 66"),
            Puff(Coral, Svg("M63 60 C55 48 48 43 48 33 A15 15 0 0 1 78 33 C78 43 71 48 63 60 Z")),
            Flat(Ivory, Disc(63, 33, 6))),

        ["truck"] = Icon(
            Puff(DarkWood, Box(6, 42, 54, 26, 5)),
            Puff(Teal, Svg("M58 30 H74 C78 30 80 31 82 35 L90 50 V68 H58 Z")),
            Puff(Sky.Pale(0.3f), Poly(4, "65,37 75,37 82,51 65,51")),
            Puff(Sunny, Box(14, 24, 22, 19, 4)),
            Puff(Coral, Box(37, 30, 16, 13, 4)),
            Puff(Plum, Join(Disc(24, 71, 11), Disc(73, 71, 11))),
            Flat(Cream, Join(Disc(24, 71, 4.5f), Disc(73, 71, 4.5f)))),

        ["parcel"] = Icon(
            Puff(Wood.Pale(0.15f), Poly(5, "48,10 86,28 86,68 48,88 10,68 10,28")),
            In(Flat(Wood.Rich(0.25f).Fade(0.6f), "M48 46 L90 26 V72 L48 92 Z")),
            In(Flat(Wood.Pale(0.5f), "M48 8 L90 28 L48 48 L6 28 Z")),
            In(Flat(Cream, "M24 20 L34 15 L74 34 V48 L64 53 V39 Z"))),

        ["lid"] = Icon(
            Puff(Wood.Pale(0.35f), Poly(4, "48,22 92,44 48,66 4,44")),
            In(Flat(Cream, "M22 30 L32 25 L76 47 L66 52 Z"))),

        ["mail"] = Icon(
            Puff(Cream, Box(7, 19, 82, 60, 11)),
            In(Line(Wood, 5, "M9 76 L36 50 M87 76 L60 50")),
            In(Puff(Blush, Poly(9, "-2,12 98,12 48,60"))),
            Puff(Coral, Heart(48, 47, 22))),

        ["envelope"] = Icon(
            Puff(Blush, Poly(7, "8,42 88,42 48,4")),
            Puff(Sunny, Join(Disc(31, 33, 12), Disc(65, 33, 12), Disc(48, 25, 13))),
            Flat(Sunny.Rich(0.3f), Join(Disc(31, 33, 6), Disc(65, 33, 6), Disc(48, 25, 7))),
            Puff(Cream, Box(7, 38, 82, 52, 10)),
            In(Line(Wood, 5, "M9 42 L48 70 L87 42")),
            Puff(Coral, Heart(48, 69, 19))),

        ["talk"] = Icon(
            Puff(Azure, Join(Box(6, 10, 84, 60, 27), Poly(4, "22,58 52,58 22,90"))),
            Flat(Ivory, Join(Disc(28, 40, 7), Disc(48, 40, 7), Disc(68, 40, 7)))),

        ["key"] = Icon(
            Puff(Sunny, Join(Cut(Disc(28, 34, 22), Disc(26, 32, 8)), Stroke(11, "M42 46 L78 78"), Stroke(10, "M62 64 L72 54"), Stroke(10, "M75 76 L84 67"))),
            Flat(Ivory.Fade(0.75f), Stroke(4, "M13 30 C14 24 18 20 23 18"))),

        ["camera"] = Icon(
            Puff(Plum.Pale(0.35f), Box(30, 15, 36, 24, 8)),
            Puff(Teal, Box(8, 25, 80, 58, 13)),
            In(Flat(Cream, Box(8, 40, 80, 12, 0))),
            Puff(Cream, Disc(48, 55, 23)),
            Puff(Night, Disc(48, 55, 16)),
            Flat(Ivory.Fade(0.85f), Disc(42, 49, 4.5f)),
            Flat(Sunny, Disc(76, 33, 4.5f))),

        ["sound"] = Icon(
            Puff(Azure, Poly(6, "8,35 26,35 50,14 50,82 26,61 8,61")),
            Rod(Azure, 8, "M62 36 A17 17 0 0 1 62 60"),
            Rod(Azure, 8, "M73 22 A36 36 0 0 1 73 74")),

        ["music"] = Icon(
            Puff(Pink, Join(Poly(4, "32,18 82,9 82,30 32,39"), Stroke(8, "M36 26 V74"), Stroke(8, "M78 18 V66"), Oval(26, 75, 15, 12), Oval(68, 67, 15, 12)))),

        ["bell"] = Icon(
            Puff(Gold, Disc(48, 79, 11)),
            Puff(Sunny, "M48 8 C54 8 56 13 56 16 C70 20 75 32 75 46 C75 60 79 64 84 69 C88 74 85 78 80 78 H16 C11 78 8 74 12 69 C17 64 21 60 21 46 C21 32 26 20 40 16 C40 13 42 8 48 8 Z"),
            Flat(Ivory.Fade(0.75f), Stroke(5, "M32 44 C32 36 35 30 41 27"))),

        ["video"] = Icon(
            Puff(Violet, Box(7, 17, 82, 62, 14)),
            Puff(Ivory, Poly(6, "34,25 71,48 34,71"))),

        ["cloud save"] = Icon(
            Puff(Azure, Cloud(48, 44, 105)),
            Flat(Ivory, Join(Stroke(10, "M48 48 V80"), Stroke(10, "M34 56 L48 42 L62 56")))),

        ["settings"] = Icon(
            Puff(Silver.Rich(0.12f), Cut(Gear(48, 48, 42, 8), Disc(48, 48, 14))),
            Flat(Ivory.Fade(0.7f), Stroke(4, "M27 40 C30 33 35 28 42 26"))),
    };

    private static SKPath Gear(float x, float y, float radius, int teeth)
    {
        var tooth = Poly(4, new SKPoint(x - 11, y - radius + 14), new SKPoint(x - 8, y - radius), new SKPoint(x + 8, y - radius), new SKPoint(x + 11, y - radius + 14));
        var ring = Enumerable.Range(0, teeth).Select(i => Turn(tooth, 360f * i / teeth, x, y));
        return Join([Disc(x, y, radius - 9), .. ring]);
    }
}
