using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>Shows a few things of a store, others each day. What was bought stays sold until then.</summary>
internal sealed class NStoreController(NStoreObject store)
{
    private readonly DayWait wait = new(() => DatesManager.GetDate(store.StorePref), midnight => DatesManager.UpdateDate(store.StorePref, midnight));

    private static Preferences Preferences => Device.Current.Preferences;

    /// <summary>Whether others are due.</summary>
    public bool CanReload() => wait.IsOver;

    public List<NStoreItemSerializable> SetUp() => CanReload()
        ? SetUpNewItems()
        : [.. Enumerable.Range(0, store.NumberOfShowedItems).Select(slot => Json.Read<NStoreItemSerializable>(Preferences.GetText(KeyOf(slot)))).OfType<NStoreItemSerializable>().Where(slot => store.ItemIds.Contains(slot.ItemId))];

    /// <summary>Sells what is in a slot. False when the purse is too small, or when it is sold already.</summary>
    public bool OnBuy(NStoreItemSerializable slot)
    {
        if (slot.TierUnlocked || !store.BuyProduct(slot.ItemId, 1))
            return false;
        Save(slot with { TierUnlocked = true });
        Report(store.GetProduct(slot.ItemId)!);
        return true;
    }

    /// <summary>Some of the cheapest, so that everybody finds something, and any others.</summary>
    private List<NStoreItemSerializable> SetUpNewItems()
    {
        var all = store.GetAvailableProducts(NTimeManager.CurrentTime).OrderBy(store.GetPrice).ToArray();
        if (all.Length == 0)
            all = [.. store.GetAllProducts()];
        Device.Current.Random.Shuffle(all.AsSpan(0, Math.Min(all.Length, 3 * store.MinNumberOfCheapItems)));
        Device.Current.Random.Shuffle(all.AsSpan(Math.Min(all.Length, store.MinNumberOfCheapItems)));
        List<NStoreItemSerializable> slots = [.. all.Take(store.NumberOfShowedItems).Select((product, slot) => new NStoreItemSerializable(store.GetIndexOfProduct(product), false, slot))];
        slots.ForEach(Save);
        wait.Begin();
        return slots;
    }

    private void Save(NStoreItemSerializable slot) => Preferences.Set(KeyOf(slot.PrefId), Json.Write(slot));

    private void Report(ProductObject sold) => FirebaseManager.SendEvents(
        "ItemPurchase",
        ("Store", store.StoreName),
        ("ItemID", store.GetIndexOfProduct(sold)),
        ("AmountOnInventory", sold.GetInventoryItem()!.GetUnitsFromSaveManager()),
        ("Cost", store.GetPrice(sold)),
        ("Currency", "No premium"),
        ("Status", "Purchased"));

    private string KeyOf(int slot) => $"{store.IdStore}_Item_{slot}";
}

/// <param name="ItemId">In the trading catalogue.</param>
/// <param name="TierUnlocked">Whether it is sold.</param>
/// <param name="PrefId">The slot.</param>
internal sealed record NStoreItemSerializable(int ItemId, bool TierUnlocked, int PrefId);
