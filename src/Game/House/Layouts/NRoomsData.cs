namespace Marivel.Game.House;

/// <summary>All rooms of the house as they are saved. A room's place in the list is its floor × 4 + its slot there.</summary>
public sealed class NRoomsData
{
    public List<NRoomLayout> Layouts { get; set; } = [];

    /// <summary>Activities without a character that were last forced into a room.</summary>
    public List<int> NonCharacterOverwrittenActivities { get; set; } = [];

    public void ClearActivities() => Layouts.ForEach(layout => layout.ClearActivities());
}
