using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>What a little theatre is made of. Boards, curtains and lamps are drawn for themselves, so that a stage can be as wide as its window.</summary>
public static class Theatre
{
    /// <summary>How high all of it is, with some room above and below the window.</summary>
    public const int Height = 1900;

    public const int BoardsWidth = 1560, BoardsHeight = 300;

    public const int CurtainWidth = 320, CurtainHeight = 730;

    public const int BeamWidth = 800, BeamHeight = 720;

    public const int SpectatorSize = 240;

    /// <summary>The wall's colour from above the lamps on.</summary>
    public static readonly SKColor Dark = new(0x5A, 0x4A, 0x9C);

    /// <summary>The wall at the back, the same all over its width.</summary>
    public static void DrawWall(SKCanvas canvas, float width)
    {
        const float top = 640, bottom = 1720;
        canvas.Fill(SKRect.Create(width, Height), 0, Dark);
        canvas.Blend(new SKRect(0, top, width, bottom), 0, Dark, new(0x8A, 0x62, 0xB4), new(0xC8, 0x78, 0x9E), new(0x7A, 0x5A, 0x9E));
        canvas.Fill(new SKRect(0, bottom - 1, width, Height), 0, new(0x7A, 0x5A, 0x9E));
    }

    public static void DrawBoards(SKCanvas canvas)
    {
        const float x = BoardsWidth / 2f, y = 100, across = 760, deep = 84;
        canvas.Soft(Oval(x, y + 60, across, deep), Palette.Plum.Fade(0.35f), 16);
        canvas.Puff(Oval(x, y + 28, across, deep), Palette.DarkWood, 4);
        var floor = Oval(x, y, across, deep);
        canvas.Puff(floor, Palette.Wood.Pale(0.2f), 4);
        using var inside = canvas.Inside(floor);
        for (var plank = -7; plank <= 7; plank++)
            canvas.Line(Poly(0, new(x + plank * 86, y - deep), new(x + plank * 128, y + deep)), Palette.Wood.Rich(0.3f).Fade(0.3f), 3);
        canvas.Line(Oval(x, y + 6, across - 12, deep), Palette.Ivory.Fade(0.35f), 4);
    }

    /// <summary>The left one; it is drawn back in folds.</summary>
    public static void DrawCurtain(SKCanvas canvas)
    {
        const int folds = 4;
        const float wide = 84, step = 66;
        canvas.Soft(Box(0, -60, folds * step + 24, CurtainHeight - 120, 60), Palette.Plum.Fade(0.3f), 18);
        for (var fold = folds - 1; fold >= 0; fold--)
        {
            var long_ = CurtainHeight - 24 - fold * 46;
            var cloth = Box(fold * step - 12, -60, wide, long_ + 60, 42);
            canvas.Puff(cloth, Palette.Coral.Rich(fold % 2 == 0 ? 0.2f : 0.05f), 3);
            canvas.Fill(Box(fold * step + 12, -60, 14, long_ - 10, 7), Palette.Coral.Pale(0.3f).Fade(0.4f));
            using var inside = canvas.Inside(cloth);
            canvas.Line(Poly(0, new(fold * step - 12, long_ - 58), new(fold * step + wide, long_ - 58)), Palette.Sunny.Rich(0.05f), 9);
        }
    }

    /// <summary>The light of a lamp in white, to be tinted. It leaves the lamp in the middle of the upper side.</summary>
    public static void DrawBeam(SKCanvas canvas, float lean)
    {
        const float x = BeamWidth / 2f, half = 170;
        using var shader = SKShader.CreateLinearGradient(default, new(0, BeamHeight - 20), [SKColors.White.Fade(0.62f), SKColors.White.Fade(0.14f)], SKShaderTileMode.Clamp);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true, IsDither = true, MaskFilter = blur };
        canvas.DrawPath(Poly(0, new(x - 26, 0), new(x + 26, 0), new(x + lean + half, BeamHeight - 60), new(x + lean - half, BeamHeight - 60)), paint);
        canvas.Fill(Oval(x + lean, BeamHeight - 60, half, 34), SKColors.White.Fade(0.2f));
    }

    public static void DrawLamp(SKCanvas canvas, SKColor colour)
    {
        canvas.Puff(Disc(50, 50, 44), colour, 3);
        canvas.Fill(Oval(38, 36, 12, 8), Palette.Ivory.Fade(0.7f));
    }

    /// <summary>One of those that are thrown to good players.</summary>
    public static void DrawFlower(SKCanvas canvas, SKColor colour)
    {
        canvas.Line(Svg("M48 60 C50 84 44 100 40 122"), Palette.Leaf.Rich(0.3f), 7);
        canvas.Puff(Blade(45, 100, 34, 16, 60), Palette.Leaf, 1.5f);
        canvas.Puff(Flower(48, 44, 92), colour, 2);
        canvas.Puff(Disc(48, 44, 15), Palette.Sunny, 1.5f);
    }

    /// <summary>Somebody of the audience from behind; there are four of them.</summary>
    public static void DrawSpectator(SKCanvas canvas, int who)
    {
        const float x = SpectatorSize / 2f, y = 96;
        var dark = new SKColor(0x4C, 0x39, 0x7E);
        canvas.Puff(Box(x - 92, y + 62, 184, 200, 70), dark, 3);
        canvas.Puff(Disc(x, y, 68), dark, 3);
        var hair = who switch
        {
            0 => Join(Disc(x - 52, y - 46, 26), Disc(x + 52, y - 46, 26)),
            1 => Disc(x, y - 72, 24),
            2 => Box(x - 70, y - 14, 140, 116, 44),
            _ => Oval(x, y - 50, 84, 24),
        };
        canvas.Puff(hair, dark.Rich(0.12f), 3);
    }

    /// <summary>Both arms, raised to clap.</summary>
    public static void DrawArms(SKCanvas canvas)
    {
        foreach (var side in new[] { -1, 1 })
        {
            using var turned = canvas.At(SpectatorSize / 2f + side * 66, 130, -side * 16);
            canvas.Puff(Box(-17, -80, 34, 190, 17), new(0x4C, 0x39, 0x7E), 2.5f);
            canvas.Puff(Box(-20, -112, 40, 62, 20), new(0x7E, 0x66, 0xB4), 2.5f);
        }
    }
}
