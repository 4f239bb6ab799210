using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Tests.Dialogue;
using Marivel.Tests.House;

namespace Marivel.Tests.Rewards;

public sealed class GivingVisitorTests
{
    private const int Partner = 1051, Petra = 1505, Imani = 1506;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_break_with_Imani_pays_if_it_is_watched_and_she_goes_either_way(bool isWatched)
    {
        using var game = With(Imani);
        var before = game.Ask(Purse);
        game.Do(static () =>
        {
            MarivelGameManager.AllowActivityReloadOnTimePassed = false;
            Scenes.Find<AdInteractionController>()!.TriggerAd();
        });
        game.Pass(1);
        if (!isWatched)
            game.Strike(Key.Escape);
        game.Pass(8);
        Assert.Equal((isWatched, true, true), (
            game.Ask(Purse) > before,
            game.Ask(static () => MarivelGameManager.AllowActivityReloadOnTimePassed),
            game.Ask(static () => Scenes.Find<AdInteractionController>() is null)));
        Assert.True(game.Ask(static () => NActivityDatabase.GetActivityById(Imani)!.ExclusionDependencies.AppearDateRange.StartDate > NTimeManager.CurrentTime.AddHours(23)));
    }

    [Theory]
    [InlineData("before")]
    [InlineData("at once")]
    [InlineData("on the way")]
    public void Who_leaves_while_the_house_is_out_of_sight_is_gone_when_it_comes_back(string hidden)
    {
        using var game = With(Imani);
        var imani = game.Ask(static () => Scenes.Find<AdInteractionController>()!);
        var street = imani.Owner.Parent!;
        game.Do(() => street.Active = hidden != "before");
        game.Do(imani.ExitAnimation);
        game.Pass(hidden == "on the way" ? 0.2 : 0);
        game.Do(() => street.Active = false);
        game.Do(() => street.Active = true);
        game.Pass(1);
        Assert.Null(game.Ask(static () => Scenes.Find<AdInteractionController>()));
    }

    [Theory]
    [InlineData(Petra, true)]
    [InlineData(Imani, false)]
    public void Without_breaks_only_those_come_who_ask_for_none(int visitor, bool comes)
    {
        using var game = With(visitor, static () => ShortBreaks.AreWanted.Value = false);
        Assert.Equal(comes, game.Ask(IsThere));

        game.Do(static () => Zell.PopUp.Open(SpinningWheelController.Name));
        game.Do(static () => ShortBreaks.AreWanted.Value = true);
        game.WaitUntilQuiet();
        game.Click("Close");
        game.WaitUntilQuiet();
        Assert.True(game.Ask(IsThere));

        game.Do(static () => ShortBreaks.AreWanted.Value = false);
        game.Frame();
        Assert.Equal(comes, game.Ask(IsThere));

        static bool IsThere() => Scenes.Find<AdInteractionController>() is { IsInteractable: true, Owner: Group { Opacity: 1 } };
    }

    [Fact]
    public void Who_stays_away_without_breaks_keeps_nobody_behind_them_from_being_clicked()
    {
        using var game = With(Petra, static () => ShortBreaks.AreWanted.Value = false);
        game.Place(Partner);
        game.Place(Imani);
        game.Pass(1);
        game.Tap("1051_MainPartner_Stand");
        game.WaitFor(static () => ZellSayDialog.IsTalkOpen, 3);
    }

    private static Play With(int visitor, Action? before = null)
    {
        var game = Home.Of(1, "2024-03-05 14:58");
        game.WaitFor("TopBar");
        game.Do(() =>
        {
            before?.Invoke();
            MarivelGameManager.House!.OverrideActivities([NActivityDatabase.GetActivityById(visitor)!], 0);
        });
        game.Pass(1);
        return game;
    }

    private static int Purse() => UICurrencyController.RaraCoins + UICurrencyController.Dollars;
}
