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
        Sell(1, Show, () => Store.BuyProduct(item.GetProduct()!, 1), bought);

        void Show(ConfirmPurchasePopup question)
        {
            var (currency, price) = PriceOf(item);
            question.SetProduct(item, price, currency);
        }
    }

    /// <summary>Asks once for all of them, and sells all or none.</summary>
    /// <inheritdoc cref="Buy"/>
    public static void BuyAll(IReadOnlyList<WispItemData> items, Action bought)
    {
        Sell(
            items.Count,
            question => question.SetList(Pictures.Icon("truck"), Sum(WispCurrencies.RaraCoins), Sum(WispCurrencies.Vudevad), L("ModelRoom_Question")),
            () => UICurrencyController.RaraCoins >= Sum(WispCurrencies.RaraCoins)
                && UICurrencyController.Dollars >= Sum(WispCurrencies.Vudevad)
                && items.All(static item => Store.BuyProduct(item.GetProduct()!, 1)),
            bought);

        int Sum(WispCurrencies currency) => items.Select(PriceOf).Where(each => each.Currency == currency).Sum(static each => each.Price);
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
            item.CountAsNew();
        TruckDeliveryPopup.Drive(items[0], () => ItemBFD.Reveal(
            reveal =>
            {
                reveal.IsCounted = true;
                reveal.SetupItems(items, itemSet: items[0].ParentSet);
            },
            unwrapped));
    }
}
