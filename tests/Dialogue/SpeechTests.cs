using Marivel.Game.Dialogue;

namespace Marivel.Tests.Dialogue;

public sealed class SpeechTests
{
    [Fact]
    public void A_tap_on_the_partner_starts_a_talk()
    {
        using var game = Talk.InHouse();
        game.Place(1051);
        game.Pass(1);
        game.Tap("1051_MainPartner_Stand");
        game.Pass(0.6);
        game.Picture("talk-typing");
        game.Pass(4);
        game.Picture("talk-read");
        Assert.DoesNotContain(game.Log, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void Somebody_asks_and_the_answer_leads_on()
    {
        using var game = Talk.InHouse("2024-03-05 16:00");
        game.Place(1739);
        game.Pass(1);
        game.Tap("1739_Caspar_Street");
        game.WaitFor("Caspar.5");
        game.Pass(2);
        game.Picture("talk-menu");
        game.Click("Caspar.5");
        game.Pass(2);
        game.Picture("talk-song");
        foreach (var language in new[] { "es", "ar" })
        {
            game.Do(() => Marivel.Game.Shell.Localization.SelectLanguage(language));
            game.Pass(0.5);
            game.Picture("talk-song-" + language);
        }
    }
}
