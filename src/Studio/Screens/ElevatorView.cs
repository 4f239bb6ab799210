using Marivel.Look.Interface;
using Marivel.Look.Scenery;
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
        LiftHall.Draw(canvas);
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
