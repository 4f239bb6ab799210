using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Game.Shell;
using Marivel.Game.Stores;
using Marivel.Look;
using Marivel.Look.Pets;
using Marivel.Tests.House;

namespace Marivel.Tests.Rewards;

public sealed class LadderTests
{
    private const string CoinsCoinsGemsCoinsBox = "RaraCoins RaraCoins Zirivova RaraCoins Lootbox";

    [Fact]
    public void Each_break_climbs_one_step_and_the_last_one_takes_the_buttons_away()
    {
        using var game = Begin();
        var purse = game.Ask(() => (UICurrencyController.RaraCoins, UICurrencyController.Dollars));
        Assert.Equal([100, 150, 3, 150, 1], game.Ask(() => AdsRewardsPopup.Rewards.Select(static reward => reward.Amount)));
        game.Click("AdsReward");
        game.Pass(1);
        game.Picture("ladder");
        for (var step = 0; step < 4; step++)
            Climb(game);
        Assert.Equal((purse.RaraCoins + 400, purse.Dollars + 3), game.Ask(() => (UICurrencyController.RaraCoins, UICurrencyController.Dollars)));
        var owned = game.Ask(AllPieces);
        Climb(game);
        game.Pass(2);
        Assert.Equal(owned + 1, game.Ask(AllPieces));
        game.Click("Later");
        game.WaitUntilQuiet();
        game.Picture("ladder-top");
        Assert.Equal((true, false), game.Ask(() => (Zell.PopUp.IsPopupEnabled(AdsRewardsPopup.Name), Scenes.FindByName("Climb") is { IsActive: true })));
        game.Click("Close");
        game.WaitUntilQuiet();
        Assert.False(game.Ask(() => MarivelGameManager.TopController.AdsRewardButton.Active));
    }

    [Fact]
    public void The_pet_on_the_ladder_is_the_one_to_take_the_break_with_and_all_pets_have_their_turn()
    {
        string[] pets = ["Miro", "Pepe", "Zoe"];
        using var game = Home.Of(2);
        game.WaitFor(() => Announcements.AreOver, 5);
        game.Do(() =>
        {
            PetStoreHelper.SetPets([]);
            foreach (var name in pets)
                PetStoreHelper.AddPet("Cat000", name, PetType.Cat);
        });
        var seen = new HashSet<string>();
        for (var day = 0; day < pets.Length; day++)
        {
            game.Do(static () => Zell.PopUp.Open(AdsRewardsPopup.Name));
            game.WaitUntilQuiet();
            var climber = Named(game.Ask(static () => Scenes.Find<AdsRewardsPopup>()!.Message!.Text));
            seen.Add(climber);
            game.Click("Climb");
            game.Pass(1);
            Assert.Equal(climber, Named(game.Ask(static () => Scenes.FindByName("Break")!.Find<Label>()!.Text)));
            game.Click("Leave");
            game.Pass(1);
            game.Do(static () => Zell.PopUp.CloseAll());
            game.WaitUntilQuiet();
            game.Clock.Pass(TimeSpan.FromDays(1).TotalSeconds);
        }
        Assert.Equal(pets, seen.Order());

        string Named(string words) => pets.Single(words.Contains);
    }

    [Fact]
    public void Whoever_wants_no_breaks_is_not_invited_to_climb()
    {
        using var game = Begin();
        SwitchBreaks();
        Assert.False(IsInvited());
        game.Leave("restart");
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        Assert.False(IsInvited());
        SwitchBreaks();
        Assert.True(IsInvited());

        bool IsInvited() => game.Ask(static () => MarivelGameManager.TopController.AdsRewardButton.Active);

        void SwitchBreaks()
        {
            game.Click("Menu");
            game.Click("Menu_Settings");
            game.WaitUntilQuiet();
            game.Click("Breaks");
            game.Click("Settings_Done");
            game.WaitUntilQuiet();
        }
    }

    [Theory]
    [InlineData("2024-01-20 12:00", "orchard-winter")]
    [InlineData("2024-04-20 12:00", "orchard")]
    public void The_tree_behind_the_ladder_looks_as_those_at_home(string at, string picture)
    {
        using var game = Home.Of(1, at);
        game.WaitFor("TopBar");
        game.Do(static () => Zell.PopUp.Open(AdsRewardsPopup.Name));
        game.WaitUntilQuiet();
        game.Picture(picture);
        var backdrops = game.Ask(static () => One.Of<BackgroundLayoutController>()!.BackgroundConfigs);
        Assert.Equal(picture, backdrops.Single(each => each.ID == game.Ask(static () => Zell.PopUp.Around.Backdrop)).TilingTexture);
    }

    [Fact]
    public void A_break_that_is_left_early_gives_nothing()
    {
        using var game = Begin();
        game.Click("AdsReward");
        game.Pass(1);
        game.Click("Climb");
        game.Pass(1);
        game.Click("Leave");
        game.Pass(1);
        Assert.Equal((0, 245), game.Ask(() => (AdsRewardsPopup.RewardIndex, UICurrencyController.RaraCoins)));
    }

    [Fact]
    public void A_restart_finds_the_same_step_and_midnight_brings_a_new_ladder()
    {
        using var game = Begin();
        game.Click("AdsReward");
        game.Pass(1);
        Climb(game);
        Climb(game);
        using var later = Play.From(game.Save(), at: "2024-03-05 23:59:50");
        later.WaitFor("AdsReward");
        Assert.Equal((2, CoinsCoinsGemsCoinsBox), later.Ask(() => (AdsRewardsPopup.RewardIndex, Drawn())));
        var gems = later.Ask(() => UICurrencyController.Dollars);
        later.Do(() => MarivelGameManager.TopController.OpenAdsPopup());
        later.WaitFor(() => NTimeManager.CurrentTime.TimeOfDay >= new TimeSpan(23, 59, 57), 10);
        Climb(later);
        // Yesterday's step is paid, the new ladder begins at its first.
        Assert.Equal((0, gems + 3), later.Ask(() => (AdsRewardsPopup.RewardIndex, UICurrencyController.Dollars)));
    }

    [Fact]
    public void The_showpiece_is_rather_one_that_the_player_owns()
    {
        using var game = Begin();
        var rug = game.Ask(() => WispItemsDatabase.GetItemByName("castle-rug")!);
        game.Do(() => rug.GetInventoryItem().AddPersistent(1));
        Assert.All(game.Ask(() => Enumerable.Range(0, 20).Select(static _ => LadderDraw.GetRandomRewardProduct(8).InventoryId).ToArray()), id => Assert.Equal(rug.ID, id));
        Assert.All(game.Ask(() => LadderDraw.Ladders), static ladder => Assert.Equal(5, ladder.Rewards.Count));
    }

    [Theory]
    [InlineData(1, "100 عملة")]
    [InlineData(2, "110 عملات")]
    public void Arabic_players_read_their_coins_as_one_counts_them(int level, string coins)
    {
        using var game = Begin(level);
        game.Do(static () => Localization.SelectLanguage("ar"));
        game.Click("AdsReward");
        game.Pass(1);
        Assert.EndsWith(coins, game.Ask(static () => Scenes.Find<AdsRewardsPopup>()!.Title!.Text), StringComparison.Ordinal);
    }

    [Fact]
    public void A_dog_that_is_all_the_way_up_is_seen_from_paws_to_ears()
    {
        using var game = Begin();
        game.Click("AdsReward");
        game.WaitUntilQuiet();
        var dog = game.Ask(static () => new PetFigure(Dog.Kind, Dog.Kind.Coats[0]));
        game.Do(() =>
        {
            var stage = Scenes.Find<LadderStage>()!;
            stage.Invite(dog);
            stage.Climb(LadderStage.Steps);
        });
        game.Pass(2);
        game.Picture("ladder-dog");
        // What is called the crown lies a little above the head.
        Assert.InRange(game.Ask(() => Camera.Main.ScreenPoint(Vector2.Transform(dog.Crown, dog.World)).Y), -10, 100);
    }

    private static string Drawn() => string.Join(' ', AdsRewardsPopup.Rewards.Select(static reward => reward.RewardType));

    private static int AllPieces() => WispItemsDatabase.GetAllItems().Sum(static item => item.GetUserInventoryTotal());

    private static void Climb(Play game)
    {
        game.Click("Climb");
        game.Pass(6.5);
    }

    /// <summary>A player who knows the surprise store and whose ladder is the first of all.</summary>
    private static Play Begin(int level = 1)
    {
        var game = Home.Of(1);
        game.WaitFor(() => Announcements.AreOver, 5);
        game.Do(() =>
        {
            GachaStorePopup.GachaVisited = true;
            LevelProgression.PlayerLevel = level;
            do
                SaveManager.SetPersistentVariable("AdRewards", "ReloadTime", default(DateTime));
            while (Redrawn() != CoinsCoinsGemsCoinsBox);
            PopupNavigationController.OnAllPopupsClosed.Raise();
        });
        game.Pass(1);
        return game;

        static string Redrawn()
        {
            AdsRewardsPopup.CheckStatus();
            return Drawn();
        }
    }
}
