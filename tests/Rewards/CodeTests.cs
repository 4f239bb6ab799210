using Marivel.Game;
using Marivel.Game.Rewards;
using Marivel.Tests.Online;

namespace Marivel.Tests.Rewards;

public sealed class CodeTests
{
    [Fact]
    public void Every_code_is_answered_and_only_unknown_ones_are_sent()
    {
        var asked = new List<string>();
        using var service = new WebSite(request =>
        {
            asked.Add(request);
            return request.Contains("FreeCoins") ? """{ "game": "Marivel", "reply": "Nice try." }""" : request.Contains("meow") ? """{ "game": "Moon Cats", "reply": "Purr." }""" : "<html>";
        });
        using var game = new Play(MarivelProgram.Start, webService: service.Address);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => Zell.PopUp.Open("SafeCodePopup"));
        game.WaitUntilQuiet();
        foreach (var (typed, answer) in new[]
        {
            ("cookiejar", "Empty. The crumbs lead to the cat."),
            ("freecoins", "Cheater cheater!"),
            ("FreeCoins", "Nice try."),
            (" meow ", "That one is for Moon Cats."),
            ("hello", "The post office is closed. Try again later."),
        })
        {
            game.Do(() => Scenes.Find<ZellNetInputField>()!.InputField.Text = typed);
            game.Click("Code_Send");
            game.WaitForOthers(() => Scenes.Find<ZellNetInputField>() is { SendButton.Interactable: true } field && field.Answer.Text == answer);
            Assert.Equal(typed, game.Ask(static () => Scenes.Find<ZellNetInputField>()!.InputField.Text));
        }
        Assert.Equal("POST /api/claim-reward uuid=test-device&reward=FreeCoins&gameName=Marivel", asked[0]);
        Assert.Equal(3, asked.Count);
    }
}
