using Marivel.Look.Recipes;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Scenery;

/// <summary>A window of the house as the street sees it: curtains, a flower box, the sky in its panes, and lamplight in the evening.</summary>
public static class StreetWindow
{
    /// <summary>In hundredths of a cell, straight from the front.</summary>
    public const int Width = 240, Height = 290;

    /// <summary>How many windows differ.</summary>
    public const int Kinds = 3;

    private static readonly SKRect panes = SKRect.Create(45, 62, 150, 168);
    private static readonly SKRect box = SKRect.Create(34, 240, 172, 34);
    private static readonly SKColor[] curtains = [Rose, Mint, Butter], awnings = [Coral, Teal.Pale(0.15f), Coral];
    private static readonly SKColor indoors = Azure.Mix(Plum, 0.22f), lamplight = new(0xFF, 0xD9, 0x86), dusk = new(0xF7, 0x9A, 0x52);

    public static void Paint(SKCanvas canvas, int kind)
    {
        canvas.Soft(Shapes.Box(SKRect.Inflate(panes, 16, 16), 14).Move(5, 7), Plum.Fade(0.28f), 5);
        canvas.Fill(SKRect.Inflate(panes, 16, 16), 14, Ivory);
        canvas.Blend(panes, 6, indoors, indoors.Pale(0.3f));
        Drape(canvas, curtains[kind]);
        Reflect(canvas);
        Bars(canvas, Ivory);
    }

    /// <summary>What lies over its panes while a lamp burns behind them.</summary>
    public static void PaintLamplight(SKCanvas canvas, int kind)
    {
        canvas.Glow(panes.MidX, panes.MidY + 12, 120, dusk.Fade(0.55f));
        canvas.Blend(panes, 6, lamplight, lamplight.Mix(dusk, 0.6f));
        canvas.Glow(panes.MidX, panes.Top + 62, 70, SKColors.White.Fade(0.75f));
        using (canvas.Inside(Shapes.Box(panes, 6)))
            Dweller(canvas, kind, dusk.Deep(0.55f));
        Drape(canvas, curtains[kind].Mix(dusk, 0.42f));
        Bars(canvas, Cream.Mix(dusk, 0.35f));
    }

    /// <summary>What hangs before it.</summary>
    public static void PaintFront(SKCanvas canvas, int kind, SeasonLook season)
    {
        Awning(canvas, awnings[kind]);
        FlowerBox(canvas, kind, season);
    }

    /// <summary>Two curtains, tied at their sides.</summary>
    private static void Drape(SKCanvas canvas, SKColor cloth)
    {
        using var inside = canvas.Inside(Shapes.Box(panes, 6));
        foreach (var side in new[] { 1, -1 })
        {
            using var half = canvas.At(side > 0 ? panes.Left : panes.Right, panes.Top, 0, side);
            canvas.Fill(Shapes.Svg("M-4 -4 H68 C66 50 44 84 20 104 C34 122 38 146 40 172 H-4 Z"), cloth.Pale(0.35f), cloth);
            canvas.Line(Shapes.Svg("M22 0 C22 44 16 76 10 100 M46 0 C44 44 30 78 16 100 M14 112 C20 132 22 150 22 170"), cloth.Deep(0.5f).Fade(0.6f), 2.5f);
            canvas.Fill(SKRect.Create(-4, 99, 27, 9), 4, cloth.Pale(0.7f));
        }
    }

    private static void Reflect(SKCanvas canvas)
    {
        using var inside = canvas.Inside(Shapes.Box(panes, 6));
        canvas.Fill(Shapes.Svg("M92 50 L132 50 L40 240 L0 240 Z M146 50 L160 50 L68 240 L54 240 Z").Move(18, 0), SKColors.White.Fade(0.38f));
    }

    private static void Bars(SKCanvas canvas, SKColor wood)
    {
        canvas.Fill(SKRect.Create(panes.MidX - 4, panes.Top, 8, panes.Height), 0, wood);
        canvas.Fill(SKRect.Create(panes.Left, panes.Top + 58, panes.Width, 7), 0, wood);
    }

    private static void Awning(SKCanvas canvas, SKColor cloth)
    {
        const int stripes = 6;
        const float wide = 200f / stripes;
        canvas.Soft(Shapes.Box(22, 34, 196, 40, 10), Plum.Fade(0.3f), 4);
        for (var i = 0; i < stripes; i++)
        {
            var colour = i % 2 == 0 ? cloth : Ivory;
            canvas.Fill(Shapes.Box(20 + i * wide, 24, wide, 44, 0).Join(Shapes.Disc(20 + (i + 0.5f) * wide, 66, wide / 2)), colour.Pale(0.2f), colour.Deep(0.12f));
        }
        canvas.Fill(SKRect.Create(16, 18, 208, 10), 5, Ivory.Deep(0.08f));
    }

    private static void FlowerBox(SKCanvas canvas, int kind, SeasonLook season)
    {
        var isWinter = season == SeasonLook.Winter;
        var leaves = isWinter ? Leaf.Mix(Teal, 0.45f).Deep(0.25f) : season == SeasonLook.Autumn ? Leaf.Mix(Sunny, 0.35f) : Leaf;
        for (var i = 0; i < 15; i++)
            canvas.Fill(Shapes.Blade(box.Left + 8 + i * 11, box.Top + 10, 30 + i * 7 % 12, 8, (i * 37 % 50) - 25), leaves.Pale(0.15f), leaves.Deep(0.3f));
        SKColor[] blossoms =
            isWinter ? [Coral, Coral] : season == SeasonLook.Autumn ? [Orange, new(0xD6, 0x4E, 0x46)] : [curtains[(kind + 2) % Kinds].Mix(Pink, 0.5f), Violet.Pale(0.2f), Sunny];
        for (var i = 0; i < 9; i++)
        {
            var (x, y) = (box.Left + 12 + i * 18.5f, box.Top - 6 - i * 5 % 13);
            if (isWinter)
            {
                canvas.Fill(Shapes.Disc(x, y + 8, 4.5f), blossoms[0]);
                continue;
            }
            var colour = blossoms[i % blossoms.Length];
            canvas.Fill(Shapes.Flower(x, y, 21), colour.Pale(0.2f), colour);
            canvas.Fill(Shapes.Disc(x, y, 3.6f), Butter);
        }
        canvas.Soft(Shapes.Box(box, 8).Move(3, 7), Plum.Fade(0.35f), 4);
        canvas.Blend(box, 8, Wood.Pale(0.3f), Wood, DarkWood);
        canvas.Fill(SKRect.Create(box.Left - 5, box.Top - 2, box.Width + 10, 10), 5, isWinter ? Outdoors.Snow : Wood.Pale(0.45f));
    }

    /// <summary>Who or what is seen against the light.</summary>
    private static void Dweller(SKCanvas canvas, int kind, SKColor shadow)
    {
        var (x, y) = (panes.MidX + 22, panes.Bottom);
        var shape = kind switch
        {
            0 => Shapes.Join(
                Shapes.Oval(x, y - 16, 21, 28), Shapes.Disc(x, y - 50, 17), Shapes.Poly(2, new(x - 16, y - 52), new(x - 14, y - 76), new(x - 2, y - 64)),
                Shapes.Poly(2, new(x + 16, y - 52), new(x + 14, y - 76), new(x + 2, y - 64))),
            1 => Shapes.Join(
                Shapes.Poly(3, new(x - 15, y - 24), new(x + 15, y - 24), new(x + 11, y), new(x - 11, y)), Shapes.Blade(x, y - 20, 52, 13, -28), Shapes.Blade(x, y - 20, 62, 13, 3),
                Shapes.Blade(x, y - 20, 50, 13, 32)),
            _ => Shapes.Join(
                Shapes.Poly(4, new(x - 14, y - 66), new(x + 14, y - 66), new(x + 26, y - 34), new(x - 26, y - 34)), Shapes.Box(x - 3, y - 36, 6, 36), Shapes.Oval(x, y, 17, 7)),
        };
        canvas.Fill(shape, shadow.Fade(0.8f));
    }
}
