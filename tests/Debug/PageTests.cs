using Marivel.Game;
using Marivel.Game.Debug;
using Marivel.Game.Minigames;

namespace Marivel.Tests.Debug;

public sealed class PageTests : IDisposable
{
    private readonly Play game = new(MarivelProgram.Start, at: "2024-03-03 14:05", debug: true);

    public PageTests()
    {
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
    }

    private string Result => game.Ask(static () => ((Label)Scenes.FindByName("Result")!).Text);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_page_opens()
    {
        game.Do(CheatsManager.OpenCheatsMenu);
        game.WaitUntilQuiet();
        game.Click("Pages");
        game.Picture("cheats-pages");
        game.Strike(Key.Escape);
        var pages = game.Ask(static () => (DropDown)Scenes.FindByName("Pages")!);
        foreach (var (index, page) in pages.Options.Index())
        {
            game.Do(() => pages.Index = index);
            game.Frame();
            game.Picture($"cheats-{page.ToLowerInvariant()}");
        }
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void Services_and_probes_answer()
    {
        Open("Services");
        game.Click("Between screens");
        Assert.Equal("Cheat Result: Interstitial Closed!", Result);
        game.Click("Note in 30 s");
        Assert.Matches("notes are due", Result);
        game.Click("Ask");
        game.WaitUntilQuiet();
        game.Click("Yes");
        game.WaitUntilQuiet();
        Assert.Equal("Cheat Result: Confirmation Accept", Result);

        Open("Probes");
        game.Click("Hour now");
        Assert.Equal("Cheat Result: 14, Day", Result);
        game.Click("Letters");
        game.Type("añ漢漢");
        game.Click("Which ones are missing?");
        Assert.Contains("Nunito: 漢", Result);
        game.Click("Write name and date");
        Assert.Matches("Mila 2024-03-03 14:05.* told 1 times", Result);
        game.Click("Write 0");
        Assert.Equal("Cheat Result: User:Days: 0", Result);
        game.Click("Tell me in 5 s");
        game.Pass(6);
        Assert.Equal("Cheat Result: Time Up", Result);
    }

    [Fact]
    public void Any_minigame_can_be_started()
    {
        game.Do(static () => Pointer.Key(Key.C));
        game.Strike(Key.G);
        game.Do(static () => Pointer.Key(Key.C, down: false));
        game.WaitUntilQuiet();
        game.Picture("cheats-minigames-window");
        game.Click(game.Ask(static () => MinigamesManager.Minigames[0].Name));
        game.WaitFor(static () => MinigamesManager.IsPlaying);
    }

    private void Open(string page)
    {
        if (game.Ask(static () => Scenes.FindByName("Pages")) is null)
            game.Do(CheatsManager.OpenCheatsMenu);
        game.WaitUntilQuiet();
        game.Click("Pages");
        game.Click(page);
        game.Frame();
    }
}
