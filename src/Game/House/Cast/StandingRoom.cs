namespace Marivel.Game.House;

/// <summary>The cells of a room on which somebody can still stand.</summary>
internal sealed class StandingRoom(NRoomBase room)
{
    /// <summary>How far apart people are that hide nothing of each other: across the screen, and into its depth.</summary>
    private const float Shoulders = 3, Height = 8;

    /// <summary>Somebody who is hidden so many cells high is hardly seen any more. What stands further away than the last hides nobody.</summary>
    private const float Tall = 2.5f, Farthest = 6;

    /// <summary>The lines of cells between somebody and the viewer, and what it is worth to be seen past them. That counts more than company.</summary>
    private static readonly (Cell First, float Worth)[] sights = [(new(-1, -1), 2), (new(-1, 0), 0.4f), (new(0, -1), 0.4f)];

    private readonly List<Cell> free = room.Grid.GetRandomEmptyTiles(Device.Current.Random), people = [.. room.PeopleAround];

    /// <summary>Those in the rooms next door, too.</summary>
    public IReadOnlyList<Cell> People => people;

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
        people.Select(other => Gap(cell, other)).Append(1).Min() + sights.Sum(sight => sight.Worth * (1 - Math.Min(1, HiddenBehind(cell + sight.First) / Tall)));

    /// <summary>How high the pieces on a cell and further towards the viewer reach up before somebody behind it.</summary>
    private float HiddenBehind(Cell cell)
    {
        var most = 0f;
        for (var far = 0; far < Farthest; far++)
            most = Math.Max(most, room.HeightAt(cell + new Cell(-far, -far)) - far - 0.5f);
        return most;
    }

    private static float Gap(Cell one, Cell other)
    {
        var (x, y) = (one.X - other.X, one.Y - other.Y);
        return Math.Max(Math.Abs(x - y) / Shoulders, Math.Abs(x + y) / Height);
    }
}
