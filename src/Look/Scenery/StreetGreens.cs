using static System.FormattableString;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>The stretches of a <see cref="Street"/> where it smells of grass, soap or water.</summary>
internal static class StreetGreens
{
    private const float Pavement = Street.Pavement;

    private static readonly SKColor lawn = SKColor.Parse("#9FD88F");

    public static void Park(SKCanvas canvas)
    {
        Lawn(canvas);
        foreach (var (x, size) in new[] { (196f, 1f), (520, 0.78f), (1230, 0.84f), (1556, 1.05f) })
            Tree(canvas, x, size, size > 0.9f ? Palette.Leaf : Palette.Leaf.Mix(Palette.Teal, 0.25f));
        Fountain(canvas, 880);
        Bench(canvas, 300);
        Bench(canvas, 1330);
        StreetHouses.Lamp(canvas, 660);
        StreetHouses.Lamp(canvas, 1100);
        for (var i = 0; i < 12; i++)
            canvas.Puff(Flower(40 + i * 152, 836 - 10 * (i % 2), 34), i % 3 == 0 ? Palette.Pink : i % 3 == 1 ? Palette.Sunny : Palette.Ivory, 1.2f);
    }

    public static void Gardens(SKCanvas canvas)
    {
        Lawn(canvas);
        Tree(canvas, 640, 0.86f, Palette.Leaf);
        canvas.Puff(Disc(586, 610, 15), Palette.Coral, 1.5f);
        canvas.Puff(Disc(690, 570, 15), Palette.Coral, 1.5f);
        canvas.Puff(Disc(640, 650, 15), Palette.Coral, 1.5f);
        StreetHouses.House(canvas, 70, 420, 320, Palette.Mint.Pale(0.35f), Palette.Orange);
        Washing(canvas, 780, 1240);
        for (var i = 0; i < 4; i++)
            Sunflower(canvas, 1330 + i * 96, 560 + 30 * (i % 2));
        Fence(canvas, 530, Street.Width - 10);
        Bush(canvas, 50, 0.8f);
        Bush(canvas, 410, 0.8f);
    }

    public static void Canal(SKCanvas canvas)
    {
        canvas.Blend(SKRect.Create(0, 690, Street.Width, 180), 0, SKColor.Parse("#8CD3EE"), SKColor.Parse("#5FB7E0"));
        canvas.Fill(SKRect.Create(0, 682, Street.Width, 12), 0, Palette.Leaf.Pale(0.2f));
        for (var i = 0; i < 14; i++)
            canvas.Line(Svg(Invariant($"M{60 + i * 124} {730 + 36 * (i % 3)} q14 -10 28 0 q14 10 28 0")), Palette.Ivory.Fade(0.6f), 5);
        Boat(canvas, 360, Palette.Coral);
        Boat(canvas, 1290, Palette.Violet);
        foreach (var (x, size) in new[] { (760f, 1f), (850, 0.7f), (912, 0.7f) })
            Duck(canvas, x, size);
        for (var x = 22f; x < Street.Width; x += 88)
            canvas.Puff(Box(x - 8, 766, 16, 100, 6), Palette.Ivory, 2);
        canvas.Puff(Box(-20, 752, Street.Width + 40, 22, 8), Palette.Ivory, 2);
        foreach (var x in new[] { 110f, 990, 1580 })
        {
            canvas.Puff(Box(x, 768, 150, 46, 14), Palette.Wood, 2);
            for (var i = 0; i < 4; i++)
                canvas.Puff(Flower(x + 22 + i * 36, 764 - 8 * (i % 2), 44), i % 2 == 0 ? Palette.Pink : Palette.Sunny, 1.5f);
        }
        StreetHouses.Lamp(canvas, 640);
        StreetHouses.Lamp(canvas, 1500);
    }

    public static void Bush(SKCanvas canvas, float x, float size) =>
        canvas.Puff(Join(Disc(x, 866 - 30 * size, 44 * size), Disc(x + 52 * size, 866 - 42 * size, 52 * size), Disc(x + 104 * size, 866 - 28 * size, 42 * size)), Palette.Leaf, 2);

    private static void Lawn(SKCanvas canvas) => canvas.Blend(SKRect.Create(0, 740, Street.Width, 130), 0, lawn.Pale(0.25f), lawn);

    private static void Tree(SKCanvas canvas, float x, float size, SKColor leaves)
    {
        canvas.Puff(Box(x - 20 * size, 840 - 260 * size, 40 * size, 270 * size, 10), Palette.DarkWood, 3);
        var crown = Join(
            Disc(x - 92 * size, 840 - 300 * size, 92 * size), Disc(x + 88 * size, 840 - 310 * size, 96 * size),
            Disc(x, 840 - 410 * size, 122 * size), Disc(x, 840 - 270 * size, 88 * size));
        canvas.Puff(crown, leaves, 4);
    }

    private static void Bench(SKCanvas canvas, float x)
    {
        foreach (var leg in new[] { 16f, 154 })
            canvas.Puff(Box(x + leg, 740, 14, 118, 4), Palette.Plum.Pale(0.25f), 2);
        foreach (var board in new[] { 716f, 748, 792 })
            canvas.Puff(Box(x, board, 184, 24, 8), Palette.Wood, 2);
    }

    private static void Fountain(SKCanvas canvas, float x)
    {
        canvas.Line(Svg(Invariant($"M{x} 560 Q{x - 80} 520 {x - 96} 730 M{x} 560 Q{x + 80} 520 {x + 96} 730 M{x} 560 Q{x - 40} 500 {x - 48} 640 M{x} 560 Q{x + 40} 500 {x + 48} 640")), Palette.Sky.Pale(0.4f), 11);
        canvas.Puff(Box(x - 16, 600, 32, 200, 10), Palette.Silver, 3);
        canvas.Puff(Box(x - 74, 652, 148, 30, 15), Palette.Silver, 3);
        canvas.Puff(Box(x - 170, 740, 340, 40, 20), Palette.Sky, 2);
        canvas.Puff(Box(x - 182, 764, 364, 84, 26), Palette.Silver, 4);
    }

    private static void Washing(SKCanvas canvas, float from, float to)
    {
        foreach (var x in new[] { from, to })
            canvas.Puff(Box(x - 8, 560, 16, 300, 6), Palette.Wood, 2);
        canvas.Line(Svg(Invariant($"M{from} 574 Q{(from + to) / 2} 612 {to} 574")), Palette.Plum.Pale(0.4f), 4);
        canvas.Puff(Poly(10, Invariant($"{from + 40},586 {from + 140},594 {from + 168},650 {from + 136},658 {from + 134},722 {from + 50},722 {from + 46},654 {from + 14},642")), Palette.Coral, 2);
        canvas.Puff(Box(from + 190, 598, 66, 120, 8), Palette.Ivory, 2);
        canvas.Puff(Poly(8, Invariant($"{from + 286},594 {from + 366},590 {from + 376},728 {from + 338},728 {from + 328},640 {from + 316},728 {from + 278},728")), Palette.Azure, 2);
        canvas.Puff(Poly(10, Invariant($"{from + 394},586 {from + 424},584 {from + 424},640 {from + 446},662 {from + 394},662")), Palette.Sunny, 2);
    }

    private static void Sunflower(SKCanvas canvas, float x, float top)
    {
        canvas.Line(Svg(Invariant($"M{x} {top} L{x} 850")), Palette.Leaf.Rich(0.3f), 12);
        canvas.Puff(Blade(x, 780, 90, 26, 60), Palette.Leaf, 2);
        canvas.Puff(Blade(x, 730, 90, 26, -60), Palette.Leaf, 2);
        canvas.Puff(Star(x, top, 118, 12, 0.7f, 6), Palette.Sunny, 2);
        canvas.Puff(Disc(x, top, 28), Palette.DarkWood.Rich(0.2f), 2);
    }

    private static void Fence(SKCanvas canvas, float from, float to)
    {
        canvas.Puff(Box(from, 784, to - from, 18, 6), Palette.Ivory, 2);
        for (var x = from + 10; x < to - 30; x += 56)
            canvas.Puff(Poly(6, new SKPoint(x, 764), new SKPoint(x + 16, 742), new SKPoint(x + 32, 764), new SKPoint(x + 32, 866), new SKPoint(x, 866)), Palette.Ivory, 2);
    }

    private static void Boat(SKCanvas canvas, float x, SKColor sail)
    {
        canvas.Puff(Box(x - 6, 500, 12, 230, 4), Palette.DarkWood, 2);
        canvas.Puff(Poly(10, new SKPoint(x + 14, 510), new SKPoint(x + 130, 690), new SKPoint(x + 14, 690)), sail, 3);
        canvas.Puff(Poly(10, new SKPoint(x - 14, 550), new SKPoint(x - 14, 690), new SKPoint(x - 90, 690)), Palette.Ivory, 3);
        canvas.Puff(Poly(20, new SKPoint(x - 130, 704), new SKPoint(x + 150, 704), new SKPoint(x + 104, 760), new SKPoint(x - 92, 760)), Palette.Wood, 3);
    }

    private static void Duck(SKCanvas canvas, float x, float size)
    {
        canvas.Puff(Join(Oval(x, 742, 38 * size, 20 * size), Disc(x + 28 * size, 742 - 32 * size, 17 * size)), size < 1 ? Palette.Butter : Palette.Ivory, 1.5f);
        canvas.Puff(Oval(x + 50 * size, 742 - 30 * size, 12 * size, 5 * size), Palette.Orange, 1);
        canvas.Fill(Disc(x + 32 * size, 742 - 37 * size, 3.4f * size), Palette.Plum);
    }
}
