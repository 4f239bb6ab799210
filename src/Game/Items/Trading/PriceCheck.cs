/*
 * Compares the prices that rules can set with what the product sells for, in coins, and reports
 * rules that allow resale without loss.
 */
namespace Marivel.Game.Items;

/// <summary>Buying to sell must never pay, whatever sales hold.</summary>
internal sealed class PriceCheck() : DataCheck(static () => Faults(TradingManager.Stores))
{
    /// <summary>
    /// Skips a product's leading unavailable rules, since one that holds first takes it off sale; a
    /// later one can still set the price, as the last that holds does.
    /// </summary>
    internal static IEnumerable<string> Faults(IEnumerable<NStoreObject> stores) =>
        from store in stores
        from position in Enumerable.Range(0, store.ItemIds.Count)
        let product = store.GetProduct(store.ItemIds[position])
        where product is { SellAmmount: > 0 }
        from rule in store.StoreModifier.Concat(store.Modifiers.GetValueOrDefault(position, [])).Where(static rule => rule.Available)
            .Concat(product.Modifiers.SkipWhile(static rule => !rule.Available))
        let price = rule.GetPrice(product.CostAmmount)
        where (long)price * (product.DefaultCurrency ? 1 : FurnitureRow.CoinsForGem) <= product.SellAmmount
        select $"{store.StoreName}: the rule '{rule.Name}' sells {product.Name} for {price}, which is no more than it can be sold for again.";
}
