using Marivel.Game.Shell;

namespace Marivel.Game.House;

/// <summary>The house: the floor that is shown and its four rooms.</summary>
public sealed class HouseController : Component
{
    private const int RoomsOnAFloor = 4;

    /// <summary>Counted from 0.</summary>
    public int CurrentFloor { get; private set; }

    /// <summary>Floors with at least one room.</summary>
    public int HouseFloorsUnlocked => (MarivelGameManager.TotalRooms + RoomsOnAFloor - 1) / RoomsOnAFloor;

    /// <summary>Builds the rooms of the floor from the save.</summary>
    /// <param name="forceNewSeed">Sends everybody somewhere else.</param>
    public void LoadFloorRooms(bool forceNewSeed)
    {
    }

    /// <summary>Puts everybody where they are.</summary>
    public void LoadHouseActivities(int roomToOverridePositionsIn)
    {
    }

    public void FocusOnCurrentRoom()
    {
    }

    public void ToggleRooms(bool show) => Owner.Active = show;
}
