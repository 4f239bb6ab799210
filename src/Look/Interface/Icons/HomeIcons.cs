using static Marivel.Look.Art.Shapes;
using static Marivel.Look.Interface.Glyph;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Interface;

/// <summary>Furniture, clothes and pets: the shelves of the stores.</summary>
internal static class HomeIcons
{
    public static readonly Dictionary<string, Glyph> All = new()
    {
        ["bed"] = Icon(
            Puff(DarkWood, Box(8, 20, 16, 66, 6)),
            Puff(DarkWood, Box(76, 44, 13, 42, 6)),
            Puff(Cream, Box(16, 48, 68, 26, 8)),
            Puff(Ivory, Box(23, 36, 26, 20, 9)),
            Puff(Coral, "M44 48 H76 C81 48 84 51 84 56 V74 H38 V56 C38 51 40 48 44 48 Z")),

        ["plant"] = Icon(
            Puff(Leaf, "M48 62 C44 38 48 18 60 6 C70 22 66 46 48 62 Z"),
            Puff(Leaf.Rich(0.15f), "M46 62 C34 56 14 46 11 22 C30 22 46 36 46 62 Z"),
            Puff(Leaf.Rich(0.15f), "M50 62 C54 44 70 32 87 34 C86 52 70 62 50 62 Z"),
            Puff(Coral, Poly(6, "24,58 72,58 66,90 30,90")),
            In(Flat(Coral.Pale(0.4f), Box(20, 56, 56, 9, 0)))),

        ["sofa"] = Icon(
            Rod(Wood, 7, "M20 76 V84 M76 76 V84"),
            Puff(Violet, Box(14, 22, 68, 44, 14)),
            Puff(Violet.Pale(0.25f), Box(18, 48, 31, 24, 8)),
            Puff(Violet.Pale(0.25f), Box(47, 48, 31, 24, 8)),
            Puff(Violet, Box(5, 42, 19, 36, 9)),
            Puff(Violet, Box(72, 42, 19, 36, 9))),

        ["lamp"] = Icon(
            Rod(DarkWood, 6, "M48 48 V82"),
            Puff(DarkWood, Box(28, 78, 40, 11, 5)),
            Puff(Sunny, Poly(7, "32,8 64,8 82,52 14,52")),
            Flat(Ivory.Fade(0.7f), Stroke(5, "M34 20 L27 40"))),

        ["wall"] = Icon(
            Puff(Blush, Box(12, 10, 72, 78, 9)),
            In(Flat(Cream, Join(Box(24, 0, 9, 96, 0), Box(44, 0, 9, 96, 0), Box(64, 0, 9, 96, 0)))),
            In(Puff(Wood, Box(0, 72, 96, 24, 0))),
            Puff(DarkWood, Box(33, 25, 32, 28, 5)),
            Flat(Sky, Box(38, 30, 22, 18, 2))),

        ["floor"] = Icon(
            Puff(DarkWood, Poly(5, "48,30 92,54 48,84 4,54")),
            Puff(Wood, Poly(5, "48,20 93,46 48,72 3,46")),
            In(Line(DarkWood.Fade(0.8f), 3.2f, "M14 39.5 L60 66 M26 33 L72 60 M37 26.5 L83 53")),
            In(Line(DarkWood.Fade(0.8f), 3.2f, "M49 34 L37 41 M72 46 L60 53 M37 52 L26 59"))),

        ["carpet"] = Icon(
            Line(Sunny, 4.5f, "M10 58 L4 62 M20 65 L14 69 M30 71 L24 75 M40 77 L34 81"),
            Line(Sunny, 4.5f, "M86 38 L92 34 M76 31 L82 27 M66 25 L72 21 M56 19 L62 15"),
            Puff(Coral, Poly(5, "46,14 92,43 50,82 4,53")),
            In(Flat(Cream, Cut(Poly(4, "47,24 79,44 49,72 17,52"), Poly(4, "47,31 69,45 49,65 27,51")))),
            In(Flat(Sunny, Poly(2, "48,40 57,47 49,55 39,49")))),

        ["house"] = Icon(
            Puff(Cream, Box(18, 38, 60, 50, 8)),
            Puff(Teal, Box(39, 58, 18, 30, 5)),
            Puff(Coral, Poly(8, "48,4 96,52 0,52"))),

        ["elevator"] = Icon(
            Puff(DarkWood, Box(11, 8, 74, 81, 12)),
            Puff(Sky, Box(20, 29, 27, 53, 4)),
            Puff(Sky, Box(49, 29, 27, 53, 4)),
            Flat(Sunny, Poly(2, "37,13 45,23 29,23")),
            Flat(Sunny, Poly(2, "59,23 51,13 67,13")),
            Line(Ivory.Fade(0.75f), 4, "M27 47 L36 37")),

        ["ladder"] = Icon(
            Rod(DarkWood, 8, "M24 37 H72 M24 54 H72 M24 71 H72"),
            Rod(Wood, 10, "M24 20 V86 M72 20 V86"),
            Puff(Sunny, Star(48, 20, 36, round: 3))),

        ["hair"] = Icon(
            Puff(DarkWood, "M48 6 C76 6 87 26 86 48 C85 66 92 72 86 86 C74 92 66 84 66 70 L30 70 C30 84 22 92 10 86 C4 72 11 66 10 48 C9 26 20 6 48 6 Z"),
            Puff(Blush, "M48 34 C62 34 69 40 69 54 C69 70 60 79 48 79 C36 79 27 70 27 54 C27 40 34 34 48 34 Z"),
            Puff(DarkWood, "M22 50 C20 28 36 18 52 20 C70 22 76 36 74 50 C68 48 62 42 60 36 C52 44 36 50 22 50 Z"),
            Flat(Ivory.Fade(0.5f), Stroke(4.5f, "M25 27 C30 20 37 16 45 15"))),

        ["shirt"] = Icon(
            Puff(Teal, Poly(6, "32,13 64,13 92,30 82,52 72,47 72,86 24,86 24,47 14,52 4,30")),
            In(Flat(Teal.Rich(0.5f), Oval(48, 10, 15, 13))),
            Flat(Cream, Heart(48, 54, 22))),

        ["trousers"] = Icon(
            Puff(Azure, Poly(6, "25,7 71,7 78,89 53,89 48,42 43,89 18,89")),
            In(Flat(Azure.Rich(0.5f), Box(10, 7, 76, 10, 0))),
            In(Line(Azure.Pale(0.5f), 3, "M31 22 C31 30 28 33 23 34 M65 22 C65 30 68 33 73 34"))),

        ["hat"] = Icon(
            Puff(Sunny, Oval(48, 68, 44, 16)),
            Puff(Sunny, "M20 66 C20 34 28 18 48 18 C68 18 76 34 76 66 C64 74 32 74 20 66 Z"),
            In(Flat(Coral, "M10 52 C30 62 66 62 86 52 V68 C66 78 30 78 10 68 Z")),
            Puff(Coral, Both(Svg("M70 60 C62 50 54 52 56 60 C54 68 62 70 70 60 Z"), 70))),

        ["bag"] = Icon(
            Rod(DarkWood, 7, "M28 42 C28 8 68 8 68 42"),
            Puff(Pink, Poly(13, "14,36 82,36 88,88 8,88")),
            In(Puff(Pink.Pale(0.25f), "M8 30 H88 V44 C80 66 16 66 8 44 Z")),
            Puff(Sunny, Disc(48, 60, 8))),

        ["face"] = Icon(
            Puff(Blush, Disc(48, 48, 41)),
            Flat(Plum, Both(Oval(33, 44, 5, 7))),
            Flat(Coral.Fade(0.55f), Both(Oval(23, 57, 7, 5))),
            Line(Plum, 5.5f, "M36 61 C41 69 55 69 60 61")),

        ["shoes"] = Icon(
            Puff(Coral, "M10 32 C10 22 18 20 22 26 C27 34 36 32 41 22 C45 16 52 18 54 24 C58 38 68 46 80 50 C90 54 91 62 90 72 H10 Z"),
            In(Flat(Cream, "M66 76 C66 58 76 50 92 50 V80 Z")),
            In(Line(Ivory, 5, "M44 44 L56 34 M53 53 L64 42")),
            Puff(Ivory, Box(6, 66, 86, 16, 8))),

        ["palette"] = Icon(
            Puff(Wood.Pale(0.2f), Cut(Svg("M50 9 C76 9 92 26 91 46 C90 60 78 62 68 61 C58 60 54 67 58 75 C62 83 56 88 46 87 C22 86 5 70 5 48 C5 26 24 9 50 9 Z"), Disc(40, 72, 6))),
            Puff(Coral, Disc(25, 45, 8.5f)),
            Puff(Sunny, Disc(39, 27, 8.5f)),
            Puff(Teal, Disc(61, 27, 8.5f)),
            Puff(Violet, Disc(75, 43, 8.5f))),

        ["cat"] = Icon(
            Puff(Orange, Join(Both(Poly(6, "9,4 44,24 14,50")), Oval(48, 53, 41, 35))),
            In(Flat(Pink.Pale(0.2f), Both(Poly(3, "17,16 31,25 19,35")))),
            In(Flat(Orange.Rich(0.45f), Join(Stroke(5, "M48 18 V30"), Stroke(5, "M38 20 V28"), Stroke(5, "M58 20 V28")))),
            Flat(Cream, Both(Oval(40, 65, 12, 10))),
            Flat(Plum, Both(Oval(29, 50, 5, 7))),
            Flat(Coral, Poly(2, "42,57 54,57 48,64")),
            Line(Plum, 3.2f, "M48 63 V66 C46 71 40 71 38 68 M48 66 C50 71 56 71 58 68")),

        ["dog"] = Icon(
            Puff(Cream, Oval(48, 50, 36, 39)),
            In(Flat(Wood, Oval(66, 38, 20, 24))),
            Puff(DarkWood, Both(Svg("M27 13 C10 10 2 30 5 50 C7 64 20 64 23 52 C26 40 34 26 27 13 Z"))),
            Puff(Ivory, Oval(48, 65, 21, 17)),
            Flat(Plum, Both(Oval(33, 45, 5, 7))),
            Flat(Plum, Oval(48, 57, 9, 6.5f)),
            Line(Plum, 3.4f, "M48 62 V68 C46 73 40 73 38 70 M48 68 C50 73 56 73 58 70")),

        ["paw"] = Icon(
            Puff(DarkWood, Join(Svg("M48 46 C62 46 76 62 74 74 C72 86 58 82 48 82 C38 82 24 86 22 74 C20 62 34 46 48 46 Z"), Oval(17, 43, 9, 12), Oval(35, 25, 10, 13), Oval(61, 25, 10, 13), Oval(79, 43, 9, 12)))),

        ["fish"] = Icon(
            Puff(Orange, Poly(5, "64,48 92,24 86,48 92,72")),
            Puff(Azure, Svg("M6 48 C20 22 52 18 74 48 C52 78 20 74 6 48 Z")),
            In(Line(Azure.Pale(0.6f), 4, "M40 34 C48 42 48 54 40 62 M54 36 C60 44 60 52 54 60")),
            Flat(Plum, Disc(25, 44, 5))),

        ["person"] = Icon(
            Puff(Teal, Svg("M12 88 C12 64 28 56 48 56 C68 56 84 64 84 88 Z")),
            Puff(Blush, Disc(48, 34, 22)),
            Puff(DarkWood, Svg("M24 32 C24 14 36 8 48 8 C60 8 72 14 72 32 C62 32 54 28 50 22 C44 30 34 32 24 32 Z"))),

        ["closet"] = Icon(
            Rod(Silver, 6.5f, "M48 42 V35 C48 29 59 30 59 21 A11 11 0 0 0 37 21"),
            Puff(Wood, Cut(Poly(9, "48,34 92,68 92,82 4,82 4,68"), Poly(4, "48,52 73,70 23,70"))),
            Flat(Ivory.Fade(0.55f), Stroke(3.5f, "M18 66 L42 48"))),

        ["edit"] = Icon(
            Rod(Silver, 6, "M76 27 H86 V46 H50 V58"),
            Puff(Wood, Box(42, 56, 16, 34, 7)),
            Puff(Teal, Box(10, 12, 68, 30, 9)),
            In(Flat(Teal.Pale(0.45f), Box(10, 12, 11, 30, 0))),
            Flat(Ivory.Fade(0.7f), Stroke(4.5f, "M30 20 H58"))),

        ["soup"] = Icon(
            Puff(Coral, "M6 42 H90 C90 72 72 88 48 88 C24 88 6 72 6 42 Z"),
            Puff(Ivory, Oval(48, 42, 43, 15)),
            In(Flat(Orange, Oval(48, 44, 35, 10))),
            Flat(Leaf, Join(Disc(38, 42, 3), Disc(54, 46, 3), Disc(62, 41, 2.5f)))),

        ["teapot"] = Icon(
            Rod(Teal, 9, "M70 46 C92 38 94 70 70 70"),
            Rod(Teal, 12, "M28 66 C14 62 16 46 6 42"),
            Puff(Teal, Oval(50, 58, 29, 26)),
            Puff(Teal.Pale(0.3f), Oval(50, 35, 17, 7)),
            Puff(Sunny, Disc(50, 24, 6)),
            Flat(Leaf.Pale(0.5f), "M40 66 C40 52 50 48 62 48 C62 62 52 68 40 66 Z")),

        ["popcorn"] = Icon(
            Puff(Sunny.Pale(0.7f), Join(Disc(30, 44, 24), Disc(58, 28, 18), Disc(72, 50, 15), Disc(54, 68, 21))),
            Flat(Sunny, Join(Disc(46, 50, 8), Disc(56, 44, 6)))),
    };
}
