namespace Marivel.Game.House;

/// <summary>A room that was bought joins the house.</summary>
public sealed partial class HouseController
{
    public void BuyRoom() => NewRoom.Ask();

    /// <summary>The new room was celebrated: shows the floor that it is on, unless the player looks at the map.</summary>
    public void OnRoomBFDOver()
    {
        // The map shows it when it is left.
        if (Zell.PopUp.IsOpen(MapPopup.Name))
            return;
        ShowFloor(HouseFloorsUnlocked - 1);
        DropIn();
    }
}
