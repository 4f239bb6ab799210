using Marivel.Game.Dialogue;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look.People;

namespace Marivel.Game.House;

/// <summary>Puts people and pets where their saved activities take place: on cells of the floor, on furniture and beside it.</summary>
public sealed class RoomActivities(NRoomBase room)
{
    /// <summary>Brought along by those who sit down where there is no seat.</summary>
    private const string Chair = "honey-chair";

    private readonly List<SceneObject> present = [];

    /// <summary>The main character, if they are here.</summary>
    public SceneObject? MainCharacterActivity { get; private set; }

    public IEnumerable<NActivityController> Controllers => present.Where(static each => each.IsAlive).Select(static each => each.Get<NActivityController>()).OfType<NActivityController>();

    /// <summary>Sends everybody away. What they did stays saved.</summary>
    public void Clear()
    {
        foreach (var each in present.Where(static each => each.IsAlive))
            each.Destroy();
        present.Clear();
        MainCharacterActivity = null;
    }

    /// <summary>Fills the room. Those on the floor who have no cell yet are given one, which is theirs from now on.</summary>
    /// <param name="made">Those who are here already; nobody else comes. All are made if null.</param>
    /// <param name="preferred">Cells that were asked for; each is for one who still needs one.</param>
    public void AttachSavedActivities(IReadOnlyDictionary<NActivityData, NActivityController>? made = null, IEnumerable<Cell>? preferred = null)
    {
        Clear();
        var free = room.Grid.GetRandomEmptyTiles(Device.Current.Random);
        var wishes = new Queue<Cell>(preferred ?? []);
        foreach (var saved in room.FloorActivities)
        {
            if (NActivityDatabase.GetActivityById(saved.ActivityId) is not { } activity)
            {
                Log.Warning($"There is no activity {saved.ActivityId}.");
                continue;
            }
            if (saved.Coordinates is { X: < 0 } or { Y: < 0 })
            {
                if (free.Count == 0)
                {
                    Log.Error($"<color=lime>No available space for activity {saved.ActivityId}</color>");
                    continue;
                }
                saved.Coordinates = wishes.TryDequeue(out var wish) && free.Contains(wish) ? wish : free[0];
            }
            free.Remove(saved.Coordinates);
            if (Take(activity, saved.PetID, made) is { } controller)
                AttachToGrid(controller, saved.Coordinates, saved.View);
        }
        foreach (var piece in room.FloorPlaceables)
        {
            foreach (var saved in piece.AttachedActivities)
            {
                if (NActivityDatabase.GetActivityById(saved.ActivityId) is { } activity && Take(activity, saved.PetConfig.PetId, made) is { } controller)
                    AttachToPiece(controller, piece, saved, free);
            }
        }
    }

    /// <summary>Puts somebody on any free cell; it is not remembered.</summary>
    public void AttachAutomaticActivityToGrid(NActivityController controller)
    {
        var free = room.Grid.GetRandomEmptyTiles(Device.Current.Random);
        free.RemoveAll(cell => room.FloorActivities.Exists(saved => saved.Coordinates == cell));
        if (free.Count > 0)
            AttachToGrid(controller, free[0], -1);
    }

    private static NActivityController? Take(NActivityData activity, string petId, IReadOnlyDictionary<NActivityData, NActivityController>? made)
    {
        var controller = made is null ? ActivityTemplates.Make(activity) : made.GetValueOrDefault(activity);
        if (controller is NWispActorPetActivityController animal && PetStoreHelper.FindPetByID(petId) is { } pet)
            animal.SetPetData(pet);
        return controller;
    }

    /// <param name="view">As that of furniture; −1 for any.</param>
    private void AttachToGrid(NActivityController controller, Cell cell, int view)
    {
        var puppet = (Puppet)controller.Owner;
        puppet.Position = RoomOrder.Place(cell.X + 0.5f, cell.Y + 0.5f);
        puppet.Order = room.Grid.SortingValue(cell);
        puppet.Facing = Facings.Of(view < 0 ? Device.Current.Random.Next(4) : view);
        Enter(controller, room.ParentOf(default));
    }

    private void AttachToPiece(NActivityController controller, PlaceableItemController piece, PlaceableActivity saved, List<Cell> free)
    {
        if (saved.PivotType == PlaceableItemPivotType.Placeable && piece.SeatOf(saved.PivotId) is { } seat)
        {
            Enter(controller, seat);
            ((Puppet)controller.Owner).Sit(seat);
            return;
        }
        if (Beside(piece, free) is not { } cell)
        {
            Log.Error($"<color=lime>No available space for activity {saved.ActivityId}</color>");
            controller.Owner.Destroy();
            return;
        }
        free.Remove(cell);
        var view = Towards(piece.Footprint, cell);
        AttachToGrid(controller, cell, view);
        if (controller.Owner is Figure { Pose.On: Rest.Seat } sitting)
            BringChair(sitting, cell, view);
    }

    private void BringChair(Figure sitting, Cell cell, int view)
    {
        var chair = new Furnishing(Chair, view);
        foreach (var strip in chair.Strips)
            strip.Touchable = false;
        room.ParentOf(default).Add(chair);
        chair.Put(cell.X, cell.Y);
        present.Add(chair);
        sitting.Sit(chair.Seats[0]);
    }

    private void Enter(NActivityController controller, SceneObject place)
    {
        place.Add(controller.Owner);
        present.Add(controller.Owner);
        if (controller is not NWispActorActivityController actor)
            return;
        actor.LoadVisualData();
        if (actor.CharacterName == GivenNames.MainCharacter)
            MainCharacterActivity = actor.Owner;
    }

    /// <summary>A free cell, at best on the side to which the piece shows its front.</summary>
    private Cell? Beside(PlaceableItemController piece, List<Cell> free)
    {
        var (at, size) = (piece.Footprint.At, piece.Footprint.Size);
        var before = piece.View switch
        {
            0 => Enumerable.Range(0, size.Y).Select(i => at + new Cell(-1, i)),
            1 => Enumerable.Range(0, size.X).Select(i => at + new Cell(i, size.Y)),
            2 => Enumerable.Range(0, size.Y).Select(i => at + new Cell(size.X, i)),
            _ => Enumerable.Range(0, size.X).Select(i => at + new Cell(i, -1)),
        };
        foreach (var cell in before)
        {
            if (free.Contains(cell))
                return cell;
        }
        return room.Grid.FindNeighbour(at, free);
    }

    /// <summary>The view in which somebody on a cell looks at a piece.</summary>
    private static int Towards(Footprint piece, Cell cell) =>
        cell.X < piece.At.X ? 2 : cell.Y < piece.At.Y ? 1 : cell.X >= piece.At.X + piece.Size.X ? 0 : 3;
}
