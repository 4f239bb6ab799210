using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Stores;
using Marivel.Look.Kit;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

public sealed class TruckTests
{
    private const int Kai = 1736;

    private static TruckRoomController Bed => Scenes.Find<TruckRoomController>()!;

    [Fact]
    public void What_is_sold_is_paid_and_gone_at_once_and_pieces_in_rooms_stay()
    {
        using var game = Home.Of(1);
        var sofa = Own(game, "honey-sofa", total: 3, left: 2);
        Open(game);
        var (coins, value) = game.Ask(() => (UICurrencyController.RaraCoins, TruckRoomController.ValueOf(sofa)));
        game.Click("Load");
        game.Pass(0.8);
        game.Picture("truck-loaded");
        Assert.Equal((coins, 3, 2), Stock(game, sofa));
        game.Click("Sell");
        Assert.Equal((coins + value, 2, 1), Stock(game, sofa));
        game.Pass(0.7);
        game.Picture("truck-sold");
        using var later = Play.From(game.Save(), at: "2024-03-05 09:10");
        Assert.Equal((coins + value, 2, 1), Stock(later, sofa));
    }

    [Fact]
    public void The_purse_counts_the_coins_that_fly_into_it()
    {
        using var game = WithSofaOnLorry();
        var (coins, value) = game.Ask(static () => (UICurrencyController.RaraCoins, Bed.GetTotalPayout()));
        game.Click("Sell");
        game.Pass(0.3);
        Assert.Equal(coins, Shown());
        game.Pass(1.1);
        Assert.Equal(coins + value, Shown());

        int Shown() => game.Ask(static () => MarivelGameManager.CurrencyController.MainCurrencyText!.Shown);
    }

    [Fact]
    public void The_street_stands_still_as_the_purse_comes()
    {
        using var game = WithSofaOnLorry();
        var street = Street();
        game.Click("Sell");
        Assert.Equal(street, Street());

        SKRect Street() => game.Ask(static () => Scenes.Find<BackgroundLayoutController>()!.BackroundImage.OnScreen);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void A_new_piece_that_is_sold_leaves_no_mark_on_its_like_in_a_room(int spare, bool isStillNew)
    {
        using var game = Home.Of(1);
        var sofa = Own(game, "honey-sofa", total: spare + 1, left: spare);
        Open(game);
        game.Do(() => sofa.IsNew = true);
        game.Click("Load");
        game.Pass(0.8);
        game.Click("Sell");
        Assert.Equal(isStillNew, game.Ask(() => sofa.IsNew));
    }

    [Fact]
    public void A_change_of_mind_leaves_everything_as_it_was()
    {
        using var game = Home.Of(1);
        var sofa = Own(game, "honey-sofa", total: 3, left: 2);
        Open(game);
        var before = Stock(game, sofa);
        game.Click("Load");
        game.Pass(0.5);
        game.Click("Cancel");
        game.Click("No");
        game.WaitUntilQuiet();
        game.Click("Unload");
        game.Pass(0.6);
        game.Click("Load");
        game.Strike(Key.Escape);
        game.Click("Yes");
        game.WaitUntilQuiet();
        game.WaitFor(static () => !Zell.PopUp.IsAnyPopupOpen());
        Assert.Equal(before, Stock(game, sofa));
    }

    [Fact]
    public void The_house_is_seen_behind_Kais_last_word()
    {
        using var game = Home.Of(2);
        game.Pass(2);
        game.Do(static () => WispActivitiesLoader.Instance!.LoadNonCharacterActivities([], [Kai]));
        Own(game, "honey-sofa", total: 3, left: 2);
        Open(game);
        game.Click("Load");
        game.Pass(0.5);
        game.Click("Sell");
        game.WaitFor(static () => ZellSayDialog.IsBeingRead);
        game.Pass(1);
        game.Picture("truck-last-word");
        using var seen = game.See();
        var brightness = Enumerable.Range(0, 30).Select(step => (int)seen.GetPixel(1000 + 20 * step, 300).Red).ToArray();
        Assert.True(brightness.Max() - brightness.Min() > 50, "There is nothing but the ground");
    }

    /// <summary>The shelf doesn't roll away under the pointer, and whoever has many of the same may hurry.</summary>
    [Theory]
    [InlineData("Load", 1)]
    [InlineData("Load", 0.1)]
    [InlineData("the row", 0.1)]
    public void Each_click_in_the_same_place_loads_one_more_of_the_same(string place, double seconds)
    {
        using var game = Home.Of(1);
        Open(game);
        var row = game.Ask(static () => Scenes.FindAll<SceneObject>().OfType<TruckItemButton>().ElementAt(3));
        game.Do(() => UserInventoryController.ModifyItem(row.Item.Guid, 3, 3));
        game.Do(() => UserInventoryController.BeginEditInventory());
        var target = game.Ask(() => row.FindAll<SceneObject>().OfType<Control>().FirstOrDefault(each => each.Name == place, row).OnScreen);
        for (var clicks = 0; clicks < 3; clicks++)
        {
            game.Click(target.MidX, target.MidY);
            game.Pass(seconds);
        }
        Assert.Equal(3, game.Ask(() => Bed.GetItemCount(row.Item)));
    }

    [Fact]
    public void Everything_can_be_sold_with_the_keyboard()
    {
        using var game = Home.Of(1);
        Open(game);
        var coins = game.Ask(static () => UICurrencyController.RaraCoins);
        game.Strike(Key.Down);
        foreach (var (key, loaded) in new[] { (Key.Plus, 1), (Key.Minus, 0), (Key.Plus, 1) })
        {
            game.Strike(key);
            game.Pass(1);
            Assert.Equal(loaded, game.Ask(static () => Bed.Pieces.Count));
        }
        game.Strike(Key.Enter);
        Assert.True(game.Ask(static () => UICurrencyController.RaraCoins) > coins);
    }

    /// <summary>There is no more of it to load, its line has gone, or another layer has taken its place.</summary>
    [Theory]
    [InlineData("Load", Key.Enter)]
    [InlineData("Delete", Key.Enter)]
    [InlineData("honey-double-bed", Key.Left)]
    public void Whoever_goes_to_a_piece_with_the_keys_sells_nothing_there(string button, Key next)
    {
        using var game = Home.Of(1);
        Open(game);
        var coins = game.Ask(static () => UICurrencyController.RaraCoins);
        foreach (var key in new[] { Key.Plus, Key.Down, Key.Plus })
        {
            game.Strike(key);
            game.Pass(1);
        }
        if (button == "Delete")
            game.Click("OnLorry");
        game.Do(() => Screen.Focus = (Control)Scenes.FindByName(button)!);
        foreach (var key in new[] { Key.Enter, next, Key.Enter })
        {
            game.Pass(1);
            game.Strike(key);
        }
        Assert.Equal(coins, game.Ask(static () => UICurrencyController.RaraCoins));
    }

    [Fact]
    public void The_keys_load_what_was_chosen_also_when_the_wheel_has_rolled_it_away()
    {
        using var game = Home.Of(1);
        game.Do(static () => WispItemsDatabase.GetSetByName("Honey")!.Items.ToList().ForEach(static item => item.GetInventoryItem().AddPersistent(1)));
        Open(game);
        var row = game.Ask(static () => Scenes.FindAll<SceneObject>().OfType<TruckItemButton>().ElementAt(1));
        game.Strike(Key.Down);
        game.Wheel(row.Name, -12);
        game.WaitUntilQuiet();
        game.Pass(1);
        Assert.False(row.IsAlive);
        game.Strike(Key.Plus);
        game.Pass(1);
        game.Picture("truck-rolled-back");
        Assert.Equal(1, game.Ask(() => Bed.GetItemCount(row.Item)));
    }

    [Fact]
    public void A_bar_tells_that_there_is_more_to_sell_and_rolls_to_it()
    {
        using var game = Home.Of(1);
        Open(game);
        var row = game.Ask(static () => Scenes.FindAll<SceneObject>().OfType<TruckItemButton>().First());
        game.Wheel("ScrollBar", -12);
        game.WaitUntilQuiet();
        game.Picture("truck-rolled");
        Assert.False(row.IsAlive);
        var bar = game.Ask(static () => ((Control)Scenes.FindByName("ScrollBar")!).OnScreen);
        game.Click("OnLorry");
        Assert.DoesNotContain(game.Ask(() => Pointer.Under(new(bar.MidX, bar.MidY))), static each => each is ScrollBar);
    }

    [Fact]
    public void Things_can_be_dragged_on_to_the_lorry_and_off_again()
    {
        using var game = Home.Of(1);
        Own(game, "honey-sofa", total: 1, left: 1);
        Open(game);
        game.DragBy("honey-sofa", 1050, 250);
        game.Pass(1.2);
        game.Picture("truck-dragged");
        Assert.Single(game.Ask(static () => Bed.Pieces));
        var sofa = game.Ask(static () => Camera.Main.ScreenPoint(Bed.Pieces[0].Owner.WorldPosition + Bed.Pieces[0].Middle));
        game.Drag(sofa, new Vector2(1200, 1000));
        game.Pass(1);
        Assert.Empty(game.Ask(static () => Bed.Pieces));
    }

    [Theory]
    [InlineData("honey-sofa", "honey-sofa")]
    [InlineData("honey-rug", "honey-box-long")]
    [InlineData("meadow", "honey-box-tall")]
    [InlineData("planks", "honey-box-flat")]
    public void What_cannot_stand_comes_in_a_box(string item, string body) => Assert.Equal(body, LoadedAs(item));

    [Fact]
    public void Wall_pieces_come_in_a_small_or_a_large_box()
    {
        using var game = Home.Of(1);
        var walls = game.Ask(static () => WispItemsDatabase.GetAllItemsOfType<PlaceableItemData>()
            .Where(static item => item.Type == PlaceableType.Wall && TruckRoomController.ValueOf(item) > 0)
            .ToList());
        Assert.Equal("honey-box-tiny", LoadedAs(walls.First(static item => item.Size == new Cell(1, 1)).DataName));
        Assert.Equal("honey-box-small", LoadedAs(walls.First(static item => item.Size.X + item.Size.Y == 3).DataName));
    }

    [Fact]
    public void A_double_bed_fits_beside_an_armchair_but_three_do_not_and_a_box_gives_back_what_is_in_it()
    {
        using var game = Home.Of(1);
        var (bed, chair, rug) = (Own(game, "honey-double-bed", 3, 3), Own(game, "honey-armchair", 1, 1), Own(game, "honey-rug", 1, 1));
        Open(game);
        Assert.Equal([true, true, false], new[] { chair, bed, bed }.Select(item => game.Ask(() => Bed.SpawnPlaceableOnGrid(item) is not null)));
        Assert.True(game.Ask(() => Bed.SpawnPlaceableOnGrid(rug) is not null));
        Assert.Equal((0, 2), game.Ask(() => (UserInventoryController.GetEditItem(rug.Guid)!.Left, UserInventoryController.GetEditItem(bed.Guid)!.Left)));
        game.Pass(0.5);
        game.Picture("truck-full");
        game.Do(() => Bed.FindAndRemove(rug));
        Assert.Equal(1, game.Ask(() => UserInventoryController.GetEditItem(rug.Guid)!.Left));
    }

    [Fact]
    public void After_a_sale_Kai_stays_away_for_half_a_day()
    {
        using var game = Home.Of(1, at: "2024-03-05 08:30");
        game.Pass(2);
        game.Do(static () =>
        {
            SaveManager.SetPersistentVariable("Tutorial", "TutorialEnd", true);
            NActivityExclusionsManager.AddForcedActivity(NActivityDatabase.GetActivityById(Kai)!);
        });
        for (var draws = 0; draws < 20 && game.Ask(static () => JunkCarInteractionController.Instance is null); draws++)
        {
            game.Do(static () => WispActivitiesLoader.Instance!.LoadNonCharacterActivities([], []));
            game.Pass(0.5);
        }
        game.Do(static () => WispActivitiesLoader.Instance!.LoadNonCharacterActivities([], [Kai]));
        game.Pass(0.5);
        Assert.True(game.Ask(static () => MarivelGameManager.House!.Outside.IsKerbTaken));
        game.Picture("truck-street");
        Assert.NotNull(game.Ask(static () => JunkCarInteractionController.Instance));
        game.Click("lorry-cab");
        Assert.NotNull(game.Ask(static () => NarrativeAssets.LastFlowchart));
        game.Do(static () =>
        {
            NarrativeAssets.StopAllBlocksInLastFlowcharts();
            NarrativeAssets.ResetAllActiveSayDialogs();
        });
        Own(game, "honey-sofa", 2, 2);
        Open(game);
        game.Click("Load");
        var now = game.Ask(static () => NTimeManager.CurrentTime);
        game.Click("Sell");
        var back = game.Ask(static () => NActivitiesAppearDates.GetDate(Kai).StartDate);
        Assert.InRange((back - now).TotalSeconds, 12 * 3600 - 1, 12 * 3600 + 4);
        game.Pass(3);
        game.Picture("truck-goodbye");
        Assert.False(game.Ask(static () => JunkCarInteractionController.Instance!.Owner.IsActive));
    }

    [Fact]
    public void Of_equal_pieces_on_the_lorry_the_one_leaves_the_list_whose_line_is_clicked()
    {
        using var game = Home.Of(1);
        var (sofa, clock) = (Own(game, "honey-sofa", 2, 2), Own(game, "honey-clock", 1, 1));
        Open(game);
        game.Do(() => Array.ForEach<WispItemData>([sofa, clock, sofa], piece => Bed.SpawnPlaceableOnGrid(piece)));
        game.Click("OnLorry");
        var top = game.Ask(static () => Scenes.FindAll<Button>().Where(static button => button.Name == "Delete").MinBy(static button => button.OnScreen.Top)!.OnScreen);
        game.Click(top.MidX, top.MidY);
        game.Pass(0.5);
        Assert.True(game.Ask(() => Scenes.FindByName(clock.DataName)!.Parent!.Children[0].Name == clock.DataName));
    }

    private static string LoadedAs(string name)
    {
        using var game = Home.Of(1);
        var item = Own(game, name, 1, 1);
        Open(game);
        return game.Ask(() => Bed.SpawnPlaceableOnGrid(item)!.ItemData.DataName);
    }

    private static (int Coins, int Total, int Left) Stock(Play game, WispItemData item) =>
        game.Ask(() => (UICurrencyController.RaraCoins, UserInventoryController.GetItem(item.Guid)!.Total, UserInventoryController.GetItem(item.Guid)!.Left));

    private static Play WithSofaOnLorry()
    {
        var game = Home.Of(1);
        Own(game, "honey-sofa", total: 3, left: 2);
        Open(game);
        game.Click("Load");
        game.Pass(0.8);
        return game;
    }

    private static WispItemData Own(Play game, string name, int total, int left) => game.Ask(() =>
    {
        var item = WispItemsDatabase.GetAllItems().First(item => item.DataName == name);
        item.GetInventoryItem().AddPersistent(1);
        UserInventoryController.ModifyItem(item.Guid, total, left);
        return item;
    });

    private static void Open(Play game)
    {
        game.Pass(2);
        game.Do(static () => Zell.PopUp.Open(FurnitureTruckPopup.Name));
        game.WaitUntilQuiet();
    }
}
