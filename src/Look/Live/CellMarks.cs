using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>Which side of a room some cells belong to.</summary>
public enum RoomSide
{
    Floor,
    LeftWall,
    RightWall,
}

/// <summary>Colours a block of a room's cells, such as those on which a piece will stand.</summary>
public sealed class CellMarks : Visual
{
    private static readonly float wallHeight = Shell.WallHeight * Drawing.Iso.Rise;

    private SKPoint[] corners = [];
    private SKColor colour;

    public CellMarks()
        : base("Marks")
    {
        Order = RoomOrder.Walls + 1;
        Touchable = false;
    }

    /// <param name="x">The cell of the block's front corner.</param>
    /// <param name="wide">Cells along x.</param>
    public void Show(RoomSide side, int x, int y, int wide, int deep, SKColor colour)
    {
        this.colour = colour;
        corners = side switch
        {
            RoomSide.LeftWall => Wall(RoomOrder.Place(x, RoomOrder.Side), RoomOrder.Place(x + wide, RoomOrder.Side)),
            RoomSide.RightWall => Wall(RoomOrder.Place(RoomOrder.Side, y), RoomOrder.Place(RoomOrder.Side, y + deep)),
            _ => [At(x, y), At(x + wide, y), At(x + wide, y + deep), At(x, y + deep)],
        };
    }

    public void Hide() => corners = [];

    protected override void Draw(Pen pen)
    {
        if (corners.Length == 0)
            return;
        using var path = Shapes.Poly(0, corners);
        pen.Canvas.DrawPath(path, pen.Brush(colour.WithAlpha(110)));
        pen.Canvas.DrawPath(path, pen.Brush(colour.WithAlpha(230), 0.04f));
    }

    private static SKPoint At(float x, float y)
    {
        var place = RoomOrder.Place(x, y);
        return new(place.X, place.Y);
    }

    private static SKPoint[] Wall(Vector2 from, Vector2 to) =>
        [new(from.X, from.Y), new(to.X, to.Y), new(to.X, to.Y + wallHeight), new(from.X, from.Y + wallHeight)];
}
