using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>To sleep, sit, eat and put things away.</summary>
public static partial class Harbour
{
    public static Model Bed()
    {
        var piece = new Model("harbour-bed", 3, 3);
        foreach (var (level, colour) in new[] { (0, Blue), (1, White), (2, White) })
        {
            piece.Bowl(Boat(2.5f + level * 0.14f), 1.5f, 1.46f, 0.02f + level * 0.21f, 0.23f, 0.1f, 0.06f, colour).Bend(Sheer);
        }
        return piece
            .Bowl(Boat(2.92f), 1.5f, 1.46f, 0.64f, 0.2f, 0.15f, 0.07f, Drift, Linen, puff: 0.02f).Bend(Sheer)
            .Board(Outline.Arch(2.4f, 1.28f, 0.48f), 1.5f, 2.8f, 1.3f, 0.13f, Drift with { Pattern = Transom, Lay = Lay.Over })
            .Board(Outline.Arch(2.16f, 1.12f, 0.38f), 1.5f, 2.77f, 1.26f, 0.04f, Blue, 0.02f)
            .Bow(new(1.5f, 0.24f, 0.3f), new(1.5f, 0.06f, 0.6f), new(1.5f, -0.05f, 1.34f), 0.065f, Drift)
            .Tube(1.5f, 2.87f, 1.92f, 0.055f, 1.66f, Drift)
            .Pillow(1.03f, 2.32f, 0.82f, 0.9f, 0.66f, 0.3f, Striped).Lean(-20)
            .Pillow(1.97f, 2.32f, 0.82f, 0.9f, 0.66f, 0.3f, Striped).Lean(-20)
            .Spot(1.06f, 1.22f, 0.8f).Spot(1.94f, 1.22f, 0.8f)
            .Slab(Boat(2.7f, 0.4f), 1.5f, 1.46f, 0.79f, 0.17f, Sea, 0.07f).Bend(Sheer).Over()
            .Box(0.2f, 1.7f, 0.79f, 2.6f, 0.3f, 0.19f, Linen, 0.08f, 0.1f).Over()
            .Slab(Starfish(0.62f), 1.5f, 2.02f, 0.98f, 0.16f, Cloth(Coral), 0.07f).Lean(-30)
            .Board(Outline.Polygon(0.04f, new(-0.6f, -0.8f), new(0.6f, -0.8f), new(-0.6f, 0.8f)), 2.18f, 2.84f, 2.8f, 0.05f, Linen).Bend(Billow)
            .Board(Outline.Polygon(0.04f, new(-0.5f, -0.7f), new(0.5f, -0.7f), new(0.5f, 0.7f)), 0.92f, 2.84f, 2.7f, 0.05f, Striped).Bend(Billow)
            .Board(Outline.Polygon(0.01f, new(-0.17f, -0.1f), new(0.17f, 0), new(-0.17f, 0.1f)), 1.72f, 2.85f, 3.46f, 0.03f, Red, 0.01f);
    }

    /// <summary>A boat seen from above, its bow to the front; cut ends it short of the stern.</summary>
    private static Outline Boat(float size, float cut = 9) => Outline.Curve(t =>
    {
        var (s, c) = MathF.SinCos(t);
        var (x, y) = s < 0 ? (0.98f, 0.73f) : (0.32f, 0.32f);
        return new(size / 2 * MathF.Sign(c) * MathF.Pow(MathF.Abs(c), x), MathF.Min(cut, size / 2 * MathF.Sign(s) * MathF.Pow(MathF.Abs(s), y)));
    }, 80, corner: 9);

    private static Outline Starfish(float size) => Outline.Curve(t =>
    {
        var r = size / 2 * (0.66f + 0.34f * MathF.Cos(5 * (t - MathF.PI / 2)));
        return new(MathF.Cos(t) * r, MathF.Sin(t) * r);
    }, 70);

    private static Vector3 Sheer(Vector3 p) => p with { Z = p.Z + 0.17f * MathF.Pow(MathF.Max(0, -p.Y), 2) };

    private static Vector3 Billow(Vector3 p) => p with { Z = p.Z + 0.3f * (0.36f - p.X * p.X) };

    public static Model BeachSeat()
    {
        var side = Outline.Polygon(0.08f, new(-0.4f, -1.28f), new(0.42f, -1.28f), new(0.42f, 1.28f), new(-0.16f, 1.28f), new(-0.12f, 0f), new(-0.4f, -0.2f));
        var piece = new Model("harbour-beach-seat", 2, 1)
            .Box(0.1f, 0.14f, 0.04f, 1.8f, 0.78f, 0.44f, Wicker, 0.05f)
            .Box(0.16f, 0.07f, 0.1f, 0.82f, 0.08f, 0.32f, White, 0.03f).Box(1.02f, 0.07f, 0.1f, 0.82f, 0.08f, 0.32f, White, 0.03f)
            .Ball(0.57f, 0.04f, 0.22f, 0.04f, Brass).Ball(1.43f, 0.04f, 0.22f, 0.04f, Brass)
            .Box(0.08f, 0.88f, 0.1f, 1.84f, 0.08f, 2.46f, Wicker, 0.03f)
            .Board(Outline.Ellipse(0.8f, 0.8f), 1, 0.95f, 1.6f, 0.04f, White, 0.018f).Board(Outline.Ellipse(0.6f, 0.6f), 1, 0.98f, 1.6f, 0.03f, Striped, 0.012f)
            .Box(0.12f, 0.74f, 0.5f, 1.76f, 0.14f, 2.0f, Striped, 0.06f)
            .Flank(side, 1.88f, 0.52f, 1.34f, 0.1f, Wicker)
            .Soft(0.13f, 0.08f, 0.46f, 0.86f, 0.68f, 0.24f, Striped, 0.05f, 0.14f).Soft(1.01f, 0.08f, 0.46f, 0.86f, 0.68f, 0.24f, Striped, 0.05f, 0.14f)
            .Spot(0.56f, 0.4f, 0.72f).Spot(1.44f, 0.4f, 0.72f)
            .Pillow(1.5f, 0.52f, 0.9f, 0.5f, 0.46f, 0.24f, Cloth(Coral)).Lean(-62, 0, -10)
            .Flank(side, 0.02f, 0.52f, 1.34f, 0.1f, Wicker)
            .Flank(Outline.Polygon((new(-0.44f, -0.1f), 0.03f), (new(0.44f, -0.1f), 0.03f), (new(0.42f, 0.12f), 0.1f), (new(-0.3f, 0.16f), 0.14f)), -0.03f, 0.54f, 2.71f, 2.06f, Awning);
        for (var i = 0; i < 8; i++)
        {
            piece.Board(Outline.Ellipse(0.26f, 0.22f), 0.1f + i * 0.257f, 0.08f, 2.61f, 0.03f, i % 2 == 0 ? Blue : White, 0.012f);
        }
        return piece;
    }

    public static Model Deckchair()
    {
        static Vector3 Sling(float along, Vector3 p)
        {
            var t = along + p.Y / 1.83f;
            return new(0.5f + p.X, 0.1f + 1.08f * t - 0.2f * t * t, 0.84f - 1.08f * t + 2.1f * t * t + p.Z);
        }

        return new Model("harbour-deckchair", 1, 1)
            .Rod(new(0.08f, 0.92f, 0), new(0.08f, 0.08f, 0.84f), 0.04f, Drift).Rod(new(0.92f, 0.92f, 0), new(0.92f, 0.08f, 0.84f), 0.04f, Drift)
            .Rod(new(0.14f, 0.06f, 0), new(0.14f, 0.98f, 1.9f), 0.04f, Drift).Rod(new(0.86f, 0.06f, 0), new(0.86f, 0.98f, 1.9f), 0.04f, Drift)
            .Rod(new(0.06f, 0.98f, 1.84f), new(0.94f, 0.98f, 1.84f), 0.045f, Drift)
            .Box(-0.33f, -0.55f, 0, 0.66f, 1.1f, 0.04f, Striped, 0.015f, 0.03f).Bend(p => Sling(0.7f, p))
            .Box(-0.33f, -0.37f, 0, 0.66f, 0.74f, 0.04f, Striped, 0.015f, 0.03f).Bend(p => Sling(0.2f, p))
            .Spot(0.5f, 0.46f, 0.72f)
            .Rod(new(0.04f, 0.08f, 0.84f), new(0.96f, 0.08f, 0.84f), 0.045f, Drift).Under()
            .Pillow(0.5f, 0.84f, 1.5f, 0.56f, 0.3f, 0.2f, Cloth(Coral)).Lean(-66);
    }

    public static Model WheelTable()
    {
        var piece = new Model("harbour-table", 2, 2)
            .Tube(1, 1, 0, 0.46f, 0.1f, White, 0.4f)
            .Tube(1, 1, 0.08f, 0.2f, 0.9f, Rope, 0.16f)
            .Tube(1, 1, 0.96f, 0.2f, 0.1f, Drift);
        for (var i = 0; i < 8; i++)
        {
            var (s, c) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
            piece.Rod(new(1 + c * 0.18f, 1 + s * 0.18f, 1.0f), new(1 + c * 0.74f, 1 + s * 0.74f, 1.0f), 0.03f, Drift)
                .Rod(new(1 + c * 0.74f, 1 + s * 0.74f, 1.0f), new(1 + c * 0.98f, 1 + s * 0.98f, 1.0f), 0.03f, Drift, 0.05f);
        }
        return piece
            .Strand(t => new(1 + 0.7f * MathF.Cos(t * MathF.Tau), 1 + 0.7f * MathF.Sin(t * MathF.Tau), 1.01f), 0.075f, Drift)
            .Strand(t => new(1, 1, 1.12f + 0.05f * t), 0.84f, Glass)
            .Strand(t => new(0.94f, 1.16f, 1.19f + 0.26f * t), 0.11f, Lemonade, 0.1f).Strand(t => new(0.94f, 1.16f, 1.18f + 0.38f * t), 0.13f, Glass, 0.115f)
            .Strand(t => new(1.08f + 0.1f * MathF.Sin(t * MathF.PI), 1.12f, 1.24f + 0.24f * t), 0.022f, Glass)
            .Strand(t => new(0.62f, 0.8f, 1.18f + 0.2f * t), 0.07f, Lemonade, 0.085f).Rod(new(0.62f, 0.8f, 1.22f), new(0.7f, 0.84f, 1.52f), 0.014f, Red)
            .Tube(1.34f, 0.74f, 1.18f, 0.2f, 0.03f, China, 0.24f, 0.01f)
            .Slab(Starfish(0.24f), 1.3f, 0.76f, 1.21f, 0.05f, Red, 0.02f);
    }

    public static Model RopeStool()
    {
        var piece = new Model("harbour-stool", 1, 1);
        for (var i = 0; i < 4; i++)
        {
            piece.Tube(0.5f, 0.5f, 0.02f + i * 0.145f, 0.4f + 0.03f * (i % 2), 0.155f, i == 1 ? Cloth(Marine, Twist(Marine.Pale(0.2f))) : Rope, round: 0.076f);
        }
        return piece.Slab(Outline.Ellipse(0.78f, 0.78f), 0.5f, 0.5f, 0.58f, 0.15f, Striped, 0.07f).Spot(0.5f, 0.5f, 0.72f);
    }

    public static Model Dinghy()
    {
        const float tall = 3.0f;
        static float Half(float z) => (0.72f + 0.17f * z) * (1 - MathF.Pow(Math.Clamp(z / tall, 0, 1), 2.6f)) + 0.03f;
        static Outline Hull(float low, float high, float inset) => Outline.Curve(t =>
        {
            var (side, way) = t < MathF.PI ? (1, t / MathF.PI) : (-1, 2 - t / MathF.PI);
            return new(side * (Half(low + way * (high - low)) - inset), (way - 0.5f) * (high - low));
        }, 72, soften: 1);

        var piece = new Model("harbour-dinghy", 2, 1)
            .Board(Hull(0, tall, 0), 1, 0.84f, tall / 2, 0.12f, Blue);
        foreach (var side in new[] { 1, -1 })
        {
            foreach (var (low, high) in new[] { (0f, 0.7f), (0.7f, 1.4f), (1.4f, 2f), (2f, 2.5f), (2.5f, 2.94f) })
            {
                var (from, to) = (Half(low), Half(high));
                var length = MathF.Sqrt((to - from) * (to - from) + (high - low) * (high - low));
                piece.Box(-0.04f, 0.24f, 0, 0.08f, 0.62f, length + 0.02f, Blue, 0.02f, 0.02f).Swing(1 + side * from, low, side * MathF.Atan2(from - to, high - low) * 180 / MathF.PI);
            }
            piece.Strand(t => new(1 + side * Half(2.1f * t), 0.22f, 2.1f * t), 0.055f, Drift).Strand(t => new(1 + side * Half(2.1f + 0.88f * t), 0.22f, 2.1f + 0.88f * t), 0.055f, Drift);
        }
        foreach (var z in new[] { 0.04f, 0.8f, 1.52f })
        {
            piece.Box(1.06f - Half(z), 0.28f, z, Half(z) * 2 - 0.12f, 0.54f, 0.08f, Drift, 0.03f, 0.03f);
        }
        return piece
            .Books(0.36f, 0.4f, 0.12f, 0.8f, 0.56f, 3)
            .Tube(1.42f, 0.56f, 0.12f, 0.2f, 0.36f, Wicker, 0.23f).Ball(1.42f, 0.56f, 0.3f, 0.19f, Linen, 0.8f)
            .Shell(0.54f, 0.5f, 0.88f, 0.44f, Blush)
            .Books(0.88f, 0.4f, 0.88f, 0.7f, 0.5f, 8)
            .Tube(0.62f, 0.56f, 1.6f, 0.12f, 0.28f, Enamel(Teal), 0.1f).Tube(0.62f, 0.56f, 1.86f, 0.05f, 0.1f, Enamel(Teal))
            .SailingBoat(1.2f, 0.54f, 1.6f, 0.62f)
            .Board(Hull(2.2f, tall - 0.06f, 0.05f), 1, 0.25f, 2.57f, 0.06f, White, 0.02f)
            .Board(Starfish(0.34f), 1, 0.21f, 2.46f, 0.05f, Red, 0.02f)
            .Box(0.94f, 0.2f, 2.88f, 0.12f, 0.7f, 0.13f, Drift, 0.05f)
            .Oar(new(0.5f, 1, 0.3f), new(1.34f, 1, 2.2f)).Oar(new(1.5f, 1.03f, 0.3f), new(0.66f, 1.03f, 2.2f));
    }

    private static Model Oar(this Model piece, Vector3 blade, Vector3 grip) => piece
        .Rod(blade, grip, 0.03f, Drift)
        .Board(Outline.Ellipse(0.24f, 0.62f), blade.X, blade.Y - 0.02f, blade.Z, 0.04f, Red, 0.018f).Lean(0, 0, MathF.Atan2(blade.X - grip.X, grip.Z - blade.Z) * 180 / MathF.PI);

    private static Model Shell(this Model piece, float x, float y, float z, float size, SKColor colour) => piece
        .Board(Outline.Crest(size * 1.1f, size, 6, 0.1f), x, y, z + size * 0.5f, 0.09f, Paint(colour) with { Pattern = Ribs(size, colour) }).Lean(12);

    private static Model SailingBoat(this Model piece, float x, float y, float z, float size) => piece
        .Slab(Outline.Ellipse(size, size * 0.4f), x, y, z, size * 0.2f, Red, 0.04f)
        .Tube(x, y, z + size * 0.2f, 0.014f, size * 0.85f, Drift)
        .Board(Outline.Polygon(0.01f, new(-size * 0.2f, -size * 0.32f), new(size * 0.24f, -size * 0.32f), new(-size * 0.2f, size * 0.36f)), x + size * 0.25f, y - 0.01f, z + size * 0.62f, 0.02f, Linen, 0.008f)
        .Board(Outline.Polygon(0.01f, new(-size * 0.16f, -size * 0.26f), new(size * 0.14f, -size * 0.26f), new(size * 0.14f, size * 0.3f)), x - size * 0.18f, y - 0.01f, z + size * 0.58f, 0.02f, Blue, 0.008f);
}
