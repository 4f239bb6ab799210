using Marivel.Game.Dialogue;
using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.House;

/// <summary>Furnishes the rooms of the house, one at a time. Closing it, or the game, keeps what was done; the back key asks.</summary>
public sealed partial class EditModePopup : BaseInventoryPopup
{
    public const string Name = "EditModePopUp";

    private const string NoRoomFlowchart = "Room_Full";

    /// <summary>Reference units of the screen for one of the house, at which a room just fits beside the shelf.</summary>
    private const float Zoom = 158;

    private const float NewFloorSeconds = 0.25f, DraftSeconds = 10;

    /// <summary>From the room's front corner to the middle of the screen, so that the shelf covers nothing.</summary>
    private static readonly Vector2 aim = new(1.68f, 2.97f);

    private static readonly Vector2 middleOfFloor = RoomOrder.Place(3.5f, 3.5f);

    private Delay? finishingFloor;
    private Vector2 fittedScreen;
    private bool cycleInProgress;

    public override Surroundings? Surroundings { get; init; } = new() { Bars = Bars.None, Backdrop = "EditModeBackground", Middle = 275 };

    public override bool HoldsUnsaved => RoomEditable is { IsDirty: true };

    private static HouseController House => MarivelGameManager.House!;

    private static bool TutorialFinished => TutorialManager.Finished(TutorialKeys.TutorialEnded);

    /// <summary>Lets the player furnish the selected room, at once with this piece if there is one.</summary>
    public static void OpenWith(WispItemData? piece)
    {
        if (Zell.PopUp.IsPopupEnabled(Name))
            return;
        Zell.PopUp.Open<EditModePopup>(Name, prepare: editMode =>
        {
            editMode.SetOnAccept(null);
            editMode.SetonClose(editMode.Accept);
            if (piece is not null)
                editMode.SetOpenCloseCallbacks(Spawn, null);

            void Spawn()
            {
                if (piece is PlaceableItemData placeable)
                    House.SelectedRoom.SpawnPlaceableOnGrid(placeable);
                else
                    House.SelectedRoom.ChangeMaterial((MaterialItemData)piece);
                editMode.SwitchLayerMode(LayerOf(piece));
            }
        });
    }

    /// <summary>Zooms to a part of the way between near and far.</summary>
    public void ZoomSlider(float amount) => MarivelGameManager.Camera?.PercentageZoom(amount, overrideZoom: true);

    /// <summary>Keeps what was done and leaves.</summary>
    public void Accept() => OnAcceptButton();

    public override void OnAcceptButton()
    {
        base.OnAcceptButton();
        MarivelGameManager.CancelReload();
        RoomEditable?.DeselectPlaceable();
        if (RoomEditable is { IsDirty: true })
            SaveAndClose();
        else
            CloseWithoutSaving();
    }

    /// <summary>Nobody loses a new arrangement by a slip, nor what they are just carrying. The question is left first.</summary>
    public override void OnBackKey()
    {
        RoomEditable?.DeselectPlaceable();
        if (Question.Active)
            Question.Active = false;
        else if (TutorialFinished && HoldsUnsaved)
            PopupScreen.Ask(Question);
        else
            base.OnBackKey();
    }

    public override void SaveAndClose()
    {
        base.SaveAndClose();
        SaveRoom();
        RoomEditable?.EnableEditMode(false);
        Controller?.PopNavigationItem();
    }

    public override void Open()
    {
        if (MarivelGameManager.ShowroomDisplay is { } showroom)
            showroom.Owner.Active = false;
        RoomEditable = House.SelectedRoom;
        House.InEditMode = true;
        House.DestroyAllActivities();
        base.Open();
        Furnish(House.SelectedRoom);
        // New players are told what to do with each piece.
        foreach (var control in (ReadOnlySpan<Control>)[Shelf, CloseButton!, ResetRoomButton, AcceptButton!])
            control.Active = TutorialFinished;
    }

    public override void Close()
    {
        Question.Active = false;
        finishingFloor?.Cancel();
        cycleInProgress = false;
        base.Close();
        MarivelGameManager.CancelReload();
        RoomEditable?.EnableEditMode(false);
        RoomDraft.Drop();
        House.InEditMode = false;
        House.FocusOnCurrentRoom();
        House.LoadFloorRooms(false);
        House.LoadHouseActivities(-1);
    }

    public override void UpdateCurrentSelection(PlaceableItemController? item)
    {
        base.UpdateCurrentSelection(item);
        PlaceableEditButtons.Rotate.Active = NRoomEditable.CanTurn && item is { ItemData.Type: not PlaceableType.Wall };
        PlaceableEditButtons.Delete.Active = TutorialFinished;
        ResetRoomButton.Interactable = TutorialFinished && RoomEditable is { IsRoomEmpty: false };
    }

    public override void DeletePlaceable()
    {
        if (TutorialFinished)
            base.DeletePlaceable();
    }

    /// <summary>Asks whether the whole room shall be emptied.</summary>
    public void AskToDeleteConfirmation()
    {
        if (Controller?.GetPopup<MVConfirmationPopup>("MVConfirmationPopup") is not { } question)
            return;
        question.SetTexts(L("EditPopup_ResetAll_Title"), L("EditPopup_ResetAll"), MVConfirmationPopup.UsualText, MVConfirmationPopup.UsualText);
        question.SetonClose(Controller.PopPresentedNavigationItem);
        question.SetOnAccept(() =>
        {
            if (TutorialFinished)
                RoomEditable?.RemoveAllPlaceables();
            LoadPageItems();
            Controller.PopPresentedNavigationItem();
        });
        Controller.PresentNavigationItem(question);
    }

    /// <summary>Goes on with another room of the floor; this one is saved.</summary>
    public void SwitchRoom(int slot)
    {
        if (cycleInProgress)
            return;
        LeaveRoom();
        House.SelectRoomById(slot);
        Furnish(House.SelectedRoom);
        MoveCameraToEdit();
    }

    /// <summary>Goes on with the first room of the floor above or below; this one is saved.</summary>
    public void SwitchFloor(bool goUp)
    {
        var floor = House.CurrentFloor + (goUp ? 1 : -1);
        if (cycleInProgress || floor < 0 || floor >= House.HouseFloorsUnlocked)
            return;
        cycleInProgress = true;
        LeaveRoom();
        House.ShowFloor(floor);
        House.DestroyAllActivities();
        // Pieces that no longer fit went back into the stock just now.
        Init();
        finishingFloor = After(NewFloorSeconds, () =>
        {
            cycleInProgress = false;
            Furnish(House.SelectedRoom);
            MoveCameraToEdit();
        });
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        Every(DraftSeconds, KeepDraft);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        NRoomController.OnSelectionUpdated.Add(UpdateCurrentSelection);
        NRoomController.OnRoomFullAlert.Add(ShowFullRoomAlert);
        WispCameraController.OverrideZoomInPopup = true;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        NRoomController.OnSelectionUpdated.Remove(UpdateCurrentSelection);
        NRoomController.OnRoomFullAlert.Remove(ShowFullRoomAlert);
        WispCameraController.OverrideZoomInPopup = false;
    }

    /// <summary>The room fits windows of any shape.</summary>
    protected override void OnLateFrame()
    {
        if (fittedScreen != Screen.Size && !cycleInProgress)
            MoveCameraToEdit();
        // An empty shelf says itself what to do.
        Hint.Active = TutorialFinished && RoomEditable is { IsRoomEmpty: true } && !Shelf.Empty.Active;
        Hint.WorldPosition = House.SelectedRoom.Owner.WorldPosition + middleOfFloor;
        base.OnLateFrame();
    }

    /// <summary>Whoever closes the whole game has closed this, too.</summary>
    protected override void OnQuit() => LeaveRoom();

    protected override void MoveCameraToEdit()
    {
        if (RoomEditable is null || MarivelGameManager.Camera is not { } camera)
            return;
        var aside = !TutorialFinished ? aim with { X = 0 } : Screen.RightToLeft ? aim : aim with { X = -aim.X };
        fittedScreen = Screen.Size;
        camera.FocusTarget(
            RoomEditable.Owner.WorldPosition + aside,
            zoomOut: true,
            locksCamera: true,
            useFocusedLimits: true,
            overrideZoom: true,
            size: fittedScreen.Y / (2 * Zoom));
    }

    /// <summary>Left and right trade places where one reads from right to left; the rooms don't.</summary>
    private static int? LeadsTo(int arrow) => HousePlan.Next(House.CurrentRoom, Screen.RightToLeft ? arrow ^ 1 : arrow, House.FloorRoomsUnlocked);

    private void Furnish(NRoomController room)
    {
        RoomEditable = room;
        // Whatever was shown: what is saved later is what was there, and what the player has made of it.
        room.LoadLayout(House.CurrentFloor * HousePlan.RoomsOfFloor + room.Slot);
        room.EnableEditMode(true);
        SetButtonsRoom(room);
        UpdateCurrentSelection(null);
        for (var i = 0; i < Arrows.Count; i++)
            Arrows[i].Active = LeadsTo(i) is not null;
        FloorNavigation.Active = House.HouseFloorsUnlocked > 1;
        FloorTxt.Text = FloorLabel.Of(House.CurrentFloor);
        FloorTopArrow.Interactable = House.CurrentFloor < House.HouseFloorsUnlocked - 1;
        FloorBottomArrow.Interactable = House.CurrentFloor > 0;
        LoadPageItems();
    }

    private void LeaveRoom()
    {
        RoomEditable?.DeselectPlaceable();
        if (RoomEditable is { IsDirty: true })
        {
            SaveRoom();
            UserInventoryController.SaveFromEdit();
        }
        RoomEditable?.EnableEditMode(false);
    }

    private void SaveRoom()
    {
        RoomEditable?.ReassignRoomActivities();
        (RoomEditable as NRoomController)?.SaveLayout();
        RoomDraft.Drop();
    }

    /// <summary>The first day has rooms of its own to begin with.</summary>
    private void KeepDraft()
    {
        if (TutorialFinished && RoomEditable is NRoomController { IsDirty: true, PlaceableGrabbed: false } room)
            RoomDraft.Keep(room);
    }

    private void ShowFullRoomAlert()
    {
        if (NarrativeAssets.GetActiveFlowchart(NoRoomFlowchart) is { } flowchart)
            NarrativeAssets.StartDialogue(flowchart, "Start");
    }
}
