using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>Where pieces go.</summary>
public sealed partial class RoomGrid
{
    /// <summary>
    /// Where a new piece goes: as near to the middle as possible, and turned if it fits in no other way, or on the left wall before the right one.
    /// Null when the room is full.
    /// </summary>
    public Footprint? FindPlace(PlaceableItemData item)
    {
        if (item.Type == PlaceableType.Floor && IsFull(item.Size.X * item.Size.Y))
            return null;
        // In both views the face is seen.
        var places = item.Type == PlaceableType.Wall ? AlongWalls(item) : new[] { 0, 3 }.SelectMany(view => Spiral().Select(cell => Footprint.Of(item, cell, view)));
        foreach (var place in places)
        {
            if (Fits(place))
                return place;
        }
        return null;
    }

    /// <summary>Where a piece is after a tap: turned by 90 degrees, or by 180 where that does not fit. Its own cells must be free meanwhile.</summary>
    public Footprint Turn(PlaceableItemData item, Footprint standing)
    {
        if (item.Type == PlaceableType.Wall)
            return standing;
        var view = PieceView.Next(standing.View);
        if (item.Size.X == item.Size.Y)
            return standing with { View = view };
        var turned = Footprint.Of(item, standing.At + PieceView.TurnOffset(view, item.Size), view);
        return Fits(turned) ? turned : standing with { View = PieceView.Next(view) };
    }

    /// <summary>The place nearest to the pointer that lies inside the room, and for a wall piece on its wall. It may be taken.</summary>
    public Footprint Follow(Footprint held, Cell pointed)
    {
        var lowest = held switch
        {
            { IsOnLeftWall: true } => new Cell(0, Max.Y),
            { Layer: PlaceableType.Wall } => new Cell(Max.X, 0),
            _ => default,
        };
        return held with
        {
            At = new Cell(
                Math.Min(Max.X - held.Size.X + 1, Math.Max(lowest.X, pointed.X)),
                Math.Min(Max.Y - held.Size.Y + 1, Math.Max(lowest.Y, pointed.Y))),
        };
    }

    private IEnumerable<Footprint> AlongWalls(PlaceableItemData item) =>
    [
        .. Enumerable.Range(0, Max.X + 1).Select(x => Footprint.Of(item, new Cell(x, Max.Y), PieceView.OnLeftWall)),
        .. Enumerable.Range(0, Max.Y + 1).Select(y => Footprint.Of(item, new Cell(Max.X, Max.Y - y), PieceView.OnRightWall)),
    ];

    /// <summary>From the middle outwards; some of the cells lie outside.</summary>
    private IEnumerable<Cell> Spiral()
    {
        Cell[] steps = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];
        var cell = new Cell(Max.X / 2, Max.Y / 2);
        var direction = 0;
        for (var ring = 1; ring <= Max.X; ring++)
        {
            for (var leg = ring >= Max.Y ? 3 : 2; leg > 0; leg--)
            {
                for (var step = 0; step < ring; step++)
                {
                    yield return cell;
                    cell += steps[direction];
                }
                direction = (direction + 1) % steps.Length;
            }
        }
        yield return new Cell(0, Max.Y);
    }
}
