using Marivel.Game;
using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Tests.Dates;

namespace Marivel.Tests.House;

/// <summary>The hour strikes, and everybody wants to be somewhere else.</summary>
public sealed class FullHourTests : IDisposable
{
    private const int Kai = 1736;

    private readonly Play game = Home.Of(1, "2024-03-05 09:40");

    public FullHourTests()
    {
        game.WaitFor(static () => Announcements.AreOver);
        game.WaitUntilQuiet();
    }

    private int Renewals => game.Log.Count(static line => line.Text.Contains("Regenerating Activities"));

    private bool IsRenewed => Renewals > 0;

    [Fact]
    public void A_gift_box_that_opens_is_seen_before_the_hour()
    {
        game.Do(static () => WispIdleLoopManager.Box!.Setup(NTimeManager.CurrentTime));
        var box = game.Ask(static () => Camera.Main.ScreenPoint(WispIdleLoopManager.Box!.Owner.WorldPosition + GiftFigure.Middle));
        game.Click(box.X, box.Y);
        game.Pass(0.2);
        Strike();
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD { Animating: false });
        AssertItComesAfterwards(() => game.Do(static () => Zell.PopUp.CloseAll()));
    }

    [Fact]
    public void Kai_says_goodbye_before_the_hour()
    {
        game.Do(static () => MarivelGameManager.House!.OverrideActivities([NActivityDatabase.GetActivityById(Kai)!], 0));
        game.Do(static () => Zell.PopUp.Open(FurnitureTruckPopup.Name));
        game.WaitUntilQuiet();
        Strike();
        game.Do(static () => Scenes.Find<FurnitureTruckPopup>()!.Cancel());
        game.WaitFor(static () => ZellSayDialog.IsBeingRead, 5);
        AssertItComesAfterwards(() => game.HearOut());
    }

    [Fact]
    public void A_play_that_was_chosen_while_the_hour_struck_is_played()
    {
        game.Do(static () => NarrativeAssets.StartDialogue(NarrativeAssets.GetActiveFlowchart("Theatre")!, "Choose"));
        game.Pass(1);
        Strike();
        game.HearOut();
        game.WaitFor(static () => NSceneManager.IsReady, 5);
        game.Pass(3);
        Assert.NotNull(game.Ask(static () => NSceneManager.CurrentScene));

        // At home everybody has their new place already.
        game.Do(static () => NSceneManager.ChangeToScene(NSceneData.House));
        game.WaitFor(static () => NSceneManager.CurrentScene is null);
        var before = Renewals;
        game.Pass(3);
        Assert.Equal(before, Renewals);
    }

    [Fact]
    public void No_click_gets_through_once_the_curtain_begins_to_close()
    {
        var furnish = game.Ask(static () => Scenes.FindAll<Button>().Find(static each => each.Name == "Hud_Decorate")!.OnScreen);
        game.Do(() => Pointer.Press(new(furnish.MidX, furnish.MidY)));
        game.Frame();
        game.Do(MarivelGameManager.ReloadScene);
        game.Do(() => Pointer.Release(new(furnish.MidX, furnish.MidY)));
        game.Frame(0.5);
        Assert.Equal((true, null), (IsRenewed, game.Ask(static () => Zell.PopUp.Top)));
    }

    public void Dispose() => game.Dispose();

    private void Strike()
    {
        game.Clock.Start += game.Clock.Now.Date.AddHours(game.Clock.Now.Hour + 1) - game.Clock.Now;
        game.Pass(0.1);
    }

    private void AssertItComesAfterwards(Action end)
    {
        game.Pass(2);
        Assert.False(IsRenewed);
        end();
        game.WaitFor(() => IsRenewed, 5);
    }
}
