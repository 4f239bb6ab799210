using Marivel.Game.Narrative;
using Marivel.Look;

namespace Marivel.Game.House;

/// <summary>Who is in the house, and where.</summary>
public sealed partial class HouseController
{
    /// <summary>Half a head.</summary>
    private const float Face = 0.28f;

    /// <summary>Whether everybody may be sent somewhere else when their hour is over.</summary>
    public bool AllowsRenewal { get; set; } = true;

    /// <summary>
    /// Whether rooms and people may change now: the player is at home and furnishes nothing, nobody talks, and nothing else has their attention.
    /// Who comes from a window or waits for the last one to close asks that as well.
    /// </summary>
    public bool MayChange =>
        !InEditMode && Zell.PopUp.Away is null && AllowsRenewal && !IStory.IsAnyUnderWay
        && !Scenes.FindAll<IInTheWay>().Exists(static each => each is not CurtainAnimated && each.IsInTheWay);

    /// <summary>Sends everybody somewhere else if their hour is over.</summary>
    /// <param name="forceNewSeed">Also if it isn't.</param>
    public void UpdateActivitiesSave(bool forceNewSeed)
    {
        if (Zell.PopUp.Away is not null)
            return;
        if (forceNewSeed)
            WispActivitiesLoader.ResetLeftTimeForGeneration();
        if (forceNewSeed || TutorialManager.Finished(TutorialKeys.TutorialEnded))
            SavedActivities.Generate();
    }

    /// <summary>Sends everybody somewhere else, and lets some activities be seen in one room whatever the others do.</summary>
    /// <param name="room">Floor × 4 + slot.</param>
    /// <param name="cells">Where each of them stands if it is on the floor, and if possible.</param>
    public void OverrideActivities(IReadOnlyList<NActivityData> activities, int room, IReadOnlyList<Cell>? cells = null)
    {
        WispActivitiesLoader.ResetLeftTimeForGeneration();
        SavedActivities.Generate(activities, room);
        LoadFloorRooms(false);
        LoadHouseActivities(room, activities.Zip(cells ?? []).ToDictionary(static each => each.First.Id, static each => each.Second));
    }

    /// <summary>Puts everybody where they are.</summary>
    /// <param name="roomToOverridePositionsIn">Where cells were asked for; −1 for nowhere.</param>
    /// <param name="cells">Those cells, by the numbers of the activities.</param>
    public void LoadHouseActivities(int roomToOverridePositionsIn, IReadOnlyDictionary<int, Cell>? cells = null)
    {
        if (MarivelGameManager.RoomSavedData is not { } saved)
            return;
        WispActivitiesLoader.HaveActivitiesReloaded = true;
        var rooms = Rooms.Take(FloorRoomsUnlocked).ToArray();
        foreach (var room in rooms)
            room.Activities.AttachSavedActivities(room.RoomId == roomToOverridePositionsIn ? cells : null);
        SavedRooms.SavePeople(rooms);
        foreach (var (activity, room) in AutomaticActivitiesManager.Appear(SavedActivities.FloorsOf(saved), CurrentFloor))
            Rooms[room % HousePlan.RoomsOfFloor].Activities.AttachAutomaticActivityToGrid(activity);
        WispActivitiesLoader.Instance?.LoadNonCharacterActivities([.. rooms.Select(static room => SavedActivities.Of(room.ToLayout()))], saved.NonCharacterOverwrittenActivities);
        ReSelectCurrentRoom();
        After(1, static () => WispActivitiesLoader.HaveActivitiesReloaded = false);
    }

    /// <summary>Lets testers see all litter at once.</summary>
    public void LoadStreetTrash()
    {
        var litter = HouseCast.Draw(HouseCast.FindAllNonCharacterActivities().Where(static activity => activity.DataName.Contains("Tappable_", StringComparison.Ordinal)))
            .ConvertAll(static each => each.Activity);
        foreach (var activity in litter)
        {
            var rules = activity.ExclusionDependencies;
            rules.AppearDateRange = rules.AppearDateRange with { StartDate = NTimeManager.CurrentTime };
            NActivityExclusionsManager.AddForcedActivity(activity);
        }
        OverrideActivities(litter, 0);
    }

    /// <summary>Sends everybody away while the house is being furnished. What they did stays saved.</summary>
    public void DestroyAllActivities()
    {
        WispActivitiesLoader.Instance?.UnloadAllActivities();
        foreach (var room in Rooms)
            room.Activities.Clear();
    }

    /// <summary>Selects the newest room in which nothing hides the main character, if they are hidden where they are and the player has chosen none.</summary>
    private void LookForMainCharacter()
    {
        if (isRoomChosen || !IsHidden(SelectedRoom.Activities.MainCharacter)
            || Rooms.Take(FloorRoomsUnlocked).LastOrDefault(room => !IsHidden(room.Activities.MainCharacter)) is not { } room)
            return;
        CurrentRoom = room.Slot;
        ReSelectCurrentRoom();
    }

    /// <summary>Whether furniture of any room stands before somebody's face.</summary>
    private bool IsHidden(Figure? person)
    {
        if (person is null)
            return false;
        var own = person.FindAbove<PlaceableItemController>();
        var face = person.WorldPosition + person.Crown - new Vector2(0, Face);
        var depth = own?.Depth ?? person.WorldPosition.Y;
        return Rooms.Take(FloorRoomsUnlocked).SelectMany(static room => room.FloorPlaceables).Any(piece => piece != own && piece.Depth < depth && piece.IsSeenAt(face));
    }
}
