using Marivel.Game.Shell;
using Marivel.Game.Stores;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>Shows all rooms of the house and sells the next one.</summary>
public sealed class MapPopup : ModalWithClosePopup
{
    public const string Name = "MapPopup";

    private const string Background = "BG_Map";
    private const int RingsInView = 2;

    private List<RoomButton> spawnedButtons = [];
    private bool hasNewRoom;

    public required HexagonalLayout RoomsContainer { get; init; }

    /// <summary>So large that all rings can be seen.</summary>
    private float Fitting => spawnedButtons.Count < HexagonalLayout.CellsUpTo(RingsInView) ? 1 : 0.72f;

    private static HouseController House => MarivelGameManager.House!;

    public override void Open()
    {
        hasNewRoom = false;
        MarivelGameManager.TopController.ShowTopBar(false, true);
        MarivelGameManager.BottomController.ShowBottomBar(false);
        ShowRooms();
        base.Open();
        SetonClose(Leave);
        Start(Unfold());
    }

    public override void Close()
    {
        base.Close();
        MarivelGameManager.ToggleHouse(true, 0);
        MarivelGameManager.TopController.ShowTopBar(true, false);
        MarivelGameManager.BottomController.ShowBottomBar(true);
        MarivelGameManager.BackgroundController.ShowBackground(false, Background);
        ReturnToHouse();
        RoomsContainer.ScaleTo(0, 0.25f);
    }

    /// <summary>Sells the next room.</summary>
    public void BuyRoom()
    {
        if (NewRoom.Price is not { } price)
            return;
        if (UICurrencyController.Dollars < price)
        {
            MarivelGameManager.TopController.OpenIAPPopipFromAmazingStore();
            return;
        }
        if (Controller?.GetPopup<ConfirmPurchasePopup>(nameof(ConfirmPurchasePopup)) is not { } question)
            return;
        NewRoom.Offer(question, price);
        question.SetonClose(Controller.PopPresentedNavigationItem);
        question.SetOnAccept(() =>
        {
            Controller.PopPresentedNavigationItem();
            Pay(price);
        });
        Controller.PresentNavigationItem(question);
    }

    /// <summary>A new room wants to be seen, whatever floor it is on.</summary>
    private void ReturnToHouse()
    {
        if (hasNewRoom)
        {
            House.ShowFloor(House.HouseFloorsUnlocked - 1);
            return;
        }
        House.LoadFloorRooms(false);
        House.LoadHouseActivities(-1);
        House.FocusOnCurrentRoom();
    }

    private void Pay(int price)
    {
        NewRoom.Buy(price);
        hasNewRoom = true;
        ShowRooms();
        if (Controller?.GetPopup<ModalWithClosePopup>(NewRoom.Reveal) is not { } reveal)
            return;
        PopupNavigationController.AllowBackButton = false;
        reveal.SetOpenCloseCallbacks(Controller.PopPresentedNavigationItem, OnRoomBFDOver);
        Controller.PresentNavigationItem(reveal);
    }

    private void OnRoomBFDOver()
    {
        PopupNavigationController.AllowBackButton = true;
        RoomsContainer.Scale = Vector2.Zero;
        RoomsContainer.ScaleTo(Fitting, 0.5f);
    }

    private void Leave() => Controller?.PopNavigationItem();

    private void ShowRooms()
    {
        var rooms = MarivelGameManager.RoomSavedData?.Layouts ?? [];
        spawnedButtons = [.. rooms.Select((layout, room) => new RoomButton(room, layout, room == House.SelectedRoom.RoomId))];
        foreach (var button in spawnedButtons)
            button.Clicked.Add(() => Start(LoadRoom(button)));
        List<Control> sites = [.. spawnedButtons];
        if (NewRoom.Price is { } price)
            sites.Add(MapScreen.NextRoom(price, BuyRoom));
        var cells = HexagonalLayout.CellsUpTo(sites.Count <= HexagonalLayout.CellsUpTo(RingsInView) ? RingsInView : RingsInView + 1);
        while (sites.Count < Math.Min(cells, HousePlan.MaxHouseRooms))
            sites.Add(new Panel("Site") { Skin = HousePlates.Site, BlocksTouches = false });
        RoomsContainer.Show(sites);
        foreach (var button in spawnedButtons)
            button.ShowOnTop();
        spawnedButtons[House.SelectedRoom.RoomId].ShowOnTop();
    }

    private IEnumerator<Wait> Unfold()
    {
        MarivelGameManager.ToggleHouse(false, 0);
        MarivelGameManager.BackgroundController.ShowBackground(true, Background);
        RoomsContainer.StopTweens();
        RoomsContainer.Radius = 0;
        RoomsContainer.Scale = new Vector2(2.5f);
        RoomsContainer.ScaleTo(Fitting, 0.75f);
        yield return Wait.Seconds(0.25f);
        RoomsContainer.Count(0, 1, 0.3f, radius => RoomsContainer.Radius = radius).Ease(Ease.OutBack);
    }

    /// <summary>Flies into the room and closes the map.</summary>
    private IEnumerator<Wait> LoadRoom(RoomButton chosen)
    {
        if (Group is not null)
            Group.Interactable = false;
        PopupNavigationController.AllowBackButton = false;
        chosen.ShowOnTop();
        RoomsContainer.Count(1, 0, 0.25f, radius => RoomsContainer.Radius = radius);
        yield return Wait.Seconds(0.15f);
        RoomsContainer.ScaleTo(2.2f, 0.25f).Ease(Ease.Linear);
        yield return Wait.Seconds(0.25f);
        PopupNavigationController.AllowBackButton = true;
        Controller?.CloseAll();
    }
}
