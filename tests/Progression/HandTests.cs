using Marivel.Game;
using Marivel.Game.Progression;

namespace Marivel.Tests.Progression;

public sealed class HandTests
{
    [Theory]
    [InlineData(1024, 600, "en")]
    [InlineData(1920, 1080, "en")]
    [InlineData(2560, 1080, "ar")]
    [InlineData(1024, 600, "ar")]
    public void Only_what_the_hand_points_at_can_be_used(int width, int height, string language)
    {
        using var game = new Play(MarivelProgram.Start, desktop: new Desktop { Pixels = new(width, height) });
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(() => Localization.SelectLanguage(language));
        var hand = game.Ask(static () => Scenes.Find<MarivelTutorialController>()!);
        foreach (var name in new[] { "Hud_Closet", "Menu", "Hud_Surprise", "Currencies" })
        {
            game.Do(() => hand.ShowHand(Scenes.FindByName(name)!));
            game.Pass(1.5);
            if (name == "Hud_Closet")
                game.Picture($"hand-{width}-{language}");
            Assert.Equal([game.Ask(() => ((Control)Scenes.FindByName(name)!).OnScreen)], hand.Openings);
            game.Click(300, 500);
            game.Strike(Key.Escape);
            game.Strike(Key.Tab, Key.Tab);
            Assert.True(game.Ask(() => Screen.Focus is not { } reached || reached.Name == name || reached.IsBelow(Scenes.FindByName(name)!)));
        }
        Assert.Null(game.Ask(static () => Zell.PopUp.Top));
    }
}
