using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>A floor in the lift. The one that the player is on is lit, those without rooms are locked.</summary>
public sealed class ElevatorButton : Button
{
    private readonly int floorIndex;

    public ElevatorButton(int floor)
        : base($"Floor{floor}")
    {
        floorIndex = floor;
        Skin = HousePlates.Knob;
        Width = Height = 152;
        Padding = 0;
        var house = MarivelGameManager.House!;
        var isLocked = floor >= house.HouseFloorsUnlocked;
        Selected = floor == house.CurrentFloor;
        Interactable = !Selected && !isLocked;
        var look = Selected ? Style.Calm : isLocked ? Style.Resting : Style.Plain;
        Add(new Label(FloorLabel.Of(floor), Letters.On(look, isLocked ? 48 : 60)) { OneLine = true, Place = Place.Middle(0, isLocked ? -20 : -5) });
        if (isLocked)
            Add(new Icon("lock", 36) { Place = Place.Bottom(32) });
        Clicked.Add(GoToFloor);
    }

    private void GoToFloor()
    {
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        MarivelGameManager.House!.LoadHouseFloor(floorIndex);
    }
}
