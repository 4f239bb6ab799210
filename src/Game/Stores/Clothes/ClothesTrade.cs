using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

/// <summary>How clothes come to the player: for money, or for a short break.</summary>
internal static class ClothesTrade
{
    private const string Shop = "Clothing_Store";

    private static NStoreObject Store => TradingManager.GetStore(TradingManager.AllClothesStore)!;

    public static bool Owns(ProductObject cloth) => cloth.GetInventoryItem()?.IsUnlocked() ?? false;

    public static int PriceOf(ProductObject cloth) => Store.GetPrice(cloth);

    /// <param name="bought">Called before it is revealed.</param>
    public static void Buy(ProductObject cloth, Action bought)
    {
        if (!ShopPress.Accepts())
            return;
        Ask(cloth, price =>
        {
            Report(cloth, Shop, cloth.DefaultCurrency ? "Coins" : "Zirivova", price);
            bought();
            Reveal(cloth);
        });
    }

    /// <summary>Asks, and sells it for its price.</summary>
    /// <param name="bought">Called with what was paid.</param>
    public static void Ask(ProductObject cloth, Action<int> bought)
    {
        Purchase.Ask(
            question => question.SetProduct(cloth, PriceOf(cloth), cloth.PaidWith),
            () => Owns(cloth) ? null : Store.BuyProduct(cloth, 1),
            () => bought(PriceOf(cloth)));
    }

    /// <param name="placement">Names the place for short breaks.</param>
    public static void TakeForBreak(ProductObject cloth, string placement)
    {
        if (!ShopPress.Accepts())
            return;
        var adName = placement == "FreeClothing" ? "IAP_ClothingItem" : placement;
        var collection = EventClothesData.Running([cloth])?.EventNameKey;
        Zell.Ads.Watch(placement, collection is null ? "Free_Clothes" : $"Free_Clothes_{collection}", () =>
        {
            if (Owns(cloth))
                return;
            cloth.GetInventoryItem()!.AddPersistent(1);
            Report(cloth, adName, "AD", 1);
            Reveal(cloth);
        }, adName: adName);
    }

    public static void Reveal(ProductObject cloth) => ItemBFD.Reveal(reveal => reveal.SetupCharacterItems([cloth]));

    private static void Report(ProductObject cloth, string place, string currency, int cost)
    {
        Deeds.Done.Raise(Quest.TutorialQuest_BuyClothes);
        MVAnalytics.Send("Clothes_Purchased", new Dictionary<string, object>
        {
            ["Cloth_type"] = OutfitSlot.Of(cloth.Name)?.Prefix.TrimEnd('_') ?? "",
            ["Clothing_Owned"] = Shop,
            ["Clothing_Name"] = cloth.Name,
            ["Collection_Name"] = "General",
            ["Purchase_Point"] = place,
            ["Currency_Type"] = currency,
            ["Cost"] = cost,
        });
    }
}
