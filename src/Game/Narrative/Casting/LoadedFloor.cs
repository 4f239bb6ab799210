using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Narrative;

/// <summary>A floor of the house that is to be filled with life.</summary>
public sealed record LoadedFloor(IReadOnlyList<LoadedRoom> LoadedRooms);

/// <summary>A room that is to be filled with life, and then who is in it.</summary>
/// <param name="roomID">Floor × 4 + slot.</param>
/// <param name="loadedItems">The furniture, also that which only has to be there.</param>
/// <param name="activitiesToOverwrite">What must be seen in this room.</param>
public sealed class LoadedRoom(int roomID, IReadOnlyList<LoadedItem> loadedItems, IReadOnlyList<NActivityData>? activitiesToOverwrite = null)
{
    public int RoomID => roomID;

    public IReadOnlyList<LoadedItem> LoadedItems => loadedItems;

    public IReadOnlyList<NActivityData> ActivitiesToOverwrite => activitiesToOverwrite ?? [];

    public bool HasActivitiesToOverwrite => ActivitiesToOverwrite.Count > 0;

    /// <summary>How many more pets find a place here.</summary>
    public int PetAvailabilityCount { get; internal set; }

    /// <summary>The couple shares a piece of furniture here.</summary>
    public bool CanCoupleBeTogether { get; internal set; }

    /// <summary>The partner is in one room of a floor only.</summary>
    public bool CanPartnerBe { get; internal set; }

    public IReadOnlyList<FilteredItemActivity> FilteredItemActivities { get; internal set; } = [];

    public IReadOnlyList<NActivityData> FilteredFloorActivities { get; internal set; } = [];

    /// <summary>Which of the player's pets does what.</summary>
    public IReadOnlyDictionary<PetActivityData, PetStoredData> MatchedPetActivities { get; internal set; } = new Dictionary<PetActivityData, PetStoredData>();
}

/// <summary>A piece of furniture in a room. Each copy is one of its own.</summary>
/// <param name="present">Who is on it until now, by the names of its pivots.</param>
public sealed class LoadedItem(PlaceableItemData data, ILookup<string, NActivityData>? present = null)
{
    public PlaceableItemData Data => data;

    /// <summary>Whether somebody has settled there for the night.</summary>
    internal bool IsTakenBy(string person, PlaceableItemPivotData pivot) =>
        present?[pivot.ControllerName].OfType<CharacterActorActivityData>().Any(activity => activity.HasZellCharacter(person) && IsForTheNight(activity)) == true;

    private static bool IsForTheNight(CharacterActorActivityData activity) =>
        activity.Tags.Contains(ActivityTag.Bed) || (activity.ExclusionDependencies.ComesFirst && activity.ExclusionDependencies.IsUnlocked());
}
