using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Look;
using Marivel.Look.Kit;
using Marivel.Tests.House;

namespace Marivel.Tests.Rewards;

public sealed class BreakTests
{
    [Fact]
    public void A_break_that_was_watched_to_its_end_pays_once_and_nothing_else_happens_meanwhile()
    {
        using var game = Begin();
        var granted = 0;
        game.Do(() => Zell.Ads.Watch("Test", "Coins", () => granted++));
        game.Pass(2.5);
        game.Picture("break");
        Assert.Equal((0, true, false), (granted, game.Ask(() => Zell.PopUp.IsInTheWay), game.Ask(() => Zell.PopUp.IsAnyPopupOpen())));
        game.Pass(4);
        Assert.Equal((1, 1, false), (granted, game.Ask(() => MarivelGameManager.TotalAdsWatched), game.Ask(() => Zell.PopUp.IsInTheWay)));
    }

    [Fact]
    public void A_second_one_that_is_asked_for_meanwhile_does_not_take_the_place_of_the_first()
    {
        using var game = Begin();
        var paid = new List<string>();
        game.Do(() => Zell.Ads.Watch("Test", "Coins", () => paid.Add("first")));
        game.Pass(1);
        game.Do(() => Zell.Ads.Watch("Test", "Coins", () => paid.Add("second")));
        bool? completed = null;
        game.Do(() => Zell.Ads.ShowVideoAd((_, isCompleted) => completed = isCompleted, "Test"));
        Assert.False(completed);
        game.Pass(6);
        Assert.Equal(["first"], paid);
    }

    [Theory]
    [InlineData("Leave")]
    [InlineData("Escape")]
    public void One_that_was_left_pays_nothing_and_tells_at_once(string way)
    {
        using var game = Begin();
        bool? completed = null;
        game.Do(() => Zell.Ads.ShowVideoAd((_, isCompleted) => completed = isCompleted, "Test"));
        game.Pass(1);
        if (way == "Escape")
            game.Strike(Key.Escape);
        else
            game.Click(way);
        game.Frame();
        Assert.False(completed);
        // An impatient second stroke means the break, too.
        game.Strike(Key.Escape);
        game.Pass(1);
        Assert.Equal((0, false), (game.Ask(() => MarivelGameManager.TotalAdsWatched), game.Ask(() => Zell.PopUp.IsInTheWay)));
    }

    [Fact]
    public void Whoever_begins_one_with_a_finger_closes_nothing_behind_it_with_another()
    {
        using var game = Begin();
        game.Click("Hud_Store");
        game.WaitUntilQuiet();
        game.Do(static () =>
        {
            var places = new[] { "TakeFeatured", "Close" }.Select(static name => ((Control)Scenes.FindByName(name)!).OnScreen).Select(static area => new Vector2(area.MidX, area.MidY)).ToArray();
            foreach (var (finger, place) in places.Index())
                Pointer.Press(place, finger + 1);
            foreach (var (finger, place) in places.Index())
                Pointer.Release(place, finger + 1);
        });
        game.Pass(1);
        Assert.True(game.Ask(static () => Zell.Ads.AdsManager!.AdPlaying));
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD, 10);
    }

    /// <summary>The ring hides what is behind it, but not what looks out beyond.</summary>
    [Fact]
    public void Even_pointed_ears_stay_within_the_ring()
    {
        // The pattern behind drifts a little from picture to picture.
        const int drift = 45;
        using var game = Home.Of(1, desktop: new Desktop { Pixels = new(960, 540) });
        game.Do(() =>
        {
            PetStoreHelper.SetPets([]);
            PetStoreHelper.AddPet("Dog004", "Pepe", PetType.Dog);
        });
        foreach (var scene in BreakScene.All)
        {
            game.Do(() => Scenes.Add(BreakCard.Make(scene, static _ => { })));
            for (var look = 0; look < 9; look++)
            {
                game.Pass(0.5);
                var seen = Beyond();
                game.Do(static () => Pet.Active = false);
                var ears = seen.Zip(Beyond()).Count(static pair => Math.Abs(pair.First.Red - pair.Second.Red) > drift);
                Assert.True(ears == 0, $"{ears} pixels look out after {(look + 1) * 0.5} s with {scene.Thing ?? "a sparkle"}.");
                game.Do(static () => Pet.Active = true);
            }
            game.Pass(2);
        }

        SKColor[] Beyond()
        {
            var ring = game.Ask(static () => Scenes.FindByName("Break")!.Find<Ring>()!.OnScreen);
            var scale = game.Device.Desktop.Pixels.Width / game.Ask(static () => Screen.Size.X);
            var (middle, radius) = (new Vector2(ring.MidX, ring.MidY) * scale, ring.Width / 2 * scale + 1);
            using var picture = game.See();
            return [.. picture.Pixels.Where((_, i) => Vector2.Distance(new Vector2(i % picture.Width, i / picture.Width), middle) > radius)];
        }
    }

    [Fact]
    public void The_sparkle_that_a_pet_hunts_hides_nothing_of_it()
    {
        using var game = Home.Of(1, desktop: new Desktop { Pixels = new(960, 540) });
        game.Do(() =>
        {
            PetStoreHelper.SetPets([]);
            PetStoreHelper.AddPet("Dog000", "Rex", PetType.Dog);
            Scenes.Add(BreakCard.Make(BreakScene.All.Single(static scene => scene.Thing is null), static _ => { }));
        });
        for (var look = 0; look < 9; look++)
        {
            game.Pass(0.5);
            var both = Seen();
            game.Do(static () => Sparkle.Active = false);
            var alone = Seen();
            game.Do(static () => Pet.Active = false);
            var hidden = both.Zip(alone, Seen()).Count(static each => Differ(each.First, each.Second) && Differ(each.Second, each.Third));
            Assert.True(hidden == 0, $"It hides {hidden} pixels after {(look + 1) * 0.5} s.");
            game.Do(static () => Sparkle.Active = Pet.Active = true);
        }

        SKColor[] Seen()
        {
            using var picture = game.See();
            return picture.Pixels;
        }

        static bool Differ(SKColor one, SKColor other) => Math.Abs(one.Blue - other.Blue) > 45;
    }

    [Fact]
    public void Who_switched_them_off_is_told_so_and_gets_nothing()
    {
        using var game = Begin();
        game.Do(() =>
        {
            ShortBreaks.AreWanted.Value = false;
            Zell.Ads.Watch("Test", "Coins", static () => Assert.Fail("Nothing was watched."));
        });
        game.Pass(1);
        Assert.True(game.Ask(() => Zell.PopUp.IsPopupEnabled("NoAvailableAdsPopup(Clone)")));
    }

    [Theory]
    [InlineData(1250, "1,250")]
    [InlineData(3, "3")]
    public void What_was_earned_elsewhere_is_told_and_paid_once_when_the_window_goes(int amount, string told)
    {
        using var game = Begin();
        var before = game.Ask(() => UICurrencyController.Dollars);
        game.Do(() =>
        {
            Zell.Ads.OnOfferwallCreditReceived(0);
            Zell.Ads.OnOfferwallCreditReceived(amount);
        });
        game.WaitUntilQuiet();
        game.Picture("earned-elsewhere");
        Assert.Equal((told, before), game.Ask(static () => (((RewardPopUpModal)Zell.PopUp.Top!).RewardText.Text, UICurrencyController.Dollars)));
        game.Click("Accept");
        game.Pass(2);
        Assert.Equal(before + amount, game.Ask(() => UICurrencyController.Dollars));
    }

    [Fact]
    public void Testers_are_shown_that_nothing_can_be_earned_elsewhere()
    {
        using var game = new Play(Game.MarivelProgram.Start, debug: true);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => Zell.PopUp.Open("IAP_Container_Popup", prepare: static shop => ((IHasTabs)shop).ShowMenu(0)));
        game.WaitUntilQuiet();
        game.Picture("offerwall-door");
        game.Click("Offerwall");
        game.WaitUntilQuiet();
        game.Picture("offerwall");
        game.Click("Offerwall_Go");
        game.WaitFor("OfferwallPopup", 5);
        game.WaitUntilQuiet();
        game.Picture("offerwall-gone");
        game.Click("Soon_Button");
        game.WaitFor(static () => !Zell.PopUp.IsAnyPopupOpen(), 5);
    }

    /// <summary>Nobody watches one who has only clicked on.</summary>
    [Fact]
    public void What_begins_a_break_is_guarded_like_a_price()
    {
        using var game = Begin();
        var signs = 0;
        game.Click("Hud_Store");
        game.WaitUntilQuiet();
        foreach (var tab in new[] { "FurnitureTab", "ClothesTab", "CurrencyTab" })
        {
            game.Click(tab);
            Check(tab);
        }
        foreach (var window in new[] { AdsRewardsPopup.Name, SpinningWheelController.Name, "EventCharacterStore" })
        {
            game.Do(() => Zell.PopUp.Open(window));
            Check(window);
        }
        Assert.InRange(signs, 6, 99);

        void Check(string place)
        {
            game.Pass(1);
            var buttons = game.Ask(static () => Scenes.FindAll<Icon>()
                .Where(static icon => icon.Shown == "video")
                .Select(static icon => icon.FindAbove<Button>())
                .OfType<Button>()
                .ToArray());
            signs += buttons.Length;
            Assert.True(buttons.All(static button => button.Costs), place);
        }
    }

    /// <summary>The button comes back where the pointer has waited for it.</summary>
    [Fact]
    public void Whoever_wants_one_break_after_the_other_clicks_once_for_each()
    {
        using var game = Begin();
        game.Click("Hud_Store");
        game.Click("CurrencyTab");
        game.Click("IAPStore_AdForCoins");
        var place = game.Ask(static () => Pointer.Position);
        for (var breaks = 1; breaks < 3; breaks++)
        {
            game.Pass(1);
            game.WaitFor(static () => ((Button)Scenes.FindByName("IAPStore_AdForCoins")!).IsInReach);
            game.Pass(0.5);
            game.Click(place.X, place.Y);
            Assert.Equal((breaks, true), game.Ask(static () => (MarivelGameManager.TotalAdsWatched, Zell.Ads.AdsManager!.AdPlaying)));
        }
    }

    private static Sprite Sparkle => Pet.Parent!.Children.OfType<Sprite>().Single();

    private static PetFigure Pet => Scenes.FindByName("Break")!.Find<PetFigure>(inactiveToo: true)!;

    private static Play Begin()
    {
        var game = Home.Of(1);
        game.WaitFor(() => Announcements.AreOver, 5);
        return game;
    }
}
