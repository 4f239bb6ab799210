using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>Shows a few things of a store, others each day. What was bought stays sold until then.</summary>
internal sealed class NStoreController(NStoreObject store)
{
    private readonly DayWait wait = new(() => DatesManager.GetDate(store.StorePref), midnight => DatesManager.UpdateDate(store.StorePref, midnight));

    private static Preferences Preferences => Device.Current.Preferences;

    /// <summary>Whether others are due.</summary>
    public bool CanReload() => wait.IsOver;

    /// <summary>What stands in the slots. One whose thing is no longer sold here, or was sold to another home, gets another.</summary>
    public List<NStoreItemSerializable> SetUp()
    {
        if (CanReload())
            return SetUpNewItems([]);
        List<NStoreItemSerializable> kept = [.. Enumerable.Range(0, store.NumberOfShowedItems)
            .Select(slot => Json.Read<NStoreItemSerializable>(Preferences.GetText(KeyOf(slot))))
            .OfType<NStoreItemSerializable>()
            .Where(slot => store.ItemIds.Contains(slot.ItemId) && (!slot.TierUnlocked || store.GetProduct(slot.ItemId)!.GetInventoryItem()!.IsUnlocked()))];
        return kept.Count == store.NumberOfShowedItems ? kept : SetUpNewItems(kept);
    }

    /// <summary>Sells what is in a slot.</summary>
    /// <inheritdoc cref="Purchase.Ask"/>
    public bool? OnBuy(NStoreItemSerializable slot)
    {
        if (slot.TierUnlocked)
            return null;
        if (!store.BuyProduct(slot.ItemId, 1))
            return false;
        Save(slot with { TierUnlocked = true });
        Report(store.GetProduct(slot.ItemId)!);
        return true;
    }

    /// <summary>Some of the cheapest, so that everybody finds something, and any others. What the player has comes only where there is nothing else.</summary>
    private List<NStoreItemSerializable> SetUpNewItems(IReadOnlyList<NStoreItemSerializable> kept)
    {
        var (fresh, known) = (store.GetAvailableProducts(NTimeManager.CurrentTime).OrderBy(store.GetPrice).ToArray(), store.GetUnlockedProducts().ToArray());
        Device.Current.Random.Shuffle(fresh.AsSpan(0, Math.Min(fresh.Length, 3 * store.MinNumberOfCheapItems)));
        Device.Current.Random.Shuffle(fresh.AsSpan(Math.Min(fresh.Length, store.MinNumberOfCheapItems)));
        Device.Current.Random.Shuffle(known);
        var free = Enumerable.Range(0, store.NumberOfShowedItems).Except(kept.Select(static slot => slot.PrefId));
        var drawn = fresh.Concat(known).Select(store.GetIndexOfProduct).Except(kept.Select(static slot => slot.ItemId));
        List<NStoreItemSerializable> slots = [.. free.Zip(drawn, static (slot, product) => new NStoreItemSerializable(product, false, slot))];
        slots.ForEach(Save);
        wait.Begin();
        return [.. kept.Concat(slots).OrderBy(static slot => slot.PrefId)];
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
