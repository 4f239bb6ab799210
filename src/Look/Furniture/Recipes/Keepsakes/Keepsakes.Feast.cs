using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>Pies, juice and the light in the snow.</summary>
public static partial class Keepsakes
{
    /// <summary>Number thirty-two. It was baked by both.</summary>
    public static Model PieStand() => new Model("date-pie", 1, 1)
        .Tube(0.5f, 0.5f, 0, 0.3f, 0.08f, China, 0.22f).Tube(0.5f, 0.5f, 0.06f, 0.08f, 0.5f, China, 0.07f).Tube(0.5f, 0.5f, 0.54f, 0.46f, 0.06f, China, 0.48f)
        .Pie(0.5f, 0.5f, 0.6f, 0.42f, new(0xF0, 0x8A, 0x3C), 0);

    /// <summary>Its lid is a lattice, a heart or leaves.</summary>
    private static Model Pie(this Model piece, float x, float y, float z, float radius, SKColor filling, int lid)
    {
        var pastry = new Stuff(crust, 0.3f, 10);
        piece.Tube(x, y, z, radius * 0.8f, radius * 0.4f, Enamel(new(0xF4, 0xF0, 0xF4)), radius * 0.98f, radius * 0.05f)
            .Tube(x, y, z + radius * 0.34f, radius * 0.92f, radius * 0.14f, Enamel(filling), round: radius * 0.05f, puff: radius * 0.08f)
            .Slab(Outline.Scallop(radius * 2.1f, radius * 2.1f, 20, 0.07f), x, y, z + radius * 0.34f, radius * 0.08f, pastry, radius * 0.035f);
        piece.Tube(x, y, z + radius * 0.4f, radius * 0.82f, radius * 0.08f, Enamel(filling), round: radius * 0.03f, puff: radius * 0.08f);
        if (lid == 0)
        {
            foreach (var strip in new[] { -0.5f, 0, 0.5f })
            {
                var half = MathF.Sqrt(1 - strip * strip) * radius * 0.9f;
                piece.Box(x - half, y + strip * radius - radius * 0.09f, z + radius * 0.55f, half * 2, radius * 0.18f, radius * 0.09f, pastry, radius * 0.04f, radius * 0.04f);
                piece.Box(x + strip * radius - radius * 0.09f, y - half, z + radius * 0.6f, radius * 0.18f, half * 2, radius * 0.09f, pastry, radius * 0.04f, radius * 0.04f);
            }
        }
        else if (lid == 1)
            piece.Slab(Outline.Heart(radius * 1.1f), x, y, z + radius * 0.5f, radius * 0.1f, pastry, radius * 0.04f).Lean(0, 0, -45);
        else
        {
            piece.Ball(x, y, z + radius * 0.46f, radius * 0.3f, white, 0.6f).Ball(x, y, z + radius * 0.72f, radius * 0.16f, white, 0.8f);
        }
        for (var i = 0; i < 14; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 14);
            piece.Ball(x + c * radius * 0.95f, y + s * radius * 0.95f, z + radius * 0.36f, radius * 0.14f, pastry, 0.85f);
        }
        return piece;
    }

    /// <summary>Nobody talked to anybody, and so there are six.</summary>
    public static Model PieTable()
    {
        var (pumpkin, berry, apple) = (new SKColor(0xF0, 0x8A, 0x3C), new SKColor(0xB8, 0x4E, 0x70), new SKColor(0xF2, 0xC0, 0x5C));
        var runner = Cloth(Coral, Patterns.Gingham(new(0xFF, 0xF6, 0xEC), new(0xF6, 0xA0, 0x5E), 0.24f));
        return new Model("date-pie-table", 2, 2)
            .Legs(0.2f, 0.2f, 1.6f, 1.6f, 0.92f, 0.08f, oak, 1)
            .Box(0, 0, 0.86f, 2, 2, 0.12f, oak, 0.05f, 0.1f)
            .Flank(Outline.Rectangle(1.2f, 0.5f, 0.03f), -0.05f, 1, 0.75f, 0.04f, runner, 0.015f).Slab(Outline.Rectangle(2.08f, 1.2f, 0.03f), 1, 1, 0.98f, 0.025f, runner, 0.01f)
            .Pie(0.48f, 0.46f, 0.98f, 0.3f, pumpkin, 2).Pie(1.24f, 0.4f, 0.98f, 0.27f, berry, 0).Pie(0.42f, 1.22f, 0.98f, 0.27f, apple, 1)
            .Pie(1.02f, 1.06f, 1, 0.34f, pumpkin, 0).Pie(1.68f, 1.02f, 0.99f, 0.25f, pumpkin, 2).Pie(1.08f, 1.7f, 0.98f, 0.25f, pumpkin, 1).Pie(1.7f, 1.66f, 0.98f, 0.25f, berry, 0);
    }

    /// <summary>Twenty snowballs keep one flame warm.</summary>
    public static Model SnowLantern()
    {
        var piece = new Model("date-snow-lantern", 1, 1).Tube(0.5f, 0.5f, 0, 0.48f, 0.08f, snow, 0.42f, 0.03f)
            .Tube(0.5f, 0.5f, 0.08f, 0.12f, 0.34f, Paint(Cream)).Ball(0.5f, 0.5f, 0.42f, 0.09f, Lit(new(0xFF, 0xC0, 0x5A)), 1.5f);
        foreach (var (ring, count, radius, ball) in new[] { (0, 9, 0.36f, 0.145f), (1, 8, 0.29f, 0.14f), (2, 6, 0.2f, 0.135f), (3, 4, 0.1f, 0.12f) })
        {
            for (var i = 0; i < count; i++)
            {
                var (s, c) = MathF.SinCos((i + ring % 2 * 0.5f) * MathF.Tau / count);
                var lit = new Stuff(new SKColor(0xF6, 0xFA, 0xFF).Mix(new(0xFF, 0xE2, 0xA8), 0.3f + 0.14f * (i % 3)), 0.15f, 4, Glow: 0.4f, Rim: 0.5f);
                piece.Ball(0.5f + c * radius, 0.5f + s * radius, 0.06f + ring * 0.215f, ball, lit);
            }
        }
        return piece.Glow(0.42f, 0.42f, 0.5f, 0.6f);
    }

    /// <summary>The finest glasses in the house, from the first minute of the year.</summary>
    public static Model EggCups() => new Model("date-egg-cups", 1, 1)
        .Legs(0.3f, 0.3f, 0.4f, 0.4f, 0.52f, 0.05f, Brass).Tube(0.5f, 0.5f, 0.5f, 0.47f, 0.07f, Enamel(new(0x7C, 0x74, 0xC8)), round: 0.03f).Tube(0.5f, 0.5f, 0.57f, 0.4f, 0.012f, Enamel(new(0x94, 0x8C, 0xDC)), round: 0.005f)
        .EggCup(0.3f, 0.62f, Coral).EggCup(0.66f, 0.3f, Teal)
        .Slab(Outline.Scallop(0.22f, 0.22f, 5, 0.4f), 0.68f, 0.68f, 0.58f, 0.03f, Paint(Sunny), 0.012f).Slab(Outline.Scallop(0.14f, 0.14f, 5, 0.4f), 0.26f, 0.3f, 0.58f, 0.03f, Paint(Sunny), 0.012f);

    private static Model EggCup(this Model piece, float x, float y, SKColor colour)
    {
        piece.Tube(x, y, 0.58f, 0.13f, 0.05f, Enamel(colour), 0.06f, 0.02f).Tube(x, y, 0.62f, 0.05f, 0.12f, Enamel(colour))
            .Bowl(Outline.Ellipse(0.24f, 0.24f), x, y, 0.72f, 0.28f, 0.03f, 0.06f, Enamel(colour.Pale(0.15f)), Enamel(juice), widen: 0.05f);
        foreach (var (side, up, size) in new[] { (-0.06f, 1.0f, 0.035f), (0.05f, 1.06f, 0.03f), (0, 1.17f, 0.026f), (0.04f, 1.28f, 0.02f) })
            piece.Puff(x + side, y - side * 0.5f, up, size, new(new(0xFF, 0xE9, 0xA8), 0.6f, 18, Glow: 0.45f, Rim: 0.4f));
        return piece;
    }

    /// <summary>Room for two, one basket and whoever drops in.</summary>
    public static Model Blanket()
    {
        var wicker = new Stuff(new(0xD8, 0x9A, 0x5C), 0.25f, 8, Patterns.Knit(new(0xDE, 0xA4, 0x68), 0.1f));
        return new Model("date-blanket", 3, 3, Stand.Rug)
            .Slab(Outline.Rectangle(2.9f, 2.9f, 0.06f), 1.5f, 1.5f, 0, 0.03f, Cloth(Coral, Patterns.Gingham(new(0xFF, 0xF8, 0xEE), new(0xF4, 0x8E, 0x7C), 0.52f)), 0.012f)
            .Bowl(Outline.Rectangle(0.96f, 0.7f, 0.14f), 1.56f, 1.6f, 0.03f, 0.46f, 0.06f, 0.14f, wicker, Cloth(Mint, Patterns.Gingham(new(0xFF, 0xFA, 0xF0), Teal.Pale(0.3f), 0.14f)), widen: 0.08f, puff: 0.05f)
            .Rod(new(1.3f, 1.7f, 0.3f), new(1.2f, 1.86f, 0.86f), 0.075f, Paint(crust)).Rod(new(1.46f, 1.74f, 0.3f), new(1.42f, 1.94f, 0.8f), 0.07f, Paint(crust.Pale(0.15f)))
            .Tube(1.68f, 1.66f, 0.3f, 0.09f, 0.38f, Enamel(Coral), 0.08f).Tube(1.68f, 1.66f, 0.66f, 0.035f, 0.14f, Enamel(Coral))
            .Ball(1.86f, 1.5f, 0.36f, 0.1f, Paint(new(0xE8, 0x5A, 0x50))).Ball(1.3f, 1.44f, 0.36f, 0.09f, Paint(new(0x9C, 0xD0, 0x62)))
            .Strand(static t => new(1.1f + 0.94f * t, 1.6f, 0.44f + 0.56f * MathF.Sin(t * MathF.PI)), 0.035f, wicker)
            .Tube(0.86f, 1.1f, 0.03f, 0.2f, 0.03f, China, 0.25f, 0.01f).Slab(Outline.Polygon(0.02f, new(-0.14f, -0.1f), new(0.14f, -0.1f), new(0, 0.14f)), 0.86f, 1.1f, 0.06f, 0.1f, Paint(new(0xFF, 0xEE, 0xC8)), 0.02f)
            .Tube(2.1f, 0.86f, 0.03f, 0.2f, 0.03f, China, 0.25f, 0.01f).Slab(Outline.Polygon(0.02f, new(-0.14f, -0.1f), new(0.14f, -0.1f), new(0, 0.14f)), 2.1f, 0.86f, 0.06f, 0.1f, Paint(new(0xFF, 0xEE, 0xC8)), 0.02f);
    }
}
