using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>The cells that a piece takes up in a room.</summary>
/// <param name="At">The cell nearest to the room's front corner.</param>
/// <param name="Size">Cells along x and y in this view.</param>
public readonly record struct Footprint(PlaceableType Layer, Cell At, Cell Size, int View)
{
    /// <summary>The footprint of a piece in a view. Whatever hangs on a wall and not on the right one is on the left.</summary>
    public static Footprint Of(PlaceableItemData item, Cell at, int view)
    {
        view = item.Type == PlaceableType.Wall && view != PieceView.OnRightWall ? PieceView.OnLeftWall : view & 3;
        return new Footprint(item.Type, at, PieceView.SizeIn(view, item.Size), view);
    }

    public bool IsOnLeftWall => Layer == PlaceableType.Wall && View == PieceView.OnLeftWall;

    public IEnumerable<Cell> Cells
    {
        get
        {
            for (var x = 0; x < Size.X; x++)
            {
                for (var y = 0; y < Size.Y; y++)
                    yield return At + new Cell(x, y);
            }
        }
    }

    /// <summary>The cells along one side, named by the view in which a piece faces them.</summary>
    public IEnumerable<Cell> Along(int side)
    {
        var (at, size) = (At, Size);
        return side switch
        {
            0 => Enumerable.Range(0, size.Y).Select(i => at + new Cell(-1, i)),
            1 => Enumerable.Range(0, size.X).Select(i => at + new Cell(i, size.Y)),
            2 => Enumerable.Range(0, size.Y).Select(i => at + new Cell(size.X, i)),
            _ => Enumerable.Range(0, size.X).Select(i => at + new Cell(i, -1)),
        };
    }

    /// <summary>Whether another piece stands before this one rather than beside or behind it.</summary>
    public bool Faces(Footprint other)
    {
        // From middle to middle, in half cells.
        var (x, y) = (2 * (other.At.X - At.X) + other.Size.X - Size.X, 2 * (other.At.Y - At.Y) + other.Size.Y - Size.Y);
        var (ahead, aside) = View switch { 0 => (-x, y), 1 => (y, x), 2 => (x, y), _ => (-y, x) };
        return ahead > Math.Abs(aside);
    }
}
