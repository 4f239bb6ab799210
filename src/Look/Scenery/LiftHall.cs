using Marivel.Look.Interface;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>The hall before the lift, its doors open. It reaches beyond both sides of the usual screen.</summary>
public static class LiftHall
{
    public const int Width = 2560;
    private const float Left = (Board.Width - Width) / 2f;
    private const float Middle = 600;

    public static void Draw(SKCanvas canvas)
    {
        canvas.Blend(SKRect.Create(Left, 0, Width, Board.Height), 0, new(0xFF, 0xE2, 0xC8), new(0xFF, 0xD0, 0xB8));
        for (var x = -360; x < Width; x += 120)
            canvas.Fill(SKRect.Create(x, 0, 60, 720), 0, Palette.Ivory.Fade(0.3f));
        canvas.Blend(SKRect.Create(Left, 704, Width, 232), 0, new(0xF9, 0xB7, 0xA4), new(0xF2, 0xA0, 0x8E));
        canvas.Fill(SKRect.Create(Left, 696, Width, 20), 0, Palette.Ivory);
        canvas.Blend(SKRect.Create(Left, 928, Width, 152), 0, new(0xC9, 0x9B, 0xC0), new(0xA7, 0x7B, 0xAE));
        canvas.Fill(SKRect.Create(Left, 920, Width, 20), 0, Palette.Ivory);
        DrawLift(canvas);
    }

    private static void DrawLift(SKCanvas canvas)
    {
        canvas.Puff(Box(Middle - 288, 248, 576, 704, 36), Palette.DarkWood, 4);
        var cabin = SKRect.Create(Middle - 240, 296, 480, 640);
        canvas.Blend(cabin, 12, new(0xFF, 0xF3, 0xD8), new(0xFF, 0xD9, 0xA0), new(0xE9, 0xB0, 0x7C));
        canvas.Save();
        canvas.ClipRect(cabin);
        canvas.Glow(Middle, 340, 260, Palette.Ivory);
        canvas.Restore();
        canvas.Fill(SKRect.Create(cabin.Left, 640, 480, 14), 6, Palette.DarkWood);
        canvas.Fill(
            Poly(2, new SKPoint(cabin.Left, 936), new SKPoint(cabin.Left + 60, 872), new SKPoint(cabin.Right - 60, 872), new SKPoint(cabin.Right, 936)), new(0xB9, 0x8A, 0xB6));
        foreach (var left in new[] { cabin.Left, cabin.Right - 104 })
        {
            var door = SKRect.Create(left, 296, 104, 640);
            canvas.Shadow(door, 8, 12, 0, 0.4f);
            canvas.Puff(Box(door, 8), Palette.Silver.Pale(0.2f), 3);
            canvas.Puff(Box(door.Left + 18, 336, 68, 360, 20), Palette.Sky, 2);
            canvas.Fill(Stroke(12, FormattableString.Invariant($"M{door.Left + 36} 450 L{door.Left + 66} 400")), Palette.Ivory.Fade(0.7f));
        }
    }
}
