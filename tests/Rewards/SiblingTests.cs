using Marivel.Game;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Tests.Online;

namespace Marivel.Tests.Rewards;

public sealed class SiblingTests
{
    private const string Games = """
        { "games": [
          { "name": "Marivel", "cross_promotion": 2, "storeIcon": "", "crossPromo": "x", "intersitial": "x", "androidLink": "" },
          { "name": "Moon Cats", "cross_promotion": 2, "storeIcon": "", "crossPromo": "x", "intersitial": "x", "androidLink": "https://marivel.example/cats" },
          { "name": "Pocket Bakery", "cross_promotion": 1, "storeIcon": "", "crossPromo": "x", "intersitial": "x", "androidLink": "" },
          { "name": "Paper Harbour", "cross_promotion": 1, "storeIcon": "", "crossPromo": "x", "intersitial": "x", "androidLink": "" } ] }
        """;

    [Fact]
    public void A_broken_list_of_games_leaves_the_old_one_alone()
    {
        var (answer, asked) = (Games, 0);
        using var service = new WebSite(_ =>
        {
            asked++;
            return answer;
        });
        var desktop = new Browser();
        using var game = new Play(MarivelProgram.Start, desktop: desktop, debug: true, webService: service.Address);
        Help(game);
        game.WaitForOthers(static () => CrossPromotionState.Games.Count == 3);
        game.WaitFor("Games_Title", 5);
        game.Picture("help-doors");
        game.Click("Games_Title");
        game.WaitUntilQuiet();
        game.Picture("games");
        game.Do(static () => Zell.PopUp.Open(ZellCrossInterstatial.Name));
        game.WaitUntilQuiet();
        game.Click("Moon Cats");
        Assert.Equal("https://marivel.example/cats", Assert.Single(desktop.Opened).AbsoluteUri);
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();

        answer = Games[..200];
        game.Clock.Start = game.Clock.Start.AddHours(25);
        Help(game);
        game.WaitForOthers(() => asked == 2);
        game.Pass(1);
        Assert.Equal(3, game.Ask(static () => CrossPromotionState.Games.Count));
        Assert.StartsWith("This is no Listed", Assert.Single(game.Errors));
    }

    [Fact]
    public void Without_a_web_service_there_is_a_door_to_codes_alone()
    {
        using var game = new Play(MarivelProgram.Start);
        Help(game);
        Assert.Equal(["Code_Door"], game.Ask(static () => Scenes.FindAll<Button>()
            .Where(static button => button.IsActive && button.Name is "Code_Door" or "Games_Title")
            .Select(static door => door.Name)
            .ToArray()));
    }

    [Fact]
    public void Each_sibling_game_has_its_page_and_all_clothes_are_revealed_together()
    {
        using var game = new Play(MarivelProgram.Start, debug: true);
        game.Device.Preferences.Set("InstalledApps", "PocketBakery,PaperHarbour,MoonCats");
        game.WaitFor("DetectAppPromoPopup", 20);
        for (var page = 0; page < 3; page++)
        {
            game.WaitUntilQuiet();
            game.Picture($"sibling{page}");
            game.Click("Claim");
        }
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD, 5);
        game.WaitUntilQuiet();
        game.Picture("sibling-clothes");
    }

    [Fact]
    public void Parcels_from_many_games_have_one_page()
    {
        using var game = new Play(MarivelProgram.Start);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        CrossPromoRedeemData[] parcels =
        [
            new(InstalledAppEnum.PocketBakery, ["Shirt_255"]), new(InstalledAppEnum.PaperHarbour, ["hat_320"]),
            new(InstalledAppEnum.MoonCats, ["Shirt_263"]), new(InstalledAppEnum.MoonCats, ["hat_314"]),
        ];
        game.Do(() => Zell.PopUp.Open<DetectAppPromoPopup>("DetectAppPromoPopup", prepare: popup => popup.Configure(parcels)));
        game.WaitUntilQuiet();
        game.Picture("sibling-all");
        game.Click("Claim");
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD, 5);
    }

    [Fact]
    public void A_visit_next_door_brings_its_clothes_once()
    {
        var desktop = new Browser();
        using var game = new Play(MarivelProgram.Start, desktop: desktop);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => Scenes.Add(new Canvas("Shop")
        {
            Order = 20,
            Children =
            {
                new Stack { Width = 278, Height = 600, Place = Place.Middle(), Children = { new CrossPromoItem(new("https://marivel.example/cats", ["Shirt_263", "hat_314"])) } },
            },
        }));
        game.WaitUntilQuiet();
        game.Picture("next-door");
        game.Click("CrossPromoItem");
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD, 5);
        game.Do(static () => Zell.PopUp.CloseAll());
        game.Pass(0.5);
        game.Click("CrossPromoItem");
        game.Pass(1);
        Assert.Equal((2, false), (desktop.Opened.Count, game.Ask(static () => Zell.PopUp.IsAnyPopupOpen())));
    }

    [Theory]
    [InlineData("Moon Cats", 0, 1, 2, 1)]
    [InlineData("Moon Cats", 0, 0, 1, 0)]
    [InlineData(null, 0, 0, 0, 0)]
    public void The_promotion_picks_a_game_that_is_worth_it_most(string? picked, params int[] worth)
    {
        string[] names = ["Teapot", "Pocket Bakery", "Moon Cats", "Paper Harbour"];
        using var game = new Play();
        Assert.Equal(picked, game
            .Ask(() => CrossPromotionState.Draw([.. names.Zip(worth, static (name, level) => new ZellGame(name, level, "", "", "x", ""))], 1, static each => each.Interstitial))
            .FirstOrDefault()?.Name);
    }

    private static void Help(Play game)
    {
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => Zell.PopUp.Open("SettingsPopup"));
        game.WaitUntilQuiet();
        game.Click("SupportTab");
        game.Pass(0.5);
    }

    private sealed class Browser : Desktop
    {
        public List<Uri> Opened { get; } = [];

        public override void Open(Uri address) => Opened.Add(address);
    }
}
