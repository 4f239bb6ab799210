using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

/// <summary>A piece of the album that the next gift box shall bring.</summary>
internal static class AlbumOrder
{
    /// <summary>What was ordered and hasn't come yet. Null also for what only a newer game can show.</summary>
    public static WispItemData? Waiting => WispItemsDatabase.GetItemByUniqueID(PartnerLootbox.OverwrittenItem);

    public static bool IsPossible(WispItemData item) => PartnerLootbox.OverwrittenItem == "" && WispIdleLoopManager.Box is not null && item.GetProduct() is not null;

    public static int CostOf(WispItemData item) => CostOf(item.GetProduct()!.CostAmmount, item.GetUserInventoryTotal());

    /// <summary>Twice the usual price, or half as much again for those who have one. Rules for prices don't matter.</summary>
    internal static int CostOf(int price, int owned) => owned > 0 ? price + (price + 1) / 2 : 2 * price;

    /// <summary>False when the purse is too small; nothing has happened then.</summary>
    public static bool TryPlace(WispItemData item)
    {
        if (!UICurrencyController.TryPay(item.GetProduct()!.CurrencyId, CostOf(item)))
            return false;
        PartnerLootbox.OverwrittenItem = item.UniqueID;
        PartnerLootbox.IsCatalogBox = true;
        WispIdleLoopManager.Box!.SetupCatalogBox();
        Deeds.Done.Raise(Quest.BuyFurniture);
        return true;
    }
}
