using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>Which cells of a room are taken, on the floor, under the carpets and on the walls.</summary>
/// <remarks>
/// Walls use the cells of the floor along them: x = max is the right wall, y = max the left one. They share the corner cell there;
/// what the left wall takes of it is noted in the front corner, which no wall reaches.
/// </remarks>
public sealed partial class RoomGrid(Cell max)
{
    private const int ObligatoryEmptySpaces = 3;

    private readonly bool[][,] layers = [.. Enum.GetValues<PlaceableType>().Select(_ => new bool[max.X + 1, max.Y + 1])];

    /// <summary>The last cell of the rooms in the house.</summary>
    public static Cell House { get; } = new(6, 6);

    public Cell Max => max;

    public bool IsInside(Cell cell) => cell.X >= 0 && cell.X <= max.X && cell.Y >= 0 && cell.Y <= max.Y;

    public bool IsFree(PlaceableType layer, Cell cell) => IsInside(cell) && !layers[(int)layer][cell.X, cell.Y];

    public bool Fits(Footprint piece)
    {
        foreach (var cell in piece.Cells)
        {
            if (!IsInside(cell) || !IsFree(piece.Layer, Noted(piece, cell)))
                return false;
        }
        return true;
    }

    public void Take(Footprint piece) => Mark(piece, true);

    public void Free(Footprint piece) => Mark(piece, false);

    /// <summary>Whether a piece would leave people too little floor. The last column and row do not count.</summary>
    /// <param name="itemSize">How many cells the piece takes.</param>
    public bool IsFull(int itemSize)
    {
        var needed = itemSize + ObligatoryEmptySpaces - 1;
        for (var x = 0; x < max.X; x++)
        {
            for (var y = 0; y < max.Y; y++)
            {
                if (IsFree(PlaceableType.Floor, new Cell(x, y)) && --needed <= 0)
                    return false;
            }
        }
        return true;
    }

    /// <summary>The free cells of the floor, column by column in an order of chance.</summary>
    public List<Cell> GetRandomEmptyTiles(Random random)
    {
        var xs = Enumerable.Range(0, max.X + 1).ToArray();
        var ys = Enumerable.Range(0, max.Y + 1).ToArray();
        random.Shuffle(xs);
        random.Shuffle(ys);
        return [.. xs.SelectMany(x => ys.Select(y => new Cell(x, y))).Where(cell => IsFree(PlaceableType.Floor, cell))];
    }

    /// <summary>A free cell beside a piece that is also among the given ones.</summary>
    public Cell? FindNeighbour(Cell at, ICollection<Cell> free)
    {
        foreach (var side in (ReadOnlySpan<Cell>)[new(0, -1), new(-1, 0), new(1, 0), new(0, 1)])
        {
            if (IsFree(PlaceableType.Floor, at + side) && free.Contains(at + side))
                return at + side;
        }
        return null;
    }

    private Cell Noted(Footprint piece, Cell cell) => piece.IsOnLeftWall && cell == max ? default : cell;

    private void Mark(Footprint piece, bool taken)
    {
        foreach (var cell in piece.Cells.Where(IsInside))
        {
            var (x, y) = Noted(piece, cell);
            layers[(int)piece.Layer][x, y] = taken;
        }
    }
}
