namespace Marivel.Game.House;

/// <summary>The cells of a room on which somebody can still stand.</summary>
internal sealed class StandingRoom(NRoomBase room)
{
    /// <summary>How far apart people are that hide nothing of each other: across the screen, and into its depth.</summary>
    private const float Shoulders = 3, Height = 8;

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
        people.Select(other => Gap(cell, other)).Append(1).Min()
        + (room.IsClear(cell + new Cell(-1, -1)) ? 0.5f : 0)
        + (room.IsClear(cell + new Cell(-2, -2)) ? 0.25f : 0);

    private static float Gap(Cell one, Cell other)
    {
        var (x, y) = (one.X - other.X, one.Y - other.Y);
        return Math.Max(Math.Abs(x - y) / Shoulders, Math.Abs(x + y) / Height);
    }
}
