using Marivel.Game.Dates;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Debug;

/// <summary>Adds people, which only places for dates have. Whoever has no seat stands on a little stand, which is moved and turned like furniture.</summary>
internal sealed class EventRoomCreatorController : NShowRoomCreator
{
    /// <summary>In the order of the file.</summary>
    private readonly List<PlacedActivity> placedActivities = [];

    /// <summary>Somebody may come to this cell.</summary>
    public Signal<Cell> FloorPicked { get; } = new();

    /// <summary>Those who are in more than one place.</summary>
    public IReadOnlyList<string> Doubles => [.. placedActivities.GroupBy(static each => each.Guest.Who).Where(static each => each.Count() > 1).Select(static each => each.Key)];

    public override void LoadRoom(EventRoomData room)
    {
        base.LoadRoom(room);
        placedActivities.Clear();
        foreach (var guest in room.People)
            Enter(guest);
        ShowPeople();
    }

    public override EventRoomData Write(EventRoomData room) => base.Write(room) with { People = [.. placedActivities.Select(Noted)] };

    public override void ClearRoom(WispSetData set)
    {
        base.ClearRoom(set);
        placedActivities.Clear();
    }

    /// <summary>Who is on a spot of a piece.</summary>
    public PlacedActivity? FindPlaced(PlaceableItemController item, PlaceableItemPivotData pivot) =>
        placedActivities.Find(each => each.Item == item && each.Activity.PivotId == pivot.ControllerName);

    /// <summary>Puts somebody on a free cell.</summary>
    public void SpawnFloorActivity(Cell cell, NActivityData activity)
    {
        Enter(new Guest(Guest.WhoDoes(activity), [cell.X, cell.Y]));
        ShowPeople();
    }

    /// <summary>Seats somebody in place of whoever is there; null leaves the spot free.</summary>
    public void SpawnActivityAtPivot(NActivityData? activity, PlaceableItemController item, PlaceableItemPivotData pivot)
    {
        var before = FindPlaced(item, pivot);
        var place = before is null ? placedActivities.Count : placedActivities.IndexOf(before);
        if (before is not null)
        {
            placedActivities.Remove(before);
            item.AttachedActivities.Remove(before.Activity);
        }
        if (activity is not null)
            Put(new Guest(Guest.WhoDoes(activity), [item.GridCoordinates.X, item.GridCoordinates.Y], item.View), item, pivot, place);
        else if (IsStand(item))
            PutAwaySelected();
        ShowPeople();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!EditingMode || !Pointer.SecondaryWentDown || Pointer.Hit is Control)
            return;
        var at = RoomOrder.CellAt(Pointer.World - Owner.WorldPosition);
        var cell = new Cell((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y));
        if (Grid.IsFree(PlaceableType.Floor, cell))
            FloorPicked.Raise(cell);
    }

    protected override void ItemRemoved(WispItemData item)
    {
        base.ItemRemoved(item);
        placedActivities.RemoveAll(each => !Pieces.Contains(each.Item));
    }

    protected override void ItemRotated(PlaceableItemController piece)
    {
        if (piece.AttachedActivities.Count > 0)
            ShowPeople();
    }

    private static bool IsStand(PlaceableItemController item) => item.ItemData.ID == PlaceableItemData.AnywhereOnTheFloor;

    /// <summary>Takes a seat that covers their cell, as at the place itself, or else a stand.</summary>
    private void Enter(Guest guest)
    {
        foreach (var piece in FloorPlaceables)
        {
            if (guest.SeatOn(piece.ItemData, piece.GridCoordinates, piece.View, piece.AttachedActivities) is not { } seat)
                continue;
            Put(guest, piece, seat, placedActivities.Count);
            return;
        }
        var anywhere = (PlaceableItemData)WispItemsDatabase.GetItemByID(PlaceableItemData.AnywhereOnTheFloor)!;
        var stand = CreatePlaceable(anywhere);
        stand.AllowEditing(true);
        stand.Place(this, Footprint.Of(anywhere, guest.Cell, guest.View));
        Put(guest, stand, anywhere.ActivityPivots[0], placedActivities.Count);
    }

    private void Put(Guest guest, PlaceableItemController item, PlaceableItemPivotData pivot, int place)
    {
        var activity = new PlaceableActivity { ActivityId = guest.Activity(sits: !IsStand(item))?.Id ?? 0, PivotId = pivot.ControllerName, PivotType = pivot.Type };
        item.AttachedActivities.Add(activity);
        placedActivities.Insert(place, new PlacedActivity(item, activity, guest));
    }

    /// <summary>Seats everybody anew.</summary>
    private void ShowPeople()
    {
        Activities.AttachSavedActivities();
        foreach (var (item, activity, guest) in placedActivities)
        {
            if (guest.Pose is not null
                && PoseSet.Find(guest.Pose) is { } pose
                && item.Owner.FindAll<NActorActivityController>().Find(each => each.Data?.Id == activity.ActivityId)?.Owner is Figure figure)
                figure.Pose = pose;
        }
    }

    /// <summary>Somebody as the file names them now. A seat is only named where they wouldn't take it by themselves.</summary>
    private Guest Noted(PlacedActivity placed, int place)
    {
        var (item, activity, guest) = placed;
        var isThere = item.Footprint.Cells.Contains(guest.Cell);
        var now = guest with { At = isThere ? guest.At : [item.GridCoordinates.X, item.GridCoordinates.Y], View = item.View, Seat = null };
        if (IsStand(item))
            return now;
        var before = placedActivities.Take(place).Where(each => each.Item == item).Select(static each => each.Activity).ToList();
        return now.SeatOn(item.ItemData, item.GridCoordinates, item.View, before)?.ControllerName == activity.PivotId ? now : now with { Seat = activity.PivotId };
    }

    internal override ICollection<NActivityData> Choose(IEnumerable<NActivityData> saved) => [.. saved];
}

/// <summary>Somebody on a piece of furniture or on a stand.</summary>
internal sealed record PlacedActivity(PlaceableItemController Item, PlaceableActivity Activity, Guest Guest);
