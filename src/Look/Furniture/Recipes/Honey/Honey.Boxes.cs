using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.GiftArt;
using static Marivel.Look.Recipes.HoneyArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Cartons from the move, and presents that wait.</summary>
public static partial class Honey
{
    public static Model TinyBox() => new Model("honey-box-tiny", 1, 1)
        .Carton(0.24f, 0.26f, 0, 0.52f, 0.46f, 0.4f, Coral, Shapes.Heart, 0.2f)
        .Bee(0.5f, 0.46f, 0.48f, 235);

    public static Model SmallBox() => new Model("honey-box-small", 1, 1)
        .Carton(0.12f, 0.16f, 0, 0.76f, 0.68f, 0.64f, Teal, Pad);

    public static Model TallBox() => new Model("honey-box-tall", 1, 1)
        .Opened(0.18f, 0.2f, 0, 0.64f, 0.6f, 1.3f, Linen)
        .Print(0.5f, 0.2f, 0.7f, Pictures.Once(0.44f, 0.44f, canvas => Pictures.Draw(canvas, Coral, Lamp(0, 0, 0.36f))))
        .Tube(0.5f, 0.52f, 1.2f, 0.03f, 0.44f, Brass).Tube(0.5f, 0.52f, 1.5f, 0.24f, 0.32f, Shade, 0.14f).Lean(0, 8);

    public static Model FlatBox() => new Model("honey-box-flat", 2, 1)
        .Carton(0.16f, 0.4f, 0, 1.68f, 0.24f, 1.2f, Coral, (x, y, size) => Shapes.Flower(x, y, size), 0.5f);

    public static Model LongBox() => new Model("honey-box-long", 2, 1)
        .Carton(0.08f, 0.1f, 0, 1.84f, 0.8f, 0.7f, Violet, (x, y, size) => Shapes.Star(x, y, size), 0.36f)
        .Flank(Outline.Ellipse(0.3f, 0.3f), 0.2f, 0.5f, 0.86f, 1.6f, Cloth(Teal, Patterns.Stripes(Teal, Milk, 0.3f, lengthwise: true)) with { Lay = Lay.Along }, 0.03f)
        .Flank(Outline.Ellipse(0.32f, 0.32f), 0.62f, 0.5f, 0.86f, 0.09f, Velvet, 0.01f).Flank(Outline.Ellipse(0.32f, 0.32f), 1.32f, 0.5f, 0.86f, 0.09f, Velvet, 0.01f);

    public static Model LargeBox() => new Model("honey-box-large", 2, 2)
        .Carton(0.12f, 0.14f, 0, 1.76f, 1.7f, 1.36f, Coral, House, 0.8f)
        .Opened(0.96f, 0.86f, 1.36f, 0.72f, 0.66f, 0.5f, Linen)
        .Ball(1.3f, 1.2f, 1.72f, 0.2f, Bear).Ball(1.16f, 1.2f, 2.0f, 0.075f, Bear).Ball(1.44f, 1.2f, 2.0f, 0.075f, Bear).Ball(1.3f, 1.03f, 1.82f, 0.08f, Linen, 0.8f).Ball(1.3f, 0.95f, 1.88f, 0.026f, Paint(Plum)).Ball(1.23f, 1.04f, 1.97f, 0.02f, Paint(Plum)).Ball(1.38f, 1.04f, 1.97f, 0.02f, Paint(Plum))
        .Tube(0.46f, 0.56f, 1.37f, 0.17f, 0.24f, Velvet, 0.2f).Leaves(Sprout(12, 0.5f), 0.46f, 0.56f, 1.58f, 0.2f, 0.4f, Foliage(Palette.Leaf));

    public static Model UnpackedBox() => new Model("honey-box-unpacked", 1, 1)
        .Opened(0.16f, 0.2f, 0, 0.68f, 0.6f, 0.56f, Linen)
        .Bee(0.56f, 0.5f, 0.86f, 235);

    /// <summary>A carton closed with tape, with the same little picture before and behind.</summary>
    private static Model Carton(this Model piece, float x, float y, float z, float w, float d, float h, SKColor ink, Func<float, float, float, SKPath> picture, float size = 0.3f)
    {
        var art = Pictures.Once(size * 1.3f, size * 1.3f, canvas => Pictures.Draw(canvas, ink, picture(0, 0, size)));
        return piece
            .Box(x, y, z, w, d, h, Card, 0.025f, 0.03f)
            .Box(x + 0.01f, y + d / 2 - 0.06f, z + h, w - 0.02f, 0.12f, 0.008f, Tape, 0.002f, 0.01f)
            .Flank(Outline.Rectangle(0.12f, 0.16f, 0.01f), x - 0.01f, y + d / 2, z + h - 0.08f, 0.01f, Tape, 0).Flank(Outline.Rectangle(0.12f, 0.16f, 0.01f), x + w, y + d / 2, z + h - 0.08f, 0.01f, Tape, 0)
            .Print(x + w / 2, y, z + h * 0.46f, art).Print(x + w / 2, y + d + 0.012f, z + h * 0.46f, art);
    }

    /// <summary>An open carton: four flaps and something to look forward to.</summary>
    private static Model Opened(this Model piece, float x, float y, float z, float w, float d, float h, Stuff filling) => piece
        .Box(-w * 0.46f, y + 0.03f, -0.02f, w * 0.46f, d - 0.06f, 0.025f, Card, 0.01f, 0.03f).Swing(x + 0.02f, z + h, 28)
        .Board(Outline.Rectangle(w - 0.06f, d * 0.46f, 0.03f), x + w / 2, y + d - 0.03f, z + h + d * 0.22f, 0.025f, Card, 0.01f).Lean(24)
        .Bowl(Outline.Rectangle(w, d, 0.03f), x + w / 2, y + d / 2, z, h, 0.03f, 0.16f, Card, filling, puff: 0.06f)
        .Box(0, y + 0.03f, -0.02f, w * 0.46f, d - 0.06f, 0.025f, Card, 0.01f, 0.03f).Swing(x + w - 0.02f, z + h, -28)
        .Box(x + 0.03f, y - d * 0.4f, z + h - 0.02f, w - 0.06f, d * 0.42f, 0.025f, Card, 0.01f, 0.03f).Lean(-30);

    private static SKPath Pad(float x, float y, float size) => Shapes.Build(p =>
    {
        p.AddOval(new(x - size * 0.3f, y - size * 0.06f, x + size * 0.3f, y + size * 0.44f));
        foreach (var (u, v) in new[] { (-0.36f, -0.12f), (-0.13f, -0.32f), (0.13f, -0.32f), (0.36f, -0.12f) })
        {
            p.AddOval(new(x + (u - 0.1f) * size, y + (v - 0.14f) * size, x + (u + 0.1f) * size, y + (v + 0.14f) * size));
        }
    });

    private static SKPath House(float x, float y, float size) => Shapes.Build(p =>
    {
        p.AddPoly([new(x - size * 0.5f, y), new(x, y - size * 0.46f), new(x + size * 0.5f, y), new(x + size * 0.36f, y), new(x + size * 0.36f, y + size * 0.42f), new(x + size * 0.1f, y + size * 0.42f), new(x + size * 0.1f, y + size * 0.14f), new(x - size * 0.1f, y + size * 0.14f), new(x - size * 0.1f, y + size * 0.42f), new(x - size * 0.36f, y + size * 0.42f), new(x - size * 0.36f, y)]);
    });

    private static SKPath Lamp(float x, float y, float size) => Shapes.Build(p =>
    {
        p.AddPoly([new(x - size * 0.18f, y - size * 0.5f), new(x + size * 0.18f, y - size * 0.5f), new(x + size * 0.34f, y), new(x - size * 0.34f, y)]);
        p.AddRect(new(x - size * 0.05f, y, x + size * 0.05f, y + size * 0.4f));
        p.AddRoundRect(new(x - size * 0.22f, y + size * 0.36f, x + size * 0.22f, y + size * 0.48f), size * 0.05f, size * 0.05f);
    });

    public static Model GiftAsleep() => Gift("honey-gift-closed", Mood.Asleep, false);

    public static Model GiftAwake() => Gift("honey-gift-ready", Mood.Awake, false);

    public static Model GiftOpen() => Gift("honey-gift-open", Mood.Open, false);

    public static Model OrderAsleep() => Gift("honey-order-closed", Mood.Asleep, true);

    public static Model OrderAwake() => Gift("honey-order-ready", Mood.Awake, true);

    public static Model OrderOpen() => Gift("honey-order-open", Mood.Open, true);

    public static Model BagClosed() => Bag("honey-bag-ready", isOpen: false);

    public static Model BagOpen() => Bag("honey-bag-open", isOpen: true);

    /// <summary>What new clothes are carried home in.</summary>
    private static Model Bag(string name, bool isOpen)
    {
        const float x = 0.12f, y = 0.3f, wide = 0.76f, deep = 0.4f, high = 0.82f;
        var paper = Cloth(Coral, Patterns.Stripes(Coral, Coral.Pale(0.35f), 0.16f, lengthwise: true));
        var heart = Pictures.Once(0.44f, 0.44f, static canvas =>
        {
            Pictures.Draw(canvas, Milk, Shapes.Heart(0, 0, 0.4f));
            Pictures.Draw(canvas, Coral, Shapes.Heart(0, 0, 0.26f));
        });
        var bag = new Model(name, 1, 1).Bowl(Outline.Rectangle(wide, deep, 0.03f), x + wide / 2, y + deep / 2, 0, high, 0.03f, 0.12f, paper, Cloth(Milk), widen: 0.02f, puff: isOpen ? 0.1f : 0.02f)
            .Print(0.5f, y, high * 0.48f, heart);
        foreach (var side in new[] { y + 0.05f, y + deep - 0.05f })
            bag = bag.Bow(new(0.3f, side, high - 0.04f), new(0.5f, side - (isOpen ? 0.12f : 0), high + 0.5f), new(0.7f, side, high - 0.04f), 0.022f, Cloth(Sunny));
        return isOpen
            ? bag.Puff(0.34f, 0.5f, high + 0.06f, 0.13f, Cloth(Milk)).Puff(0.52f, 0.46f, high + 0.12f, 0.15f, Cloth(Sunny.Pale(0.5f))).Puff(0.7f, 0.52f, high + 0.05f, 0.13f, Cloth(Milk))
            : bag;
    }

    /// <summary>The partner's present naps while one waits and beams when it may be opened. A special order comes in a cell of comb.</summary>
    private static Model Gift(string name, Mood mood, bool order)
    {
        var (colour, trim, sides) = order ? (new SKColor(0xA5, 0x95, 0xF8), Sunny, 6) : (Coral, new SKColor(0xFF, 0xF1, 0xD2), 4);
        var (paper, ribbon) = (Cloth(colour), Cloth(trim) with { Gloss = 0.4f, Rim = 0.4f });
        var tied = Cloth(colour, Pictures.Once(1.6f, 1.6f, canvas =>
        {
            canvas.Clear(colour);
            using var strip = Patterns.Fill(trim);
            for (var i = 0; i < sides / 2; i++)
            {
                canvas.DrawRect(-0.06f, -0.8f, 0.12f, 1.6f, strip);
                canvas.RotateDegrees(360f / sides);
            }
        }));
        Func<float, float, float, SKPath> sign = order ? (x, y, size) => Shapes.Star(x, y, size * 1.1f) : Shapes.Heart;
        Outline Plan(float size) => order ? Hexagon(size, 0.06f).Turned() : Outline.Rectangle(size, size, 0.08f);
        var band = Pictures.Once(0.34f, 0.62f, canvas =>
        {
            using var strip = Patterns.Fill(trim);
            canvas.DrawRect(-0.06f, -0.31f, 0.12f, 0.62f, strip);
            Pictures.Draw(canvas, colour, sign(0, -0.02f, 0.36f));
            Pictures.Draw(canvas, trim, sign(0, -0.02f, 0.27f));
        });

        var piece = new Model(name, 1, 1);
        if (mood == Mood.Open)
        {
            piece.Slab(Plan(0.9f), 0.5f, 0.98f, 0.06f, 0.15f, tied, 0.045f).Lean(-66)
                .Bowl(Plan(0.8f), 0.5f, 0.5f, 0, 0.62f, 0.045f, 0.13f, paper, Cloth(Sunny) with { Glow = 0.8f });
        }
        else
        {
            piece.Slab(Plan(0.8f), 0.5f, 0.5f, 0, 0.62f, paper, 0.04f);
        }
        for (var i = 0; i < sides; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / sides);
            piece.Print(0.5f + s * 0.402f, 0.5f - c * 0.402f, 0.32f, i == 0 ? Expression(mood, order ? 0.115f : 0.17f) : band, 0.4f).Lean(0, i * 360f / sides);
        }
        switch (mood)
        {
            case Mood.Asleep:
                return piece.Slab(Plan(0.9f), 0.5f, 0.5f, 0.58f, 0.16f, tied, 0.045f).Rosette(0.5f, 0.5f, 0.73f, 0.33f, ribbon);
            case Mood.Awake:
                piece.Slab(Plan(0.7f), 0.5f, 0.5f, 0.6f, 0.14f, Lit(Butter) with { Rim = 0 }, 0.04f).Glow(0.36f, 0.36f, 0.72f, 0.5f)
                    .Slab(Plan(0.9f), 0.5f, 0.5f, 0.73f, 0.16f, tied, 0.045f).Lean(-8, 6).Rosette(0.52f, 0.5f, 0.88f, 0.33f, ribbon);
                return piece.Float(sign, order ? Sunny : Coral, (-0.14f, 0.74f, 1.04f), (1.04f, 0.06f, 1.0f), (0.3f, 0.98f, 1.42f));
            default:
                piece.Slab(Outline.Scallop(0.62f, 0.62f, 7, 0.2f), 0.5f, 0.5f, 0.52f, 0.14f, Linen with { Glow = 0.3f }, 0.06f).Slab(Outline.Scallop(0.42f, 0.42f, 6, 0.24f), 0.5f, 0.5f, 0.62f, 0.12f, Linen with { Glow = 0.4f }, 0.05f)
                    .Glow(0.5f, 0.5f, 0.8f, 0.56f);
                return piece.Float(sign, order ? Sunny : Coral, (0.5f, 0.44f, 0.96f), (0.24f, 0.5f, 1.2f), (0.74f, 0.5f, 1.34f), (0.48f, 0.5f, 1.62f));
        }
    }

    /// <summary>Turns a plan so that a side looks to the front instead of a corner.</summary>
    private static Outline Turned(this Outline plan)
    {
        var points = plan.Points.Take(plan.Points.Count - 1).Select(p => new Vector2(-p.At.Y, p.At.X)).ToArray();
        return Outline.Curve(t => points[(int)MathF.Round(t / MathF.Tau * points.Length) % points.Length], points.Length, 0.06f);
    }

    /// <summary>A ribbon tied into loops all round.</summary>
    private static Model Rosette(this Model piece, float x, float y, float z, float size, Stuff ribbon)
    {
        foreach (var degrees in new[] { 45, 135, 315, 225, 90, 0, 180, 270 })
        {
            var (s, c) = MathF.SinCos(degrees * MathF.PI / 180);
            var (reach, rise) = degrees % 90 == 0 ? (size * 0.62f, size * 0.74f) : (size, size * 0.36f);
            piece.Box(-0.75f, -0.3f, 0, 1.5f, 0.6f, 0.02f, ribbon, 0.008f, 0.02f).Bend(p =>
            {
                var (sin, cos) = MathF.SinCos((p.X / 1.5f + 0.5f) * MathF.PI);
                var side = size * 0.85f * p.Y * (0.4f + 0.6f * sin);
                return new(x + c * reach * sin - s * side, y + s * reach * sin + c * side, z + size * 0.22f + rise * sin - 0.22f * size * cos + p.Z);
            });
        }
        return piece.Ball(x, y, z + size * 0.32f, size * 0.2f, ribbon);
    }
}
