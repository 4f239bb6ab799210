using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Lamps, plants, surprises and the carpet.</summary>
public static partial class Pumpkin
{
    public static Model Lanterns() => new Model("pumpkin-lanterns", 1, 1)
        .Tube(0.6f, 0.6f, 0, 0.34f, 0.24f, Wood, 0.32f, 0.05f).Tube(0.6f, 0.6f, 0.23f, 0.29f, 0.02f, Cloth(new(0xF0, 0xD0, 0xAC)), round: 0.008f)
        .Lantern(0.6f, 0.6f, 0.24f, 0.42f, Orange, 0, heading: 0.75f)
        .Lantern(0.1f, 0.62f, 0, 0.2f, new(0xFF, 0xBE, 0x6A), 1, 0.9f, 0.75f)
        .Lantern(0.58f, 0.12f, 0, 0.23f, new(0xF4, 0x8A, 0x50), 2, 0.8f, 0.75f)
        .Slab(Outline.Ellipse(0.5f, 0.5f), 0.6f, 0.6f, 0.92f, 0.04f, Velvet, 0.018f)
        .Tube(0.6f, 0.6f, 0.94f, 0.16f, 0.4f, Velvet, 0.02f).Bend(p => p with { X = p.X + 0.8f * p.Z * p.Z }).Tube(0.6f, 0.6f, 0.94f, 0.165f, 0.07f, Ginger, 0.145f, 0.02f);

    /// <summary>A ghost has carved it for the two of them. It even got the eyebrows right.</summary>
    public static Model ForTwo() => new Model("date-pumpkin", 1, 1)
        .Lantern(0.5f, 0.5f, 0, 0.48f, Orange, 4, heading: 0.75f)
        .Glow(0.2f, 0.2f, 0.4f, 0.5f);

    /// <summary>They burn all night, and nobody ever finishes the last chapter.</summary>
    public static Model Candles() => new Model("pumpkin-candles", 1, 1)
        .Tome(0.5f, 0.5f, 0, 0.9f, 0.7f, 0.2f, Night, 4).Tome(0.5f, 0.52f, 0.2f, 0.78f, 0.62f, 0.17f, Orange, -12).Tome(0.48f, 0.5f, 0.37f, 0.7f, 0.54f, 0.18f, Moss, 10).Tome(0.5f, 0.52f, 0.55f, 0.6f, 0.46f, 0.14f, Rose, -6)
        .Candle(0.56f, 0.64f, 0.69f, 0.56f, 0.085f).Candle(0.36f, 0.54f, 0.69f, 0.36f, 0.075f).Candle(0.62f, 0.42f, 0.69f, 0.24f, 0.075f)
        .Candle(0.14f, 0.2f, 0.2f, 0.2f).Glow(0.5f, 0.5f, 1.2f, 0.6f);

    /// <summary>A thick book with its back to the front.</summary>
    private static Model Tome(this Model piece, float x, float y, float z, float w, float d, float h, SKColor cover, float turn) => piece
        .Slab(Outline.Rectangle(w, d, 0.03f), x, y, z, 0.035f, Cloth(cover), 0.012f).Lean(0, 0, turn)
        .Slab(Outline.Rectangle(w - 0.08f, d - 0.08f, 0.02f), x, y, z + 0.03f, h - 0.06f, Cloth(Cream, Patterns.Stripes(new(0xFF, 0xF8, 0xE8), new(0xEA, 0xD8, 0xC4), 0.04f)) with { Lay = Lay.Level }, 0.008f).Lean(0, 0, turn)
        .Slab(Outline.Rectangle(w, d, 0.03f), x, y, z + h - 0.035f, 0.035f, Cloth(cover), 0.012f).Lean(0, 0, turn);

    /// <summary>Even ghosts have a washing day.</summary>
    public static Model Laundry()
    {
        var piece = new Model("pumpkin-laundry", 2, 1);
        foreach (var x in new[] { 0.08f, 1.92f })
        {
            piece.Box(x - 0.07f, 0.2f, 0, 0.14f, 0.6f, 0.08f, Wood, 0.03f, 0.03f).Tube(x, 0.5f, 0.06f, 0.05f, 1.9f, Wood).Box(x - 0.05f, 0.26f, 1.78f, 0.1f, 0.48f, 0.08f, Wood, 0.03f, 0.03f).Ball(x, 0.5f, 1.94f, 0.075f, Paint(Orange));
        }
        piece.Strand(t => new(0.08f + 1.84f * t, 0.5f, 1.82f - 0.5f * t * (1 - t)), 0.014f, Linen);
        foreach (var (x, asleep, tall) in new[] { (0.46f, false, 0.8f), (1.0f, true, 0.92f), (1.54f, false, 0.74f) })
        {
            var (t, high) = ((x - 0.08f) / 1.84f, tall / 2);
            var z = 1.82f - 0.5f * t * (1 - t);
            piece.Board(Phantom(0.48f, tall), x, 0.47f, z - high, 0.06f, Sheet with
            {
                Pattern = Pictures.Once(0.6f, tall + 0.1f, canvas =>
                {
                    canvas.Clear(new SKColor(0xFF, 0xFD, 0xF8));
                    canvas.Translate(0, -high + 0.28f);
                    DrawGhost(canvas, asleep);
                })
            }, 0.025f).Bend(p => p with { Z = p.Z + 0.05f * MathF.Sin(p.X * 14) * (high - p.Y) })
                .Box(x - 0.17f, 0.44f, z - 0.07f, 0.05f, 0.12f, 0.14f, Paint(Orange), 0.015f, 0.015f).Box(x + 0.12f, 0.44f, z - 0.07f, 0.05f, 0.12f, 0.14f, Paint(Orange), 0.015f, 0.015f);
        }
        return piece;
    }

    /// <summary>A sheet with a round head and a wavy hem.</summary>
    private static Outline Phantom(float width, float height) => Outline.Curve(t =>
    {
        var (s, c) = MathF.SinCos(t);
        return s > 0
            ? new(c * width / 2 * (1 - 0.1f * s), height / 2 - width * 0.5f + s * width * 0.5f)
            : new(c * width / 2 * (1 - 0.16f * s), (height / 2 - width * 0.5f) * (1 + MathF.Max(-1, s * 4)) - height / 2 * MathF.Min(1, -s * 4) + 0.04f * MathF.Cos(c * 11));
    }, 96, soften: 1);

    /// <summary>It has been asleep since noon, cap and all.</summary>
    public static Model MoonBat()
    {
        // the moon turns its open side to the room
        static Vector3 Rim(float degrees)
        {
            var (s, c) = MathF.SinCos(degrees * MathF.PI / 180);
            return new(0.5f + 0.46f * c, 0.5f - 0.46f * c, 1.36f + 0.68f * s);
        }

        var moon = new Stuff(new(0xFF, 0xDC, 0x84), 0.5f, 18, Glow: 0.3f);
        var at = Rim(62);
        return new Model("pumpkin-bat", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.38f, 0.1f, Velvet, 0.32f, 0.04f).Tube(0.5f, 0.5f, 0.08f, 0.07f, 0.56f, Gold)
            .Strand(t => Rim(62 + 248 * t), 0.2f, moon).Bend(p =>
            {
                var degrees = MathF.Atan2((p.Z - 1.36f) / 0.68f, (p.X - p.Y) / 0.92f) * 180 / MathF.PI;
                degrees += degrees < 0 ? 360 : 0;
                var (rim, way) = (Rim(degrees), Math.Clamp((degrees - 186) / 126, -1, 1));
                return rim + (p - rim) * (1 - 0.86f * way * way);
            })
            .Rod(new(at.X - 0.04f, at.Y + 0.04f, at.Z - 0.16f), new(at.X - 0.04f, at.Y + 0.04f, at.Z + 0.02f), 0.025f, Velvet)
            .Rod(new(at.X + 0.04f, at.Y - 0.04f, at.Z - 0.16f), new(at.X + 0.04f, at.Y - 0.04f, at.Z + 0.02f), 0.025f, Velvet)
            .Ball(at.X, at.Y, at.Z - 0.56f, 0.18f, Velvet, 1.2f)
            .Folded(at.X - 0.14f, at.Y + 0.02f, at.Z - 0.58f).Folded(at.X + 0.02f, at.Y - 0.14f, at.Z - 0.58f)
            .Ball(at.X, at.Y, at.Z - 0.87f, 0.24f, Velvet with { Pattern = Upended(0.24f) }, 0.88f)
            .Rod(new(at.X - 0.1f, at.Y + 0.1f, at.Z - 0.8f), new(at.X - 0.19f, at.Y + 0.19f, at.Z - 1.0f), 0.07f, Velvet, 0.02f)
            .Rod(new(at.X + 0.1f, at.Y - 0.1f, at.Z - 0.8f), new(at.X + 0.19f, at.Y - 0.19f, at.Z - 1.0f), 0.07f, Velvet, 0.02f)
            .Rod(new(at.X, at.Y, at.Z - 0.74f), new(at.X + 0.02f, at.Y - 0.02f, at.Z - 1.14f), 0.16f, Ginger, 0.02f).Ball(at.X + 0.02f, at.Y - 0.02f, at.Z - 1.2f, 0.055f, Linen)
            .Glow(0.3f, 0.7f, 1.4f, 0.5f);
    }

    /// <summary>A wing wrapped round the sleeper.</summary>
    private static Model Folded(this Model piece, float x, float y, float z) => piece
        .Ball(x, y, z, 0.15f, Mauve, 1.5f).Bend(p => p with { X = p.X * 0.6f }).Lean(0, 0, -45);

    /// <summary>Somebody raked the garden and found a friend.</summary>
    public static Model Hedgehog()
    {
        var piece = new Model("pumpkin-hedgehog", 1, 1)
            .Ball(0.54f, 0.54f, -0.3f, 0.44f, Cloth(new(0xE8, 0x8E, 0x54)), 0.9f);
        SKColor[] colours = [Orange, Candlelight, new(0xF0, 0x82, 0x6A), new(0xF4, 0xA4, 0x5C), Moss.Pale(0.1f)];
        for (var i = 0; i < 54; i++)
        {
            var up = 1 - (i + 0.5f) / 54 * 0.97f;
            var (s, c) = MathF.SinCos(i * 2.4f);
            var way = new Vector3(c * MathF.Sqrt(1 - up * up), s * MathF.Sqrt(1 - up * up), up);
            if (way.X + way.Y < -1.02f && up < 0.7f)
            {
                continue; // the way out
            }
            var leaf = Outline.Polygon(0.008f, Maple.Select(p => p * (0.32f + 0.04f * (i % 3))).ToArray());
            piece.Slab(leaf, 0.54f + way.X * 0.44f, 0.54f + way.Y * 0.44f, 0.02f + way.Z * 0.5f, 0.02f, Cloth(colours[i * 3 % 5]), 0.008f).Face(way + new Vector3(0.25f * s, 0.25f * c, 0.4f));
        }
        var face = Paint(new(0xFF, 0xE6, 0xC8)) with { Glow = 0.15f };
        var spines = Cloth(Bark, Spines);
        return piece
            .Ball(0.26f, 0.26f, 0, 0.32f, spines, 0.94f)
            .Puff(0.13f, 0.13f, 0, 0.26f, face with { Pattern = Snooze(0.26f) })
            .Puff(-0.1f, -0.1f, 0.12f, 0.09f, face).Puff(-0.16f, -0.16f, 0.17f, 0.05f, Enamel(Plum))
            .Puff(0.33f, 0.02f, 0.36f, 0.075f, face).Puff(0.02f, 0.33f, 0.36f, 0.075f, face)
            .Leaf(0.2f, 0.2f, 0.54f, 0.34f, Cloth(new(0xF0, 0x82, 0x6A)), 6, 30, -10);
    }

    /// <summary>The best of the patch, with a sunflower on top.</summary>
    public static Model Barrow()
    {
        var piece = new Model("pumpkin-barrow", 2, 1)
            .Board(Outline.Ellipse(0.62f, 0.62f), 0.34f, 0.42f, 0.31f, 0.14f, Wood, 0.05f).Board(Outline.Ellipse(0.2f, 0.2f), 0.34f, 0.38f, 0.31f, 0.22f, Gold, 0.03f)
            .Rod(new(0.3f, 0.22f, 0.34f), new(1.98f, 0.16f, 0.72f), 0.04f, Wood).Rod(new(0.3f, 0.78f, 0.34f), new(1.98f, 0.84f, 0.72f), 0.04f, Wood)
            .Tube(1.4f, 0.22f, 0, 0.05f, 0.56f, Wood).Tube(1.4f, 0.78f, 0, 0.05f, 0.56f, Wood)
            .Bowl(Outline.Rectangle(1.3f, 0.86f, 0.1f), 1.0f, 0.5f, 0.5f, 0.42f, 0.07f, 0.14f, Paint(Dusk), Cloth(Candlelight, Patterns.Knit(new(0xF4, 0xD2, 0x86), 0.12f)), widen: 0.16f, puff: 0.06f)
            .Lantern(0.62f, 0.5f, 0.78f, 0.28f, Orange, 0).Lantern(1.3f, 0.62f, 0.78f, 0.26f, new(0xFF, 0xF0, 0xD4), -1).Lantern(1.0f, 0.3f, 0.8f, 0.2f, new(0xF4, 0x8A, 0x50), -1).Lantern(1.44f, 0.26f, 0.8f, 0.15f, Moss.Pale(0.2f), -1)
            .Rod(new(0.98f, 0.72f, 0.8f), new(0.94f, 0.66f, 1.5f), 0.025f, Stalk).Sunflower(0.92f, 0.62f, 1.52f);
        return piece;
    }

    private static Model Sunflower(this Model piece, float x, float y, float z)
    {
        var way = new Vector3(-0.6f, -0.6f, 0.3f);
        return piece.Slab(Outline.Scallop(0.56f, 0.56f, 12, 0.3f), x, y, z, 0.05f, Cloth(Sunny), 0.02f).Face(way)
            .Slab(Outline.Ellipse(0.26f, 0.26f), x - 0.03f, y - 0.03f, z + 0.015f, 0.05f, Cloth(Bark), 0.02f).Face(way);
    }

    /// <summary>Nobody could pick up a sweet this size, so it stayed.</summary>
    public static Model Rug() => new Model("pumpkin-rug", 3, 2, Stand.Rug)
        .Slab(Frill(1), 2.4f, 1, 0, 0.035f, Cloth(Orange, Wrapper), 0.015f).Slab(Frill(-1), 0.6f, 1, 0, 0.035f, Cloth(Orange, Wrapper), 0.015f)
        .Slab(Outline.Ellipse(1.86f, 1.86f), 1.5f, 1, 0, 0.05f, Cloth(Orange, Swirl), 0.022f);

    private static Outline Frill(int side)
    {
        Vector2[] fan = [new(-0.2f, -0.16f), new(0.36f, -0.74f), new(0.5f, -0.5f), new(0.42f, -0.36f), new(0.56f, -0.14f), new(0.46f, 0), new(0.56f, 0.14f), new(0.42f, 0.36f), new(0.5f, 0.5f), new(0.36f, 0.74f), new(-0.2f, 0.16f)];
        return Outline.Polygon(0.05f, side > 0 ? fan : fan.Reverse().Select(p => new Vector2(-p.X, p.Y)).ToArray());
    }
}
