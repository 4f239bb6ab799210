using Marivel.Game.Dates;
using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Debug;

/// <summary>Opens, clears and saves the rooms that are furnished by hand. Whatever goes wrong is said in the window.</summary>
internal sealed class EventRoomCreatorUIController : Component
{
    private RoomFile file = new(RoomFile.Showrooms, "");
    private RoomText text = RoomText.New(isDate: false);
    private Control? sheet;

    public required EventRoomCreatorController RoomController { get; init; }

    public required EventRoomCreatorPopup EventRoomCreatorPopup { get; init; }

    public EventRoomCreatorRoomsDropdown RoomsDropdown { get; } = new();

    public ItemPivotsPopup ItemPivotsPopup { get; } = new();

    /// <summary>Says what was done, or why not.</summary>
    public Label Result { get; } = Tool.Say();

    private EventRoomCreatorSetsDropdown SetsDropdown => EventRoomCreatorPopup.SetsDropdown;

    private bool IsChanged => text.With(RoomController.Write(text.Room)) != text.ToString();

    public void OnNewButtonPress(bool isDate) =>
        Leave(() => Load(new RoomFile(isDate ? EventRoomData.SavePathInResources : RoomFile.Showrooms, ""), RoomText.New(isDate)));

    public void OnClearRoomButtonPress() => Ask(new EventRoomClearConfirmationPopup("Take everything and everybody out?", "Clear it", () => CloseAnd(ClearRoom), Close));

    /// <summary>Saves under the room's name, or asks for one.</summary>
    public void OnSaveButtonPressed()
    {
        if (file.Name == "")
            OnSaveAsButtonPressed();
        else
            Save(file);
    }

    public void OnSaveAsButtonPressed() => Ask(new EventRoomSavePopup(file.Name, SaveAs, Close));

    protected override void OnFirstFrame()
    {
        RoomsDropdown.Changed.Add(_ => OnRoomLoadRequest(RoomsDropdown.SelectedRoom));
        RoomController.OnSelectionUpdated.Add(ShowPivots);
        RoomController.OnRoomFull.Add(() => Say("There is no room for it."));
        RoomController.FloorPicked.Add(OnFloorPicked);
        ItemPivotsPopup.PivotBeingEdited.Add(OnPivotBeingEdited);
        ItemPivotsPopup.PivotActivityCleared.Add(pivot => Seat(null, pivot));
        EventRoomCreatorPopup.Open();
        var first = RoomsDropdown.SelectedRoom;
        Load(file, text);
        Open(first);
    }

    protected override void OnEnable()
    {
        Pointer.Back.Add(OnBack);
        Pointer.Pinched.Add(OnPinched);
        Run.Current.MayClose = MayClose;
    }

    protected override void OnDisable()
    {
        Pointer.Back.Remove(OnBack);
        Pointer.Pinched.Remove(OnPinched);
        Run.Current.MayClose = null;
    }

    protected override void OnFrame()
    {
        if (sheet is not null)
            return;
        if (Pointer.IsHeld(Key.Control) && Pointer.WasHit(Key.S))
            OnSaveButtonPressed();
        if (Pointer.WasHit(Key.Delete))
            RoomController.PutAwaySelected();
    }

    private void OnRoomLoadRequest(RoomFile next) => Leave(() => Open(next));

    /// <summary>Asks first if something would be lost.</summary>
    private void Leave(Action next)
    {
        if (!IsChanged)
        {
            next();
            return;
        }
        RoomsDropdown.SetSelectedRoom(file);
        AskToLose("Go on without them", next);
    }

    private bool MayClose()
    {
        if (!IsChanged)
            return true;
        AskToLose("Close without them", Device.Current.Desktop.Close);
        return false;
    }

    private void AskToLose(string answer, Action next) =>
        Ask(new EventRoomClearConfirmationPopup($"{file} has changes that are not saved.", answer, () => CloseAnd(next), Close));

    /// <summary>Files are written by hand, so anything may be wrong with them. The room before then comes back as it was.</summary>
    private void Open(RoomFile next)
    {
        var (before, beforeText, shown) = (file, text, RoomController.Write(text.Room));
        try
        {
            Load(next, next.Read());
        }
        catch (Exception failure)
        {
            Load(before, beforeText, shown);
            Say($"{next} can't be opened: {failure.Message}");
        }
    }

    /// <param name="shown">The room as it is shown, if that is not what its file says.</param>
    private void Load(RoomFile next, RoomText nextText, EventRoomData? shown = null)
    {
        RoomController.LoadRoom(shown ?? nextText.Room);
        (file, text) = (next, nextText);
        RoomsDropdown.SetSelectedRoom(file);
        var isIndoors = text.Room.Outdoors is null;
        if ((isIndoors ? RoomController.Floor : RoomController.Pieces.FirstOrDefault()?.ItemData as WispItemData) is { } known)
            SetsDropdown.SetWispSet(known.ParentSet);
        EventRoomCreatorPopup.HasPapers = isIndoors;
        EventRoomCreatorPopup.ShowSet();
        ShowPivots(null);
        Say(file.IsDate ? "A right click on a free cell brings somebody." : "");
    }

    private void SaveAs(string name)
    {
        var to = new RoomFile(file.Folder, name);
        if (!RoomFile.IsName(name))
            Say("A name has letters, digits, hyphens and underscores.");
        else if (to != file && to.Exists)
            Say($"There is a room {to} already.");
        else if (Save(to))
            Close();
    }

    private bool Save(RoomFile to)
    {
        if (RoomController.Doubles is { Count: > 0 } doubles)
        {
            Say($"Not saved: {string.Join(", ", doubles)} can't be in two places at once.");
            return false;
        }
        try
        {
            // What was written into the file meanwhile stays there.
            var before = to.Exists ? to.Read() : to == file || file.Part is null ? text : RoomText.New(isDate: false);
            var room = RoomController.Write(before.Room);
            to.Write(before.With(to == file ? room : room with { UniqueID = $"{Guid.NewGuid():N}", IsReadyToAppear = room.IsReadyToAppear && (!to.IsDate || HasTalk(to)) }));
            (file, text) = (to, to.Read());
        }
        catch (Exception failure)
        {
            Say($"Not saved: {failure.Message}");
            return false;
        }
        RoomsDropdown.SetSelectedRoom(file);
        Say($"{file} is saved.");
        return true;
    }

    /// <summary>Nobody is invited to where nothing would be said.</summary>
    private static bool HasTalk(RoomFile date) => FlowchartAssetRecord.GetAssetByKey(new EventRoomData { RoomName = date.Name }.Flowchart) is not null;

    private void ClearRoom()
    {
        RoomController.ClearRoom(SetsDropdown.GetSelectedSet()!);
        EventRoomCreatorPopup.ShowSet();
    }

    private void OnFloorPicked(Cell cell)
    {
        if (file.IsDate)
            Pick(sits: false, activity => RoomController.SpawnFloorActivity(cell, activity));
        else
            Say("Only places for dates have people.");
    }

    private void OnPivotBeingEdited(PlaceableItemPivotData pivot) =>
        Pick(sits: pivot.ParentItem.ID != PlaceableItemData.AnywhereOnTheFloor, activity => Seat(activity, pivot));

    private void Pick(bool sits, Action<NActivityData> picked) =>
        Ask(new WispActivitiesPopup(Guest.Activities(sits), activity => CloseAnd(() => picked(activity)), Close));

    private void Seat(NActivityData? activity, PlaceableItemPivotData pivot)
    {
        if (RoomController.CurrentPlaceable is not { } item)
            return;
        RoomController.SpawnActivityAtPivot(activity, item, pivot);
        ShowPivots(RoomController.CurrentPlaceable);
    }

    private void ShowPivots(PlaceableItemController? item) => ItemPivotsPopup.SetupPivots(RoomController, file.IsDate ? item : null);

    private void OnBack()
    {
        if (sheet is null)
            RoomController.DeselectPlaceable();
        else
            Close();
    }

    private void OnPinched(Pinch pinch)
    {
        if (sheet is null)
            EventRoomCreatorPopup.CameraZoom.Zoom(-MathF.Log(pinch.Factor));
    }

    /// <summary>Nothing else can be done meanwhile.</summary>
    private void Ask(Control question)
    {
        Close();
        ((Control)Owner).Add(sheet = new Stack("Sheet") { Place = Place.Fill, BlocksTouches = true, Children = { question } });
        question.FindAll<TextField>().FirstOrDefault()?.Focus();
    }

    private void Close()
    {
        sheet?.Destroy();
        sheet = null;
    }

    private void CloseAnd(Action next)
    {
        Close();
        next();
    }

    private void Say(string what)
    {
        Result.Text = what;
        Result.Parent!.Active = what != "";
    }
}
