namespace Marivel.Game.House;

/// <summary>Going from floor to floor.</summary>
public sealed partial class HouseController
{
    private const float DropHeight = 5;
    private const float DropSeconds = 0.5f;
    private const float LandedAfter = 0.3f;

    private readonly SceneObject ground = new("Ground");
    private Storey storey = null!;
    private Plot[] plots = [];
    private Burst[] houseDust = [];

    private Vector2 FloorPlace => new(0, CurrentFloor > 0 ? Storey.Height : 0);

    /// <summary>Goes to another floor behind the lift's doors.</summary>
    public void LoadHouseFloor(int floor)
    {
        if (floor == CurrentFloor || floor < 0 || floor >= HouseFloorsUnlocked)
            return;
        if (MarivelGameManager.ElevatorCurtain is not { } curtain)
        {
            ShowFloor(floor);
            return;
        }
        curtain.Owner.Active = true;
        curtain.TransitionCurtain(
            () => ShowFloor(floor),
            DropIn);
    }

    /// <summary>Shows a floor at once, also the one that is shown already.</summary>
    public void ShowFloor(int floor)
    {
        CurrentFloor = Math.Clamp(floor, 0, HousePlan.Floors - 1);
        CurrentRoom = InEditMode ? 0 : FloorRoomsUnlocked - 1;
        isRoomChosen = InEditMode;
        LoadFloorRooms(false);
        LoadHouseActivities(-1);
        LookForMainCharacter();
        if (!InEditMode)
            FocusOnCurrentRoom();
        Land();
    }

    private void DropIn()
    {
        if (InEditMode)
            return;
        roomsContainer.StopTweens();
        roomsContainer.Position = FloorPlace + new Vector2(0, DropHeight);
        roomsContainer.MoveTo(FloorPlace, DropSeconds).Ease(Ease.OutBounce);
        After(LandedAfter, () =>
        {
            foreach (var dust in houseDust)
                dust.Play();
        });
    }

    /// <summary>The rooms are where they stay, even if they were still dropping in.</summary>
    private void Land()
    {
        roomsContainer.StopTweens();
        roomsContainer.Position = ground.Position = FloorPlace;
    }

    private void BuildExterior()
    {
        building.Add(storey = new Storey(Outside) { Order = -10, Active = false });
        plots = [.. Enumerable.Range(1, HousePlan.RoomsOfFloor - 1).Select(slot => new Plot(slot, Outside) { Position = HousePlan.PlaceOf(slot), Order = -5 })];
        foreach (var plot in plots)
            ground.Add(plot);
        houseDust =
        [
            .. new[] { (0f, 0f), (7f, 0f), (14f, 0f), (0f, 7f), (0f, 14f) }.Select(static corner => new Burst(Puff.Picture, "Dust")
            {
                Position = RoomOrder.Place(corner.Item1, corner.Item2),
                Order = 10,
                Count = 14,
                Width = 1.2f,
                Speed = 1.4f,
                Fall = -0.4f,
                Size = (1.5f, 3),
            }),
        ];
        foreach (var dust in houseDust)
            ground.Add(dust);
        building.Add(ground);
    }
}
