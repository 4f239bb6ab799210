using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Stores;

/// <summary>What the closet gives for a short break today, one piece for each of its tabs.</summary>
internal static class FreeClothes
{
    private static readonly ClothSelectionType[] drawn =
    [
        ClothSelectionType.HairStyle, ClothSelectionType.HairColor, ClothSelectionType.Shirt, ClothSelectionType.Pants,
        ClothSelectionType.Hat, ClothSelectionType.Item, ClothSelectionType.FaceDeco,
    ];

    private static readonly PersistentVariable<string> offer = PersistentVariable.Of("User", "FreeClothingItemsData", "");
    private static readonly DayWait wait = new(PersistentVariable.Of("Dates", "FreeClothingReloadTime", default(DateTime)));

    /// <summary>Today's, whether the closet was opened yet or not.</summary>
    public static List<ProductObject?> Current()
    {
        if (!wait.IsOver && SavedRecord.Read<SpecialItemsData>(offer.Collection, offer.Name) is { ProductIds: { } kept })
            return [.. kept.Select(TradingManager.TradingObject.GetProduct)];
        var clothes = Wardrobe.ForDraws().ToArray();
        Device.Current.Random.Shuffle(clothes);
        List<ProductObject?> fresh = [.. drawn.Select(type => Array.Find(clothes, cloth => OutfitSlot.Of(type).Holds(cloth.Name)))];
        offer.Value = Json.Write(new SpecialItemsData([.. fresh.Select(static cloth => cloth is null ? -1 : TradingManager.TradingObject.GetProductIndex(cloth))]));
        wait.Begin();
        return fresh;
    }
}
