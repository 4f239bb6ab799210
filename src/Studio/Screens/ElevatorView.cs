using Marivel.Look.Interface;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Studio.Screens;

public static class ElevatorView
{
    private const int Floors = 8;
    private const int Built = 4;
    private const int Here = 2;

    public static void Draw(Board board)
    {
        var canvas = board.Canvas;
        Hall(canvas);
        Doors(canvas, 600);
        Dial(board, 600, 184);
        board.Show("theo-stand", SKRect.Create(496, 424, 208, 496), standing: true);
        board.Show("honey-plant", SKRect.Create(80, 688, 208, 288), standing: true);
        board.Show("cat-tuxedo-sit", SKRect.Create(912, 808, 160, 184), standing: true, mirrored: true);

        board.Sheet(SKRect.Create(1176, 104, 600, 872));
        board.Write("Which floor?", 1476, 168, TypeStyle.Heading(48));
        for (var i = 0; i < Floors; i++)
        {
            var floor = Floors - i;
            var column = (floor - 1) % 2;
            var row = 3 - (floor - 1) / 2;
            board.Knob(SKRect.Create(1280 + column * 232, 232 + row * 176, 152, 152), $"{floor}", floor == Here, floor <= Built);
        }
        board.IconButton(SKRect.Create(1784, 40, 96, 96), "close", Style.Plain);
    }

    private static void Hall(SKCanvas canvas)
    {
        canvas.Blend(Board.Screen, 0, SKColor.Parse("#FFE2C8"), SKColor.Parse("#FFD0B8"));
        for (var x = 0; x < Board.Width; x += 120)
        {
            canvas.Fill(SKRect.Create(x, 0, 60, 720), 0, Palette.Ivory.Fade(0.3f));
        }
        canvas.Blend(SKRect.Create(0, 704, Board.Width, 232), 0, SKColor.Parse("#F9B7A4"), SKColor.Parse("#F2A08E"));
        canvas.Fill(SKRect.Create(0, 696, Board.Width, 20), 0, Palette.Ivory);
        canvas.Blend(SKRect.Create(0, 928, Board.Width, 152), 0, SKColor.Parse("#C99BC0"), SKColor.Parse("#A77BAE"));
        canvas.Fill(SKRect.Create(0, 920, Board.Width, 20), 0, Palette.Ivory);
    }

    private static void Doors(SKCanvas canvas, float x)
    {
        canvas.Puff(Box(x - 288, 248, 576, 704, 36), Palette.DarkWood, 4);
        var cabin = SKRect.Create(x - 240, 296, 480, 640);
        canvas.Blend(cabin, 12, SKColor.Parse("#FFF3D8"), SKColor.Parse("#FFD9A0"), SKColor.Parse("#E9B07C"));
        canvas.Save();
        canvas.ClipRect(cabin);
        canvas.Glow(x, 340, 260, Palette.Ivory);
        canvas.Restore();
        canvas.Fill(SKRect.Create(cabin.Left, 640, 480, 14), 6, Palette.DarkWood);
        canvas.Fill(Poly(2, new SKPoint(cabin.Left, 936), new SKPoint(cabin.Left + 60, 872), new SKPoint(cabin.Right - 60, 872), new SKPoint(cabin.Right, 936)), SKColor.Parse("#B98AB6"));
        foreach (var side in new[] { -1, 1 })
        {
            var door = SKRect.Create(side < 0 ? cabin.Left : cabin.Right - 104, 296, 104, 640);
            canvas.Shadow(door, 8, 12, 0, 0.4f);
            canvas.Puff(Box(door, 8), Palette.Silver.Pale(0.2f), 3);
            canvas.Puff(Box(door.Left + 18, 336, 68, 360, 20), Palette.Sky, 2);
            canvas.Fill(Stroke(12, FormattableString.Invariant($"M{door.Left + 36} 450 L{door.Left + 66} 400")), Palette.Ivory.Fade(0.7f));
        }
    }

    /// <summary>The old-fashioned hand over the door that shows the floor.</summary>
    private static void Dial(Board board, float x, float y)
    {
        var canvas = board.Canvas;
        const float radius = 144;
        canvas.Puff(Svg(FormattableString.Invariant($"M{x - radius} {y} A{radius} {radius} 0 0 1 {x + radius} {y} V{y + 24} H{x - radius} Z")), Palette.Sunny, 3);
        canvas.Fill(Svg(FormattableString.Invariant($"M{x - radius + 16} {y + 8} A{radius - 16} {radius - 16} 0 0 1 {x + radius - 16} {y + 8} Z")), Palette.Ivory);
        for (var floor = 1; floor <= Floors; floor++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (floor - 1) / (Floors - 1));
            board.Write($"{floor}", x - cos * 106, y - sin * 98 - 2, new TypeStyle(Face.Title, 30, floor == Here ? Palette.Coral.Rich(0.4f) : Palette.Plum.Pale(floor > Built ? 0.55f : 0)));
        }
        var turn = 180f * (Here - 1) / (Floors - 1) - 90;
        canvas.Puff(Turn(Poly(4, new SKPoint(x - 10, y), new SKPoint(x, y - 92), new SKPoint(x + 10, y)), turn, x, y), Palette.Coral, 2);
        canvas.Puff(Disc(x, y, 18), Palette.Coral, 2);
    }
}
