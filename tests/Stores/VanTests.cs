using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

public sealed class VanTests
{
    [Fact]
    public void The_van_takes_its_time_once_a_visit_and_nobody_has_to_watch_it()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => UICurrencyController.RaraCoins = 5000);
        game.Click("Hud_Store");
        game.WaitUntilQuiet();
        game.Do(static () => Scenes.Find<IAPStorePopup>()!.ShowMenu((int)EIAPCategory.Furniture));
        game.Pass(0.5);
        Assert.InRange(SecondsOnTheRoad(game, static () => { }), 2.4, 3.2);
        Assert.InRange(SecondsOnTheRoad(game, static () => { }), 0.9, 1.7);
        Assert.InRange(SecondsOnTheRoad(game, () => game.Click("Skip")), 0, 0.7);
        Assert.InRange(SecondsOnTheRoad(game, () => game.Strike(Key.Space)), 0, 0.7);
        Assert.Equal(3, game.Device.Preferences.GetInt("IAP_Tab"));
    }

    [Theory]
    [InlineData(1 / 30.0)]
    [InlineData(0.5)]
    public void What_it_brings_is_seen_at_once_and_not_the_house(double frame)
    {
        using var game = Home.Of(1);
        game.Pass(2);
        var houses = 0;
        game.Do(() =>
        {
            HomeSale.Deliver(WispItemsDatabase.GetItemByName("honey-sofa")!);
            Zell.PopUp.OnSurroundingsChanged.Add(around => houses += around.House ? 1 : 0);
        });
        game.FrameSeconds = frame;
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD, 4);
        game.Pass(2);
        Assert.Equal(0, houses);
        game.Click("Later");
        game.Pass(1);
        Assert.Equal((1, false), (houses, game.Ask(static () => Zell.PopUp.IsAnyPopupOpen())));
    }

    [Fact]
    public void It_doesn_t_stand_there_for_ever_after_the_machine_has_hung()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () => HomeSale.Deliver(WispItemsDatabase.GetItemByName("honey-sofa")!));
        game.Frame(3);
        game.WaitFor(static () => Zell.PopUp.Top is ItemBFD, 4);
    }

    private static double SecondsOnTheRoad(Play game, Action hurry)
    {
        game.Click(game.Ask(static () => new FurnitureOffer().Current().First(static item => item.GetProduct()!.DefaultCurrency).DataName));
        game.Click("Buy");
        game.WaitFor(TruckDeliveryPopup.Name);
        var began = game.Ask(static () => Time.Seconds);
        game.Picture("van");
        hurry();
        game.WaitFor(static () => Scenes.Find<TruckDeliveryPopup>() is null);
        var seconds = game.Ask(static () => Time.Seconds) - began;
        game.Click("Later");
        game.WaitUntilQuiet();
        return seconds;
    }
}
