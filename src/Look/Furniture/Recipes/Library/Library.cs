using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>The old study: dark walnut, brass, bottle green and more books than anyone can read.</summary>
public static partial class Library
{
    private static readonly SKColor Nut = new(0xAA, 0x6A, 0x44);
    private static readonly SKColor Bottle = new(0x36, 0x93, 0x78);
    private static readonly SKColor Wine = new(0xC4, 0x58, 0x62);
    private static readonly SKColor Navy = new(0x5C, 0x72, 0xA8);
    private static readonly SKColor Ochre = new(0xE4, 0xA8, 0x50);
    private static readonly SKColor Parchment = new(0xFF, 0xF0, 0xD3);
    private static readonly SKColor Gold = new(0xFF, 0xD6, 0x84);
    private static readonly SKColor Sea = new(0x74, 0xC8, 0xC0);
    private static readonly SKColor Night = new(0x4C, 0x5A, 0x92);
    private static readonly SKColor[] Covers = [Bottle, Wine, Ochre, Navy, Bottle.Pale(0.35f), Parchment, new(0xD9, 0x84, 0x58), Bottle.Deep(0.2f)];
    private static readonly Stuff Walnut = Timber(Nut);
    private static readonly Stuff Panel = Timber(new(0xC4, 0x83, 0x56));
    private static readonly Stuff Velvet = new(Bottle, 0.22f, 5);
    private static readonly Stuff Leather = new(Bottle, 0.4f, 12);
    private static readonly Stuff Linen = Cloth(new(0xFF, 0xF7, 0xE6));
    private static readonly Stuff Pages = new(Parchment, 0.1f, 5, Patterns.Stripes(new(0xFF, 0xF5, 0xDF), new(0xEE, 0xD9, 0xB4), 0.05f), Lay: Lay.Level);
    private static readonly Stuff Sheet = Cloth(Parchment, Patterns.Stripes(new(0xFF, 0xF7, 0xE4), new(0xDD, 0xC6, 0xB0), 0.05f));
    private static readonly Stuff Horn = new(new(0xF2, 0xBE, 0x5C), 0.15f, 8, Patterns.Stripes(new(0xF6, 0xC6, 0x66), new(0xE8, 0xB0, 0x50), 0.2f, lengthwise: true));
    private static readonly Stuff Shade = new(new(0x5F, 0xC4, 0x9C), 0.6f, 20, Glow: 0.3f);

    public static IReadOnlyList<Model> All =>
    [
        Bed(), Nook(), Armchair(), Desk(), ChessTable(), Bookcase(), Cabinet(), Lamp(), Globe(), Telescope(), Clock(), Bookworm(),
        Rug(), Window(), Door(), Portrait(),
    ];

    /// <summary>Old books on a shelf, with gilded spines.</summary>
    private static Model Tomes(this Model piece, float x, float y, float z, float length, float height, int seed, float depth = 0.4f)
    {
        var random = new Random(seed);
        for (var end = x + length; x < end - 0.04f;)
        {
            var (thick, tall) = (Math.Min(0.08f + random.NextSingle() * 0.07f, end - x), height * (0.74f + random.NextSingle() * 0.26f));
            var cover = Covers[random.Next(Covers.Length)];
            piece.Box(x, y, z, thick, depth, tall, Paint(cover), 0.025f, 0.025f)
                .Box(x + 0.005f, y - 0.004f, z + tall * 0.74f, thick - 0.01f, 0.02f, 0.035f, Paint(Gold), 0, 0.01f);
            if (thick > 0.12f)
            {
                piece.Box(x + 0.005f, y - 0.004f, z + tall * 0.2f, thick - 0.01f, 0.02f, 0.035f, Paint(Gold), 0, 0.01f);
            }
            x += thick + 0.006f;
        }
        return piece;
    }

    /// <summary>A lying book round its middle; its spine is on the left.</summary>
    private static Model Book(this Model piece, float x, float y, float z, float w, float d, float h, SKColor cover, float turn = 0)
    {
        var (s, c) = MathF.SinCos(turn * MathF.PI / 180);
        var board = h * 0.16f;
        return piece
            .Box(x - w / 2, y - d / 2, z, w, d, board, Paint(cover), 0.02f, 0.03f).Lean(0, 0, turn)
            .Box(x - w / 2 + 0.03f, y - d / 2 + 0.03f, z + board, w - 0.06f, d - 0.06f, h - board * 2, Pages, 0.005f, 0.01f).Lean(0, 0, turn)
            .Box(x - c * w / 2 - 0.01f, y - s * w / 2 - d / 2, z, 0.05f, d, h, Paint(cover), 0.024f, 0.024f).Lean(0, 0, turn)
            .Box(x - w / 2, y - d / 2, z + h - board, w, d, board, Paint(cover), 0.02f, 0.03f).Lean(0, 0, turn);
    }

    /// <summary>An open book lying flat.</summary>
    private static Model OpenBook(this Model piece, float x, float y, float z, float size, SKColor cover) => piece
        .Box(x - size * 0.52f, y - size * 0.36f, z, size * 1.04f, size * 0.72f, 0.025f, Paint(cover), 0.01f, 0.02f)
        .Soft(x - size * 0.49f, y - size * 0.33f, z + 0.02f, size * 0.48f, size * 0.66f, 0.05f, Sheet, 0.02f, 0.02f)
        .Soft(x + size * 0.01f, y - size * 0.33f, z + 0.02f, size * 0.48f, size * 0.66f, 0.05f, Sheet, 0.02f, 0.02f);

    /// <summary>Raised panels on both ends of a cabinet, round the given middle.</summary>
    private static Model Ends(this Model piece, float left, float right, float y, float z, float w, float h, Stuff wood) => piece
        .Flank(Outline.Arch(w, h, w * 0.2f), left - 0.02f, y, z, 0.04f, wood, 0.015f)
        .Flank(Outline.Arch(w, h, w * 0.2f), right - 0.02f, y, z, 0.04f, wood, 0.015f);

    /// <summary>The inside of the cover: a clear night over the hills.</summary>
    private static readonly Pattern Endpaper = Pictures.Once(2.64f, 1.4f, canvas =>
    {
        canvas.Clear(Night);
        Pictures.Draw(canvas, Night.Pale(0.12f), Shapes.Cloud(-0.5f, -0.04f, 0.8f));
        Pictures.Draw(canvas, Night.Pale(0.12f), Shapes.Cloud(0.66f, 0.14f, 0.7f));
        Pictures.Draw(canvas, new(0x4A, 0x80, 0x94), Shapes.Build(p => p.AddOval(new(-2, 0.24f, 0.5f, 2))));
        Pictures.Draw(canvas, new(0x44, 0x90, 0x86), Shapes.Build(p => p.AddOval(new(-0.5f, 0.32f, 2.4f, 2))));
        Pictures.Draw(canvas, Gold, Shapes.Build(p => p.AddCircle(0.72f, -0.3f, 0.24f)));
        Pictures.Draw(canvas, Night, Shapes.Build(p => p.AddCircle(0.82f, -0.36f, 0.21f)));
        foreach (var (x, y, size) in new[] { (-1.05f, -0.45f, 0.14f), (-0.7f, -0.2f, 0.09f), (-0.3f, -0.5f, 0.12f), (0.1f, -0.25f, 0.08f), (0.35f, -0.52f, 0.09f), (1.1f, -0.05f, 0.1f), (-1.1f, 0.02f, 0.08f) })
        {
            Pictures.Draw(canvas, Gold, Shapes.Star(x, y, size));
        }
    });

    private static readonly Pattern Emblem = Pictures.Once(2.6f, 1.36f, canvas =>
    {
        using var line = Patterns.Stroke(Gold, 0.04f);
        canvas.DrawRoundRect(new SKRect(-1.24f, -0.62f, 1.24f, 0.62f), 0.12f, 0.12f, line);
        Pictures.Draw(canvas, Gold, Shapes.Star(0, 0, 0.7f));
    });

    /// <summary>A page that became a quilt: the map of a treasure island.</summary>
    private static readonly Pattern Map = Pictures.Once(3.8f, 2.8f, canvas =>
    {
        canvas.Clear(Parchment);
        using var sea = Patterns.Fill(new(0xB4, 0xE2, 0xD8));
        using var frame = Patterns.Stroke(Ochre, 0.035f);
        var page = new SKRect(-1.24f, -0.72f, 1.24f, 0.74f);
        canvas.DrawRoundRect(page, 0.1f, 0.1f, sea);
        canvas.DrawRoundRect(page, 0.1f, 0.1f, frame);
        using var reef = Patterns.Stroke(new(0xD4, 0xF0, 0xE6), 0.12f);
        using var land = Patterns.Fill(new(0xFF, 0xE2, 0xA6));
        foreach (var (x, y, size, seed) in new[] { (-0.5f, -0.12f, 0.95f, 5), (0.66f, 0.28f, 0.62f, 8), (0.5f, -0.46f, 0.34f, 2) })
        {
            canvas.Save();
            canvas.Translate(x, y);
            using var island = Coast(size, seed);
            canvas.DrawPath(island, reef);
            canvas.DrawPath(island, land);
            canvas.Restore();
        }
        foreach (var (x, y) in new[] { (-0.72f, -0.22f), (-0.56f, -0.3f), (-0.42f, -0.2f) })
        {
            Pictures.Draw(canvas, Bottle.Pale(0.2f), Shapes.Build(p => p.AddPoly([new(x - 0.12f, y + 0.12f), new(x, y - 0.12f), new(x + 0.12f, y + 0.12f)])));
        }
        using var route = Patterns.Stroke(Wine, 0.035f);
        using var dash = SKPathEffect.CreateDash([0.07f, 0.07f], 0);
        route.PathEffect = dash;
        using var way = new SKPathBuilder();
        way.MoveTo(-0.4f, 0.08f);
        way.CubicTo(-0.1f, 0.5f, 0.2f, 0.5f, 0.62f, 0.26f);
        using var path = way.Detach();
        canvas.DrawPath(path, route);
        Pictures.Draw(canvas, Wine, Shapes.Star(0.7f, 0.22f, 0.24f));
        Pictures.Draw(canvas, SKColors.White, Shapes.Build(p => p.AddPoly([new(0.02f, -0.3f), new(0.02f, -0.04f), new(-0.16f, -0.04f)])));
        Pictures.Draw(canvas, Nut, Shapes.Build(p => p.AddPoly([new(-0.2f, 0), new(0.16f, 0), new(0.08f, 0.1f), new(-0.12f, 0.1f)])));
        Pictures.Draw(canvas, Ochre, Shapes.Star(-0.98f, 0.48f, 0.34f, 4, 0.3f));
    });

    private static readonly Pattern Board = Pictures.Once(0.9f, 0.9f, canvas =>
    {
        canvas.Clear(Nut);
        using var light = Patterns.Fill(Parchment);
        for (var i = 0; i < 64; i++)
        {
            if ((i + i / 8) % 2 == 0)
            {
                canvas.DrawRect(SKRect.Create(-0.44f + i % 8 * 0.11f, -0.44f + i / 8 * 0.11f, 0.11f, 0.11f), light);
            }
        }
    });

    /// <summary>The upper half of the world, seen from above.</summary>
    private static readonly Pattern Earth = Pictures.Once(1.6f, 1.6f, canvas =>
    {
        canvas.Clear(Sea);
        using var line = Patterns.Stroke(Sea.Pale(0.45f), 0.01f);
        for (var i = 0; i < 6; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.PI / 6);
            canvas.DrawLine(-s, -c, s, c, line);
        }
        canvas.DrawCircle(0, 0, 0.3f, line);
        canvas.DrawCircle(0, 0, 0.56f, line);
        using var shore = Patterns.Stroke(new(0xD2, 0x9C, 0x58), 0.016f);
        using var land = Patterns.Fill(new(0xFB, 0xDD, 0x9E));
        foreach (var (turn, far, size) in new[] { (16f, 0.44f, 0.46f), (88f, 0.48f, 0.34f), (140f, 0.26f, 0.24f), (196f, 0.46f, 0.48f), (262f, 0.42f, 0.36f), (318f, 0.52f, 0.3f) })
        {
            canvas.Save();
            canvas.RotateDegrees(turn);
            canvas.Translate(far, 0);
            using var island = Coast(size, (int)turn);
            canvas.DrawPath(island, shore);
            canvas.DrawPath(island, land);
            canvas.Restore();
        }
    });

    private static readonly Pattern Evening = Pictures.Once(0.44f, 1.16f, canvas =>
    {
        canvas.Clear(Night);
        foreach (var (x, y, size) in new[] { (-0.1f, -0.4f, 0.08f), (0.12f, -0.24f, 0.06f), (-0.13f, -0.08f, 0.05f), (0.13f, 0.06f, 0.08f), (-0.1f, 0.46f, 0.06f), (0.12f, 0.44f, 0.05f) })
        {
            Pictures.Draw(canvas, Gold, Shapes.Star(x, y, size));
        }
    });

    private static readonly Pattern Dial = Pictures.Once(0.54f, 0.54f, canvas =>
    {
        canvas.Clear(new SKColor(0xFF, 0xF4, 0xDC));
        using var mark = Patterns.Stroke(Nut, 0.02f);
        for (var hour = 0; hour < 12; hour++)
        {
            var (s, c) = MathF.SinCos(hour * MathF.Tau / 12);
            canvas.DrawLine(s * 0.215f, c * 0.215f, s * (hour % 3 == 0 ? 0.17f : 0.2f), c * (hour % 3 == 0 ? 0.17f : 0.2f), mark);
        }
        using var hand = Patterns.Stroke(Night, 0.03f);
        canvas.DrawLine(0, 0, 0.1f, -0.05f, hand);
        canvas.DrawLine(0, 0, -0.05f, -0.16f, hand);
        Pictures.Draw(canvas, Wine, Shapes.Build(p => p.AddCircle(0, 0, 0.03f)));
    });

    private static readonly Pattern Smile = Pictures.Once(0.2f, 0.1f, canvas =>
    {
        using var line = Patterns.Stroke(Plum, 0.022f);
        using var builder = new SKPathBuilder();
        builder.MoveTo(-0.07f, -0.02f);
        builder.QuadTo(0, 0.06f, 0.07f, -0.02f);
        using var path = builder.Detach();
        canvas.DrawPath(path, line);
    });

    private static readonly Pattern Compass = Pictures.Once(2.76f, 1.9f, canvas =>
    {
        canvas.Clear(Bottle);
        using var field = Patterns.Fill(new(0xFF, 0xEC, 0xCC));
        using var gold = Patterns.Fill(Gold);
        using var line = Patterns.Stroke(Ochre, 0.03f);
        for (var i = 0; i < 18; i++)
        {
            canvas.DrawCircle(-1.19f + i * 0.14f, -0.83f, 0.032f, gold);
            canvas.DrawCircle(-1.19f + i * 0.14f, 0.83f, 0.032f, gold);
        }
        for (var i = 1; i < 12; i++)
        {
            canvas.DrawCircle(-1.26f, -0.83f + i * 0.138f, 0.032f, gold);
            canvas.DrawCircle(1.26f, -0.83f + i * 0.138f, 0.032f, gold);
        }
        canvas.DrawRoundRect(new SKRect(-1.14f, -0.71f, 1.14f, 0.71f), 0.04f, 0.04f, field);
        canvas.DrawRoundRect(new SKRect(-1.06f, -0.63f, 1.06f, 0.63f), 0.04f, 0.04f, line);
        Pictures.Draw(canvas, Bottle, Shapes.Build(p => p.AddCircle(0, 0, 0.46f)));
        canvas.DrawCircle(0, 0, 0.4f, line);
        canvas.Save();
        canvas.RotateDegrees(45);
        Pictures.Draw(canvas, new(0xFF, 0xEC, 0xCC), Shapes.Star(0, 0, 0.72f, 4, 0.32f));
        canvas.Restore();
        Pictures.Draw(canvas, Gold, Shapes.Star(0, 0, 1.14f, 4, 0.24f));
        Pictures.Draw(canvas, Wine, Shapes.Build(p => p.AddCircle(0, 0, 0.07f)));
        foreach (var (x, y) in new[] { (-0.8f, -0.4f), (0.8f, -0.4f), (-0.8f, 0.4f), (0.8f, 0.4f) })
        {
            Pictures.Draw(canvas, Bottle.Pale(0.2f), Shapes.Flower(x, y, 0.34f, 6));
            Pictures.Draw(canvas, Gold, Shapes.Build(p => p.AddCircle(x, y, 0.06f)));
        }
    });

    /// <summary>Coloured glass in lead: the sun over green hills.</summary>
    private static readonly Pattern Sunrise = Pictures.Once(1.42f, 1.92f, canvas =>
    {
        canvas.Clear(new SKColor(0xBF, 0xE6, 0xF2));
        using var lead = Patterns.Stroke(new(0x8A, 0x66, 0x5C), 0.028f);
        SKColor[] rays = [new(0xFF, 0xE7, 0xA6), new(0xBF, 0xE8, 0xEE), new(0xFF, 0xD2, 0xA0), new(0xD6, 0xEE, 0xDC)];
        for (var i = 0; i < 12; i++)
        {
            var (from, to) = (MathF.PI * (1 + i / 12f), MathF.PI * (1 + (i + 1) / 12f));
            using var ray = Shapes.Build(p => p.AddPoly([new(0, 0.3f), new(MathF.Cos(from) * 2, 0.3f + MathF.Sin(from) * 2), new(MathF.Cos(to) * 2, 0.3f + MathF.Sin(to) * 2)]));
            using var glass = Patterns.Fill(rays[i % rays.Length]);
            canvas.DrawPath(ray, glass);
            canvas.DrawPath(ray, lead);
        }
        Model(Ochre.Pale(0.1f), p => p.AddCircle(0, 0.3f, 0.36f));
        Model(Gold, p => p.AddCircle(0, 0.3f, 0.22f));
        Model(new(0x8E, 0xD0, 0xA0), p => { p.MoveTo(-1, 0.36f); p.QuadTo(-0.3f, 0.06f, 0.4f, 0.5f); p.LineTo(0.4f, 1); p.LineTo(-1, 1); });
        Model(new(0x5F, 0xB8, 0x94), p => { p.MoveTo(1, 0.26f); p.QuadTo(0.2f, 0.2f, -0.6f, 1); p.LineTo(1, 1); });
        Model(new(0x9C, 0xDB, 0xEA), p => { p.MoveTo(0.2f, 0.46f); p.CubicTo(0.62f, 0.6f, -0.02f, 0.72f, 0.26f, 1); p.LineTo(-0.14f, 1); p.CubicTo(-0.16f, 0.7f, 0.3f, 0.62f, 0.2f, 0.46f); });
        canvas.DrawRect(new SKRect(-0.71f, -0.96f, 0.71f, 0.96f), lead);

        void Model(SKColor colour, Action<SKPathBuilder> draw)
        {
            using var path = Shapes.Build(draw);
            using var glass = Patterns.Fill(colour);
            canvas.DrawPath(path, glass);
            canvas.DrawPath(path, lead);
        }
    });

    /// <summary>Steps that wind up behind the shelves, with a lantern.</summary>
    private static readonly Pattern Passage = Pictures.Once(0.76f, 3, canvas =>
    {
        using var glow = new SKPaint { Shader = SKShader.CreateRadialGradient(new(0, -0.62f), 1.9f, [new(0xFF, 0xE0, 0x9A), new(0xE0, 0x9C, 0x66), new(0x8C, 0x5C, 0x6E), new(0x62, 0x46, 0x70)], SKShaderTileMode.Clamp) };
        canvas.DrawRect(-0.42f, -1.5f, 0.84f, 3, glow);
        for (var step = 0; step < 6; step++)
        {
            var y = 1.5f - step * 0.24f;
            Pictures.Draw(canvas, new SKColor(0x5E, 0x44, 0x6C, 150), Shapes.Build(p => p.AddRect(new(-0.42f + step * 0.06f, y - 0.17f, 0.42f, y))));
            Pictures.Draw(canvas, new SKColor(0xF4, 0xC0, 0x86, 200), Shapes.Build(p => p.AddRect(new(-0.42f + step * 0.06f, y - 0.24f, 0.42f, y - 0.17f))));
        }
        using var chain = Patterns.Stroke(Nut.Deep(0.5f), 0.02f);
        canvas.DrawLine(0, -1.5f, 0, -0.8f, chain);
        Pictures.Draw(canvas, Nut.Deep(0.5f), Shapes.Build(p => p.AddPoly([new(-0.13f, -0.72f), new(0, -0.86f), new(0.13f, -0.72f)])));
        Pictures.Draw(canvas, new(0xFF, 0xF4, 0xC8), Shapes.Build(p => p.AddRoundRect(new(-0.1f, -0.72f, 0.1f, -0.48f), 0.04f, 0.04f)));
    });

    private static readonly Pattern Owl = Pictures.Once(0.96f, 1.18f, canvas =>
    {
        canvas.Clear(new SKColor(0x8C, 0xC8, 0xAE));
        var feather = new SKColor(0xB4, 0x7C, 0x58);
        Pictures.Draw(canvas, feather, Shapes.Build(p => p.AddOval(new(-0.34f, -0.02f, 0.34f, 0.9f))));
        Pictures.Draw(canvas, feather, Shapes.Build(p => p.AddOval(new(-0.33f, -0.36f, 0.33f, 0.2f))));
        Pictures.Draw(canvas, feather, Shapes.Build(p => p.AddPoly([new(-0.31f, -0.12f), new(-0.33f, -0.46f), new(-0.08f, -0.3f)])));
        Pictures.Draw(canvas, feather, Shapes.Build(p => p.AddPoly([new(0.31f, -0.12f), new(0.33f, -0.46f), new(0.08f, -0.3f)])));
        Pictures.Draw(canvas, Parchment, Shapes.Build(p => p.AddOval(new(-0.22f, 0.2f, 0.22f, 0.9f))));
        foreach (var x in new[] { -0.14f, 0.14f })
        {
            Pictures.Draw(canvas, Parchment, Shapes.Build(p => p.AddCircle(x, -0.1f, 0.15f)));
            Pictures.Draw(canvas, Plum, Shapes.Build(p => p.AddCircle(x * 0.9f, -0.09f, 0.07f)));
            Pictures.Draw(canvas, SKColors.White, Shapes.Build(p => p.AddCircle(x * 0.9f - 0.025f, -0.115f, 0.022f)));
        }
        Pictures.Draw(canvas, Ochre, Shapes.Build(p => p.AddPoly([new(-0.05f, 0), new(0.05f, 0), new(0, 0.1f)])));
        using var rim = Patterns.Stroke(Gold, 0.03f);
        canvas.DrawCircle(0.14f, -0.1f, 0.155f, rim);
        canvas.DrawLine(0.28f, -0.04f, 0.3f, 0.4f, rim);
        Pictures.Draw(canvas, Wine, Shapes.Build(p => p.AddPoly([new(0, 0.22f), new(-0.18f, 0.13f), new(-0.18f, 0.31f)])));
        Pictures.Draw(canvas, Wine, Shapes.Build(p => p.AddPoly([new(0, 0.22f), new(0.18f, 0.13f), new(0.18f, 0.31f)])));
        Pictures.Draw(canvas, Wine.Deep(0.3f), Shapes.Build(p => p.AddCircle(0, 0.22f, 0.045f)));
    });

    public static readonly Wallpaper Wallpaper = new("library-wallpaper", Trellis(new(0x78, 0xBC, 0xA2), new(0x93, 0xCE, 0xB6)), new(0xC0, 0x84, 0x5C), Wainscot(1.3f), 1.3f);
    public static readonly Floor Floor = new("library-floor", Parquet(new(0xDD, 0xA4, 0x74), 1));
}
