using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;
using static Marivel.Look.Recipes.SorbetArt;

namespace Marivel.Look.Recipes;

/// <summary>Frozen fruit in pastel: scoops, lollies and citrus on golden feet, served by a small penguin.</summary>
public static class Sorbet
{
    private static readonly Stuff Snow = Cloth(Frost);
    private static readonly Stuff White = Paint(Frost);
    private static readonly Stuff Cone = new(Wafer, 0.2f, 8, Waffle(0.2f));
    private static readonly Stuff Stick = Timber(new(0xF2, 0xD2, 0x9E));
    private static readonly Stuff Glass = new(new(0xC9, 0xE6, 0xF0), 0.9f, 22, new Pattern(0.2f, 0.2f, canvas => canvas.Clear(new SKColor(0xE4, 0xF6, 0xFC, 46))));
    private static readonly Stuff Beak = Enamel(new(0xFF, 0xB0, 0x55));
    private static readonly Stuff Down = Cloth(new(0x98, 0xA4, 0xE2));
    private static readonly Stuff Bib = Snow with { Glow = 0.6f, Rim = 0.4f };

    public static IReadOnlyList<Model> All =>
    [
        Bed(), Sofa(), Armchair(), Chair(), Table(), Bookcase(), Wardrobe(), Vanity(), Lamp(), Plant(), CatTower(), Cart(),
        Rug(), Walls.ArchWindow(), Walls.FlowerClock(), Walls.Bunting(),
    ];

    public static readonly Wallpaper Wallpaper = new("sorbet-wallpaper", Layers, Frost, null, 0);
    public static readonly Floor Floor = new("sorbet-floor", IceCubes);

    private static Stuff Ice(SKColor flavour) => new(flavour, 0.3f, 9, Flecks(flavour), Glow: 0.24f);

    /// <summary>A ball of sorbet with its ragged foot.</summary>
    private static Model Scoop(this Model piece, float x, float y, float z, float radius, SKColor flavour, float flat = 1)
    {
        var ice = Ice(flavour);
        return piece
            .Slab(Outline.Scallop(radius * 2.32f, radius * 2.32f * flat, 13, 0.09f), x, y, z, radius * 0.42f, ice, radius * 0.2f)
            .Ball(x, y, z, radius, ice, 0.96f).Bend(p => p with { Y = p.Y * flat });
    }

    /// <summary>The small penguin who runs the place.</summary>
    public static Model Penguin(this Model piece, float x, float y, float z, float size, float turn = 0)
    {
        Vector3 At(float side, float front, float up)
        {
            var (s, c) = MathF.SinCos(turn * MathF.PI / 180);
            return new(x + size * (side * c + front * s), y + size * (side * s - front * c), z + size * up);
        }
        Model Put(Vector3 at, float radius, Stuff material, float squash = 1) => piece.Ball(at.X, at.Y, at.Z, radius * size, material, squash);

        Put(At(-0.17f, 0.16f, 0), 0.13f, Beak, 0.5f);
        Put(At(0.17f, 0.16f, 0), 0.13f, Beak, 0.5f);
        Put(At(0, 0, 0.04f), 0.42f, Down, 1.2f);
        Put(At(0, 0.24f, 0.14f), 0.24f, Bib, 1.45f);
        Put(At(-0.4f, 0.02f, 0.34f), 0.13f, Down, 2f);
        Put(At(0.4f, 0.02f, 0.34f), 0.13f, Down, 2f);
        Put(At(0, 0, 0.78f), 0.36f, Down);
        Put(At(-0.11f, 0.2f, 0.9f), 0.18f, Bib);
        Put(At(0.11f, 0.2f, 0.9f), 0.18f, Bib);
        Put(At(0, 0.38f, 0.96f), 0.075f, Beak, 0.8f);
        foreach (var side in new[] { -1, 1 })
        {
            Put(At(side * 0.15f, 0.36f, 1.04f), 0.055f, Enamel(Plum));
            Put(At(side * 0.15f - 0.02f, 0.41f, 1.1f), 0.018f, Lit(SKColors.White));
            Put(At(side * 0.25f, 0.3f, 0.92f), 0.05f, Paint(Strawberry), 0.7f);
        }
        return piece;
    }

    /// <summary>Three scoops to lean on, and a quilt that has begun to melt.</summary>
    public static Model Bed()
    {
        var sauce = Cloth(Currant, Sprinkles(Currant.Pale(0.15f), 0.7f));
        var piece = new Model("sorbet-bed", 3, 3)
            .Legs(0.34f, 0.3f, 2.32f, 2.4f, 0.2f, 0.1f, Brass)
            .Scoop(0.6f, 2.7f, 0.66f, 0.56f, Strawberry, 0.46f).Scoop(2.4f, 2.7f, 0.66f, 0.56f, Mint, 0.46f).Scoop(1.5f, 2.72f, 0.9f, 0.66f, Currant, 0.42f)
            .Box(0.06f, 0.08f, 0.18f, 2.88f, 2.86f, 0.42f, Cone with { Lay = Lay.Level }, 0.12f, 0.34f)
            .Soft(0.16f, 0.16f, 0.46f, 2.68f, 2.5f, 0.36f, Snow, 0.04f, 0.3f)
            .Spot(0.88f, 1.2f, 0.84f).Spot(2.12f, 1.2f, 0.84f)
            .Pillow(0.88f, 2.26f, 0.84f, 1.08f, 0.68f, 0.34f, Cloth(Strawberry)).Lean(-20)
            .Pillow(2.12f, 2.26f, 0.84f, 1.08f, 0.68f, 0.34f, Cloth(Strawberry)).Lean(-20);
        foreach (var (i, drop) in new[] { 0.3f, 0.18f, 0.36f, 0.22f, 0.3f, 0.16f, 0.34f, 0.2f }.Index())
        {
            piece.Tube(2.9f, 0.3f + i * 0.212f, 0.56f - drop, 0.09f, drop + 0.1f, sauce, round: 0.088f).Over();
        }
        foreach (var (i, drop) in new[] { 0.24f, 0.36f, 0.18f, 0.3f, 0.2f, 0.38f, 0.24f, 0.16f, 0.34f, 0.22f, 0.3f, 0.18f }.Index())
        {
            piece.Tube(0.3f + i * 0.22f, 0.09f, 0.56f - drop, 0.1f, drop + 0.1f, sauce, round: 0.098f).Over();
        }
        foreach (var (i, drop) in new[] { 0.2f, 0.34f, 0.18f, 0.3f, 0.22f, 0.36f, 0.16f, 0.28f }.Index())
        {
            piece.Tube(0.1f, 0.3f + i * 0.212f, 0.56f - drop, 0.09f, drop + 0.1f, sauce, round: 0.088f).Over();
        }
        return piece
            .Soft(0.02f, 0.02f, 0.44f, 2.96f, 1.96f, 0.46f, sauce, 0.07f, 0.3f).Over()
            .Penguin(1.5f, 2.66f, 2.1f, 0.36f);
    }

    /// <summary>A banana for a back and scoops for seats.</summary>
    public static Model Sofa() => new Model("sorbet-sofa", 2, 1)
        .Legs(0.3f, 0.24f, 1.4f, 0.5f, 0.2f, 0.07f, Brass)
        .Slab(Outline.Ellipse(1.96f, 0.94f), 1, 0.48f, 0.16f, 0.26f, White, 0.12f)
        .Banana(0.78f, 0.34f)
        .Soft(0.14f, 0.04f, 0.4f, 0.88f, 0.74f, 0.32f, Ice(Strawberry), 0.05f, 0.36f).Soft(0.98f, 0.04f, 0.4f, 0.88f, 0.74f, 0.32f, Ice(Currant), 0.05f, 0.36f)
        .Spot(0.59f, 0.38f, 0.74f).Spot(1.41f, 0.38f, 0.74f)
        .Pillow(1.5f, 0.5f, 0.9f, 0.5f, 0.48f, 0.26f, Cloth(Lemon, Sprinkles(Frost, 0.5f))).Lean(-60, 0, -10)
        .Penguin(0.34f, 0.78f, 1.36f, 0.3f);

    private static Model Banana(this Model piece, float y, float radius)
    {
        const float length = 2.2f;
        return piece.Tube(0, 0, 0, radius, length, new(Sunny, 0.3f, 10, Peel, Glow: 0.5f), round: 0.02f).Bend(p =>
        {
            var t = p.Z / length * 2 - 1;
            var thick = 0.12f + 0.88f * MathF.Pow(MathF.Max(0, 1 - MathF.Pow(MathF.Abs(t), 3.2f)), 0.7f);
            var (s, c) = MathF.SinCos(t * 0.72f);
            var far = 1.42f - p.X * thick;
            return new(1 + far * s, y + p.Y * thick * 0.72f, 2.34f - far * c);
        });
    }

    /// <summary>Half a grapefruit, cut and cushioned.</summary>
    public static Model Armchair() => new Model("sorbet-armchair", 1, 1)
        .Legs(0.26f, 0.24f, 0.48f, 0.48f, 0.24f, 0.055f, Brass)
        .Board(Outline.Ellipse(1.08f, 1.12f), 0.5f, 0.7f, 0.98f, 0.22f, Cloth(Peach, Zest(Peach)), 0.1f).Lean(6)
        .Print(0.5f, 0.69f, 0.98f, Slice(0.94f, Peach, new(0xFF, 0xA9, 0xA4)), 0.5f, Outline.Ellipse(0.94f, 0.98f)).Lean(6)
        .Board(Outline.Scallop(0.24f, 0.24f, 5, 0.34f), 0.5f, 0.98f, 1.02f, 0.04f, Paint(Palette.Leaf), 0.018f)
        .Slab(Outline.Ellipse(1.0f, 0.88f), 0.5f, 0.44f, 0.2f, 0.34f, Cloth(Peach, Zest(Peach)), 0.15f)
        .Slab(Outline.Ellipse(0.92f, 0.8f), 0.5f, 0.43f, 0.5f, 0.2f, Cloth(Peach, Slice(0.92f, Frost, new(0xFF, 0xA9, 0xA4))), 0.09f).Spot(0.5f, 0.42f, 0.7f);

    /// <summary>Someone could not wait.</summary>
    public static Model Chair() => new Model("sorbet-chair", 1, 1)
        .Legs(0.26f, 0.26f, 0.48f, 0.46f, 0.62f, 0.05f, Brass)
        .Slab(Outline.Ellipse(0.8f, 0.76f), 0.5f, 0.48f, 0.6f, 0.1f, White)
        .Slab(Outline.Ellipse(0.72f, 0.68f), 0.5f, 0.47f, 0.69f, 0.15f, Cloth(Strawberry), 0.07f).Spot(0.5f, 0.46f, 0.84f)
        .Box(0.43f, 0.79f, 0.62f, 0.14f, 0.06f, 0.4f, Stick, 0.025f, 0.03f)
        .Board(Lolly(0.78f, 1.06f, 0.2f), 0.5f, 0.73f, 1.46f, 0.17f, new(Strawberry, 0.45f, 14, Glaze(0.8f, 1.1f, Strawberry, Mint)), 0.07f);

    /// <summary>A rounded bar on a stick with a mouthful missing from its right shoulder, or from the left if bite is below 0.</summary>
    public static Outline Lolly(float width, float height, float bite)
    {
        var (w, h, side) = (width / 2, height / 2, MathF.Sign(bite));
        bite = MathF.Abs(bite);
        return Outline.Curve(t =>
        {
            var way = new Vector2(MathF.Cos(t), MathF.Sin(t));
            var reach = 0f;
            while (Inside(way * reach))
            {
                reach += 0.004f;
            }
            return way * reach;
        }, 120, w * 0.9f, 1);

        bool Inside(Vector2 p)
        {
            var shoulder = p.Y > 0 ? w * 0.92f : w * 0.24f;
            var q = Vector2.Max(Vector2.Abs(p) - new Vector2(w - shoulder, h - shoulder), Vector2.Zero);
            return q.Length() < shoulder && Enumerable.Range(-1, 3).All(i => Vector2.Distance(p, new(side * (w * 0.86f - i * bite * 0.7f), h - w * 0.14f + i * bite * 0.7f)) > bite * 0.64f);
        }
    }

    /// <summary>A coupe with its sorbets still in it.</summary>
    public static Model Table() => new Model("sorbet-table", 2, 2)
        .Tube(1, 1, 0, 0.52f, 0.08f, White, 0.44f, 0.035f)
        .Tube(1, 1, 0.07f, 0.1f, 0.36f, White, 0.1f).Ball(1, 1, 0.2f, 0.14f, Brass, 0.7f)
        .Scoop(1.2f, 1.24f, 0.5f, 0.27f, Mint).Scoop(0.72f, 1.12f, 0.5f, 0.27f, Currant).Scoop(1.1f, 0.74f, 0.5f, 0.27f, Strawberry)
        .Tube(1, 1, 0.42f, 0.3f, 0.62f, Glass, 0.8f, 0.03f)
        .Slab(Outline.Ellipse(1.9f, 1.9f), 1, 1, 1.06f, 0.09f, Glass, 0.04f)
        .Strand(t => new(1 + 0.95f * MathF.Cos(t * MathF.Tau + 0.8f), 1 + 0.95f * MathF.Sin(t * MathF.Tau + 0.8f), 1.1f), 0.055f, Paint(Strawberry))
        .Cup(0.5f, 0.9f, 1.16f, Lemon).Cup(1.16f, 0.42f, 1.16f, Strawberry)
        .Tube(1.36f, 1.3f, 1.16f, 0.24f, 0.03f, White, 0.28f, 0.01f).Wedge(1.28f, 1.34f, 1.19f, Lemon).Wedge(1.46f, 1.24f, 1.19f, Peach);

    /// <summary>A small cup of sorbet with a wafer.</summary>
    private static Model Cup(this Model piece, float x, float y, float z, SKColor flavour) => piece
        .Tube(x, y, z, 0.09f, 0.02f, White, round: 0.008f).Tube(x, y, z + 0.02f, 0.02f, 0.06f, White)
        .Tube(x, y, z + 0.07f, 0.07f, 0.1f, White, 0.12f, 0.02f)
        .Box(x + 0.05f, y + 0.02f, z + 0.16f, 0.05f, 0.02f, 0.2f, Cone, 0.005f, 0.005f).Lean(0, 16)
        .Ball(x, y, z + 0.12f, 0.11f, Ice(flavour));

    private static Model Wedge(this Model piece, float x, float y, float z, SKColor fruit) => piece
        .Board(Outline.Crest(0.24f, 0.13f, 1, 0), x, y, z + 0.06f, 0.07f, Cloth(fruit, Slice(0.24f, fruit, fruit.Deep(0.15f), 0.065f)), 0.02f);

    /// <summary>The kiosk sells stories in summer and stories in winter.</summary>
    public static Model Bookcase()
    {
        var piece = new Model("sorbet-bookcase", 2, 1)
            .Box(0.1f, 0.84f, 0.04f, 1.8f, 0.07f, 2.3f, Paint(new(0xFF, 0xE8, 0xEC)), 0.02f)
            .Board(Outline.Rectangle(1.66f, 2.06f, 0.1f), 1, 0.9f, 1.2f, 0.03f, new(Mint, 0.2f, Pattern: Poster), 0.01f)
            .Box(0.06f, 0.26f, 0, 0.1f, 0.66f, 2.36f, White).Box(1.84f, 0.26f, 0, 0.1f, 0.66f, 2.36f, White)
            .Box(0.12f, 0.28f, 0.02f, 1.76f, 0.58f, 0.12f, White)
            .Books(0.2f, 0.4f, 0.14f, 0.9f, 0.56f, 12, 0.4f)
            .Jar(1.34f, 0.56f, 0.14f, Strawberry).Jar(1.64f, 0.54f, 0.14f, Lemon)
            .Box(0.12f, 0.28f, 0.84f, 1.76f, 0.58f, 0.08f, White, 0.03f)
            .Penguin(0.46f, 0.54f, 0.92f, 0.42f)
            .Books(0.84f, 0.4f, 0.92f, 0.9f, 0.54f, 21, 0.4f)
            .Box(0.12f, 0.28f, 1.62f, 1.76f, 0.58f, 0.08f, White, 0.03f)
            .Cup(0.4f, 0.5f, 1.7f, Currant).Cup(0.72f, 0.5f, 1.7f, Mint).Jar(1.08f, 0.54f, 1.7f, Mint).Jar(1.5f, 0.54f, 1.7f, Currant)
            .Box(0, 0.16f, 2.3f, 2, 0.78f, 0.1f, White, 0.04f)
            .Flank(Outline.Polygon((new(-0.5f, -0.14f), 0.03f), (new(0.36f, -0.14f), 0.03f), (new(0.34f, 0.18f), 0.08f), (new(-0.1f, 0.18f), 0.1f)), -0.03f, 0.56f, 2.52f, 2.06f, Awning);
        for (var i = 0; i < 8; i++)
        {
            piece.Board(Outline.Ellipse(0.26f, 0.24f), 0.1f + i * 0.257f, 0.05f, 2.36f, 0.03f, i % 2 == 0 ? Paint(Strawberry) : White, 0.012f);
        }
        return piece
            .Tube(1, 0.6f, 2.68f, 0.1f, 0.42f, Cone, 0.24f, 0.02f).Scoop(1, 0.6f, 3.04f, 0.25f, Strawberry).Ball(1, 0.6f, 3.46f, 0.07f, Enamel(Berry));
    }

    private static readonly Stuff Awning = new(Strawberry, 0.2f, 8, Patterns.Stripes(Frost, Strawberry, 0.5f, lengthwise: true), Lay: Lay.Along);

    /// <summary>A glass of sprinkles.</summary>
    private static Model Jar(this Model piece, float x, float y, float z, SKColor colour) => piece
        .Tube(x, y, z, 0.13f, 0.3f, Cloth(colour, Sprinkles(colour.Pale(0.5f), 0.3f)) with { Gloss = 0.7f }, round: 0.04f).Tube(x, y, z + 0.29f, 0.11f, 0.06f, Brass, round: 0.02f);

    /// <summary>A twin lolly: break it in the middle and find your clothes.</summary>
    public static Model Wardrobe()
    {
        var piece = new Model("sorbet-wardrobe", 2, 1);
        foreach (var x in new[] { 0.5f, 1.5f })
        {
            piece.Box(x - 0.14f, 0.42f, 0, 0.28f, 0.2f, 0.5f, Stick, 0.07f, 0.08f);
        }
        foreach (var (x, bite) in new[] { (0.5f, -0.42f), (1.5f, 0f) })
        {
            piece.Board(Lolly(0.98f, 2.66f, bite), x, 0.12f, 1.74f, 0.78f, new(Strawberry, 0.45f, 14, Glaze(1, 2.7f, Strawberry, Currant)), 0.12f);
            foreach (var groove in new[] { -0.2f, 0.2f })
            {
                piece.Board(Outline.Rectangle(0.18f, 1.5f, 0.09f), x + groove, 0.1f, 1.5f, 0.03f, new(Strawberry.Pale(0.25f), 0.3f, Pattern: Glaze(1, 2.7f, Strawberry.Pale(0.3f), Currant.Pale(0.3f))), 0.012f)
                    .Board(Outline.Rectangle(0.18f, 1.5f, 0.09f), x + groove, 0.89f, 1.5f, 0.03f, new(Strawberry.Pale(0.25f), 0.3f, Pattern: Glaze(1, 2.7f, Strawberry.Pale(0.3f), Currant.Pale(0.3f))), 0.012f);
            }
        }
        return piece.Ball(0.92f, 0.08f, 1.4f, 0.055f, Brass).Ball(1.08f, 0.08f, 1.4f, 0.055f, Brass).Penguin(1.5f, 0.5f, 3.0f, 0.4f);
    }

    /// <summary>Its mirror is a scoop in a cone.</summary>
    public static Model Vanity() => new Model("sorbet-vanity", 2, 1)
        .Legs(0.2f, 0.22f, 1.6f, 0.58f, 0.72f, 0.06f, Brass)
        .Box(0.06f, 0.1f, 0.68f, 1.88f, 0.84f, 0.4f, Paint(Strawberry), 0.08f, 0.14f)
        .Box(0.16f, 0.06f, 0.76f, 0.8f, 0.07f, 0.26f, White, 0.03f).Box(1.04f, 0.06f, 0.76f, 0.8f, 0.07f, 0.26f, White, 0.03f)
        .Ball(0.56f, 0.03f, 0.85f, 0.04f, Brass).Ball(1.44f, 0.03f, 0.85f, 0.04f, Brass)
        .Board(Outline.Rectangle(1.6f, 0.24f, 0.06f), 1, 0.93f, 0.88f, 0.03f, White, 0.012f)
        .Box(0, 0.04f, 1.07f, 2, 0.94f, 0.09f, White, 0.04f, 0.16f)
        .Board(Outline.Polygon((new(-0.12f, -0.3f), 0.05f), (new(0.12f, -0.3f), 0.05f), (new(0.46f, 0.3f), 0.05f), (new(-0.46f, 0.3f), 0.05f)), 1, 0.74f, 1.46f, 0.16f, Cone, 0.05f)
        .Board(Outline.Ellipse(1.24f, 1.24f), 1, 0.72f, 2.24f, 0.18f, Ice(Currant), 0.08f)
        .Drips(1, 0.7f, 1.72f)
        .Print(1, 0.715f, 2.24f, Pictures.Mirror(0.98f, 0.98f), 0.6f, Outline.Ellipse(0.98f, 0.98f))
        .Ball(1.2f, 0.8f, 2.78f, 0.12f, Enamel(Berry))
        .Tube(0.28f, 0.5f, 1.16f, 0.08f, 0.16f, Enamel(Mint)).Ball(0.28f, 0.5f, 1.32f, 0.05f, Brass)
        .Tube(0.5f, 0.32f, 1.16f, 0.05f, 0.14f, Brass).Tube(0.5f, 0.32f, 1.3f, 0.036f, 0.1f, Enamel(Berry), 0.02f)
        .Tube(1.62f, 0.42f, 1.16f, 0.15f, 0.1f, Paint(Lemon)).Ball(1.62f, 0.42f, 1.22f, 0.11f, Snow);

    private static Model Drips(this Model piece, float x, float y, float z)
    {
        foreach (var (i, drop) in new[] { 0.16f, 0.28f, 0.18f, 0.32f, 0.2f, 0.26f, 0.14f }.Index())
        {
            piece.Tube(x + (i - 3) * 0.145f, y + 0.1f, z + 0.06f * MathF.Abs(i - 3) - drop + 0.14f, 0.085f, drop + 0.06f, Ice(Currant), round: 0.084f);
        }
        return piece;
    }

    public static Model Lamp() => new Model("sorbet-lamp", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.28f, 0.07f, White, 0.24f).Tube(0.5f, 0.5f, 0.06f, 0.035f, 1.0f, Brass)
        .Tube(0.5f, 0.5f, 1.0f, 0.05f, 0.66f, Cone, 0.32f, 0.02f).Tube(0.5f, 0.5f, 1.6f, 0.34f, 0.1f, Cone, 0.35f, 0.03f)
        .Glowing(0.36f, 0.44f, 1.62f, 0.27f, Strawberry).Glowing(0.66f, 0.56f, 1.62f, 0.27f, Mint).Glowing(0.5f, 0.5f, 1.98f, 0.27f, Lemon)
        .Glow(0.5f, 0.5f, 1.95f, 0.9f);

    private static Model Glowing(this Model piece, float x, float y, float z, float radius, SKColor flavour)
    {
        var ice = Ice(flavour.Pale(0.25f)) with { Glow = 0.5f };
        return piece.Slab(Outline.Scallop(radius * 2.26f, radius * 2.26f, 12, 0.08f), x, y, z, radius * 0.4f, ice, radius * 0.19f).Ball(x, y, z, radius, ice);
    }

    /// <summary>Strawberries for the next batch.</summary>
    public static Model Plant()
    {
        var leaves = new Mesh();
        for (var i = 0; i < 13; i++)
        {
            leaves.Leaf(new(0, 0, 0.06f * (i % 3)), i * 2.4f, 0.52f, 0.3f, 0.7f + 0.35f * (i % 3), 0.8f);
        }
        var piece = new Model("sorbet-plant", 1, 1)
            .Tube(0.5f, 0.5f, 0, 0.26f, 0.06f, White, 0.2f, 0.025f).Tube(0.5f, 0.5f, 0.05f, 0.08f, 0.14f, White)
            .Bowl(Outline.Ellipse(0.76f, 0.76f), 0.5f, 0.5f, 0.16f, 0.46f, 0.05f, 0.08f, Cloth(Strawberry, Patterns.Stripes(Frost, Strawberry, MathF.PI * 0.76f / 12, lengthwise: true)), Honey.Soil, widen: 0.16f)
            .Leaves(leaves, 0.5f, 0.5f, 0.58f, 0.36f, 0.5f, Honey.Foliage(new(0x7C, 0xCB, 0x92)));
        foreach (var (x, y, z) in new[] { (0.16f, 0.2f, 0.56f), (0.6f, 0.04f, 0.6f), (0.04f, 0.62f, 0.62f), (0.92f, 0.4f, 0.62f), (0.7f, 0.92f, 0.6f) })
        {
            piece.Fruit(x, y, z, 0.11f);
        }
        foreach (var (x, y, z) in new[] { (0.36f, 0.3f, 1.04f), (0.7f, 0.6f, 1.12f), (0.3f, 0.7f, 1.0f) })
        {
            piece.Slab(Outline.Scallop(0.2f, 0.2f, 5, 0.22f), x, y, z, 0.03f, White with { Glow = 0.3f }, 0.012f).Lean(-8, -8).Ball(x, y, z + 0.01f, 0.035f, Cloth(Lemon));
        }
        return piece;
    }

    private static Model Fruit(this Model piece, float x, float y, float z, float size) => piece
        .Tube(x, y, z, size * 0.4f, size * 2f, Cloth(Berry, Seeds) with { Gloss = 0.5f }, size, size * 0.8f)
        .Slab(Outline.Scallop(size * 1.7f, size * 1.7f, 6, 0.4f), x, y, z + size * 1.85f, size * 0.24f, Paint(Palette.Leaf), size * 0.1f);

    public static Model CatTower() => new Model("sorbet-cat-tower", 1, 1)
        .Slab(Puddle(0.98f), 0.5f, 0.5f, 0, 0.09f, Cloth(Strawberry), 0.04f)
        .Tube(0.22f, 0.8f, 0.08f, 0.1f, 2.0f, Rolled)
        .Tube(0.82f, 0.82f, 0.08f, 0.08f, 1.1f, Rolled)
        .Slab(Outline.Scallop(0.88f, 0.8f, 14, 0.07f), 0.52f, 0.42f, 0.09f, 0.16f, Ice(Strawberry), 0.07f)
        .Ball(0.52f, 0.42f, 0.1f, 0.38f, Ice(Strawberry), 0.98f)
        .Board(Outline.Arch(0.4f, 0.42f, 0.19f, 0.04f), 0.52f, 0.05f, 0.34f, 0.04f, Cloth(Plum.Pale(0.25f)), 0.01f)
        .Slab(Outline.Ellipse(0.74f, 0.7f), 0.66f, 0.6f, 1.18f, 0.1f, Cone, 0.04f).Slab(Outline.Ellipse(0.62f, 0.58f), 0.66f, 0.6f, 1.27f, 0.07f, Cloth(Mint), 0.03f)
        .Tube(0.38f, 0.62f, 1.98f, 0.24f, 0.12f, Cone, 0.34f, 0.02f)
        .Bowl(Outline.Ellipse(0.78f, 0.78f), 0.38f, 0.62f, 2.08f, 0.24f, 0.09f, 0.12f, Cone, Cloth(Currant), puff: 0.06f)
        .Tube(0.88f, 0.36f, 0.9f, 0.008f, 0.32f, White).Fruit(0.88f, 0.36f, 0.72f, 0.09f)
        .Spot(0.38f, 0.62f, 2.24f);

    private static readonly Stuff Rolled = new(Wafer, 0.2f, 8, Patterns.Stripes(Wafer.Pale(0.2f), Wafer.Deep(0.2f), 0.16f));

    /// <summary>Something spilt, seen from above.</summary>
    private static Outline Puddle(float size) => Outline.Curve(t => size / 2 * (0.9f + 0.07f * MathF.Sin(3 * t + 0.6f) + 0.04f * MathF.Cos(5 * t)) * new Vector2(MathF.Cos(t), MathF.Sin(t)), 90, corner: 9);

    /// <summary>The penguin's whole pride.</summary>
    public static Model Cart()
    {
        var piece = new Model("sorbet-cart", 2, 1);
        foreach (var y in new[] { 0.86f, 0.04f })
        {
            piece.Wheel(0.34f, y).Wheel(1.04f, y);
        }
        piece.Box(0.04f, 0.14f, 0.3f, 1.3f, 0.72f, 0.66f, new(Strawberry, 0.3f, Pattern: Patterns.Stripes(Frost, Strawberry, 0.26f, lengthwise: true), Lay: Lay.Level), 0.05f, 0.08f)
            .Box(0, 0.1f, 0.94f, 1.38f, 0.8f, 0.08f, White, 0.035f, 0.1f);
        foreach (var (x, flavour) in new[] { (0.26f, Mint), (0.69f, Lemon), (1.12f, Currant) })
        {
            piece.Bowl(Outline.Ellipse(0.4f, 0.4f), x, 0.42f, 1.0f, 0.14f, 0.035f, 0.08f, Steel, Ice(flavour), widen: 0.03f).Ball(x, 0.42f, 1.06f, 0.15f, Ice(flavour) with { Glow = 0.45f });
        }
        return piece
            .Tube(0.69f, 0.8f, 1.02f, 0.03f, 1.5f, Brass)
            .Tube(0.69f, 0.76f, 2.3f, 0.84f, 0.3f, new(Strawberry, 0.2f, 8, Parasol), 0.16f, 0.03f).Ball(0.69f, 0.76f, 2.58f, 0.06f, Brass)
            .Penguin(1.66f, 0.3f, 0, 0.72f, -20)
            .Tube(1.98f, 0.06f, 0.42f, 0.02f, 0.24f, Cone, 0.09f, 0.01f).Scoop(1.98f, 0.06f, 0.64f, 0.1f, Strawberry).Scoop(1.98f, 0.06f, 0.8f, 0.09f, Mint).Scoop(1.98f, 0.06f, 0.94f, 0.08f, Lemon);
    }

    private static Model Wheel(this Model piece, float x, float y) => piece
        .Board(Outline.Ellipse(0.56f, 0.56f), x, y, 0.28f, 0.07f, Paint(Currant), 0.03f).Board(Outline.Ellipse(0.4f, 0.4f), x, y - 0.01f, 0.28f, 0.09f, new(Frost, 0.2f, Pattern: Slice(0.4f, Frost, Lemon)), 0.02f)
        .Ball(x, y + 0.03f, 0.24f, 0.05f, Brass);

    /// <summary>Oh no.</summary>
    public static Model Rug() => new Model("sorbet-rug", 3, 3, Stand.Rug)
        .Slab(Puddle(2.96f), 1.5f, 1.5f, 0, 0.05f, Cloth(Mint), 0.022f)
        .Slab(Puddle(2.3f), 1.42f, 1.54f, 0.045f, 0.02f, Cloth(Mint, Sprinkles(Mint.Pale(0.45f), 0.9f)), 0.01f)
        .Slab(Outline.Polygon(0.08f, new(-0.5f, -0.8f), new(0.5f, -0.8f), new(0, 0.8f)), 1.86f, 1.86f, 0.06f, 0.06f, Cone, 0.025f).Lean(0, 0, -45)
        .Slab(Outline.Scallop(1.36f, 1.3f, 11, 0.08f), 1.2f, 1.2f, 0.06f, 0.08f, Cloth(Strawberry, Flecks(Strawberry)), 0.035f);
}
