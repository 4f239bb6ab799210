using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>The house: the floor that is shown and its four rooms.</summary>
public sealed partial class HouseController : Component
{
    private const float FirstDayView = 0.85f;

    /// <summary>Seconds until somebody who wakes or falls asleep reaches the switch.</summary>
    private const float SwitchSeconds = 1;

    private readonly SceneObject building = new("Building");
    private readonly Group roomsContainer = new("Rooms");
    private Tween? leaving;

    /// <summary>The frame in which the rooms came back from behind a window.</summary>
    private int cameBack;

    /// <summary>By the player, who finds the same one selected until they go to another floor.</summary>
    private bool isRoomChosen;

    /// <summary>The garden and street around it, whose light falls on its outside.</summary>
    public required Outside Outside { get; init; }

    /// <summary>Closes while everybody changes places.</summary>
    public CurtainAnimated? ReloadCurtain { get; init; }

    /// <summary>The lift's doors.</summary>
    public CurtainAnimated? LiftCurtain { get; init; }

    /// <summary>By their slots on the floor.</summary>
    public IReadOnlyList<NRoomController> Rooms { get; private set; } = [];

    /// <summary>Counted from 0.</summary>
    public int CurrentFloor { get; private set; }

    /// <summary>The slot of the selected room.</summary>
    public int CurrentRoom { get; private set; }

    /// <summary>Floors with at least one room.</summary>
    public int HouseFloorsUnlocked => HousePlan.FloorsWith(MarivelGameManager.TotalRooms);

    public int FloorRoomsUnlocked => HousePlan.RoomsOn(CurrentFloor, MarivelGameManager.TotalRooms);

    public NRoomController SelectedRoom => Rooms[Math.Clamp(CurrentRoom, 0, Rooms.Count - 1)];

    /// <summary>A room is being furnished: it is seen alone.</summary>
    public bool InEditMode
    {
        get;
        set
        {
            field = value;
            isRoomChosen |= value;
            Land();
            ReSelectCurrentRoom();
            ToggleRooms(building.Active);
        }
    }

    /// <summary>What leaves when something else takes its place.</summary>
    private Group?[] Parts => [roomsContainer, storey, Outside.BehindRooms, Outside.Foreground, WispActivitiesLoader.ActivitiesRoot as Group, .. plots];

    /// <summary>Builds the rooms of the floor from the save.</summary>
    /// <param name="forceNewSeed">Sends everybody somewhere else.</param>
    public void LoadFloorRooms(bool forceNewSeed)
    {
        UpdateActivitiesSave(forceNewSeed);
        foreach (var room in Rooms)
        {
            if (room.Slot < FloorRoomsUnlocked)
                room.LoadLayout(IdOf(room));
            else
                room.Activities.Clear();
        }
        ReSelectCurrentRoom();
    }

    /// <summary>Shows the floor as it is by now, with everybody in it.</summary>
    /// <inheritdoc cref="LoadFloorRooms"/>
    public void ShowAnew(bool forceNewSeed = false)
    {
        LoadFloorRooms(forceNewSeed);
        LoadHouseActivities(-1);
        LookForMainCharacter();
        FocusOnCurrentRoom();
    }

    public void SelectRoom(NRoomController room) => SelectRoomById(room.Slot);

    public void SelectRoomById(int slot)
    {
        CurrentRoom = slot;
        isRoomChosen = true;
        ReSelectCurrentRoom();
    }

    public void ReSelectCurrentRoom()
    {
        var unlocked = FloorRoomsUnlocked;
        // A room that was bought a moment ago is seen with the others.
        foreach (var room in Rooms.Where(room => room.Slot < unlocked && room.RoomId != IdOf(room)))
            room.LoadLayout(IdOf(room));
        storey.Active = CurrentFloor > 0 && !InEditMode;
        foreach (var plot in plots)
            plot.Active = plot.Slot >= unlocked && !InEditMode;
        foreach (var room in Rooms)
        {
            room.Owner.Active = room.Slot < unlocked && (!InEditMode || room == SelectedRoom);
            room.SelectRoom(room == SelectedRoom, unlocked);
        }
        Light();
    }

    /// <summary>Selects the next room of the floor or the one before, round and round.</summary>
    public void CycleRooms(bool forward) => SelectRoomById((CurrentRoom + (forward ? 1 : FloorRoomsUnlocked - 1)) % FloorRoomsUnlocked);

    /// <summary>Brings the whole floor into view.</summary>
    public void FocusOnCurrentRoom()
    {
        var (middle, size) = HousePlan.ViewOf(FloorRoomsUnlocked);
        // The first day is about this one room.
        var isFirstDay = !TutorialManager.Finished(TutorialKeys.TutorialEnded);
        MarivelGameManager.Camera?.FocusTarget(
            Owner.WorldPosition + FloorPlace + middle, zoomOut: true, locksCamera: isFirstDay, useFocusedLimits: true, overrideZoom: true, isFirstDay ? size * FirstDayView : size);
    }

    /// <summary>Shows or hides the rooms, everybody in them, and what stands around them. Nobody passes by while a room is furnished.</summary>
    public void ToggleRooms(bool show)
    {
        building.Active = show;
        WispActivitiesLoader.ActivitiesRoot?.Active = show && !InEditMode;
    }

    protected override void OnEnable()
    {
        Zell.PopUp.OnSurroundingsChanged.Add(Fit);
        Fit(Zell.PopUp.Around);
    }

    protected override void OnDisable() => Zell.PopUp.OnSurroundingsChanged.Remove(Fit);

    protected override void OnCreate()
    {
        RoomDraft.TakeUp();
        Owner.Add(building);
        building.Add(roomsContainer);
        BuildExterior();
        Rooms = [.. Enumerable.Range(0, HousePlan.RoomsOfFloor).Select(MakeRoom)];
        CurrentRoom = FloorRoomsUnlocked - 1;
        Outside.Lit.Add(Light);
        Every(SwitchSeconds, Light);
        Light();
    }

    private int IdOf(NRoomController room) => room.Slot + HousePlan.RoomsOfFloor * CurrentFloor;

    /// <summary>There is light where somebody is up. Whoever furnishes sees true colours at night too.</summary>
    private void Light()
    {
        foreach (var room in Rooms)
        {
            var isLit = room.Activities.IsSomebodyUp;
            room.ShowLight(InEditMode ? SKColors.White : Outside.Indoors(isLit), isLit);
        }
        Outside.IsDoorLit = Rooms.Count > 0 && Rooms[0].Activities.IsSomebodyUp && CurrentFloor == 0 && !InEditMode;
        Outside.MoonHeight = HousePlan.MoonOver(FloorRoomsUnlocked);
    }

    /// <summary>What stands around the house is there from the first gift box on.</summary>
    private static bool IsWorldKnown => TutorialManager.Finished(TutorialKeys.BedPlacement) || TutorialManager.Finished(TutorialKeys.TutorialEnded);

    private void Fit(Surroundings around)
    {
        leaving?.Stop();
        Fade(1);
        // What takes its place needs a moment to come. Until then the house is seen, but no longer touched.
        var isLeaving = !around.House;
        foreach (var part in Parts)
            part?.Touchable = !isLeaving;
        if (!isLeaving && !building.Active)
            cameBack = Time.Frame;
        // Where one window with a backdrop follows another, nobody has seen the house in between: fading now, it would flash.
        var isUnseen = cameBack == Time.Frame && around.Backdrop is not null && One.Of<BackgroundLayoutController>() is { Container: { IsActive: true, Opacity: 1 } };
        if (!isLeaving || isUnseen)
        {
            Show(around);
            return;
        }
        // A backdrop comes behind the house. Without one the window itself must hide it, or the empty plot would be seen.
        Easing ease = around.Backdrop is null ? Ease.InExpo : Ease.OutExpo;
        leaving = Owner.Count(1, 0, BackgroundLayoutController.AppearSeconds, Fade).Ease(ease).Then(() => Show(around));
    }

    private void Show(Surroundings around)
    {
        ToggleRooms(around.House);
        Outside.BehindRooms.Active = around is { House: true, Backdrop: null };
        Outside.Foreground.Active = Outside.BehindRooms.Active && IsWorldKnown;
    }

    private void Fade(float opacity)
    {
        foreach (var part in Parts)
            part?.Opacity = opacity;
    }

    private NRoomController MakeRoom(int slot)
    {
        var room = new NRoomController(slot);
        roomsContainer.Add(new Group($"Room{slot}") { Position = HousePlan.PlaceOf(slot), Order = HousePlan.OrderOf(slot) }.With(room));
        return room;
    }
}
