using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Game.Shell;

namespace Marivel.Tests.House;

public sealed class MapTests
{
    [Fact]
    public void A_room_bought_on_the_map_makes_room_for_more_pets_and_the_next_one_dearer()
    {
        using var game = OnMap(rooms: 1, zirivova: 10);
        game.Do(() =>
        {
            LevelProgression.XPMultiplier = 0;
            PetStoreHelper.AddPet("Cat000", "Miu", PetType.Cat);
            PetStoreHelper.AddPet("Dog000", "Rex", PetType.Dog);
        });
        Assert.True(game.Ask(() => PetStoreHelper.PetLimitReached));

        game.Click("NewRoom");
        game.Pass(1);
        game.Click("Buy");
        game.Pass(5);

        Assert.Equal((0, 2, 20), game.Ask(() => (UICurrencyController.Dollars, MarivelGameManager.TotalRooms, NewRoom.Price)));
        Assert.False(game.Ask(() => PetStoreHelper.PetLimitReached));
        Assert.Contains("""Room_Cost":10,"Rooms_Owned":2""", File.ReadAllText(Path.Combine(game.Device.DataFolder, "analytics.log")));
        game.Click("Close");
        game.Pass(2);
        Assert.Equal((false, 2), game.Ask(() => (Zell.PopUp.IsAnyPopupOpen(), MarivelGameManager.House!.Rooms.Count(room => room.Owner.IsActive))));
    }

    [Fact]
    public void The_first_room_of_a_new_floor_is_seen_at_once()
    {
        using var game = OnMap(rooms: 4, zirivova: 80);
        game.Click("NewRoom");
        game.Pass(1);
        game.Click("Buy");
        game.Pass(5);
        game.Click("Close");
        game.Pass(2);
        Assert.Equal((1, 4), game.Ask(() => (MarivelGameManager.House!.CurrentFloor, MarivelGameManager.House!.SelectedRoom.RoomId)));
    }

    [Fact]
    public void Without_enough_Zirivova_nothing_is_spent_and_the_store_opens()
    {
        using var game = OnMap(rooms: 4, zirivova: 79);

        game.Click("NewRoom");
        game.Pass(1);

        Assert.Equal((79, 4), game.Ask(() => (UICurrencyController.Dollars, MarivelGameManager.TotalRooms)));
        Assert.Null(game.Ask(() => Scenes.Find<ConfirmPurchasePopup>()));
        Assert.False(game.Ask(() => Zell.PopUp.IsPopupEnabled(MapPopup.Name)));
    }

    [Theory]
    [InlineData(160, 5, 80, 1)]
    [InlineData(79, 4, 79, 0)]
    public void A_room_bought_on_the_street_is_paid_once_and_shown(int zirivova, int rooms, int left, int floor)
    {
        using var game = Home.Of(4);
        game.Pass(2);
        game.Do(() =>
        {
            LevelProgression.XPMultiplier = 0;
            UICurrencyController.Dollars = zirivova;
            MarivelGameManager.House!.BuyRoom();
            MarivelGameManager.House!.BuyRoom();
        });
        game.Pass(1);
        var purse = game.Ask(static () => MarivelGameManager.CurrencyController.Purse!);
        Assert.True(game.Ask(() => Pointer.Under(new(purse.OnScreen.Left + 100, purse.OnScreen.MidY))[0].IsBelow(purse)));
        game.Click("Buy");
        var button = game.Ask(() => Pointer.Position);
        game.Click(button.X, button.Y);
        game.Pass(0.5);
        game.Strike(Key.Escape);
        game.Pass(5);

        Assert.Equal((rooms, left, floor), game.Ask(() => (MarivelGameManager.TotalRooms, UICurrencyController.Dollars, MarivelGameManager.House!.CurrentFloor)));
        Assert.False(game.Ask(() => Zell.PopUp.IsAnyPopupOpen()));
        Assert.True(game.Ask(() => MarivelGameManager.House!.SelectedRoom.Owner.IsActive && PopupNavigationController.AllowBackButton));

        using var later = Play.From(game.Save(), at: "2024-03-05 09:10");
        later.Pass(1);
        Assert.Equal((rooms, left), later.Ask(() => (MarivelGameManager.TotalRooms, UICurrencyController.Dollars)));
    }

    [Fact]
    public void A_new_room_is_there_also_for_those_who_press_Escape_twice()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(() =>
        {
            LevelProgression.XPMultiplier = 0;
            UICurrencyController.Dollars = 10;
            MarivelGameManager.House!.BuyRoom();
        });
        game.Click("Buy");
        game.Pass(0.5);
        game.Strike(Key.Escape);
        game.Pass(0.1);
        game.Strike(Key.Escape);
        game.Pass(1);
        game.Click("Exit_Stay");
        game.Pass(1);
        Assert.Equal([0, 1], game.Ask(() => MarivelGameManager.House!.Rooms.Where(room => room.Owner.IsActive).Select(room => room.RoomId).ToArray()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void The_house_comes_back_with_its_new_room(int rooms)
    {
        using var game = Home.Of(rooms);
        game.Pass(2);
        game.Do(static () =>
        {
            MarivelGameManager.CreateNewRoom(resetActivities: true);
            NewRoom.Celebrate();
        });
        game.Pass(1);
        game.WaitFor(static () => MarivelGameManager.House!.Rooms[0].Owner.IsActive);
        Assert.Contains(rooms, game.Ask(static () => MarivelGameManager.House!.Rooms.Where(static room => room.Owner.IsActive).Select(static room => room.RoomId).ToArray()));
    }

    [Fact]
    public void The_gift_in_a_new_room_lies_in_front_on_the_shelf()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => MarivelGameManager.CreateNewRoom(resetActivities: false));
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        Assert.Equal("honey-welcome-gift", game.Ask(static () => Scenes.FindAll<ItemButton>()[0].Item!.DataName));
    }

    [Fact]
    public void Whoever_furnishes_a_new_room_while_it_drops_in_sees_it_like_any_other()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var furnish = game.Ask(static () => ((Control)Scenes.FindByName("Hud_Decorate")!).OnScreen);
        game.Do(NewRoom.Celebrate);
        game.Pass(2);
        game.Click(300, 700);
        game.Pass(0.25);
        game.Click(furnish.MidX, furnish.MidY);
        game.Pass(1);
        game.Picture("new room");
        var hasty = View();

        game.Strike(Key.Escape);
        game.Pass(1);
        game.Click("Hud_Decorate");
        game.Pass(1);
        Assert.Equal(View(), hasty);

        Vector2 View() => game.Ask(static () => Camera.Main.Position);
    }

    [Theory]
    [InlineData(false, 3.4, 4)]
    [InlineData(true, 0.5, 1.2)]
    public void A_new_room_is_enjoyed_for_a_while_or_until_a_click(bool clicks, double still, double over)
    {
        using var game = Home.Of(2);
        game.Pass(2);
        game.Do(NewRoom.Celebrate);
        game.Pass(still);
        Assert.True(game.Ask(() => Zell.PopUp.IsAnyPopupOpen()));

        if (clicks)
            game.Click(300, 700);
        game.Pass(over - still);

        Assert.False(game.Ask(() => Zell.PopUp.IsAnyPopupOpen()));
        game.Pass(4);
        Assert.Equal((0, true), game.Ask(() => (MarivelGameManager.House!.CurrentFloor, MarivelGameManager.House!.Rooms[0].Owner.IsActive)));
    }

    [Fact]
    public void The_backdrop_fades_away_without_showing_its_edges()
    {
        using var game = Home.Of(2);
        game.Pass(2);
        var backdrop = game.Ask(() => (Control)Scenes.FindAll<SceneObject>(inactiveToo: true).Find(each => each.Name == "Backdrop")!);
        game.Do(() => Scenes.Find<BackgroundLayoutController>()!.ShowBackground(true));
        game.Pass(1);
        Assert.Equal((1f, Vector2.One), (backdrop.Opacity, backdrop.Scale));

        game.Do(() => Scenes.Find<BackgroundLayoutController>()!.ShowBackground(false));
        var seen = new List<float>();
        while (backdrop.IsActive)
        {
            seen.Add(backdrop.Opacity);
            game.Frame();
            Assert.Equal(Vector2.One, backdrop.Scale);
        }
        Assert.Equal(seen.OrderDescending(), seen);
        Assert.InRange(seen.Distinct().Count(), 5, 30);
    }

    [Fact]
    public void A_click_on_a_room_leads_back_to_the_house()
    {
        using var game = Home.Of(3);
        game.Pass(2);
        game.Do(() => MarivelGameManager.TopController.OpenMainMenu());
        game.Pass(1);
        game.Picture("menu-home");
        game.Click("Menu_Map");
        game.Pass(1.5);
        var purse = game.Ask(static () => ((Control)Scenes.FindByName("More gem")!).OnScreen);
        game.Click("Room1");
        game.Pass(0.1);
        // On the flight into the room there is nothing to buy.
        game.Click(purse.MidX, purse.MidY);
        Assert.False(game.Ask(static () => Zell.PopUp.IsOpen("IAP_Container_Popup")));
        game.Pass(2);
        Assert.False(game.Ask(() => Zell.PopUp.IsAnyPopupOpen()));
        Assert.True(game.Ask(() => MarivelGameManager.House!.Rooms[0].Owner.IsActive));
        Assert.True(game.Ask(() => PopupNavigationController.AllowBackButton));
    }

    [Fact]
    public void The_lift_goes_where_there_are_rooms()
    {
        using var game = Home.Of(6, desktop: new Desktop { Pixels = new(960, 1080) });
        game.Pass(2);
        game.Click("Hud_Floor");
        game.Pass(1);
        Assert.True(game.Ask(static () => SKRect.Create(Screen.Size.X, Screen.Size.Y).Contains(Scenes.Find<ElevatorPopup>()!.Dial.OnScreen)));
        Assert.Equal([1], game.Ask(() => Scenes.FindAll<ElevatorButton>().Where(button => button.Interactable).Select(button => button.Name[^1] - '0').ToArray()));

        game.Click("Floor1");
        game.Pass(3);

        Assert.Equal((1, false), game.Ask(() => (MarivelGameManager.House!.CurrentFloor, Zell.PopUp.IsAnyPopupOpen())));
        game.Do(() => MarivelGameManager.TopController.OpenMap());
        game.Pass(1);
        Assert.Null(game.Ask(() => Scenes.Find<Marivel.Look.Storey>()));
    }

    [Fact]
    public void The_lift_waits_for_no_word_in_passing()
    {
        using var game = Home.Of(6);
        game.Pass(2);
        game.Do(static () => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Litter")!, "Can"));
        game.Click("Hud_Floor");
        game.Click("Floor1");
        game.Pass(1);
        Assert.Equal((1, true), game.Ask(static () => (MarivelGameManager.House!.CurrentFloor, ZellSayDialog.IsBeingRead)));
    }

    [Fact]
    public void Cells_of_the_map_lie_ring_by_ring_without_overlap()
    {
        var places = Enumerable.Range(0, HousePlan.MaxHouseRooms + 1).Select(HexagonalLayout.PlaceOf).ToArray();
        Assert.Equal(places.Length, places.Distinct().Count());
        Assert.All(places.Skip(1).Take(6), place => Assert.True(place.Length() < 280));
        Assert.All(places.Skip(7), place => Assert.True(place.Length() > 300));
    }

    private static Play OnMap(int rooms, int zirivova)
    {
        var game = Home.Of(rooms);
        game.Pass(2);
        game.Do(() =>
        {
            UICurrencyController.Dollars = zirivova;
            MarivelGameManager.TopController.OpenMap();
        });
        game.Pass(1.5);
        return game;
    }
}
