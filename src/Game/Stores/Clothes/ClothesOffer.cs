using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Stores;

/// <summary>What the save keeps of clothes on offer: their numbers in the trading catalogue, −1 for a free place.</summary>
public sealed record SpecialItemsData(List<int> ProductIds);

/// <summary>The clothes on sale until midnight. The player owned none of them when they were drawn.</summary>
internal static class ClothesOffer
{
    public const int Pieces = 6;

    /// <summary>Stands in the save while there is nothing left to sell.</summary>
    private const string Nothing = "NoClothes";

    private static readonly PersistentVariable<string> offer = PersistentVariable.Of("IAPData", "SpecialSelectedItemsData", "");
    private static readonly PersistentVariable<DateTime> next = PersistentVariable.Of("IAPData", "SpecialItemsReloadTime", default(DateTime));
    private static readonly PersistentVariable<bool> freeReloadUsed = PersistentVariable.Of("IAPData", "SpecialItemsAdShowed", false);

    /// <summary>Each offer can be replaced once for a short break.</summary>
    public static bool IsFreeReloadUsed => freeReloadUsed.Value;

    public static DateTime Next => Wait.Next;

    private static DayWait Wait => new(next, MarivelGameManager.BalanceManager.GeneralTimers["Store_SpecialItems"].WaitHours / 24);

    /// <summary>What is on sale; a new offer where there is none or its time is over. Empty when the player owns everything.</summary>
    public static List<ProductObject> Current()
    {
        if (Wait.IsOver)
            return Renew();
        if (offer.Value == Nothing)
            return [];
        var kept = SavedRecord.Read<SpecialItemsData>(offer.Collection, offer.Name)?.ProductIds ?? [];
        List<ProductObject> clothes = [.. kept.Select(TradingManager.TradingObject.GetProduct).OfType<ProductObject>()];
        return clothes.Count > 0 ? clothes : Renew();
    }

    /// <summary>Draws other clothes.</summary>
    /// <param name="forFree">Whether a short break paid for it, which it can do once.</param>
    public static List<ProductObject> Renew(bool forFree = false)
    {
        var clothes = ForSale().ToArray();
        Device.Current.Random.Shuffle(clothes);
        List<ProductObject> drawn = [.. clothes.Take(Pieces)];
        offer.Value = drawn.Count == 0 ? Nothing : Json.Write(new SpecialItemsData([.. drawn.Select(TradingManager.TradingObject.GetProductIndex)]));
        Wait.Begin();
        freeReloadUsed.Value = forFree;
        return drawn;
    }

    /// <summary>Who has just bought the last piece is told so at once.</summary>
    public static void EndIfSoldOut()
    {
        if (!ForSale().Any())
            Renew();
    }

    private static IEnumerable<ProductObject> ForSale() => Wardrobe.ForDraws().Where(static cloth => cloth.CostAmmount > 0);
}
