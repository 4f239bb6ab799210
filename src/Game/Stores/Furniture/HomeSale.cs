using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

/// <summary>Furniture, wallpapers and floors: asked for, paid, and brought by a van.</summary>
internal static class HomeSale
{
    private static NStoreObject Store => TradingManager.GetStore(TradingManager.AllItemsStore)!;

    public static (WispCurrencies Currency, int Price) PriceOf(WispItemData item)
    {
        var product = item.GetProduct()!;
        return (product.PaidWith, Store.GetPrice(product));
    }

    /// <param name="bought">Runs once it is paid and owned.</param>
    public static void Buy(WispItemData item, Action bought)
    {
        if (!ShopPress.Accepts())
            return;
        var (currency, price) = PriceOf(item);
        Purchase.Ask(
            question => question.SetProduct(item, price, currency),
            () => Store.BuyProduct(item.GetProduct()!, 1),
            () =>
            {
                Deeds.Done.Raise(Quest.BuyFurniture);
                Deeds.Done.Raise(Quest.TutorialQuest_BuyItemFromAmazingStore);
                bought();
            });
    }

    /// <summary>What comes is owned already; the van only brings it.</summary>
    /// <param name="unwrapped">Runs once it was seen.</param>
    public static void Deliver(WispItemData item, Action? unwrapped = null) =>
        TruckDeliveryPopup.Drive(item, () => ItemBFD.Reveal(reveal => reveal.SetupItems([item], itemSet: item.ParentSet), unwrapped));
}
