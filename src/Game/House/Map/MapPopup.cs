using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>Shows all rooms of the house and sells the next one.</summary>
public sealed class MapPopup : ModalWithClosePopup
{
    public const string Name = "MapPopup";

    private const int RingsInView = 2;
    private const float PurseFrom = 40;
    private const float AllRingsScale = 0.72f, NearScale = 2.5f, InsideScale = 2.2f;

    // In seconds. Rings open while the map moves away, and close before it comes near.
    private const float Appearing = 0.75f, RingsOpenAfter = 0.25f, RingsOpening = 0.3f;
    private const float Returning = 0.5f, Leaving = 0.25f, RingsClosing = 0.25f, NearingAfter = 0.15f, Nearing = 0.25f;

    private List<RoomButton> spawnedButtons = [];
    private int roomsBefore;

    internal MapPopup()
    {
        CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        var title = new Label(style: Letters.Title(72, Palette.Azure.Rich(0.85f)))
        {
            Key = "Map_Title",
            OneLine = true,
            TextAlign = Align.Middle,
            Place = Place.AlongTop(44),
            Margin = (160, 0),
            BlocksTouches = false,
        };
        title.Add(new BesidePurse(title, PurseFrom));
        var screen = new Stack { Place = Place.Fill, Children = { RoomsContainer, title, CloseButton } };
        new Stack(Name) { Place = Place.Fill, Active = false, Children = { screen } }.With(this, PopupMotion.For(screen));
    }

    public HexagonalLayout RoomsContainer { get; } = new() { Place = Place.Middle(0, 32) };

    /// <summary>So large that all rings can be seen.</summary>
    private float Fitting => spawnedButtons.Count < HexagonalLayout.CellsUpTo(RingsInView) ? 1 : AllRingsScale;

    public override Surroundings? Surroundings { get; init; } = new() { House = false, Bars = Bars.Currencies, Backdrop = "BG_Map", SpeaksAtFoot = true };

    private static HouseController House => MarivelGameManager.House!;

    public override void Open()
    {
        roomsBefore = MarivelGameManager.TotalRooms;
        ShowRooms();
        base.Open();
        SetonClose(Leave);
        Start(Unfold());
    }

    public override void Close()
    {
        base.Close();
        ReturnToHouse();
        RoomsContainer.ScaleTo(0, Leaving);
    }

    /// <summary>Another window has gone; the player may own more rooms now.</summary>
    public override void ReOpen()
    {
        base.ReOpen();
        ShowRooms();
        RoomsContainer.Scale = Vector2.Zero;
        RoomsContainer.ScaleTo(Fitting, Returning);
    }

    /// <summary>A new room wants to be seen, whatever floor it is on.</summary>
    private void ReturnToHouse()
    {
        // If an hour struck meanwhile, everybody finds their new place right now.
        MarivelGameManager.CancelReload();
        if (MarivelGameManager.TotalRooms > roomsBefore)
        {
            House.ShowFloor(House.HouseFloorsUnlocked - 1);
            return;
        }
        House.ShowAnew();
    }

    /// <summary>The price stands on the button already, so nobody is asked who can't pay it.</summary>
    private static void BuyRoom()
    {
        if (UICurrencyController.Dollars < NewRoom.Price)
            UICurrencyController.OnPurseTooSmall.Raise();
        else
            NewRoom.Ask();
    }

    /// <summary>The cell that sells the next room.</summary>
    private static Button NextRoom(int price)
    {
        var plate = new Panel
        {
            Skin = Plates.Plain(Palette.Ivory, 30),
            Height = 60,
            Padding = (18, 4),
            BlocksTouches = false,
            Aligned = Align.Middle,
            Children = { Price.Of(WispCurrencies.Vudevad, price, 36) },
        };
        var label = new Label(style: Letters.Title(40, Palette.Coral.Rich(0.85f)))
        {
            Key = "Map_NewRoom",
            OneLine = true,
            TextAlign = Align.Middle,
            Aligned = Align.Middle,
            MaxWidth = 200,
        };
        return new Button("NewRoom")
        {
            Skin = HousePlates.NextRoom,
            OnClick = BuyRoom,
            Children = { new Column { Place = Place.Middle(0, -6), Spacing = 8, BlocksTouches = false, Children = { label, plate } } },
        };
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
            sites.Add(NextRoom(price));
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
        RoomsContainer.StopTweens();
        RoomsContainer.Radius = 0;
        RoomsContainer.Scale = new Vector2(NearScale);
        RoomsContainer.ScaleTo(Fitting, Appearing);
        yield return Wait.Seconds(RingsOpenAfter);
        RoomsContainer.Count(0, 1, RingsOpening, radius => RoomsContainer.Radius = radius).Ease(Ease.OutBack);
    }

    /// <summary>Flies into the room and closes the map.</summary>
    private IEnumerator<Wait> LoadRoom(RoomButton chosen)
    {
        using var hold = Pointer.SwitchOff(Owner);
        chosen.ShowOnTop();
        RoomsContainer.Count(1, 0, RingsClosing, radius => RoomsContainer.Radius = radius);
        yield return Wait.Seconds(NearingAfter);
        RoomsContainer.ScaleTo(InsideScale, Nearing).Ease(Ease.Linear);
        yield return Wait.Seconds(Nearing);
        Controller?.CloseAll();
    }
}

internal sealed class MapWindow() : KeptPopup(MapPopup.Name, static () => new MapPopup().Owner);
