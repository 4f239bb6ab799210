using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

/// <summary>How what visitors bring comes to the player: for money, or for a short break.</summary>
/// <param name="handedOver">Called in the moment in which something becomes the player's, before it is revealed.</param>
internal sealed class VisitorTrade(EventCharacterStoreType kind, Action handedOver)
{
    /// <summary>False when the purse is too small; then nobody is asked.</summary>
    public bool Ask(ProductObject ware)
    {
        if (IsForBreak(ware))
        {
            Zell.Ads.Watch(
                SaveManager.GetPersistentVariable("EventCharacters", $"{kind}AdPlacement", ""),
                "FreeEventCharacterClothing",
                () => TakeForBreak(ware),
                adName: "IAP_ClothingItem");
            return true;
        }
        if (ware.CurrencyValue < ClothesTrade.PriceOf(ware))
            return false;
        var currency = ware.DefaultCurrency ? UICurrencyController.MainCurrencyName : UICurrencyController.TickesCurrencyName;
        ClothesTrade.Ask(ware, price => HandOver(ware, $"{UICurrencyController.CurrencyCollectionName}:{currency}", price));
        return true;
    }

    /// <summary>Furniture always is.</summary>
    public static bool IsForBreak(ProductObject ware) => ware.IsForBreak || ware.Inventory != eInventoryType.CharacterCloth;

    private void TakeForBreak(ProductObject ware)
    {
        if (ClothesTrade.Owns(ware))
            return;
        ware.GetInventoryItem()!.AddPersistent(1);
        HandOver(ware, "Ad", 0);
    }

    private void HandOver(ProductObject ware, string paidWith, int price)
    {
        handedOver();
        MVAnalytics.Send("Event_Character_Purchase", new Dictionary<string, object> { ["Character_Name"] = $"{kind}", ["Purchase_Type"] = paidWith, ["Purchase_Cost"] = price });
        if (ware.Inventory != eInventoryType.CharacterCloth)
        {
            ItemBFD.Reveal(reveal => reveal.SetupItems([WispItemsDatabase.GetItemByID(ware.InventoryId)!]));
            return;
        }
        Deeds.Done.Raise(Quest.TutorialQuest_BuyClothes);
        ClothesTrade.Reveal(ware);
    }
}
