namespace Marivel.Game.House;

/// <summary>The cells of a room on which somebody can still stand.</summary>
internal sealed class StandingRoom(NRoomBase room)
{
    /// <summary>How far apart people are that hide nothing of each other: across the screen, and into its depth.</summary>
    private const float Shoulders = 3, Height = 8;

    /// <summary>Cells between somebody and the viewer, how high a piece there must be to hide them, and how much that hides. It counts more than company.</summary>
    private static readonly (Cell Step, float Height, float Weight)[] before =
        [(new(-1, -1), 0, 0.8f), (new(-2, -2), 0, 0.4f), (new(-1, 0), 0, 0.2f), (new(0, -1), 0, 0.2f), (new(-3, -3), 3, 0.4f), (new(-4, -4), 4, 0.4f), (new(-5, -5), 5, 0.4f)];

    private readonly List<Cell> free = room.Grid.GetRandomEmptyTiles(Device.Current.Random), people = [];

    public bool IsFree(Cell cell) => free.Contains(cell);

    /// <summary>Somebody is there.</summary>
    public void Take(Cell cell)
    {
        free.Remove(cell);
        people.Add(cell);
    }

    /// <summary>Takes a cell where somebody is seen well and hides nobody; null when the room is full.</summary>
    public Cell? TakeAny()
    {
        if (free.Count == 0)
            return null;
        var cell = free.MaxBy(Quality);
        Take(cell);
        return cell;
    }

    /// <summary>Takes a free cell beside one.</summary>
    public Cell? TakeNeighbour(Cell at)
    {
        var neighbour = room.Grid.FindNeighbour(at, free);
        if (neighbour is { } cell)
            Take(cell);
        return neighbour;
    }

    private float Quality(Cell cell) =>
        people.Select(other => Gap(cell, other)).Append(1).Min() + before.Where(each => room.HeightAt(cell + each.Step) <= each.Height).Sum(static each => each.Weight);

    private static float Gap(Cell one, Cell other)
    {
        var (x, y) = (one.X - other.X, one.Y - other.Y);
        return Math.Max(Math.Abs(x - y) / Shoulders, Math.Abs(x + y) / Height);
    }
}
