using Marivel.Host;

namespace Marivel.Look;

/// <summary>The grid on a room's floor, for those who furnish it.</summary>
public sealed class CellLines : Visual
{
    private static readonly SKColor chalk = Palette.Ivory.WithAlpha(200);

    private readonly int wide, deep;

    public CellLines(int wide, int deep)
        : base("Lines")
    {
        (this.wide, this.deep) = (wide, deep);
        Order = RoomOrder.Floor + 1;
        Touchable = false;
    }

    protected override void Draw(Pen pen)
    {
        var brush = pen.Brush(chalk, 0.025f);
        for (var x = 1; x < wide; x++)
            Line(x, 0, x, deep);
        for (var y = 1; y < deep; y++)
            Line(0, y, wide, y);

        void Line(float fromX, float fromY, float toX, float toY)
        {
            var (from, to) = (RoomOrder.Place(fromX, fromY), RoomOrder.Place(toX, toY));
            pen.Canvas.DrawLine(from.X, from.Y, to.X, to.Y, brush);
        }
    }
}
