using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.HoneyArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Beds, wardrobes and desks.</summary>
public static partial class Honey
{
    /// <summary>The headboard is a piece of comb, and one cell still drips.</summary>
    public static Model SingleBed()
    {
        var piece = new Model("honey-bed", 2, 3)
            .Frame(2)
            .Box(0.06f, 2.78f, 0.28f, 1.88f, 0.15f, 0.8f, Oak);
        foreach (var (x, z, wax) in new[] { (0.37f, 1.28f, Gold), (1f, 1.28f, Milk), (1.63f, 1.28f, Amber), (0.685f, 1.826f, Amber), (1.315f, 1.826f, Gold) })
        {
            piece.Board(Hexagon(0.66f, 0.05f), x, 2.78f, z, 0.15f, Oak, 0.05f)
                .Board(Hexagon(0.48f, 0.05f), x, 2.73f, z, 0.09f, Cloth(wax), 0.04f).Board(Hexagon(0.48f, 0.05f), x, 2.9f, z, 0.05f, Cloth(wax), 0.02f);
        }
        return piece
            .Board(Outline.Arch(1.84f, 0.62f, 0.2f), 1, 0.05f, 0.5f, 0.13f, Oak)
            .Tube(0.69f, 2.68f, 1.4f, 0.05f, 0.24f, Nectar, 0.022f, 0.05f)
            .Bedding(1, 1, Check, Linen)
            .Bee(1.5f, 2.82f, 2.24f, 215);
    }

    /// <summary>A little house round the pillow, its garden fence at the feet.</summary>
    public static Model HouseBed()
    {
        var piece = new Model("honey-house-bed", 2, 3)
            .Frame(2)
            .Box(0.1f, 2.8f, 0.3f, 1.8f, 0.12f, 1.54f, Wheat)
            .Board(Outline.Polygon(0.04f, new(-0.94f, -0.3f), new(0.94f, -0.3f), new(0, 0.3f)), 1, 2.8f, 2.12f, 0.12f, Wheat)
            .Board(Outline.Ellipse(0.44f, 0.44f), 1, 2.76f, 1.9f, 0.05f, Ivory, 0.02f).Board(Outline.Heart(0.27f), 1, 2.73f, 1.9f, 0.03f, Lit(Sunny), 0.01f)
            .Board(Outline.Ellipse(0.44f, 0.44f), 1, 2.91f, 1.9f, 0.05f, Ivory, 0.02f).Board(Outline.Heart(0.27f), 1, 2.95f, 1.9f, 0.03f, Lit(Sunny), 0.01f)
            .Glow(1, 2.7f, 1.9f, 0.3f)
            .Bedding(1, 1, Patches, Linen)
            .Box(0.06f, 0.08f, 0.62f, 1.88f, 0.05f, 0.09f, Ivory, 0.02f, 0.02f);
        for (var i = 0; i < 7; i++)
        {
            piece.Board(Outline.Polygon(0.03f, new(-0.1f, -0.34f), new(0.1f, -0.34f), new(0.1f, 0.26f), new(0, 0.36f), new(-0.1f, 0.26f)), 0.13f + i * 0.29f, 0.02f, 0.6f, 0.07f, Ivory, 0.025f);
        }
        return piece
            .Box(0, 2.0f, 0, 1.26f, 0.98f, 0.07f, Tent, 0.03f).Swing(-0.06f, 1.8f, 30)
            .Box(-1.26f, 2.0f, 0, 1.26f, 0.98f, 0.07f, Tent, 0.03f).Swing(2.06f, 1.8f, -30)
            .Bee(0.5f, 2.4f, 2.28f, 220);
    }

    /// <summary>A grandmother's bedstead: bent brass, crochet and daisies.</summary>
    public static Model BrassBed() => new Model("honey-brass-bed", 2, 3)
        .Box(0.1f, 0.14f, 0.24f, 1.8f, 2.72f, 0.2f, Ivory)
        .Soft(0.15f, 0.17f, 0.4f, 1.7f, 2.64f, 0.38f, Linen, 0.04f)
        .Bedstead(2.88f, 1.16f, 0.86f)
        .Bedding(1, 1, Meadow, Linen)
        .Throw(1, 0.55f, 0.89f, 1.92f, 0.62f, 0.4f, Squares).Over()
        .Bedstead(0.08f, 0.7f, 0.4f);

    /// <summary>Two posts, a bow between them and bars with a daisy.</summary>
    private static Model Bedstead(this Model piece, float y, float tall, float bow)
    {
        foreach (var x in new[] { 0.08f, 1.92f })
        {
            piece.Tube(x, y, 0, 0.055f, tall, Brass).Ball(x, y, tall - 0.02f, 0.085f, Brass);
        }
        for (var i = 1; i < 6; i++)
        {
            var x = 0.08f + i * 0.307f;
            piece.Tube(x, y, 0.34f, 0.026f, tall - 0.4f + bow * MathF.Sin(i * MathF.PI / 6), Brass);
        }
        return piece
            .Strand(t => new(0.08f + 1.84f * t, y, tall - 0.08f + bow * MathF.Sin(t * MathF.PI)), 0.05f, Brass)
            .Board(Outline.Scallop(0.44f, 0.44f, 9, 0.24f), 1, y - 0.05f, tall - 0.1f + bow * 0.45f, 0.1f, China with { Glow = 0.4f }, 0.045f)
            .Ball(1, y - 0.06f, tall - 0.19f + bow * 0.45f, 0.09f, Cloth(Gold)).Ball(1, y + 0.06f, tall - 0.19f + bow * 0.45f, 0.09f, Cloth(Gold));
    }

    /// <summary>The sun rises behind the sleepers.</summary>
    public static Model DoubleBed() => new Model("honey-double-bed", 3, 3)
        .Frame(3)
        .Board(Outline.Arch(2.86f, 1.9f, 0.94f), 1.5f, 2.78f, 1.16f, 0.16f, Oak with { Pattern = Sunrise, Lay = Lay.Over, Glow = 0.3f }, 0.06f)
        .Board(Outline.Arch(2.8f, 0.62f, 0.2f), 1.5f, 0.05f, 0.5f, 0.13f, Oak)
        .Bedding(2, 1.5f, Patches, Linen);

    /// <summary>Rays of light and dark wood round half a sun.</summary>
    private static readonly Pattern Sunrise = Pictures.Once(3.1f, 2.1f, canvas =>
    {
        canvas.Clear(Wood);
        canvas.Save();
        using var inside = Shapes.Build(p => p.AddRoundRect(new(-1.28f, -0.8f, 1.28f, 3), 0.84f, 0.84f));
        canvas.ClipPath(inside, antialias: true);
        canvas.Clear(new SKColor(0xF8, 0xD5, 0xA2));
        for (var i = 0; i < 11; i++)
        {
            var (from, to) = ((i - 0.25f) * MathF.PI / 10, (i + 0.25f) * MathF.PI / 10);
            Pictures.Draw(canvas, new(0xDB, 0x9C, 0x5E), Shapes.Build(p => p.AddPoly([new(0, 0.16f), new(3 * MathF.Cos(from), 0.16f - 3 * MathF.Sin(from)), new(3 * MathF.Cos(to), 0.16f - 3 * MathF.Sin(to))])));
        }
        Pictures.Draw(canvas, Amber, Shapes.Build(p => p.AddCircle(0, 0.16f, 0.66f)));
        Pictures.Draw(canvas, Gold, Shapes.Build(p => p.AddCircle(0, 0.16f, 0.58f)));
        using var smile = Patterns.Stroke(Cocoa, 0.035f);
        canvas.DrawArc(SKRect.Create(-0.32f, -0.16f, 0.2f, 0.14f), 20, 140, false, smile);
        canvas.DrawArc(SKRect.Create(0.12f, -0.16f, 0.2f, 0.14f), 20, 140, false, smile);
        Pictures.Draw(canvas, new(0xFF, 0x9C, 0x7A, 170), Shapes.Build(p => { p.AddCircle(-0.38f, 0.06f, 0.08f); p.AddCircle(0.38f, 0.06f, 0.08f); }));
        canvas.Restore();
    });

    /// <summary>Legs, rails and mattress of every wooden bed here.</summary>
    private static Model Frame(this Model piece, int width) => piece
        .Legs(0.22f, 0.2f, width - 0.44f, 2.6f, 0.3f, 0.09f, Walnut)
        .Box(0.1f, 0.1f, 0.22f, width - 0.2f, 2.78f, 0.26f, Oak)
        .Soft(0.15f, 0.15f, 0.42f, width - 0.3f, 2.66f, 0.36f, Linen, 0.04f);

    private static Model Bedding(this Model piece, int sleepers, float middle, Stuff quilt, Stuff fold)
    {
        var width = sleepers + 0.8f;
        for (var i = 0; i < sleepers; i++)
        {
            var x = middle + (i - (sleepers - 1) / 2f) * 1.22f;
            piece.Pillow(x, 2.34f, 0.8f, 1.14f, 0.74f, 0.34f, fold).Lean(-17).Spot(x, 1.2f, 0.8f);
        }
        return piece
            .Soft(middle - width / 2 - 0.03f, 0.16f, 0.38f, width + 0.06f, 1.74f, 0.46f, quilt, 0.06f, 0.2f).Over()
            .Box(middle - width / 2 - 0.05f, 1.68f, 0.44f, width + 0.1f, 0.3f, 0.45f, fold, 0.12f, 0.13f).Over();
    }

    public static Model Nightstand() => new Model("honey-nightstand", 1, 1)
        .Legs(0.2f, 0.22f, 0.6f, 0.58f, 0.24f, 0.065f, Walnut)
        .Box(0.1f, 0.14f, 0.2f, 0.8f, 0.76f, 0.62f, Oak)
        .Box(0.17f, 0.1f, 0.25f, 0.66f, 0.06f, 0.24f, Wheat, 0.025f).Ball(0.5f, 0.07f, 0.33f, 0.04f, Brass)
        .Bowl(Outline.Rectangle(0.66f, 0.26f, 0.03f), 0.5f, 0.13f, 0.54f, 0.22f, 0.035f, 0.12f, Wheat, Linen).Ball(0.5f, -0.02f, 0.62f, 0.04f, Brass)
        .Box(0.3f, 0.07f, 0.6f, 0.2f, 0.14f, 0.2f, Cloth(Coral, Patterns.Stripes(Coral, Milk, 0.12f)), 0.05f, 0.06f).Lean(10, 6)
        .Board(Hexagon(0.42f), 0.5f, 0.89f, 0.52f, 0.03f, Cloth(Gold), 0.01f)
        .Box(0.06f, 0.1f, 0.82f, 0.88f, 0.84f, 0.08f, Oak, 0.035f)
        .Ball(0.6f, 0.6f, 0.89f, 0.14f, Enamel(Teal), 0.9f).Tube(0.6f, 0.6f, 1.1f, 0.03f, 0.08f, Brass).Tube(0.6f, 0.6f, 1.14f, 0.24f, 0.3f, Shade, 0.14f).Tube(0.6f, 0.6f, 1.13f, 0.245f, 0.045f, Lit(Coral), 0.235f, 0.015f)
        .AlarmClock(0.26f, 0.3f, 0.9f)
        .Glow(0.6f, 0.6f, 1.2f, 0.5f);

    private static Model AlarmClock(this Model piece, float x, float y, float z) => piece
        .Board(Outline.Ellipse(0.24f, 0.24f), x, y - 0.05f, z + 0.14f, 0.1f, Velvet with { Gloss = 0.6f }, 0.03f).Print(x, y - 0.05f, z + 0.14f, Face, outline: Outline.Ellipse(0.19f, 0.19f))
        .Ball(x - 0.08f, y, z + 0.24f, 0.045f, Brass).Ball(x + 0.08f, y, z + 0.24f, 0.045f, Brass);

    private static readonly Pattern Face = Pictures.Once(0.2f, 0.2f, canvas =>
    {
        canvas.Clear(Milk);
        using var hand = Patterns.Stroke(Cocoa, 0.018f);
        canvas.DrawLine(0, 0, -0.045f, -0.02f, hand);
        canvas.DrawLine(0, 0, 0.02f, -0.07f, hand);
    });

    /// <summary>Folk-painted doors; somebody was in a hurry with the scarf.</summary>
    public static Model Wardrobe()
    {
        var piece = new Model("honey-wardrobe", 2, 1)
            .Legs(0.16f, 0.2f, 1.68f, 0.62f, 0.2f, 0.09f, Walnut)
            .Box(0.06f, 0.14f, 0.16f, 1.88f, 0.78f, 2.56f, Oak)
            .Box(0.14f, 0.08f, 0.24f, 1.72f, 0.07f, 0.42f, Wheat, 0.03f).Ball(0.6f, 0.04f, 0.42f, 0.045f, Brass).Ball(1.4f, 0.04f, 0.42f, 0.045f, Brass);
        foreach (var x in new[] { 0.56f, 1.44f })
        {
            piece.Board(Outline.Rectangle(0.84f, 1.9f, 0.04f), x, 0.08f, 1.68f, 0.07f, Wheat, 0.03f)
                .Board(Outline.Arch(0.6f, 1.6f, 0.28f), x, 0.05f, 1.68f, 0.04f, new(Mint, 0.2f, Pattern: Painted(0.66f, 1.7f, new(0xBF, 0xE8, 0xDC))), 0.015f);
        }
        return piece
            .Ball(0.93f, 0.04f, 1.5f, 0.045f, Brass).Ball(1.07f, 0.04f, 1.5f, 0.045f, Brass)
            .Drape(1.0f, 0.04f, 0.5f, 0.2f, 0.62f, 2, Cloth(Coral, Patterns.Stripes(Coral, Milk, 0.2f)))
            .Board(Outline.Rectangle(1.6f, 2.2f, 0.08f), 1, 0.91f, 1.46f, 0.03f, new(Wood, 0.2f, Pattern: Painted(1.6f, 2.2f, new(0xF3, 0xC8, 0x92))), 0.01f)
            .Box(0, 0.08f, 2.7f, 2, 0.9f, 0.12f, Walnut, 0.05f)
            .Board(Outline.Crest(1.8f, 0.46f, 3, 0.1f), 1, 0.1f, 3.0f, 0.09f, Oak)
            .Tube(0.52f, 0.56f, 2.82f, 0.33f, 0.26f, Cloth(Teal, Patterns.Stripes(Milk, Teal.Pale(0.2f), 0.16f, lengthwise: true)), round: 0.03f).Tube(0.52f, 0.56f, 3.04f, 0.36f, 0.1f, Cloth(Teal), round: 0.03f)
            .Slab(Outline.Ellipse(0.84f, 0.76f), 1.36f, 0.58f, 2.82f, 0.04f, Straw, 0.015f).Dome(1.36f, 0.58f, 2.85f, 0.24f, 0.24f, Straw).Tube(1.36f, 0.58f, 2.85f, 0.25f, 0.08f, Velvet, round: 0.02f)
            .Bee(1.84f, 0.5f, 2.92f, 230);
    }

    public static Model Desk()
    {
        var piece = new Model("honey-desk", 2, 1)
            .Legs(0.14f, 0.16f, 1.7f, 0.68f, 1.1f, 0.075f, Walnut)
            .Box(1.2f, 0.1f, 0.44f, 0.56f, 0.74f, 0.68f, Oak)
            .Box(0.16f, 0.8f, 0.7f, 1.66f, 0.06f, 0.4f, Wheat, 0.02f);
        foreach (var z in new[] { 0.49f, 0.7f, 0.91f })
        {
            piece.Box(1.25f, 0.06f, z, 0.46f, 0.06f, 0.17f, Wheat, 0.02f).Ball(1.48f, 0.04f, z + 0.05f, 0.032f, Brass);
        }
        return piece
            .Box(0.02f, 0.04f, 1.1f, 1.96f, 0.92f, 0.11f, Oak, 0.05f, 0.1f)
            .Box(0.9f, 0.64f, 1.21f, 1.0f, 0.26f, 0.3f, Wheat, 0.03f, 0.04f)
            .Box(0.95f, 0.6f, 1.25f, 0.28f, 0.05f, 0.2f, Ivory, 0.015f, 0.02f).Box(1.27f, 0.6f, 1.25f, 0.28f, 0.05f, 0.2f, Cloth(Gold), 0.015f, 0.02f).Box(1.59f, 0.6f, 1.25f, 0.26f, 0.05f, 0.2f, Enamel(Teal), 0.015f, 0.02f)
            .Ball(1.09f, 0.59f, 1.32f, 0.025f, Brass).Ball(1.41f, 0.59f, 1.32f, 0.025f, Brass).Ball(1.72f, 0.59f, 1.32f, 0.025f, Brass)
            .Books(1.0f, 0.66f, 1.51f, 0.36f, 0.34f, 3)
            .Tube(1.66f, 0.77f, 1.51f, 0.08f, 0.17f, Velvet, 0.09f).Tube(1.64f, 0.78f, 1.6f, 0.018f, 0.24f, Paint(Sunny)).Lean(6, 8).Tube(1.69f, 0.76f, 1.6f, 0.018f, 0.26f, Paint(Palette.Leaf)).Lean(-4, -9)
            .Slab(Outline.Rectangle(0.62f, 0.44f, 0.04f), 0.78f, 0.32f, 1.21f, 0.03f, Enamel(Teal), 0.012f).Lean(0, 0, -6)
            .Slab(Outline.Rectangle(0.56f, 0.4f, 0.03f), 0.78f, 0.32f, 1.24f, 0.015f, Cloth(Milk, Notes), 0.005f).Lean(0, 0, -6)
            .Cup(1.5f, 0.3f, 1.21f)
            .Tube(0.32f, 0.62f, 1.21f, 0.18f, 0.05f, Brass).Tube(0.32f, 0.62f, 1.25f, 0.025f, 0.42f, Brass)
            .Tube(0.32f, 0.62f, 1.6f, 0.27f, 0.3f, Lit(Sunny), 0.13f)
            .Bee(0.62f, 0.4f, 1.34f, 250)
            .Glow(0.32f, 0.62f, 1.7f, 0.62f);
    }

    private static readonly Pattern Notes = Pictures.Once(0.6f, 0.44f, canvas =>
    {
        canvas.Clear(Milk);
        using var line = Patterns.Stroke(new(0xE2, 0xCF, 0xC8), 0.012f);
        for (var i = 0; i < 5; i++)
        {
            canvas.DrawLine(0.04f, -0.12f + i * 0.06f, 0.24f, -0.12f + i * 0.06f, line);
        }
        Daisy(canvas, -0.14f, 0, 0.2f);
        canvas.DrawLine(0, -0.2f, 0, 0.2f, line);
    });

    public static Model ToyChest() => new Model("honey-toys", 2, 1)
        .Bowl(Outline.Rectangle(1.8f, 0.84f, 0.08f), 1, 0.46f, 0, 0.7f, 0.09f, 0.16f, Wheat, Velvet, puff: 0.04f)
        .Print(1, 0.04f, 0.36f, Toys).Print(1, 0.892f, 0.36f, Toys)
        .Ball(0.44f, 0.5f, 0.56f, 0.22f, Cloth(Sunny, Patterns.Stripes(new(0xFF, 0xD9, 0x7C), Coral, 0.3f)))
        .Ball(1.0f, 0.52f, 0.54f, 0.2f, Bear).Ball(1.0f, 0.5f, 0.86f, 0.17f, Bear).Ball(0.87f, 0.52f, 1.09f, 0.07f, Bear).Ball(1.13f, 0.52f, 1.09f, 0.07f, Bear)
        .Ball(1.0f, 0.34f, 0.94f, 0.065f, Linen).Ball(1.0f, 0.27f, 0.99f, 0.024f, Paint(Plum)).Ball(0.93f, 0.35f, 1.05f, 0.02f, Paint(Plum)).Ball(1.07f, 0.35f, 1.05f, 0.02f, Paint(Plum))
        .Box(1.36f, 0.34f, 0.6f, 0.28f, 0.28f, 0.28f, Paint(Teal), 0.04f).Lean(0, 12, 20)
        .Rod(new(1.66f, 0.66f, 0.5f), new(1.74f, 0.72f, 1.28f), 0.025f, Oak).Board(Outline.Scallop(0.42f, 0.42f, 6, 0.3f), 1.74f, 0.68f, 1.3f, 0.05f, Paint(Coral), 0.02f).Ball(1.74f, 0.66f, 1.26f, 0.05f, Paint(Sunny));

    private static readonly Pattern Toys = Pictures.Once(1.6f, 0.44f, canvas =>
    {
        foreach (var (i, colour) in new[] { Coral, Gold, Teal, Amber }.Index())
        {
            Pictures.Draw(canvas, colour, Cell(-0.58f + i * 0.387f, 0, 0.35f));
        }
        Pictures.Draw(canvas, Milk, Shapes.Heart(-0.58f, 0.01f, 0.18f));
        DrawBee(canvas, -0.193f, 0.02f, 0.24f);
        Daisy(canvas, 0.194f, 0, 0.28f);
        Pictures.Draw(canvas, Milk, Shapes.Star(0.581f, 0, 0.23f));
    });
}
