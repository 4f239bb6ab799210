using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>The stretches of a <see cref="Street"/> in which people live and trade.</summary>
internal static class StreetHouses
{
    private const float Pavement = Street.Pavement;

    public static void Terrace(SKCanvas canvas)
    {
        House(canvas, 46, 400, 430, Palette.Blush, Palette.Coral);
        House(canvas, 500, 336, 520, Palette.Cream, Palette.Teal);
        House(canvas, 890, 420, 400, Palette.Sunny.Pale(0.45f), Palette.Violet);
        House(canvas, 1366, 344, 500, Palette.Sky.Pale(0.3f), Palette.Coral);
        foreach (var x in new[] { -4f, 452, 842, 1318 })
            StreetGreens.Bush(canvas, x, 0.55f);
        foreach (var x in new[] { 66f, 330, 910, 1204 })
            StreetGreens.Bush(canvas, x, 0.8f);
    }

    public static void Shops(SKCanvas canvas)
    {
        Shop(canvas, 24, 540, 470, Palette.Cream, Palette.Coral, Emblem.Cherry);
        Shop(canvas, 596, 500, 560, Palette.Mint.Pale(0.3f), Palette.Teal, Emblem.Flower);
        Shop(canvas, 1128, 600, 430, Palette.Lilac.Pale(0.35f), Palette.Violet, Emblem.Fish);
        Lamp(canvas, 580);
        Pot(canvas, 606, Palette.Pink);
        Pot(canvas, 1070, Palette.Sunny);
    }

    public static void Square(SKCanvas canvas)
    {
        var stone = Palette.Cream.Mix(Palette.Wood, 0.12f);
        canvas.Puff(Box(420, 470, 880, 410, 12), stone, 4);
        canvas.Puff(Box(760, 250, 200, 260, 10), stone, 4);
        canvas.Puff(Poly(14, new SKPoint(860, 140), new SKPoint(990, 272), new SKPoint(730, 272)), Palette.Teal, 4);
        canvas.Puff(Poly(14, new SKPoint(860, 386), new SKPoint(1350, 490), new SKPoint(370, 490)), Palette.Teal, 4);
        canvas.Puff(Disc(860, 330, 56), Palette.Ivory, 3);
        canvas.Line(Svg("M860 330 L860 294 M860 330 L884 344"), Palette.Plum, 8);
        for (var x = 470f; x < 1260; x += 130)
        {
            if (x is > 740 and < 960)
                continue;
            Window(canvas, x, 540, 76, 92);
            Window(canvas, x, 690, 76, 92);
        }
        canvas.Puff(Box(780, 620, 160, 260, 76), Palette.Coral, 4);
        canvas.Fill(Disc(912, 764, 8), Palette.Sunny);
        Stall(canvas, 50, Palette.Coral, Palette.Leaf, Palette.Sunny);
        Stall(canvas, 1400, Palette.Azure, Palette.Orange, Palette.Pink);
        Bunting(canvas, 190, 560, 500);
        Bunting(canvas, 1220, 1540, 500);
        Lamp(canvas, 390);
        Lamp(canvas, 1344);
    }

    public static void House(SKCanvas canvas, float x, float width, float height, SKColor wall, SKColor roof)
    {
        var top = Pavement - height;
        canvas.Puff(Box(x, top, width, height + 20, 16), wall, 4);
        canvas.Puff(Poly(22, new SKPoint(x + width / 2, top - 170), new SKPoint(x + width + 44, top + 36), new SKPoint(x - 44, top + 36)), roof, 4);
        canvas.Puff(Box(x + width * 0.36f, Pavement - 210, width * 0.28f, 230, 40), roof, 3);
        canvas.Fill(Disc(x + width * 0.59f, Pavement - 96, 7), Palette.Sunny);
        foreach (var side in new[] { 0.08f, 0.68f })
        {
            for (var y = top + 64; y < Pavement - 180; y += 150)
                Window(canvas, x + width * side, y, width * 0.24f, 92);
        }
    }

    public static void Lamp(SKCanvas canvas, float x)
    {
        canvas.Puff(Box(x - 7, 520, 14, 350, 6), Palette.Plum.Pale(0.25f), 2);
        canvas.Glow(x, 496, 70, Palette.Butter.Fade(0.6f));
        canvas.Puff(Poly(8, new SKPoint(x - 30, 464), new SKPoint(x + 30, 464), new SKPoint(x + 18, 526), new SKPoint(x - 18, 526)), Palette.Butter, 2);
        canvas.Puff(Box(x - 36, 450, 72, 16, 8), Palette.Plum.Pale(0.25f), 2);
    }

    private static void Window(SKCanvas canvas, float x, float y, float width, float height)
    {
        canvas.Puff(Box(x - 8, y - 8, width + 16, height + 16, 16), Palette.Ivory, 2);
        canvas.Puff(Box(x, y, width, height, 10), Palette.Sky, 2);
        canvas.Fill(SKRect.Create(x + width / 2 - 4, y, 8, height), 0, Palette.Ivory);
    }

    /// <summary>A shop with living rooms above it.</summary>
    private static void Shop(SKCanvas canvas, float x, float width, float height, SKColor wall, SKColor accent, Emblem sells)
    {
        var top = Pavement - height;
        canvas.Puff(Box(x, top, width, height + 20, 12), wall, 4);
        canvas.Puff(Box(x - 16, top - 26, width + 32, 44, 14), accent, 4);
        for (var y = top + 56; y < Pavement - 400; y += 140)
        {
            for (var part = 0; part < 3; part++)
                Window(canvas, x + width * (0.12f + 0.3f * part), y, width * 0.17f, 84);
        }
        var (glass, goods) = (SKRect.Create(x + 36, Pavement - 230, width * 0.58f, 180), accent.Pale(0.2f));
        canvas.Puff(Box(glass.Left - 10, glass.Top - 10, glass.Width + 20, glass.Height + 20, 16), Palette.Ivory, 2);
        canvas.Puff(Box(glass, 10), Palette.Sky.Pale(0.35f), 2);
        for (var i = 0; i < 3; i++)
            canvas.Puff(Emblems.At(sells, glass.Left + glass.Width * (0.2f + 0.3f * i), glass.Bottom - 46, 68), i == 1 ? Palette.Sunny : goods, 2);
        canvas.Fill(SKRect.Create(glass.Left, glass.Bottom - 12, glass.Width, 12), 4, Palette.Wood);
        canvas.Puff(Box(x + width * 0.74f, Pavement - 230, width * 0.19f, 250, 14), accent, 3);
        canvas.Fill(SKRect.Create(x + width * 0.77f, Pavement - 206, width * 0.13f, 110), 10, Palette.Sky.Pale(0.35f));
        Awning(canvas, x + 10, Pavement - 330, width - 20, accent);
    }

    private static void Awning(SKCanvas canvas, float x, float y, float width, SKColor accent)
    {
        var stripes = (int)(width / 60);
        for (var i = 0; i < stripes; i++)
            canvas.Puff(Svg(FormattableString.Invariant($"M{x + width * i / stripes} {y} h{width / stripes} v74 a{width / stripes / 2} 26 0 0 1 {-width / stripes} 0 Z")), i % 2 == 0 ? accent : Palette.Ivory, 2);
    }

    private static void Stall(SKCanvas canvas, float x, SKColor cloth, params SKColor[] fruit)
    {
        canvas.Puff(Box(x + 20, 620, 14, 240, 4), Palette.DarkWood, 2);
        canvas.Puff(Box(x + 276, 620, 14, 240, 4), Palette.DarkWood, 2);
        for (var i = 0; i < 10; i++)
            canvas.Puff(Disc(x + 40 + i * 26, 752 - 8 * (i % 2), 20), fruit[i / 3 % fruit.Length], 2);
        canvas.Puff(Box(x, 760, 310, 110, 12), Palette.Wood, 3);
        Awning(canvas, x - 10, 580, 330, cloth);
    }

    private static void Bunting(SKCanvas canvas, float from, float to, float y)
    {
        var colours = new[] { Palette.Coral, Palette.Sunny, Palette.Teal, Palette.Violet };
        canvas.Line(Svg(FormattableString.Invariant($"M{from} {y} Q{(from + to) / 2} {y + 70} {to} {y}")), Palette.Plum.Pale(0.5f), 3);
        for (var i = 1; i < 8; i++)
        {
            var part = i / 8f;
            var (x, high) = (from + (to - from) * part, y + 140 * part * (1 - part));
            canvas.Puff(Poly(3, new SKPoint(x - 14, high), new SKPoint(x + 14, high), new SKPoint(x, high + 30)), colours[i % colours.Length], 1.5f);
        }
    }

    private static void Pot(SKCanvas canvas, float x, SKColor blossom)
    {
        foreach (var (side, high) in new[] { (-20f, 0f), (20, -4), (0, -26) })
            canvas.Puff(Flower(x + side, 770 + high, 56), blossom, 1.5f);
        canvas.Puff(Poly(8, new SKPoint(x - 36, 790), new SKPoint(x + 36, 790), new SKPoint(x + 26, 862), new SKPoint(x - 26, 862)), Palette.DarkWood.Pale(0.2f), 2);
    }
}
