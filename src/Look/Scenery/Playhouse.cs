using static System.FormattableString;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>What the cardboard theatre is made of, in reference units. Its canvases are wide enough for the widest windows.</summary>
public static class Playhouse
{
    public const int Width = 2680, CanvasHeight = 720, BoardsHeight = 420;

    public const int WingWidth = 400, WingHeight = 920, ScallopWidth = 240, ScallopHeight = 110;

    private const float StreetSize = 0.86f;

    /// <summary>By the names that plays have for them.</summary>
    private static readonly Dictionary<string, Action<SKCanvas>> canvases = new()
    {
        ["Street"] = DrawStreet,
        ["Evening"] = DrawEvening,
        ["Hills"] = DrawHills,
        ["Night"] = DrawNight,
        ["Laundry"] = DrawLaundry,
        ["Sea"] = static canvas => DrawSheets(canvas, Palette.Azure, 46, 0),
        ["Desert"] = static canvas => DrawSheets(canvas, Palette.Sunny, 230, 12),
    };

    /// <summary>A painted cloth with its wooden bar.</summary>
    public static void DrawCanvas(SKCanvas canvas, string name)
    {
        canvases[name](canvas);
        canvas.Soft(Box(-40, CanvasHeight - 12, Width + 80, 40), Palette.Plum.Fade(0.25f), 10);
    }

    /// <summary>Planks that run towards the player, and the dark before them.</summary>
    public static void DrawBoards(SKCanvas canvas)
    {
        const float edge = 292, middle = Width / 2f;
        var wood = Palette.Wood.Pale(0.25f);
        canvas.Fill(SKRect.Create(0, 0, Width, BoardsHeight), 0, Palette.Plum.Rich(0.28f));
        canvas.Blend(SKRect.Create(0, 0, Width, edge), 0, wood.Deep(0.14f), wood, wood.Pale(0.12f));
        for (var plank = -14; plank <= 14; plank++)
            canvas.Line(Poly(0, new(middle + plank * 128, 0), new(middle + plank * 182, edge)), Palette.DarkWood.Fade(0.45f), 4);
        canvas.Fill(SKRect.Create(0, edge - 14, Width, 14), 0, wood.Pale(0.35f));
        canvas.Blend(SKRect.Create(0, edge, Width, 44), 0, Palette.DarkWood, Palette.DarkWood.Rich(0.3f));
        canvas.Soft(Box(0, -30, Width, 44), Palette.Plum.Fade(0.28f), 12);
    }

    /// <summary>The left curtain, drawn back to its side.</summary>
    public static void DrawWing(SKCanvas canvas)
    {
        var cloth = Svg("M-40 -20 L330 -20 C330 170 300 330 232 470 C196 546 196 640 206 900 L-40 900 Z");
        canvas.Soft(cloth.Move(14, 6), Palette.Plum.Fade(0.35f), 12);
        canvas.Puff(cloth, Palette.Coral, 4);
        using var inside = canvas.Inside(cloth);
        foreach (var (top, low, end) in new[] { (40f, 30f, 34f), (104, 74, 78), (170, 118, 122), (238, 164, 164) })
        {
            canvas.Soft(Stroke(20, Invariant($"M{top} -20 C{top} 200 {top - 8} 340 {low} 480 C{low - 14} 560 {end} 660 {end} 900")), Palette.Coral.Rich(0.75f).Fade(0.4f), 7);
            canvas.Soft(Stroke(12, Invariant($"M{top + 34} -20 C{top + 34} 200 {top + 24} 340 {low + 26} 480 C{low + 14} 560 {end + 24} 660 {end + 24} 900")), Palette.Coral.Pale(0.5f).Fade(0.4f), 6);
        }
        canvas.Puff(Box(-40, 478, 250, 34, 15), Palette.Sunny, 2.5f);
    }

    /// <summary>One bow of the cloth above the stage; they hang side by side.</summary>
    public static void DrawScallop(SKCanvas canvas)
    {
        const float w = ScallopWidth;
        var cloth = Svg(Invariant($"M0 -40 L{w} -40 L{w} 26 C{w - 44} 92 44 92 0 26 Z"));
        canvas.Soft(cloth.Move(0, 9), Palette.Plum.Fade(0.3f), 6);
        canvas.Fill(cloth, Palette.Coral.Pale(0.08f), Palette.Coral.Rich(0.22f));
        using var inside = canvas.Inside(cloth);
        for (var fold = 1; fold < 4; fold++)
            canvas.Soft(Stroke(10, Invariant($"M{w / 2 + (fold - 2) * 76} -40 L{w / 2 + (fold - 2) * 58} 120")), Palette.Coral.Rich(0.7f).Fade(0.25f), 7);
        canvas.Line(Svg(Invariant($"M0 26 C44 92 {w - 44} 92 {w} 26")), Palette.Sunny, 12);
    }

    /// <summary>The light on whoever speaks, in white, to be tinted.</summary>
    public static void DrawSpot(SKCanvas canvas, float width, float height)
    {
        const float foot = 54;
        var (x, floor) = (width / 2, height - foot);
        using var shader = SKShader.CreateLinearGradient(default, new(0, height), [SKColors.White.Fade(0.05f), SKColors.White.Fade(0.42f)], SKShaderTileMode.Clamp);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true, IsDither = true, MaskFilter = blur };
        canvas.DrawPath(Poly(0, new(x - 70, 0), new(x + 70, 0), new(width - 30, floor), new(30, floor)), paint);
        canvas.Soft(Oval(x, floor, x - 30, foot - 14), SKColors.White.Fade(0.4f), 7);
    }

    private static void DrawStreet(SKCanvas canvas)
    {
        using var size = canvas.At(0, CanvasHeight - (Street.Pavement + 46) * StreetSize, 0, StreetSize, StreetSize);
        foreach (var sheet in new[] { Street.Distance, Street.Town, Street.Stretches[0], Street.Ground })
        {
            for (var i = 0; i < 2; i++)
            {
                using var next = canvas.At(i * Street.Width - 190, 0);
                sheet.Paint(canvas);
            }
        }
    }

    private static void DrawEvening(SKCanvas canvas)
    {
        Evening.Draw(canvas, Width, CanvasHeight + 60, new(1510, 254));
        canvas.Blend(SKRect.Create(0, CanvasHeight - 40, Width, 40), 0, SKColor.Parse("#D8B7C8"), SKColor.Parse("#B994B4"));
        foreach (var x in new[] { 420f, 1000, 1690, 2270 })
        {
            canvas.Puff(Box(x - 7, CanvasHeight - 330, 14, 310, 6), Palette.Plum, 2);
            canvas.Glow(x, CanvasHeight - 346, 130, Palette.Sunny.Fade(0.75f));
            canvas.Puff(Disc(x, CanvasHeight - 346, 30), Palette.Butter, 2);
        }
    }

    private static void DrawHills(SKCanvas canvas) => Sky.Draw(canvas, Width, CanvasHeight - 90);

    private static void DrawNight(SKCanvas canvas)
    {
        canvas.Blend(SKRect.Create(Width, CanvasHeight), 0, new(0x3B, 0x3A, 0x86), new(0x5E, 0x55, 0xA8), new(0x9C, 0x7C, 0xC4));
        var dice = new Random(8);
        for (var i = 0; i < 46; i++)
            canvas.Fill(Star(dice.Next(Width), 110 + dice.Next(360), 12 + dice.Next(22), round: 2), Palette.Butter.Fade(0.85f));
        Sky.DrawHill(canvas, new(0x5B, 0x62, 0xA8), Width, CanvasHeight - 120, 44, 0.6f);
        Sky.DrawHill(canvas, new(0x4B, 0x54, 0x96), Width, CanvasHeight - 50, 26, 3);
    }

    private static void DrawLaundry(SKCanvas canvas)
    {
        canvas.Blend(SKRect.Create(Width, CanvasHeight), 0, Palette.Mint.Pale(0.35f), Palette.Mint.Pale(0.6f));
        for (var x = 0; x < Width; x += 120)
        {
            for (var y = CanvasHeight - 300; y < CanvasHeight; y += 100)
                canvas.Puff(Box(x + 3, y + 3, 114, 94, 10), (x / 120 + y / 100) % 2 == 0 ? Palette.Ivory : Palette.Sky.Pale(0.5f), 1.5f);
        }
        canvas.Line(Svg(Invariant($"M0 150 Q{Width / 2f} 250 {Width} 150")), Palette.DarkWood, 6);
        SKColor[] wash = [Palette.Coral, Palette.Sunny, Palette.Violet, Palette.Teal, Palette.Pink];
        for (var i = 0; i < 17; i++)
        {
            var x = 60 + i * 158f;
            var y = 150 + 50 * (1 - MathF.Pow(x / Width * 2 - 1, 2));
            using var hung = canvas.At(x, y, i % 3 * 3 - 3);
            canvas.Puff(i % 2 == 0 ? Sock : Svg("M-46 0 L46 0 L74 44 L46 60 L44 128 L-44 128 L-46 60 L-74 44 Z"), wash[i % wash.Length], 2.5f);
            canvas.Puff(Box(-5, -16, 10, 34, 4), Palette.Wood, 1.5f);
        }
    }

    private static SKPath Sock => Svg("M-24 0 L24 0 L24 74 C26 96 62 92 64 116 C66 140 -2 142 -18 122 C-28 108 -24 60 -24 0 Z");

    /// <summary>Bedsheets up to the horizon, and a yellow one before them as a beach.</summary>
    /// <param name="waves">How long they are.</param>
    /// <param name="tilt">That of the boats, in degrees.</param>
    private static void DrawSheets(SKCanvas canvas, SKColor colour, float waves, float tilt)
    {
        canvas.Blend(SKRect.Create(Width, CanvasHeight), 0, SKColor.Parse("#8AD3F4"), SKColor.Parse("#FFE9C4"));
        canvas.Glow(1340, 250, 300, Palette.Butter);
        canvas.Puff(Disc(1340, 250, 84), Palette.Sunny, 4);
        DrawSheet(0);
        foreach (var x in new[] { 560f, 1980 })
        {
            using var boat = canvas.At(x, CanvasHeight - 270, tilt);
            canvas.Puff(Svg("M-90 -20 L90 -20 L60 26 L-60 26 Z"), Palette.Coral, 3);
            canvas.Puff(Svg("M-4 -30 L-4 -170 L76 -30 Z"), Palette.Ivory, 3);
        }
        DrawSheet(1);
        DrawSheet(2);
        colour = Palette.Sunny;
        waves = 130;
        DrawSheet(3);

        void DrawSheet(int row)
        {
            var y = CanvasHeight - 290 + row * 62f;
            using var sheet = Build(path =>
            {
                path.MoveTo(-20, CanvasHeight + 40);
                for (var x = -20f; x < Width + 40; x += 10)
                    path.LineTo(x, y + 16 * MathF.Sin(x / waves + row * 2));
                path.LineTo(Width + 40, CanvasHeight + 40);
            });
            canvas.Puff(sheet, colour.Pale(0.32f - row % 3 * 0.14f), 4);
        }
    }
}
