using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Game.Shell;
using Marivel.Game.Stores;
using Marivel.Look.Kit;
using Marivel.Tests.House;

namespace Marivel.Tests.Rewards;

public sealed class GiftBoxTests
{
    private static WispIdleLoopManager Loop => MarivelGameManager.IdleLoopManager;

    private static SceneObject Box => WispIdleLoopManager.Box!.Owner;

    private static Sprite Body => (Sprite)Box.Find("Gift")!;

    [Fact]
    public void The_first_boxes_come_quickly_and_hold_what_was_chosen_for_them()
    {
        using var game = Begin();
        int[] chosen = [1010, 1016, 1034, 1045, 1037, 1008];
        var (waits, before, after) = (new List<double>(), Owned(), Array.Empty<int>());
        for (var box = 0; box < 9; box++)
        {
            if (box == chosen.Length)
                after = Owned(); // From here on chance decides.
            if (box == 8)
            {
                game.Clock.Pass(TimeSpan.FromHours(6).TotalSeconds);
                game.WaitUntilQuiet();
            }
            Open(game);
            waits.Add(game.Ask(() => (Loop.NextPartnerReward - SaveManager.GetPersistentVariable("Dates", "LastPartnerReward", default(DateTime))).TotalSeconds));
            game.Do(() => Loop.SkipPartnerLootboxTimer());
        }
        Assert.Equal([5, 60, 180, 300, 600, 900, 1800, 3600, 900], waits.Select(static wait => Math.Round(wait)));
        Assert.Equal(before.Select(static owned => owned + 1), after);
        Assert.Matches(
            "^{\"RewardsGuids\":\\[\"[0-9a-f]{32}\",\"[0-9a-f]{32}\"\\]}$",
            game.Ask(static () => SaveManager.GetPersistentVariableBase("Gachas", "PreviousRewards")!.Value));

        int[] Owned() => game.Ask(() => Array.ConvertAll(chosen, static number => WispItemsDatabase.GetItemByID(number)!.GetUserInventoryTotal()));
    }

    [Theory]
    [InlineData(3907, "1H:05M", "65:07")]
    [InlineData(9, "0:09", "0:09")]
    public void The_box_and_its_window_tell_the_same_time(int seconds, string onBox, string inWindow)
    {
        using var game = Begin();
        game.Do(() =>
        {
            Loop.SetNextPartnerReward(NTimeManager.CurrentTime.AddSeconds(seconds));
            Loop.SetupPartnerLootbox();
        });
        game.Frame();
        Assert.Equal((onBox, inWindow), game.Ask(() => (((GiftFigure)Box).Clock.Label.Text, Loop.LootboxTimeLeft)));
    }

    [Fact]
    public void The_box_opens_for_whoever_comes_from_the_menu()
    {
        using var game = Begin();
        game.Click("Menu");
        game.Pass(1);
        Tap(game);
        game.WaitFor(static () => Zell.PopUp.IsAnyPopupOpen(), 5);
        Assert.False(game.Ask(static () => MarivelGameManager.TopController.MenuStatus));
    }

    [Theory]
    [InlineData("en", false)]
    [InlineData("ar", true)]
    public void The_clock_above_a_napping_box_leads_to_it_too(string language, bool isMenuOpen)
    {
        using var game = Begin();
        game.Do(() =>
        {
            Localization.SelectLanguage(language);
            Loop.SetNextPartnerReward(NTimeManager.CurrentTime.AddHours(1));
            Loop.SetupPartnerLootbox();
        });
        game.Pass(1);
        if (isMenuOpen)
            game.Click("Menu");
        var clock = game.Ask(static () => ((GiftFigure)Box).Clock.OnScreen);
        game.Click(clock.Left + 12, clock.MidY);
        game.Pass(1);
        Assert.NotNull(game.Ask(static () => Scenes.Find<LootboxDeliveryPopup>()));
    }

    [Fact]
    public void The_view_goes_near_a_napping_box_and_back_to_what_the_player_saw()
    {
        using var game = Begin();
        game.Do(static () =>
        {
            Loop.SetNextPartnerReward(NTimeManager.CurrentTime.AddHours(1));
            Loop.SetupPartnerLootbox();
        });
        game.Pass(1);
        var before = game.Ask(View);
        Tap(game);
        game.Pass(1);
        Assert.True(game.Ask(View).Size < before.Size);
        Assert.False(game.Ask(static () => Scenes.Find<BottomLayoutController>()!.MenuStatus));
        var window = game.Ask(static () => Scenes.Find<LootboxDeliveryPopup>()!.Sheet.OnScreen);
        Assert.False(window.Contains(game.Ask(Gift).X, game.Ask(Gift).Y));
        game.Strike(Key.Escape);
        game.Pass(1);
        Assert.Equal(before, game.Ask(View));

        static (float Size, Vector2 Place) View() => (Camera.Main.Size, Camera.Main.Position);
        static Vector2 Gift() => Camera.Main.ScreenPoint(Box.WorldPosition + GiftFigure.Middle);
    }

    /// <summary>Nobody's hand is as quick as the box.</summary>
    [Theory]
    [InlineData("stood", 0.12f, 0)]
    [InlineData("was seen in the air", 1, 0.3)]
    public void A_box_that_hops_can_be_clicked_where_it(string was, float height, double secondsLater)
    {
        using var game = Begin();
        game.WaitFor(static () => Body.Position.Y > 0, 10);
        game.Pass(0.2);
        var place = game.Ask(() => Camera.Main.ScreenPoint(Box.WorldPosition + new Vector2(0, height + (was == "stood" ? 0 : Body.Position.Y))));
        game.Pass(secondsLater);
        game.Click(place.X, place.Y);
        game.WaitFor(static () => Loop.TotalLootboxes == 1, 2);
    }

    [Fact]
    public void A_box_that_is_opened_as_it_is_about_to_hop_naps_on_the_doorstep()
    {
        using var game = Begin();
        game.WaitFor(static () => Body.Position.Y > 0, 10);
        game.Pass(4.2);
        Open(game);
        Assert.Equal((1, Vector2.Zero), game.Ask(static () => (Loop.TotalLootboxes, Body.Position)));
    }

    [Fact]
    public void A_box_that_is_opened_is_opened_once_whatever_is_tapped_next()
    {
        using var game = Begin();
        var closet = game.Ask(() => Camera.Main.ScreenPoint(Scenes.FindByName("Hud_Closet")!.WorldPosition));
        Tap(game);
        game.Click(closet.X, closet.Y);
        game.Pass(2);
        Assert.Equal((1, false), game.Ask(() => (Loop.TotalLootboxes, WispIdleLoopManager.Box!.IsReady)));
    }

    [Fact]
    public void What_was_opened_is_there_after_a_crash_and_the_next_box_is_filling()
    {
        using var game = Begin();
        Open(game);
        var piece = game.Ask(() => WispItemsDatabase.GetItemByID(1010)!.GetUserInventoryTotal());
        using var later = Play.From(game.Save(), at: "2024-03-05 09:00:04");
        later.Pass(1);
        Assert.Equal((piece, 1), later.Ask(() => (WispItemsDatabase.GetItemByID(1010)!.GetUserInventoryTotal(), Loop.TotalLootboxes)));
    }

    [Fact]
    public void A_break_for_a_box_that_wakes_meanwhile_costs_nothing()
    {
        using var game = Begin();
        game.Do(static () =>
        {
            Loop.SetNextPartnerReward(NTimeManager.CurrentTime.AddSeconds(4));
            Loop.SetupPartnerLootbox();
            Zell.PopUp.Open<LootboxDeliveryPopup>(LootboxDeliveryPopup.Name);
        });
        game.Click("Watch");
        game.Pass(7);
        Assert.Equal((true, default), game.Ask(static () => (WispIdleLoopManager.Box!.IsReady, SaveManager.GetPersistentVariable("Dates", "NextLootboxSkip", default(DateTime)))));
    }

    [Fact]
    public void Whoever_taps_beside_a_napping_box_while_the_machine_hangs_pays_nothing()
    {
        using var game = Begin();
        game.Do(static () =>
        {
            Loop.SetNextPartnerReward(NTimeManager.CurrentTime.AddHours(1));
            Loop.SetupPartnerLootbox();
        });
        Tap(game);
        game.WaitUntilQuiet();
        var pay = game.Ask(static () => ((Control)Scenes.FindByName("Pay")!).OnScreen);
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        var before = game.Ask(static () => UICurrencyController.Dollars);
        game.FrameSeconds = 0.35;
        Tap(game);
        game.Frame();
        game.Click(pay.MidX, pay.MidY);
        Assert.Equal(before, game.Ask(static () => UICurrencyController.Dollars));
    }

    [Theory]
    [InlineData("before")]
    [InlineData("in this very frame")]
    public void Nobody_pays_to_wake_a_box_that_is_awake(string wakes)
    {
        using var game = Begin();
        game.Do(static () =>
        {
            UICurrencyController.Dollars = 10;
            Loop.SetNextPartnerReward(NTimeManager.CurrentTime.AddSeconds(60));
            Loop.SetupPartnerLootbox();
            Zell.PopUp.Open<LootboxDeliveryPopup>(LootboxDeliveryPopup.Name);
        });
        game.WaitUntilQuiet();
        if (wakes == "before")
            game.Do(static () => Loop.SkipPartnerLootboxTimer());
        else
            game.Clock.Pass(60);
        game.Do(static () => Scenes.Find<LootboxDeliveryPopup>()!.SkipWithMoney());
        game.Do(static () => Scenes.Find<LootboxDeliveryPopup>()!.SkipWithAd());
        Assert.Equal((10, false), game.Ask(static () => (UICurrencyController.Dollars, Zell.Ads.AdsManager!.AdPlaying)));
    }

    [Fact]
    public void Whoever_cannot_pay_to_wake_the_box_sees_so()
    {
        using var game = Begin();
        game.Do(static () =>
        {
            UICurrencyController.Dollars = 2;
            Loop.SetNextPartnerReward(NTimeManager.CurrentTime.AddSeconds(60));
            Loop.SetupPartnerLootbox();
            Zell.PopUp.Open<LootboxDeliveryPopup>(LootboxDeliveryPopup.Name);
        });
        game.WaitUntilQuiet();
        game.Picture("gift-box-too-dear");
        var refused = PriceColor();
        game.Click("Pay");
        game.WaitFor(static () => Scenes.FindByName("Pay")!.Scale != Vector2.One, 0.2);
        game.Do(static () => UICurrencyController.Dollars = 3);
        game.Frame();
        Assert.NotEqual(refused, PriceColor());

        SKColor PriceColor() => game.Ask(static () => ((PriceButton)Scenes.FindByName("Pay")!).Price.Label.Style.Color);
    }

    [Fact]
    public void No_window_comes_between_a_box_that_is_opened_and_what_is_in_it()
    {
        using var game = Begin();
        var wasOpened = false;
        game.Do(() => Zell.PopUp.WhenFree(0, () => wasOpened = true, static () => PartnerLootbox.PreventTap));
        Tap(game);
        game.Pass(2);
        Assert.False(wasOpened);
    }

    [Fact]
    public void Nobody_pays_for_a_box_that_has_woken_up()
    {
        using var game = Begin();
        Open(game);
        var purse = game.Ask(() => UICurrencyController.Dollars);
        Tap(game);
        game.Pass(1);
        Assert.True(game.Ask(() => Zell.PopUp.IsPopupEnabled(LootboxDeliveryPopup.Name + "(Clone)")));
        game.Pass(5);
        Assert.Equal((false, true, purse), game.Ask(() => (Zell.PopUp.IsAnyPopupOpen(), WispIdleLoopManager.Box!.IsReady, UICurrencyController.Dollars)));
    }

    [Fact]
    public void An_ordered_piece_comes_in_the_next_box_and_a_lost_one_makes_way_for_a_surprise()
    {
        using var game = Begin();
        var sofa = game.Ask(() => WispItemsDatabase.GetItemByName("honey-sofa")!);
        game.Do(() => PartnerLootbox.OverwrittenItem = sofa.UniqueID);
        var before = game.Ask(sofa.GetUserInventoryTotal);
        Open(game);
        Assert.Equal((before + 1, ""), game.Ask(() => (sofa.GetUserInventoryTotal(), PartnerLootbox.OverwrittenItem)));

        game.Do(() =>
        {
            PartnerLootbox.OverwrittenItem = "gone";
            Loop.SkipPartnerLootboxTimer();
        });
        var owned = game.Ask(AllPieces);
        Open(game);
        Assert.Equal(owned + 1, game.Ask(AllPieces));
    }

    [Fact]
    public void What_was_ordered_on_a_machine_with_a_newer_game_waits_for_a_box_there()
    {
        using var game = Begin();
        var (sofa, newer) = (game.Ask(static () => WispItemsDatabase.GetItemByName("honey-sofa")!), $"{Guid.NewGuid():N}");
        game.Do(() => (PartnerLootbox.OverwrittenItem, PartnerLootbox.IsCatalogBox) = (newer, true));
        Assert.False(game.Ask(() => AlbumOrder.IsPossible(sofa)));
        var owned = game.Ask(AllPieces);
        Open(game);
        Assert.Equal((owned + 1, newer, true), game.Ask(() => (AllPieces(), PartnerLootbox.OverwrittenItem, PartnerLootbox.IsCatalogBox)));
    }

    private static int AllPieces() => WispItemsDatabase.GetAllItems().Sum(static item => item.GetUserInventoryTotal());

    private static Play Begin()
    {
        var game = Home.Of(1);
        game.WaitFor(() => Announcements.AreOver, 5);
        game.Pass(2);
        return game;
    }

    private static void Tap(Play game)
    {
        var place = game.Ask(() => Camera.Main.ScreenPoint(Box.WorldPosition + GiftFigure.Middle));
        game.Click(place.X, place.Y);
    }

    /// <summary>Opens the box and leaves what it reveals.</summary>
    private static void Open(Play game)
    {
        Tap(game);
        game.Pass(1.5);
        game.Do(() => Zell.PopUp.CloseAll());
        game.Pass(0.5);
    }
}
