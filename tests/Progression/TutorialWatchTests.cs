using Marivel.Game;
using Marivel.Game.Narrative;
using Marivel.Game.Shell;

namespace Marivel.Tests.Progression;

public sealed class TutorialWatchTests
{
    [Theory]
    [InlineData(TutorialKeys.ItemsPlacement, "Hud_Decorate", "TG_EditRoom_Open_1")]
    [InlineData(TutorialKeys.BedPlacement, "Hud_Decorate", "TG_EditRoom_Open_2")]
    [InlineData(TutorialKeys.BuyCloths, "Hud_Closet", "TG_EditChar_Enter")]
    [InlineData(TutorialKeys.BuyCloths, "More coin", "TG_CurrencyShop_Enter")]
    public void What_new_players_open_is_counted(TutorialKeys step, string button, string counted)
    {
        using var game = new Play(MarivelProgram.Start);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(() => TutorialManager.Blocks[step].Triggered = true);
        game.Do(() => MarivelGameManager.BottomController.CheckButtonsStatus());
        game.Click(button);
        game.Pass(1);
        Assert.Contains(File.ReadLines(Path.Combine(game.Device.DataFolder, "analytics.log")), line => line.Contains(counted));
    }
}
