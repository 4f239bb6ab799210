using Marivel.Game;
using Marivel.Game.Rewards;
using Marivel.Tests.Online;

namespace Marivel.Tests.Rewards;

public sealed class SiblingTests
{
    private const string Games = """
        { "games": [
          { "name": "Marivel", "cross_promotion": 2, "storeIcon": "", "crossPromo": "x", "androidLink": "" },
          { "name": "Moon Cats", "cross_promotion": 2, "storeIcon": "", "crossPromo": "x", "androidLink": "https://marivel.example/cats" },
          { "name": "Pocket Bakery", "cross_promotion": 1, "storeIcon": "", "crossPromo": "x", "androidLink": "" },
          { "name": "Paper Harbour", "cross_promotion": 1, "storeIcon": "", "crossPromo": "x", "androidLink": "" } ] }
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
        using var game = new Play(MarivelProgram.Start, webService: service.Address);
        Help(game);
        game.WaitForOthers(static () => CrossPromotionState.Games.Count == 3);
        game.WaitFor("Games_Title", 5);
        game.Picture("help-doors");
        game.Click("Games_Title");
        game.WaitUntilQuiet();
        game.Picture("games");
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
    }

    [Fact]
    public void Without_a_web_service_there_is_a_door_to_codes_alone()
    {
        using var game = new Play(MarivelProgram.Start);
        Help(game);
        Assert.Equal(["Code_Door"], game.Ask(static () => Scenes.FindAll<Button>().Where(static button => button.IsActive && button.Name is "Code_Door" or "Games_Title").Select(static door => door.Name).ToArray()));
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

    private static void Help(Play game)
    {
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => Zell.PopUp.Open("SettingsPopup"));
        game.WaitUntilQuiet();
        game.Click("SupportTab");
        game.Pass(0.5);
    }
}
