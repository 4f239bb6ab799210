using Marivel.Look.Drawing;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Recipes;

/// <summary>A fairy-tale tower: ruby velvet, gold and warm stone, with ivy up the walls and a dragon in the nursery.</summary>
public static partial class Castle
{
    private static readonly SKColor Ruby = new(0xD8, 0x58, 0x78);
    private static readonly SKColor Gilt = new(0xF8, 0xC8, 0x5E);
    private static readonly SKColor Chalk = new(0xFF, 0xEC, 0xD4);
    private static readonly SKColor Ivy = new(0x78, 0xBE, 0x78);
    private static readonly SKColor Dragonskin = new(0x6E, 0xCB, 0xB4);
    private static readonly Stuff Gold = Enamel(Gilt);
    private static readonly Stuff Velvet = Cloth(Ruby) with { Gloss = 0.22f };
    private static readonly Stuff Damask = Cloth(Ruby, Crowned(new(0xE0, 0x66, 0x84), Gilt, 0.62f));
    private static readonly Stuff Ermine = Cloth(new(0xFF, 0xFA, 0xF2));
    private static readonly Stuff Masonry = new(Chalk, 0.25f, 10, Blocks(Chalk, 0.5f), 0.2f);
    private static readonly Stuff Stone = Masonry with { Lay = Lay.Level };
    private static readonly Stuff Smooth = Paint(new(0xFF, 0xF4, 0xE2)) with { Glow = 0.15f };
    private static readonly Stuff Tiles = new(Ruby, 0.3f, 10, RoofTiles(new(0xE2, 0x68, 0x86)));
    private static readonly Stuff Wax = new(new(0xFF, 0xF6, 0xE2), 0.2f, 8, Glow: 0.3f);
    private static readonly Stuff Fire = Lit(new(0xFF, 0xD2, 0x66)) with { Glow = 0.95f, Rim = 0.4f };
    private static readonly Stuff Armour = Enamel(new(0xCF, 0xD6, 0xE6));
    private static readonly Stuff Feathers = Paint(new(0xFF, 0xFC, 0xF8));
    private static readonly Stuff Rose = Paint(new(0xF2, 0x86, 0x98));
    private static readonly Stuff Teddy = Cloth(new(0xD9, 0x9C, 0x68));

    public static IReadOnlyList<Model> All =>
    [
        Bed(), Throne(), SwanSofa(), ShieldTable(), Tower(), Candelabra(), Dragon(), Knight(), Fireplace(), Harp(), Topiary(), CrownCushion(),
        Rug(), Window(), Banner(), Portrait(), GateAsleep(), GateAwake(), GateOpen(),
    ];

    public static readonly Wallpaper Wallpaper = new("castle-wallpaper", Ramparts(), new(0xFF, 0xF8, 0xEE));
    public static readonly Floor Floor = new("castle-floor", Octagons(new(0xFF, 0xF5, 0xE8), new(0xE9, 0x9C, 0xA8)));

    /// <summary>A golden gate, half drawn up.</summary>
    private static readonly Pattern Portcullis = Pictures.Once(0.88f, 0.92f, canvas =>
    {
        using var bar = Patterns.Stroke(Gilt.Deep(0.4f), 0.04f);
        for (var i = -2; i <= 2; i++)
        {
            canvas.DrawLine(i * 0.17f, -0.5f, i * 0.17f, -0.12f, bar);
            Pictures.Draw(canvas, Gilt.Deep(0.4f), Shapes.Build(p => p.AddPoly([new(i * 0.17f - 0.045f, -0.14f), new(i * 0.17f + 0.045f, -0.14f), new(i * 0.17f, -0.03f)])));
        }
        canvas.DrawLine(-0.5f, -0.2f, 0.5f, -0.2f, bar);
        canvas.DrawLine(-0.5f, -0.34f, 0.5f, -0.34f, bar);
    });

    private static readonly Pattern Procession = Pictures.Once(2.8f, 1.84f, canvas =>
    {
        canvas.Clear(new SKColor(0xDE, 0x62, 0x80));
        using var wide = Patterns.Stroke(Gilt, 0.07f);
        canvas.DrawRoundRect(new(-1.29f, -0.81f, 1.29f, 0.81f), 0.05f, 0.05f, wide);
        using var thin = Patterns.Stroke(Gilt, 0.022f);
        canvas.DrawRoundRect(new(-1.18f, -0.7f, 1.18f, 0.7f), 0.05f, 0.05f, thin);
        foreach (var x in new[] { -0.78f, 0, 0.78f })
        {
            using var medal = Patterns.Fill(new(0xC6, 0x48, 0x6A));
            canvas.DrawCircle(x, 0, 0.36f, medal);
            canvas.DrawCircle(x, 0, 0.31f, thin);
            LayCrown(canvas, x, 0, 0.34f, Gilt);
        }
        foreach (var x in new[] { -0.39f, 0.39f })
        {
            Pictures.Draw(canvas, Gilt, Shapes.Star(x, -0.42f, 0.16f, 4, 0.45f));
            Pictures.Draw(canvas, Gilt, Shapes.Star(x, 0.42f, 0.16f, 4, 0.45f));
        }
    });

    /// <summary>A rose in the morning sun.</summary>
    private static readonly Pattern StainedGlass = Pictures.Once(1.32f, 1.98f, canvas =>
    {
        SKColor[] glass = [Butter, new(0xFF, 0xD0, 0xB0), Rose.Colour.Pale(0.4f), Lilac, Sky, Mint];
        using var lead = Patterns.Stroke(new(0x8A, 0x62, 0x7C), 0.024f);
        canvas.Translate(0, -0.1f);
        for (var i = 0; i < 12; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 12);
            var (nextS, nextC) = MathF.SinCos((i + 1) * MathF.Tau / 12);
            Pictures.Draw(canvas, glass[i % 6], Shapes.Build(p => p.AddPoly([new(0, 0), new(c * 2, s * 2), new(nextC * 2, nextS * 2)])));
            Pictures.Draw(canvas, glass[(i + 3) % 6].Pale(0.3f), Shapes.Build(p => p.AddPoly([new(0, 0), new(c * 0.62f, s * 0.62f), new(nextC * 0.62f, nextS * 0.62f)])));
        }
        using var ring = Shapes.Star(0, 0, 1.24f, 12, 0.966f);
        canvas.DrawPath(ring, lead);
        for (var i = 0; i < 12; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 12);
            canvas.DrawLine(0, 0, c * 2, s * 2, lead);
        }
        for (var i = 0; i < 6; i++)
        {
            var (s, c) = MathF.SinCos((i + 0.5f) * MathF.Tau / 6);
            Petal(c * 0.2f, s * 0.2f, 0.16f, Rose.Colour);
        }
        Petal(0, 0, 0.2f, Ruby);
        Petal(0.03f, -0.02f, 0.1f, Rose.Colour);

        void Petal(float x, float y, float radius, SKColor colour)
        {
            using var fill = Patterns.Fill(colour);
            canvas.DrawCircle(x, y, radius, fill);
            canvas.DrawCircle(x, y, radius, lead);
        }
    });

    /// <summary>The dragon of the house, under its crown.</summary>
    private static readonly Pattern Crest = Pictures.Once(0.9f, 1.9f, canvas =>
    {
        canvas.Clear(new SKColor(0xDE, 0x62, 0x80));
        using var hem = Patterns.Stroke(Gilt, 0.05f);
        using var edge = Shapes.Build(p => p.AddPoly([new(-0.35f, -1.2f), new(-0.35f, 0.79f), new(0, 0.56f), new(0.35f, 0.79f), new(0.35f, -1.2f)]));
        canvas.DrawPath(edge, hem);
        canvas.Translate(0, -0.04f);
        Pictures.Draw(canvas, Gilt, CrownPath(0, -0.42f, 0.34f));
        Pictures.Draw(canvas, Gilt, Shapes.Build(p => { p.AddPoly([new(-0.16f, -0.14f), new(-0.2f, -0.34f), new(-0.05f, -0.18f)]); p.AddPoly([new(0.16f, -0.14f), new(0.2f, -0.34f), new(0.05f, -0.18f)]); }));
        Pictures.Draw(canvas, Rose.Colour.Pale(0.2f), Shapes.Build(p => { p.AddPoly([new(-0.18f, 0.06f), new(-0.33f, -0.1f), new(-0.16f, -0.1f)]); p.AddPoly([new(0.18f, 0.06f), new(0.33f, -0.1f), new(0.16f, -0.1f)]); }));
        Pictures.Draw(canvas, Dragonskin, Shapes.Build(p => { p.AddOval(new(-0.22f, -0.2f, 0.22f, 0.2f)); p.AddOval(new(-0.17f, 0, 0.17f, 0.27f)); }));
        Pictures.Draw(canvas, Dragonskin.Pale(0.4f), Shapes.Build(p => p.AddOval(new(-0.14f, 0.05f, 0.14f, 0.24f))));
        Pictures.Draw(canvas, Plum, Shapes.Build(p => { p.AddOval(new(-0.135f, -0.1f, -0.065f, 0)); p.AddOval(new(0.065f, -0.1f, 0.135f, 0)); p.AddCircle(-0.05f, 0.12f, 0.014f); p.AddCircle(0.05f, 0.12f, 0.014f); }));
    });

    private static readonly Pattern Goose = Pictures.Once(0.86f, 1.1f, canvas =>
    {
        canvas.Clear(new SKColor(0x9F, 0xD2, 0xC6));
        using var fold = Patterns.Stroke(new(0xE6, 0xD8, 0xD2), 0.014f);
        Pictures.Draw(canvas, Ruby, Shapes.Build(p => p.AddOval(new(-0.42f, 0.24f, 0.42f, 0.95f))));
        Pictures.Draw(canvas, SKColors.White, Shapes.Build(p => p.AddRoundRect(new(-0.07f, -0.12f, 0.11f, 0.4f), 0.09f, 0.09f)));
        for (var i = 0; i < 13; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 13);
            using var white = Patterns.Fill(new(0xFF, 0xFB, 0xF4));
            canvas.DrawOval(0.02f + c * 0.2f, 0.26f + s * 0.075f, 0.075f, 0.055f, white);
            canvas.DrawOval(0.02f + c * 0.2f, 0.26f + s * 0.075f, 0.075f, 0.055f, fold);
        }
        Pictures.Draw(canvas, SKColors.White, Shapes.Build(p => { p.AddOval(new(-0.16f, -0.26f, 0.16f, 0.04f)); p.AddRect(new(-0.05f, -0.06f, 0.1f, 0.2f)); }));
        Pictures.Draw(canvas, new(0xFF, 0xA8, 0x4E), Shapes.Build(p => p.AddPoly([new(-0.1f, -0.16f), new(-0.35f, -0.08f), new(-0.1f, -0.01f)])));
        Pictures.Draw(canvas, Plum, Shapes.Build(p => p.AddCircle(-0.04f, -0.14f, 0.028f)));
        Pictures.Draw(canvas, Rose.Colour.Pale(0.3f), Shapes.Build(p => p.AddOval(new(0, -0.1f, 0.09f, -0.04f))));
        Pictures.Draw(canvas, Gilt, CrownPath(0.03f, -0.32f, 0.26f));
        Pictures.Draw(canvas, Gilt, Shapes.Heart(0.02f, 0.45f, 0.12f));
    });

    private static readonly Pattern Quarters = Pictures.Once(1.9f, 1.9f, canvas =>
    {
        canvas.Clear(Ruby);
        using var cream = Patterns.Fill(Chalk.Pale(0.5f));
        canvas.DrawRect(-1, -1, 1, 1, cream);
        canvas.DrawRect(0, 0, 1, 1, cream);
        using var line = Patterns.Stroke(Gilt, 0.05f);
        canvas.DrawLine(-1, 0, 1, 0, line);
        canvas.DrawLine(0, -1, 0, 1, line);
        LayCrown(canvas, 0.42f, -0.42f, 0.4f, Gilt);
        LayCrown(canvas, -0.42f, 0.42f, 0.4f, Gilt);
        canvas.RotateDegrees(45);
        canvas.Scale(0.84f, 1.3f);
        Pictures.Draw(canvas, Ruby, Shapes.Heart(-0.7f, 0, 0.36f));
        Pictures.Draw(canvas, Ruby, Shapes.Heart(0.7f, 0, 0.36f));
    });
}
