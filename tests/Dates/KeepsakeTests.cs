using Marivel.Game.Dates;
using Marivel.Game.Dialogue;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Rewards;
using Marivel.Look.Kit;
using Marivel.Tests.Dialogue;

namespace Marivel.Tests.Dates;

public class KeepsakeTests
{
    private static ItemRouletteController Roulette => Scenes.Find<ItemRouletteController>()!;

    [Fact]
    public void What_is_in_the_frame_when_the_button_goes_down_is_won_in_that_moment()
    {
        using var game = AtTheEnd();
        Assert.Equal(5, game.Ask(static () => Roulette.AvailablePrizes.Count));
        // Nobody leaves now, so there is no button that says so.
        Assert.Null(game.Ask(static () => Scenes.FindByName("GoHome")));
        game.WaitFor(static () => Roulette.CurrentPrize is EventRoomClothPrize);
        var garment = game.Ask(static () => (EventRoomClothPrize)Roulette.CurrentPrize!);
        Stop(game);
        Assert.True(game.Ask(() => garment.GetInventoryItem()!.IsUnlocked()));
        LookAtIt(game);

        game.Do(static () => UICurrencyController.Dollars = 5);
        game.Click("PayForRoll");
        Assert.Equal((0, false, 4), game.Ask(() => (UICurrencyController.Dollars, Roulette.AvailablePrizes.Contains(garment), Roulette.AvailablePrizes.Count)));
        game.Pass(0.5);
        Stop(game);
        LookAtIt(game);
        Assert.False(game.Ask(static () => Roulette.HasMoreTries));
        Assert.NotNull(game.Ask(static () => Scenes.FindByName("GoHome")));
        game.Click("HomeWithKeepsake");
        game.Pass(0.5);
        Assert.False(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen()));
    }

    [Fact]
    public void Whoever_lets_them_run_for_long_hears_the_fanfare_and_nothing_running_on()
    {
        using var game = AtTheEnd();
        game.Pass(5);
        // Furniture is heard a little longer, since it brings experience.
        game.WaitFor(static () => Roulette.CurrentPrize is EventRoomClothPrize);
        Stop(game);
        game.Pass(0.5);
        var heard = game.Ask(static () => Scenes.FindAll<SoundSource>().Where(static source => source.IsPlaying).Select(static source => source.Clip!.Name).Order().ToList());
        // Furniture brings experience, which is heard, too.
        Assert.Equal(["Date", "Win"], heard.Where(static sound => sound != "Coin_1"));
    }

    [Fact]
    public void The_key_that_lets_them_run_does_not_stop_them()
    {
        using var game = Evening.At("CornerCafe");
        game.FinishDate();
        game.Do(static () => Screen.Focus = (Control)Scenes.FindByName("OpenKeepsakes")!);
        game.Strike(Key.Enter);
        game.Pass(0.5);
        Assert.True(game.Ask(static () => Roulette.IsCycling));
        game.Strike(Key.Enter);
        Assert.False(game.Ask(static () => Roulette.IsCycling));
    }

    /// <summary>What they say would cover the button, and the key that goes on would stop what nobody has chosen.</summary>
    [Fact]
    public void Nobody_talks_before_keepsakes_that_run()
    {
        const string partner = "1402_DatePartner_Sit";
        using var game = Evening.At("LostDice");
        game.FinishDate();
        game.Tap(partner);
        game.WaitFor(static () => ZellSayDialog.IsTalkOpen);
        game.Pass(1);
        LetThemRun(game);
        game.Pass(1);
        Assert.False(game.Ask(static () => ZellSayDialog.IsTalkOpen));
        var place = game.Ask(static () => Camera.Main.ScreenPoint(Scenes.FindByName(partner)!.WorldPosition + new Vector2(0, 0.5f)));
        game.Click(place.X, place.Y);
        game.Pass(1);
        Assert.False(game.Ask(static () => ZellSayDialog.IsTalkOpen));
        Stop(game);
        LookAtIt(game);
        game.Tap(partner);
        game.WaitFor(static () => ZellSayDialog.IsTalkOpen);
    }

    [Fact]
    public void A_short_break_pays_for_one_more_try()
    {
        using var game = AtTheEnd();
        Stop(game);
        LookAtIt(game);
        game.Click("WatchForRoll");
        game.WaitFor(static () => Roulette.CanStop);
        // A click while the break fades still belongs to it.
        game.Pass(0.5);
        Stop(game);
        Assert.DoesNotContain("Keepsake_Free", game.Ask(static () => Scenes.FindAll<Label>().Where(static label => label.IsActive).Select(static label => label.Key)));
        LookAtIt(game);
        Assert.False(game.Ask(static () => Roulette.HasMoreTries));
        Assert.Contains(game.Reports(), static line => line.Contains("Event_Buy_Roll"));
    }

    [Fact]
    public void Whoever_pays_for_another_try_with_a_double_click_does_not_end_it_at_once()
    {
        using var game = AtTheEnd();
        Stop(game);
        LookAtIt(game);
        game.Do(static () => UICurrencyController.Dollars = 50);
        game.Click("PayForRoll");
        var place = game.Ask(static () => Pointer.Position);
        game.Pass(0.25);
        game.Click(place.X, place.Y);
        game.Pass(0.5);
        Assert.Equal((45, true), game.Ask(static () => (UICurrencyController.Dollars, Roulette.IsCycling)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Escape_in_the_moment_in_which_they_begin_to_run_leaves_nothing_behind(bool isPaid)
    {
        using var game = Evening.At("CornerCafe");
        game.FinishDate();
        if (isPaid)
            WinOne(game);
        var begins = game.Ask(() => ((Control)Scenes.FindByName(isPaid ? "PayForRoll" : "OpenKeepsakes")!).OnScreen);
        game.Do(() => Pointer.Press(new(begins.MidX, begins.MidY)));
        game.Frame();
        game.Do(() => Pointer.Release(new(begins.MidX, begins.MidY)));
        game.Strike(Key.Escape);
        game.Pass(1);
        Assert.True(game.Ask(static () => Zell.PopUp.IsAnyPopupOpen() && Roulette.IsCycling));
    }

    [Fact]
    public void Escape_ends_the_break_and_not_the_evening()
    {
        using var game = AtTheEnd();
        Stop(game);
        LookAtIt(game);
        game.Click("WatchForRoll");
        game.Pass(1);
        game.Strike(Key.Escape);
        game.Pass(1);
        game.Click("WatchForRoll");
        game.WaitFor(static () => Roulette.IsCycling);
    }

    [Fact]
    public void Whoever_closes_a_keepsake_is_still_there_however_long_a_frame_takes()
    {
        using var game = AtTheEnd();
        game.FrameSeconds = 0.5;
        Stop(game);
        LookAtIt(game);
        Assert.True(game.Ask(static () => Roulette.HasMoreTries));
    }

    [Fact]
    public void Who_wants_no_short_breaks_is_offered_none()
    {
        using var game = AtTheEnd();
        game.Do(static () => ShortBreaks.AreWanted.Value = false);
        Stop(game);
        LookAtIt(game);
        game.WaitFor("PayForRoll");
        Assert.False(game.Ask(static () => Scenes.FindByName("WatchForRoll") is { IsActive: true }));
    }

    [Fact]
    public void The_shop_leads_back_to_the_second_try_and_takes_nothing()
    {
        using var game = AtTheEnd();
        Stop(game);
        LookAtIt(game);
        var payable = PriceColor();
        game.Do(static () => UICurrencyController.Dollars = 3);
        game.Frame();
        game.Picture("keepsake-too-dear");
        Assert.NotEqual(payable, PriceColor());
        game.Click("PayForRoll");
        game.WaitFor("IAP_Container_Popup");
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Equal((3, true, false), game.Ask(static () => (UICurrencyController.Dollars, Roulette.HasMoreTries, Roulette.IsCycling)));
        Assert.All(["PayForRoll", "WatchForRoll", "DateStage"], name => Assert.NotNull(game.WaitFor(name, 1)));

        SKColor PriceColor() => game.Ask(static () => ((PriceButton)Scenes.FindByName("PayForRoll")!).Price.Label.Style.Color);
    }

    [Fact]
    public void Whoever_quits_while_they_run_has_what_was_seen_last_once()
    {
        using var game = AtTheEnd();
        game.WaitFor(static () => Roulette.CurrentPrize is EventRoomItemPrize);
        var (piece, before) = game.Ask(static () => ((EventRoomItemPrize)Roulette.CurrentPrize!).ItemData is var item ? (item!.ID, item.GetUserInventoryTotal()) : default);
        using var later = Play.From(game.Save(), "2024-03-06 09:00");
        later.Pass(1);
        Assert.Equal(before + 1, later.Ask(() => WispItemsDatabase.GetItemByID(piece)!.GetUserInventoryTotal()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_try_that_was_free_or_paid_waits_at_home_if_the_game_is_killed(bool isPaid)
    {
        using var game = AtTheEnd();
        if (isPaid)
        {
            Stop(game);
            LookAtIt(game);
            game.Do(static () => UICurrencyController.Dollars = 5);
            game.Click("PayForRoll");
        }
        game.Pass(4);
        using var later = Play.From(game.Written(), "2024-03-05 23:00");
        later.WaitFor(static () => Scenes.Find<OwedKeepsakePopup>() is not null && Roulette.IsCycling);
        later.Pass(1);
        later.Picture($"keepsake-owed-{isPaid}");
        later.Strike(Key.Escape);
        // Nothing else has the keys while they run.
        later.Strike(Key.Tab, Key.Space);
        Assert.False(later.Ask(static () => Roulette.IsCycling));
        LookAtIt(later);
        later.Picture($"keepsake-won-{isPaid}");
        Assert.Equal(!isPaid, later.Ask(static () => Roulette.HasMoreTries));
        later.Click("HomeWithKeepsake");
        later.WaitUntilQuiet();

        using var last = Play.From(later.Written(), "2024-03-05 23:30");
        last.Pass(6);
        Assert.Null(last.Ask(static () => Scenes.Find<OwedKeepsakePopup>()));
    }

    /// <summary>They come by themselves, where one may be clicking on the lawn just then.</summary>
    [Fact]
    public void Whoever_clicks_on_at_home_as_an_owed_keepsake_comes_still_chooses_it()
    {
        using var game = Evening.At("CornerCafe");
        game.FinishDate();
        using var later = Play.From(game.Written(), "2024-03-05 23:00");
        later.WaitFor(static () => Scenes.Find<OwedKeepsakePopup>() is not null && Roulette.CanStop);
        later.Pass(0.3);
        var place = later.Ask(static () => ((Control)Scenes.FindByName("Stop")!).OnScreen);
        later.Click(place.MidX, place.MidY);
        later.Strike(Key.Space);
        Assert.True(later.Ask(static () => Roulette.IsCycling));
        later.Pass(0.6);
        Stop(later);
    }

    /// <summary>Whoever goes out again as soon as the game has begun hasn't been reminded yet.</summary>
    [Theory]
    [InlineData("LittleCinema")]
    [InlineData("CornerCafe")]
    public void Another_evening_does_not_settle_what_the_last_one_owes(string last)
    {
        using var game = Evening.At("CornerCafe");
        game.Do(() => DateChoice.Data.Owe(EventRoomDataDatabase.FindRoomByName(last)!, taken: 1));
        game.FinishDate();
        game.Strike(Key.Escape);
        game.WaitFor(static () => Roulette.IsCycling);
        Stop(game);
        LookAtIt(game);
        using var later = Play.From(game.Written(), "2024-03-06 09:00");
        later.WaitFor(static () => Scenes.Find<OwedKeepsakePopup>() is not null && Roulette.IsCycling);
        Assert.Equal((last, 1), later.Ask(static () => (DateChoice.Data.KeepsakeOwedBy?.Name, DateChoice.Data.KeepsakesTaken)));
        later.Pass(1);
        Stop(later);
        LookAtIt(later);
        Assert.Null(later.Ask(static () => DateChoice.Data.KeepsakeOwedBy));
    }

    [Fact]
    public void An_evening_counts_in_the_moment_in_which_its_photo_is_in_the_album()
    {
        using var game = Evening.At("CornerCafe");
        game.WaitFor(static () => NarrativeAssets.LastFlowchart is { IsTalking: true });
        game.HearOut();
        Assert.Equal((0, 0, null), Kept(game));
        using (var early = Play.From(game.Written(), "2024-03-05 23:00"))
            Assert.Equal((0, 0, null), Kept(early));
        game.WaitForOthers(() => Kept(game) != (0, 0, null), seconds: 60);
        using var late = Play.From(game.Written(), "2024-03-05 23:00");
        Assert.Equal((1, 1, "CornerCafe"), Kept(late));
    }

    /// <summary>Its story has gone on by then, so the same evening never comes again.</summary>
    [Theory]
    [InlineData("quit")]
    [InlineData("log out")]
    public void Whoever_leaves_before_the_photo_has_come_has_it_all_the_same(string how)
    {
        using var game = Evening.At("CornerCafe");
        game.HearOut();
        // As for players, whose game works on it beside all else.
        game.Device.Atlas.LoadsAtOnce = false;
        game.Leave(how);
        using var later = Play.From(game.Written(), "2024-03-05 23:00");
        Assert.Equal((1, 1, "CornerCafe"), Kept(later));
    }

    private static (int Photos, int Evenings, string? Owed) Kept(Play game) => game.Ask(static () =>
        (PhotoMemory.All.Count(), DateChoice.Data.AllFinishedEventRoomIdentities.Count, DateChoice.Data.KeepsakeOwedBy?.Name));

    /// <summary>At the end of an evening.</summary>
    internal static void WinOne(Play game)
    {
        LetThemRun(game);
        Stop(game);
        LookAtIt(game);
    }

    /// <summary>The prizes run.</summary>
    private static Play AtTheEnd()
    {
        var game = Evening.At("CornerCafe");
        game.FinishDate();
        LetThemRun(game);
        return game;
    }

    private static void LetThemRun(Play game)
    {
        game.Strike(Key.Escape);
        game.WaitFor(static () => Roulette.IsCycling);
    }

    private static void Stop(Play game)
    {
        var place = game.Ask(static () => ((Control)Scenes.FindByName("Stop")!).OnScreen);
        game.Do(() => Pointer.Press(new(place.MidX, place.MidY)));
        game.Frame();
        Assert.False(game.Ask(static () => Roulette.IsCycling));
        game.Do(() => Pointer.Release(new(place.MidX, place.MidY)));
        game.Frame();
    }

    private static void LookAtIt(Play game)
    {
        game.WaitFor(ItemBFD.Name);
        while (game.Ask(static () => Zell.PopUp.IsPopupEnabled(ItemBFD.Name)))
        {
            game.Strike(Key.Escape);
            game.Pass(0.5);
        }
        game.WaitUntilQuiet();
    }
}
