using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.BakeryArt;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Life among cakes: biscuit, strawberry icing and a little cocoa.</summary>
public static class Bakery
{
    private static readonly Stuff Biscuit = new(Golden, 0.25f, 8, Docked);
    private static readonly Stuff Ginger = Paint(new(0xD9, 0x9A, 0x62));
    private static readonly Stuff Crust = Paint(Baked);
    private static readonly Stuff Icing = Enamel(new(0xFF, 0xFC, 0xF6));
    private static readonly Stuff Pink = Enamel(Strawberry);
    private static readonly Stuff Cream = Cloth(Vanilla);
    private static readonly Stuff Chocolate = Enamel(Cocoa);
    private static readonly Stuff Cherry = Enamel(Jam);
    private static readonly Stuff Wafer = new(Golden, 0.3f, 12, Patterns.Stripes(Golden, Cocoa.Pale(0.2f), 0.24f));
    private static readonly Stuff Crumb = Cloth(Vanilla, Crumbs);
    private static readonly Stuff Towel = Cloth(Vanilla, Towelling);
    private static readonly Stuff Starched = new(new(0xFF, 0xFC, 0xF6), 0.1f, 5, Glow: 0.3f);
    public static readonly Floor Floor = new("bakery-floor", Chequers);
    public static readonly Wallpaper Wallpaper = new("bakery-wallpaper", Dripping, new(0xFF, 0xF8, 0xEC), Wainscot, 0.9f);

    public static IReadOnlyList<Model> All =>
    [
        Bed(), Sofa(), Stool(), Table(), Drawers(), Counter(),
        Lamp(), Oven(), Mixer(), Bread(), Spoons(), Butler(),
        Rug(), Window(), Shelf(), Clock(),
    ];

    /// <summary>A loaf on its board, kept warm under a tea towel.</summary>
    public static Model Bed() => new Model("bakery-bed", 2, 3)
        .Legs(0.3f, 0.3f, 1.4f, 2.4f, 0.16f, 0.1f, Chocolate)
        .Box(0.02f, 0.04f, 0.12f, 1.96f, 2.92f, 0.13f, Timber(Wood), 0.05f, 0.24f)
        .Board(Toast(1.96f, 1.9f), 1, 2.66f, 1.14f, 0.28f, new(Baked, 0.4f, 16, Slice), 0.08f)
        .Board(Toast(1.7f, 1.66f), 1, 2.63f, 1.14f, 0.05f, Cloth(Vanilla, Slice), 0.02f)
        .Box(0.12f, 0.12f, 0.22f, 1.76f, 2.6f, 0.44f, Crust, 0.18f, 0.3f)
        .Soft(0.16f, 0.16f, 0.5f, 1.68f, 2.5f, 0.3f, Crumb, 0.03f, 0.28f)
        .Spot(1, 1.2f, 0.82f)
        .Pillow(1, 2.26f, 0.8f, 1.16f, 0.7f, 0.36f, Cream).Lean(-18)
        .Soft(0.09f, 0.08f, 0.36f, 1.82f, 1.82f, 0.5f, Towel, 0.1f, 0.3f).Over();

    /// <summary>A croissant to lean on.</summary>
    public static Model Sofa()
    {
        var piece = new Model("bakery-sofa", 2, 1)
            .Legs(0.3f, 0.2f, 1.4f, 0.55f, 0.2f, 0.08f, Chocolate)
            .Box(0.1f, 0.06f, 0.16f, 1.8f, 0.84f, 0.34f, Cream, 0.12f, 0.3f)
            .Soft(0.2f, 0, 0.46f, 0.81f, 0.64f, 0.28f, Cloth(Strawberry), 0.05f, 0.2f).Soft(0.99f, 0, 0.46f, 0.81f, 0.64f, 0.28f, Cloth(Strawberry), 0.05f, 0.2f)
            .Spot(0.57f, 0.28f, 0.74f).Spot(1.43f, 0.28f, 0.74f);
        for (var i = -5; i <= 5; i++)
        {
            var (bend, size) = (0.22f * MathF.Pow(i / 5f, 6), 0.86f - 0.02f * i * i);
            piece.Flank(Outline.Ellipse(0.5f * size + 0.08f, size), 0.88f + i * 0.172f, 0.83f - bend, 0.5f + size / 2, 0.24f, Paint(i % 2 == 0 ? Baked.Pale(0.15f) : Golden), 0.11f);
        }
        return piece;
    }

    public static Model Stool() => new Model("bakery-stool", 1, 1)
        .Macaron(0.5f, 0.5f, 0, 0.96f, Pistachio)
        .Spot(0.5f, 0.5f, 0.72f);

    private static Model Macaron(this Model piece, float x, float y, float z, float size, SKColor colour) => piece
        .Tube(x, y, z, size * 0.46f, size * 0.26f, Paint(colour), size * 0.48f, size * 0.12f)
        .Slab(Outline.Scallop(size, size, 22, 0.05f), x, y, z + size * 0.22f, size * 0.09f, Paint(colour.Pale(0.35f)), size * 0.04f)
        .Slab(Outline.Ellipse(size * 0.92f, size * 0.92f), x, y, z + size * 0.3f, size * 0.14f, Paint(colour == Strawberry ? Vanilla : Strawberry.Pale(0.2f)), size * 0.05f)
        .Slab(Outline.Scallop(size, size, 22, 0.05f), x, y, z + size * 0.42f, size * 0.09f, Paint(colour.Pale(0.35f)), size * 0.04f)
        .Dome(x, y, z + size * 0.48f, size * 0.48f, size * 0.24f, Paint(colour));

    /// <summary>Two biscuits with jam between them, and a heart to see it.</summary>
    public static Model Table() => new Model("bakery-table", 2, 2)
        .Legs(0.58f, 0.58f, 0.84f, 0.84f, 0.9f, 0.11f, Wafer, 1)
        .Slab(Outline.Scallop(1.96f, 1.96f, 18, 0.05f), 1, 1, 0.88f, 0.11f, Paint(Golden), 0.05f)
        .Slab(Outline.Ellipse(1.82f, 1.82f), 1, 1, 0.97f, 0.07f, Cherry, 0.03f)
        .Slab(Outline.Scallop(1.96f, 1.96f, 18, 0.05f), 1, 1, 1.03f, 0.13f, new(Golden, 0.25f, 8, Dusted), 0.055f)
        .Slab(Outline.Heart(0.8f), 1, 1, 1.16f, 0.012f, Cherry, 0.005f).Lean(0, 0, -45)
        .Cup(0.5f, 1.2f, 1.16f, Pistachio).Cup(1.24f, 0.46f, 1.16f, Strawberry)
        .Tube(1.42f, 1.42f, 1.16f, 0.26f, 0.03f, Icing, 0.3f, 0.01f)
        .Cupcake(1.32f, 1.5f, 1.18f, 0.12f, Strawberry).Cupcake(1.54f, 1.38f, 1.18f, 0.12f, Pistachio);

    private static Model Cup(this Model piece, float x, float y, float z, SKColor colour) => piece
        .Tube(x, y, z, 0.1f, 0.02f, Icing, 0.16f, 0.008f)
        .Bowl(Outline.Ellipse(0.2f, 0.2f), x, y, z + 0.02f, 0.15f, 0.025f, 0.04f, Enamel(colour), Chocolate, widen: 0.03f);

    private static Model Cupcake(this Model piece, float x, float y, float z, float radius, SKColor cream) => piece
        .Tube(x, y, z, radius * 0.72f, radius, new(Golden, 0.2f, Pattern: Patterns.Stripes(Vanilla, Baked, radius * 0.6f, lengthwise: true)), radius, radius * 0.1f)
        .Tube(x, y, z + radius * 0.9f, radius * 1.1f, radius * 0.6f, Paint(cream), radius, radius * 0.28f)
        .Tube(x, y, z + radius * 1.4f, radius * 0.75f, radius * 0.55f, Paint(cream), radius * 0.5f, radius * 0.25f)
        .Ball(x, y, z + radius * 1.85f, radius * 0.26f, Cherry);

    /// <summary>Runs icing over a block of the given plan and down its sides.</summary>
    private static Model Ice(this Model piece, Outline plan, float x, float y, float z, Stuff icing, float thick = 0.1f)
    {
        piece.Slab(plan, x, y, z, thick, icing, thick * 0.48f);
        var (next, drop) = (0f, 0);
        foreach (var p in plan.Points.Where(p => p.Along >= next && p.Along < plan.Points[^1].Along - 2 * thick))
        {
            var (h, radius) = (thick * (1.8f + 0.8f * (drop * 2 % 3)), thick * (1 + 0.2f * (drop % 2)));
            var inset = radius - 0.01f;
            piece.Tube(x + p.At.X - p.Out.X * inset, y + p.At.Y - p.Out.Y * inset, z + thick * 0.6f - h, radius, h, icing, round: radius);
            (next, drop) = (p.Along + thick * 2.7f, drop + 1);
        }
        return piece;
    }

    /// <summary>Three tiers, each a drawer.</summary>
    public static Model Drawers()
    {
        var piece = new Model("bakery-drawers", 2, 1)
            .Slab(Outline.Rectangle(2, 1, 0.3f), 1, 0.5f, 0, 0.1f, Icing, 0.045f);
        for (var tier = 0; tier < 3; tier++)
        {
            var (w, d, z) = (1.84f - 0.42f * tier, 0.86f - 0.12f * tier, 0.08f + 0.78f * tier);
            var body = tier == 1 ? Paint(Strawberry.Pale(0.3f)) : Paint(Vanilla);
            piece.Slab(Outline.Rectangle(w, d, 0.2f), 1, 0.52f, z, 0.74f, body, 0.04f)
                .Ice(Outline.Rectangle(w + 0.08f, d + 0.08f, 0.22f), 1, 0.52f, z + 0.7f, tier == 1 ? Icing : Pink)
                .Box(1 - w / 2 + 0.2f, 0.52f - d / 2 - 0.04f, z + 0.1f, w - 0.4f, 0.06f, 0.34f, Icing, 0.025f, 0.04f)
                .Ball(1, 0.52f - d / 2 - 0.07f, z + 0.22f, 0.055f, Cherry);
        }
        return piece.Ball(1, 0.52f, 2.48f, 0.17f, Cherry);
    }

    /// <summary>Glass in front, sliding doors behind.</summary>
    public static Model Counter()
    {
        var piece = new Model("bakery-counter", 2, 1)
            .Box(0.06f, 0.12f, 0, 1.88f, 0.8f, 0.12f, Chocolate, 0.03f)
            .Box(0.02f, 0.08f, 0.1f, 1.96f, 0.88f, 0.46f, new(Strawberry, 0.3f, Pattern: Patterns.Stripes(Vanilla, Strawberry, 0.32f, lengthwise: true), Lay: Lay.Level), 0.03f)
            .Box(0, 0.05f, 0.54f, 2, 0.93f, 0.08f, Biscuit, 0.03f)
            .Box(0.04f, 0.86f, 0.62f, 1.92f, 0.08f, 0.74f, new(new(0xFF, 0xF3, 0xDC), 0, Glow: 0.5f), 0.02f, 0.02f)
            .Box(0.1f, 0.93f, 0.66f, 0.94f, 0.04f, 0.66f, Paint(Strawberry.Pale(0.3f)), 0.015f).Box(0.98f, 0.95f, 0.66f, 0.92f, 0.04f, 0.66f, Paint(Strawberry.Pale(0.3f)), 0.015f)
            .Ball(0.22f, 0.98f, 0.96f, 0.035f, Cherry).Ball(1.78f, 1, 0.96f, 0.035f, Cherry)
            .Box(0.1f, 0.22f, 0.98f, 1.8f, 0.62f, 0.03f, Icing, 0.01f, 0.02f);
        for (var i = 0; i < 4; i++)
        {
            piece.Cupcake(0.3f + i * 0.46f, 0.36f, 0.62f, 0.15f, i % 2 == 0 ? Strawberry : Pistachio)
                .Macaron(0.3f + i * 0.46f, 0.36f, 1.01f, 0.32f, i % 2 == 0 ? Pistachio : Strawberry);
        }
        return piece
            .Box(0.04f, 0.08f, 0.62f, 0.05f, 0.05f, 0.74f, Icing, 0.015f, 0.02f).Box(1.91f, 0.08f, 0.62f, 0.05f, 0.05f, 0.74f, Icing, 0.015f, 0.02f)
            .Print(0.06f, 0.5f, 0.99f, Glass(0.74f), 0.6f).Lean(0, 90).Print(1.94f, 0.5f, 0.99f, Glass(0.74f), 0.6f).Lean(0, 90)
            .Print(1, 0.08f, 0.99f, Glass(1.84f), 0.6f)
            .Box(0, 0.04f, 1.36f, 2, 0.94f, 0.08f, Biscuit, 0.035f)
            .Tube(0.42f, 0.5f, 1.44f, 0.06f, 0.12f, Icing).Tube(0.42f, 0.5f, 1.55f, 0.28f, 0.03f, Icing, 0.31f, 0.012f)
            .Tube(0.42f, 0.5f, 1.58f, 0.22f, 0.17f, Paint(Vanilla)).Ice(Outline.Ellipse(0.46f, 0.46f), 0.42f, 0.5f, 1.72f, Pink, 0.06f).Ball(0.42f, 0.5f, 1.77f, 0.06f, Cherry)
            .Tube(1.56f, 0.4f, 1.44f, 0.1f, 0.02f, Chocolate).Dome(1.56f, 0.4f, 1.46f, 0.09f, 0.08f, Brass).Ball(1.56f, 0.4f, 1.53f, 0.02f, Brass);
    }

    public static Model Lamp() => new Model("bakery-lamp", 1, 1)
        .Slab(Outline.Scallop(0.66f, 0.66f, 14, 0.06f), 0.5f, 0.5f, 0, 0.1f, Biscuit, 0.045f)
        .Tube(0.5f, 0.5f, 0.08f, 0.055f, 1.36f, Wafer)
        .Tube(0.5f, 0.5f, 1.4f, 0.25f, 0.36f, new(Strawberry, 0, Pattern: Patterns.Stripes(Strawberry, Vanilla, 0.13f, lengthwise: true), Glow: 0.4f), 0.36f, 0.02f)
        .Swirl(0.5f, 0.5f, 1.72f, 0.44f, new(new(0xFF, 0xF0, 0xCC), 0.2f, Glow: 0.6f))
        .Ball(0.5f, 0.5f, 2.24f, 0.1f, Cherry)
        .Glow(0.5f, 0.5f, 1.95f, 0.9f);

    /// <summary>Piped cream in three rounds.</summary>
    private static Model Swirl(this Model piece, float x, float y, float z, float radius, Stuff cream) => piece
        .Tube(x, y, z, radius, radius * 0.5f, cream, radius * 0.94f, radius * 0.24f)
        .Tube(x, y, z + radius * 0.42f, radius * 0.74f, radius * 0.46f, cream, radius * 0.66f, radius * 0.22f)
        .Tube(x, y, z + radius * 0.8f, radius * 0.48f, radius * 0.44f, cream, radius * 0.3f, radius * 0.2f);

    /// <summary>It bakes with a smile and puts its tongue out when the biscuits are done.</summary>
    public static Model Oven() => new Model("bakery-oven", 2, 2)
        .Legs(0.36f, 0.94f, 1.28f, 0.8f, 0.24f, 0.12f, Chocolate)
        .Box(0.06f, 0.7f, 0.18f, 1.88f, 1.24f, 1.5f, Pink, 0.32f, 0.4f)
        .Board(Smile(1.36f, 0.78f), 1, 0.64f, 0.76f, 0.1f, Icing, 0.04f)
        .Print(1, 0.64f, 0.76f, Fire, 0.8f, Smile(1.14f, 0.58f))
        .Eye(0.6f).Eye(1.4f)
        .Board(Outline.Ellipse(0.26f, 0.18f), 0.3f, 0.68f, 1.06f, 0.03f, Paint(Jam.Pale(0.2f)), 0.01f).Board(Outline.Ellipse(0.26f, 0.18f), 1.7f, 0.68f, 1.06f, 0.03f, Paint(Jam.Pale(0.2f)), 0.01f)
        .Slab(Outline.Rectangle(0.72f, 0.78f, 0.34f), 1, 0.36f, 0.56f, 0.09f, Cherry, 0.04f)
        .Tube(0.86f, 0.44f, 0.65f, 0.13f, 0.06f, Biscuit).Tube(1.16f, 0.5f, 0.65f, 0.13f, 0.06f, Biscuit).Tube(1.0f, 0.2f, 0.65f, 0.13f, 0.06f, Biscuit)
        .Box(0.02f, 1.0f, 1.16f, 0.05f, 0.62f, 0.05f, Brass, 0.02f, 0.02f).Box(-0.01f, 1.08f, 0.66f, 0.07f, 0.42f, 0.56f, Towel, 0.025f, 0.03f)
        .Board(Outline.Rectangle(1.2f, 0.86f, 0.2f), 1, 1.92f, 0.9f, 0.04f, Paint(Strawberry.Pale(0.35f)), 0.018f).Board(Outline.Heart(0.44f), 1, 1.95f, 0.92f, 0.04f, Icing, 0.018f)
        .Tube(1, 1.3f, 1.66f, 0.4f, 0.32f, Starched, 0.38f)
        .Toque(1, 1.3f, 1.9f)
        .Glow(1, 0.6f, 0.8f, 0.6f);

    private static Outline Smile(float width, float height) => Outline.Curve(t =>
        new(MathF.Cos(t) * width / 2, (0.5f + 1.1f * MathF.Min(0.04f, MathF.Sin(t))) * height), 72, soften: 4);

    private static Model Eye(this Model piece, float x) => piece
        .Board(Outline.Ellipse(0.22f, 0.32f), x, 0.66f, 1.38f, 0.05f, Enamel(Plum), 0.02f)
        .Board(Outline.Ellipse(0.09f, 0.11f), x - 0.03f, 0.64f, 1.45f, 0.02f, Lit(SKColors.White), 0.008f);

    private static Model Toque(this Model piece, float x, float y, float z)
    {
        for (var i = 0; i < 7; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 7);
            piece.Puff(x + c * 0.3f, y + s * 0.3f, z, 0.24f, Starched);
        }
        return piece.Puff(x, y, z, 0.34f, Starched);
    }

    public static Model Mixer() => new Model("bakery-mixer", 1, 1)
        .Box(0.08f, 0.14f, 0, 0.84f, 0.78f, 0.12f, Chocolate, 0.03f)
        .Box(0.04f, 0.1f, 0.1f, 0.92f, 0.86f, 1.08f, Paint(Vanilla), 0.03f)
        .Box(0.11f, 0.05f, 0.18f, 0.78f, 0.06f, 0.6f, Paint(Strawberry.Pale(0.2f)), 0.025f).Box(0.11f, 0.05f, 0.84f, 0.78f, 0.06f, 0.26f, Paint(Strawberry.Pale(0.2f)), 0.025f)
        .Ball(0.5f, 0.02f, 0.68f, 0.04f, Cherry).Ball(0.5f, 0.02f, 0.93f, 0.04f, Cherry)
        .Box(0.12f, 0.94f, 0.18f, 0.76f, 0.04f, 0.92f, Paint(Strawberry.Pale(0.2f)), 0.015f)
        .Box(0, 0.04f, 1.18f, 1, 0.94f, 0.09f, Biscuit, 0.04f, 0.08f)
        .Ball(0.16f, 0.16f, 1.27f, 0.06f, Paint(new(0xFF, 0xE4, 0xC8)), 1.2f).Ball(0.32f, 0.14f, 1.27f, 0.06f, Paint(new(0xFF, 0xF2, 0xE2)), 1.2f)
        .Slab(Outline.Rectangle(0.86f, 0.42f, 0.18f), 0.5f, 0.5f, 1.27f, 0.08f, Enamel(Pistachio), 0.035f)
        .Box(0.66f, 0.36f, 1.33f, 0.24f, 0.28f, 0.6f, Enamel(Pistachio), 0.08f, 0.11f)
        .Bowl(Outline.Ellipse(0.42f, 0.42f), 0.32f, 0.5f, 1.35f, 0.3f, 0.03f, 0.1f, Steel, Paint(Strawberry), widen: 0.06f, puff: 0.07f)
        .Tube(0.32f, 0.5f, 1.66f, 0.05f, 0.2f, Steel)
        .Box(0.08f, 0.34f, 1.82f, 0.84f, 0.32f, 0.32f, Enamel(Pistachio), 0.14f, 0.155f)
        .Box(0.07f, 0.4f, 1.95f, 0.04f, 0.2f, 0.08f, Steel, 0.02f, 0.02f);

    public static Model Bread()
    {
        var piece = new Model("bakery-bread", 1, 1)
            .Bowl(Outline.Ellipse(0.74f, 0.74f), 0.5f, 0.5f, 0, 0.78f, 0.09f, 0.2f, Cloth(Wood, Patterns.Knit(new(0xE9, 0xB8, 0x78), 0.14f)), Towel, widen: 0.1f);
        foreach (var (x, y, tall, side, back) in new[] { (0.66f, 0.64f, 1.15f, 9, 8), (0.36f, 0.64f, 1.3f, -8, 6), (0.52f, 0.48f, 1.22f, 2, 0), (0.68f, 0.4f, 1.0f, 12, -8), (0.34f, 0.36f, 1.05f, -12, -8) })
        {
            piece.Tube(x, y, 0.62f, 0.115f, tall, new(Baked, 0.3f, 10, Slashes), round: 0.11f).Lean(back, side);
        }
        return piece;
    }

    /// <summary>A jug of spoons, arranged like flowers.</summary>
    public static Model Spoons() => new Model("bakery-spoons", 1, 1)
        .Bowl(Outline.Ellipse(0.64f, 0.64f), 0.5f, 0.5f, 0, 0.8f, 0.06f, 0.2f, new(Strawberry, 0.6f, 24, Hearts), Chocolate, widen: 0.08f)
        .Spoon(0.32f, 0.6f, 0.92f, -14, Timber(Wood), Outline.Ellipse(0.36f, 0.46f)).Spoon(0.5f, 0.7f, 1.3f, 0, Cherry, Outline.Heart(0.5f))
        .Tube(0.7f, 0.5f, 0.6f, 0.045f, 0.62f, Cherry).Lean(0, 14).Ball(0.84f, 0.5f, 1.16f, 0.18f, new(Steel.Colour, 0, Pattern: Wires, Rim: 2), 1.5f).Lean(0, 14)
        .Spoon(0.44f, 0.36f, 0.66f, -3, Timber(DarkWood), Outline.Ellipse(0.32f, 0.42f));

    private static Model Spoon(this Model piece, float x, float y, float tall, float side, Stuff material, Outline head)
    {
        var (s, c) = MathF.SinCos(side * MathF.PI / 180);
        var reach = tall + head.Half.Y * 0.7f;
        return piece.Tube(x, y, 0.6f, 0.04f, tall, Timber(Wood)).Lean(0, side)
            .Board(head, x + s * reach, y - 0.05f, 0.6f + c * reach, 0.1f, material, 0.045f).Lean(0, 0, -side);
    }

    /// <summary>Always at hand with something sweet.</summary>
    public static Model Butler() => new Model("bakery-butler", 1, 1)
        .Tube(0.5f, 0.56f, 0, 0.38f, 0.09f, Icing, 0.34f)
        .Board(Fellow, 0.5f, 0.5f, 1.02f, 0.16f, Ginger, 0.06f)
        .Print(0.5f, 0.5f, 1.02f, Piping(face: true), 0.2f).Print(0.5f, 0.672f, 1.02f, Piping(face: false), 0.2f)
        .Ball(0.5f, 0.46f, 0.92f, 0.045f, Cherry).Ball(0.5f, 0.46f, 0.74f, 0.045f, Cherry)
        .Tube(0.86f, 0.34f, 1.08f, 0.2f, 0.03f, Icing, 0.24f, 0.012f).Cupcake(0.86f, 0.34f, 1.11f, 0.13f, Strawberry);

    private static readonly Outline Fellow = Outline.Polygon(
        (new(0, -0.42f), 0.06f), (new(0.1f, -0.94f), 0.1f), (new(0.36f, -0.94f), 0.12f), (new(0.26f, -0.2f), 0.1f), (new(0.56f, -0.16f), 0.12f), (new(0.56f, 0.12f), 0.13f), (new(0.2f, 0.22f), 0.06f),
        (new(0.34f, 0.36f), 0.2f), (new(0.34f, 0.92f), 0.3f), (new(-0.34f, 0.92f), 0.3f), (new(-0.34f, 0.36f), 0.2f),
        (new(-0.2f, 0.22f), 0.06f), (new(-0.56f, 0.12f), 0.13f), (new(-0.56f, -0.16f), 0.12f), (new(-0.26f, -0.2f), 0.1f), (new(-0.36f, -0.94f), 0.12f), (new(-0.1f, -0.94f), 0.1f));

    /// <summary>Somebody could not wait.</summary>
    public static Model Rug() => new Model("bakery-rug", 3, 3, Stand.Rug)
        .Slab(Bitten(1.47f, 0, 0.3f), 1.5f, 1.5f, 0, 0.04f, Cloth(Golden, Ring(Golden, 0.44f, 0)), 0.018f)
        .Slab(Bitten(1.3f, 0.05f, 0.38f), 1.5f, 1.5f, 0.035f, 0.03f, Cloth(Strawberry, Ring(Strawberry, 0.56f, 70)), 0.014f);

    private static Outline Bitten(float radius, float wave, float tooth) => Outline.Curve(t =>
    {
        var way = new Vector2(MathF.Cos(t), MathF.Sin(t));
        var reach = radius + wave * MathF.Sin(9 * t);
        foreach (var turn in new[] { 3.95f, 4.22f, 4.5f })
        {
            var bite = new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * 1.42f;
            var along = Vector2.Dot(way, bite);
            var rest = tooth * tooth - bite.LengthSquared() + along * along;
            reach = rest > 0 && along > 0 ? MathF.Min(reach, along - MathF.Sqrt(rest)) : reach;
        }
        return way * reach;
    }, 240, corner: 9);

    private static Model Hang(string name, float width) => new(name, width, 0, Stand.Wall);

    /// <summary>A pie cools on the sill under a striped awning.</summary>
    public static Model Window()
    {
        var piece = Hang("bakery-window", 2)
            .Print(1, 0, 1, Pictures.Outside(1.5f, 1.5f), 0.85f)
            .Box(0.17f, -0.1f, 0.1f, 0.12f, 0.1f, 1.76f, Icing, 0.04f, 0.04f).Box(1.71f, -0.1f, 0.1f, 0.12f, 0.1f, 1.76f, Icing, 0.04f, 0.04f)
            .Box(0.965f, -0.07f, 0.2f, 0.07f, 0.07f, 1.6f, Icing, 0.02f, 0.02f).Box(0.28f, -0.07f, 1.0f, 1.44f, 0.07f, 0.07f, Icing, 0.02f, 0.02f)
            .Box(0.04f, -0.46f, 0.1f, 1.92f, 0.46f, 0.1f, Biscuit, 0.04f)
            .Tube(0.62f, -0.25f, 0.2f, 0.2f, 0.13f, Crust, 0.25f, 0.03f).Slab(Outline.Scallop(0.56f, 0.56f, 14, 0.08f), 0.62f, -0.25f, 0.32f, 0.06f, Paint(Golden), 0.028f).Tube(0.62f, -0.25f, 0.36f, 0.18f, 0.04f, Cherry, puff: 0.03f)
            .Print(0.62f, -0.25f, 0.72f, Steam, 1)
            .Box(0, -0.6f, 1.98f, 2, 0.62f, 0.05f, new(Strawberry, 0.15f, 6, Patterns.Stripes(new(0xFF, 0xFA, 0xF0), Strawberry, 0.5f, lengthwise: true)), 0.02f, 0.02f).Lean(-30);
        for (var i = 0; i < 8; i++)
        {
            piece.Board(Outline.Arch(0.25f, 0.22f, 0.02f, 0.12f), 0.125f + i * 0.25f, -0.6f, 1.76f, 0.03f, Cloth(i % 2 == 0 ? Strawberry : new(0xFF, 0xFA, 0xF0)), 0.012f);
        }
        return piece;
    }

    public static Model Shelf()
    {
        var piece = Hang("bakery-shelf", 2)
            .Box(0, -0.46f, 0.24f, 2, 0.46f, 0.1f, Biscuit, 0.04f)
            .Box(-0.01f, -0.48f, 0.31f, 2.02f, 0.48f, 0.07f, Icing, 0.033f);
        for (var i = 0; i < 8; i++)
        {
            var h = 0.15f + 0.07f * (i * 2 % 3);
            piece.Tube(0.12f + i * 0.25f, -0.42f, 0.36f - h, 0.075f, h, Icing, round: 0.07f);
        }
        return piece
            .Cupcake(0.3f, -0.24f, 0.38f, 0.17f, Strawberry)
            .Macaron(0.72f, -0.24f, 0.38f, 0.3f, Pistachio).Macaron(0.72f, -0.24f, 0.59f, 0.3f, Strawberry)
            .Tube(1.16f, -0.24f, 0.38f, 0.13f, 0.3f, Enamel(Pistachio), 0.14f, 0.04f).Tube(1.16f, -0.24f, 0.68f, 0.15f, 0.07f, Timber(Wood), puff: 0.02f)
            .Cupcake(1.64f, -0.24f, 0.38f, 0.17f, Vanilla);
    }

    /// <summary>At the full hour a chick looks out.</summary>
    public static Model Clock() => Hang("bakery-clock", 1.3f)
        .Board(Outline.Polygon(0.04f, new(-0.5f, -0.56f), new(0.5f, -0.56f), new(0.5f, 0.2f), new(0, 0.54f), new(-0.5f, 0.2f)), 0.65f, -0.22f, 1.1f, 0.22f, Ginger, 0.04f)
        .Board(Outline.Scallop(0.7f, 0.7f, 12, 0.08f), 0.65f, -0.26f, 0.92f, 0.05f, Icing, 0.02f)
        .Print(0.65f, -0.26f, 0.92f, Pictures.Dial, outline: Outline.Ellipse(0.54f, 0.54f))
        .Ball(0.65f, -0.34f, 1.26f, 0.1f, Paint(Sunny)).Ball(0.65f, -0.38f, 1.39f, 0.075f, Paint(Sunny)).Ball(0.65f, -0.46f, 1.43f, 0.03f, Paint(Coral))
        .Box(0, -0.4f, 0, 0.8f, 0.4f, 0.1f, Icing, 0.045f, 0.05f).Swing(0, 1.2f, 34).Box(-0.8f, -0.4f, 0, 0.8f, 0.4f, 0.1f, Icing, 0.045f, 0.05f).Swing(1.3f, 1.2f, -34)
        .Box(0.635f, -0.1f, 0.16f, 0.03f, 0.03f, 0.4f, Brass, 0.01f, 0.01f).Board(Outline.Heart(0.3f), 0.65f, -0.14f, 0.14f, 0.07f, Cherry, 0.03f)
        .Box(0.1f, -0.3f, 0.48f, 1.1f, 0.3f, 0.09f, Icing, 0.04f, 0.04f)
        .Ball(0.24f, -0.22f, 0.56f, 0.07f, Pink).Ball(1.06f, -0.22f, 0.56f, 0.07f, Enamel(Pistachio)).Ball(0.65f, -0.24f, 1.68f, 0.09f, Cherry);
}
