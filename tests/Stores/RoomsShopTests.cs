using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Stores;

public sealed class RoomsShopTests
{
    [Fact]
    public void Papers_and_floors_are_tried_in_the_players_room_before_one_is_bought()
    {
        using var game = Home.Of(1);
        game.Pass(2);
        game.Do(static () =>
        {
            (UICurrencyController.RaraCoins, UICurrencyController.Dollars) = (5000, 50);
            Zell.PopUp.Open(IAPStorePopup.Name, prepare: static shop => ((IHasTabs)shop).ShowMenu((int)EIAPCategory.Materials));
        });
        game.WaitUntilQuiet();
        game.Picture("shop-rooms");
        var offer = game.Ask(static () => new RoomOffer().Current().Cast<MaterialItemData>().ToArray());
        Assert.Equal((7, 7), (offer.Distinct().Count(static item => item.Type == MaterialType.Wallpaper), offer.Distinct().Count(static item => item.Type == MaterialType.Floor)));

        var (paper, floor) = (offer[3], offer[9]);
        game.Click(paper.DataName);
        var home = game.Ask(static () => MarivelGameManager.House!.SelectedRoom);
        Assert.Equal((paper, home.Floor, home.Pieces.Count), Tried(game));
        game.Click("FloorTab");
        game.Click(floor.DataName);
        Assert.Equal((home.Wallpaper, floor, home.Pieces.Count), Tried(game));
        game.Picture("shop-floors");

        var owned = game.Ask(floor.GetUserInventoryTotal);
        game.Click("BuyChosen");
        game.Click("Buy");
        game.Pass(0.8);
        game.Picture("shop-floor-van");
        game.WaitFor("Later");
        game.Pass(1);
        game.Picture("shop-floor-reveal");
        game.Click("Later");
        game.WaitUntilQuiet();
        Assert.Equal(owned + 1, game.Ask(floor.GetUserInventoryTotal));
        // Whoever has a second room wants the same again.
        Assert.Equal((1, (home.Wallpaper, floor, home.Pieces.Count)), (game.Device.Preferences.GetInt("IAP_MaterialTab"), Tried(game)));
    }

    private static (MaterialItemData? Paper, MaterialItemData? Floor, int Pieces) Tried(Play game) => game.Ask(static () =>
    {
        var tried = Scenes.Find<ModelRoom>()!;
        return (tried.Wallpaper, tried.Floor, tried.Pieces.Count);
    });
}
