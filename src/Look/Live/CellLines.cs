using Marivel.Host;

namespace Marivel.Look;

/// <summary>The grid on a room's floor, for those who furnish it.</summary>
public sealed class CellLines : Visual
{
    private static readonly SKColor chalk = Palette.Ivory.WithAlpha(200);

    public CellLines()
        : base("Lines")
    {
        Order = RoomOrder.Floor + 1;
        Touchable = false;
    }

    protected override void Draw(Pen pen)
    {
        var brush = pen.Brush(chalk, 0.025f);
        for (var i = 1; i < RoomOrder.Side; i++)
        {
            Line(i, 0, i, RoomOrder.Side);
            Line(0, i, RoomOrder.Side, i);
        }

        void Line(float fromX, float fromY, float toX, float toY)
        {
            var (from, to) = (RoomOrder.Place(fromX, fromY), RoomOrder.Place(toX, toY));
            pen.Canvas.DrawLine(from.X, from.Y, to.X, to.Y, brush);
        }
    }
}
