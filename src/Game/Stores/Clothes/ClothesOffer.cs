using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Stores;

/// <summary>What the save keeps of clothes on offer: their numbers in the trading catalogue, −1 for a free place.</summary>
public sealed record SpecialItemsData(List<int> ProductIds);

/// <summary>The clothes on sale until midnight. The player owned none of them when they were drawn.</summary>
internal static class ClothesOffer
{
    private const int Pieces = 6;

    /// <summary>Stands in the save while there is nothing left to sell.</summary>
    private const string Nothing = "NoClothes";

    private static readonly PersistentVariable<string> offer = PersistentVariable.Of("IAPData", "SpecialSelectedItemsData", "");
    private static readonly PersistentVariable<DateTime> next = PersistentVariable.Of("IAPData", "SpecialItemsReloadTime", default(DateTime));
    private static readonly PersistentVariable<bool> freeReloadUsed = PersistentVariable.Of("IAPData", "SpecialItemsAdShowed", false);

    /// <summary>Each offer can be replaced once for a short break.</summary>
    public static bool IsFreeReloadUsed => freeReloadUsed.Value;

    /// <summary>The piece of today that a short break pays.</summary>
    public static ProductObject? ForBreak => Current().FirstOrDefault();

    public static DateTime Next => Wait.Next;

    public static bool IsOver => Wait.IsOver;

    /// <summary>Whether there are clothes that aren't on offer now. Otherwise the next offer would bring the same again.</summary>
    public static bool HasOthers => ForSale().Except(Last).Any();

    private static List<ProductObject> Last => offer.Value == Nothing
        ? []
        : [.. (SavedRecord.Read<SpecialItemsData>(offer.Collection, offer.Name)?.ProductIds ?? []).Select(TradingManager.TradingObject.GetProduct).OfType<ProductObject>()];

    private static DayWait Wait => new(next, MarivelGameManager.BalanceManager.GeneralTimers["Store_SpecialItems"].WaitHours / 24);

    /// <summary>What is on sale; a new offer where there is none or its time is over. Empty when the player owns everything.</summary>
    public static List<ProductObject> Current()
    {
        if (IsOver)
            return Renew();
        return offer.Value == Nothing || Last.Count > 0 ? Last : Renew();
    }

    /// <summary>Draws other clothes, as far as there are any, and of these rather what the closet doesn't give away today.</summary>
    /// <param name="forFree">Whether a short break paid for it, which it can do once.</param>
    public static List<ProductObject> Renew(bool forFree = false)
    {
        var clothes = ForSale().ToArray();
        Device.Current.Random.Shuffle(clothes);
        List<ProductObject> drawn = [.. clothes.OrderBy(Last.Contains).ThenBy(FreeClothes.Current().Contains).Take(Pieces)];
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
