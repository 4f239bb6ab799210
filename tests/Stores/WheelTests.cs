using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Look.Kit;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

public sealed class WheelTests
{
    private static SpinningWheelController Wheel => Scenes.Find<SpinningWheelController>()!;

    [Fact]
    public void The_first_spin_is_free_and_its_prize_lies_below_the_pointer()
    {
        using var game = Open();
        game.Picture("wheel");
        game.Click("Spin");
        game.Pass(0.8);
        game.Picture("wheel-turning");
        var owed = game.Ask(static () => WheelSpins.Owed);
        game.Pass(4.2);
        game.Picture("wheel-stopped");
        Assert.NotNull(game.Ask(static () => Scenes.FindByName("Wheel_Won")));
        Assert.Equal(owed, game.Ask(static () => WheelSlice.All[Scenes.Find<PrizeWheel>()!.Chosen].SliceId));
        game.Pass(3);
        Assert.Equal(("", 1, true), game.Ask(static () => (WheelSpins.Owed, WheelSpins.DailySpinsRedeemed, PopupNavigationController.AllowBackButton)));
    }

    [Theory]
    [InlineData("quit")]
    [InlineData("kill")]
    [InlineData("restart")]
    [InlineData("Escape")]
    [InlineData("closed")]
    public void Whoever_leaves_a_turning_wheel_has_the_prize_once(string how)
    {
        using var game = Open();
        var before = game.Ask(Wealth);
        game.Click("Spin");
        game.Pass(1);
        Assert.Equal(before, game.Ask(Wealth));
        if (how == "Escape")
        {
            game.Strike(Key.Escape);
            Assert.True(game.Ask(static () => Wheel.IsBusy));
        }
        if (how is "Escape" or "closed")
        {
            game.Do(static () => Zell.PopUp.CloseAll());
            game.Pass(1);
            Assert.True(game.Ask(static () => PopupNavigationController.AllowBackButton));
        }
        else if (how == "restart")
        {
            game.Leave(how);
            game.Pass(5);
        }
        using var later = Play.From(how == "kill" ? game.Written() : game.Save(), at: "2024-03-05 09:30");
        later.Pass(3);
        Assert.Equal((before + 1, "", 1), later.Ask(static () => (Wealth(), WheelSpins.Owed, WheelSpins.DailySpinsRedeemed)));
    }

    [Fact]
    public void Whoever_goes_shopping_while_the_wheel_turns_still_sees_what_it_brings()
    {
        using var game = Open();
        var before = game.Ask(Wealth);
        game.Click("Spin");
        game.Do(static () => SaveManager.SetPersistentVariable("User", "WheelSlice", "Furniture"));
        game.Click("More gem");
        game.WaitFor("IAP_Container_Popup");
        game.Pass(1);
        Assert.False(game.Ask(static () => Scenes.FindAll<SoundSource>().Exists(static each => each is { IsPlaying: true, Clip.Name: "Roulette_Spin" })));
        game.Strike(Key.Escape);
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD, 5);
        Assert.Equal((before + 1, ""), game.Ask(static () => (Wealth(), WheelSpins.Owed)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_puts_up_what_they_bought_while_the_wheel_turned_sees_afterwards_what_it_brings(bool comesBack)
    {
        using var game = Open();
        game.Click("Spin");
        game.Do(static () => SaveManager.SetPersistentVariable("User", "WheelSlice", "Furniture"));
        game.Click("More gem");
        game.WaitFor("IAP_Container_Popup");
        game.Pass(1);
        game.Do(static () => HomeSale.Deliver(WispItemsDatabase.GetItemByName("honey-sofa")!));
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD, 10);
        game.Pass(2);
        game.Click("Place");
        game.Pass(3);
        var before = game.Ask(Wealth);
        game.Click("Edit_Done");
        if (comesBack)
            game.Do(static () => Zell.PopUp.Open(SpinningWheelController.Name));
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD, 5);
        Assert.Equal(before + 1, game.Ask(Wealth));
    }

    [Theory]
    [InlineData("Coins_Large")]
    [InlineData("Zirivova_Small")]
    [InlineData("Furniture")]
    [InlineData("Clothes")]
    public void Every_prize_can_be_paid_without_a_show(string slice)
    {
        using var game = Open();
        var before = game.Ask(Wealth);
        game.Do(() => SaveManager.SetPersistentVariable("User", "WheelSlice", slice));
        using var later = Play.From(game.Save(), at: "2024-03-05 09:30");
        later.Pass(3);
        Assert.Equal((before + 1, ""), later.Ask(static () => (Wealth(), WheelSpins.Owed)));
    }

    [Fact]
    public void New_spins_come_once_a_day_also_while_the_wheel_is_looked_at()
    {
        using var game = Open(at: "2024-03-05 23:50");
        game.Do(static () => Scenes.Find<AdsManager>()!.Provider = new ReadyBreak());
        for (var spin = 0; spin < WheelSpins.ADay; spin++)
            Spin(game);
        Assert.Equal((WheelSpins.ADay, false), game.Ask(static () => (WheelSpins.DailySpinsRedeemed, WheelSpins.IsOpen)));
        for (var hour = 0; hour < 3; hour++)
        {
            game.Clock.Pass(hour == 0 ? 1200 : 3600);
            game.Do(static () => MarivelGameManager.DailyRewardsManager.CheckDayReward());
            game.Pass(1);
            Assert.Equal(hour, game.Ask(static () => WheelSpins.DailySpinsRedeemed));
            Spin(game);
        }
        Assert.Equal(3, game.Ask(static () => WheelSpins.DailySpinsRedeemed));
    }

    [Fact]
    public void The_time_until_the_next_spins_goes_on_after_midnight()
    {
        using var game = Open(at: "2024-03-05 23:59:50");
        game.Pass(15);
        Assert.Contains("23h 59m", game.Ask(static () => string.Join(' ', Scenes.Find<SpinningWheelController>()!.Owner.FindAll<Label>().Select(static label => label.Text))));
    }

    [Fact]
    public void A_break_left_early_uses_no_spin_up()
    {
        using var game = Open();
        Spin(game);
        game.Click("Watch");
        game.Click("Leave");
        game.Strike(Key.Space);
        game.Pass(1);
        Assert.Equal((1, false), game.Ask(static () => (WheelSpins.DailySpinsRedeemed, Wheel.IsBusy)));
        game.Click("Watch");
        game.Pass(6);
        Assert.Equal((2, true), game.Ask(static () => (WheelSpins.DailySpinsRedeemed, Wheel.IsBusy)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_pushes_on_while_it_turns_watches_no_break_unasked(bool byKeys)
    {
        using var game = Open();
        var wheel = game.Ask(static () => Scenes.Find<PrizeWheel>()!.OnScreen);
        for (var pushes = 0; pushes < 24; pushes++)
        {
            Push();
            game.Pass(0.3);
        }
        Assert.Equal((1, false, false), game.Ask(static () => (WheelSpins.DailySpinsRedeemed, Wheel.IsBusy, Zell.Ads.AdsManager!.AdPlaying)));
        game.Pass(1);
        Push();
        Assert.True(game.Ask(static () => Zell.Ads.AdsManager!.AdPlaying));

        void Push()
        {
            if (byKeys)
                game.Strike(Key.Space);
            else
                game.Click(wheel.MidX + 120, wheel.MidY);
        }
    }

    [Fact]
    public void A_break_that_runs_into_the_next_day_leaves_its_free_spin()
    {
        using var game = Open(at: "2024-03-05 23:58");
        Spin(game);
        game.Do(static () => NTimeManager.OverwrittenTime = NTimeManager.CurrentTime.Date.AddDays(1).AddSeconds(-3) - NTimeManager.CurrentTime);
        game.Click("Watch");
        game.Pass(4);
        game.Strike(Key.Space);
        game.Pass(2);
        Assert.Equal((true, true), game.Ask(static () => (Wheel.IsBusy, WheelSpins.IsFree)));
        game.Pass(1);
        Assert.Contains("23h 59m", game.Ask(static () => Scenes.Find<Tag>()!.Label.Text));
    }

    [Theory]
    [InlineData(1 / 30.0)]
    [InlineData(0.2)]
    public void A_flick_sends_the_wheel_round_the_way_it_was_pushed_on_a_slow_machine_too(double frame)
    {
        using var game = Open();
        game.FrameSeconds = frame;
        var wheel = game.Ask(static () => Scenes.Find<PrizeWheel>()!.OnScreen);
        game.Drag(new(wheel.MidX, wheel.Top + 100), new(wheel.MidX - 140, wheel.Top + 130));
        game.Pass(1);
        Assert.True(game.Ask(static () => Wheel.IsBusy && Scenes.Find<PrizeWheel>()!.Turned < -360));
    }

    [Fact]
    public void A_push_that_was_taken_away_pays_for_no_turn()
    {
        using var game = Open();
        var wheel = game.Ask(static () => Scenes.Find<PrizeWheel>()!.OnScreen);
        game.Do(() => Pointer.Press(new(wheel.MidX, wheel.Top + 100)));
        game.Frame();
        game.Do(() => Pointer.Move(new(wheel.MidX - 140, wheel.Top + 130)));
        game.Frame();
        game.Do(Pointer.LetGo);
        game.Pass(0.1);
        Assert.False(game.Ask(static () => Wheel.IsBusy));
    }

    private static Play Open(string at = "2024-03-05 09:00")
    {
        var game = Home.Of(2, at);
        game.WaitFor(static () => Announcements.AreOver, 5);
        game.Do(static () => Zell.PopUp.Open(SpinningWheelController.Name));
        game.WaitUntilQuiet();
        return game;
    }

    /// <summary>Pays, turns, skips and takes what there is.</summary>
    private static void Spin(Play game)
    {
        game.Do(static () => Wheel.PayForSpin());
        game.Pass(0.2);
        game.Do(static () => Wheel.Skip());
        game.Pass(2);
        game.Do(static () =>
        {
            while (Zell.PopUp.Top is not SpinningWheelController and not null)
                Zell.PopUp.PopNavigationItemWithOutWaitingForAnimation();
        });
        game.WaitUntilQuiet();
    }

    /// <summary>Counts anything that a prize may be as one thing: a slice pays coins, Zirivova, furniture or clothes.</summary>
    private static int Wealth() =>
        (UICurrencyController.RaraCoins > 245 ? 1 : 0) + (UICurrencyController.Dollars > 5 ? 1 : 0)
        + UserInventoryController.GetInventoryItemsIds().Sum(static id => UserInventoryController.GetItem(id)!.Total)
            + TradingManager.GetStore(TradingManager.AllClothesStore)!.GetUnlockedProducts().Count;

    private sealed class ReadyBreak : IAdProvider
    {
        public bool IsReady => true;

        public void Show(string placement, Action<bool> ended) => ended(true);
    }
}
