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
        var (currency, price) = PriceOf(item);
        Sell(1, question => question.SetProduct(item, price, currency), () => Store.BuyProduct(item.GetProduct()!, 1), bought);
    }

    /// <summary>Asks once for all of them, and sells all or none.</summary>
    /// <inheritdoc cref="Buy"/>
    public static void BuyAll(IReadOnlyList<WispItemData> items, Action bought)
    {
        var prices = items.Select(PriceOf).ToLookup(static each => each.Currency, static each => each.Price);
        var (coins, zirivova) = (prices[WispCurrencies.RaraCoins].Sum(), prices[WispCurrencies.Vudevad].Sum());
        Sell(
            items.Count,
            question => question.SetList(Pictures.Icon("truck"), coins, zirivova, L("ModelRoom_Question")),
            () => UICurrencyController.RaraCoins >= coins && UICurrencyController.Dollars >= zirivova && items.All(static item => Store.BuyProduct(item.GetProduct()!, 1)),
            bought);
    }

    /// <summary>For those who sell furniture in their own way.</summary>
    /// <param name="pieces">How many are sold.</param>
    /// <inheritdoc cref="Purchase.Ask"/>
    public static void Sell(int pieces, Action<ConfirmPurchasePopup> show, Func<bool?> buy, Action celebrate)
    {
        if (!ShopPress.Accepts())
            return;
        Purchase.Ask(show, buy, () =>
        {
            for (var piece = 0; piece < pieces; piece++)
            {
                Deeds.Done.Raise(Quest.BuyFurniture);
                Deeds.Done.Raise(Quest.TutorialQuest_BuyItemFromAmazingStore);
            }
            celebrate();
        });
    }

    /// <summary>What comes is owned already; the van only brings it.</summary>
    /// <param name="unwrapped">Runs once it was seen.</param>
    public static void Deliver(WispItemData item, Action? unwrapped = null) => Deliver([item], unwrapped);

    /// <inheritdoc cref="Deliver(WispItemData, Action?)"/>
    public static void Deliver(IReadOnlyList<WispItemData> items, Action? unwrapped = null)
    {
        foreach (var item in items)
            ItemBFD.Count(item);
        TruckDeliveryPopup.Drive(items[0], () => ItemBFD.Reveal(
            reveal =>
            {
                reveal.IsCounted = true;
                reveal.SetupItems(items, itemSet: items[0].ParentSet);
            },
            unwrapped));
    }
}
