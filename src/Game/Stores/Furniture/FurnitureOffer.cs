using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>The furniture on sale for some hours: eight pieces of a set, and one that a short break pays.</summary>
internal static class FurnitureOffer
{
    private const int Pieces = 8;

    private static readonly PersistentVariable<string> offer = PersistentVariable.Of("User", "FurnitureStoreOffer", "");
    private static readonly PersistentVariable<DateTime> reload = PersistentVariable.Of("Dates", "FurnitureStoreReload", default(DateTime));
    private static readonly PersistentVariable<bool> featuredClaimed = PersistentVariable.Of("User", "FurnitureStoreFeatured", false);

    public static bool FeaturedClaimed
    {
        get => featuredClaimed.Value;
        set => featuredClaimed.Value = value;
    }

    /// <summary>When the next offer may take its place.</summary>
    public static DateTime Next => reload.Value;

    public static bool IsOver => NTimeManager.IsDue(Next, Period);

    private static TimeSpan Period => TimeSpan.FromHours(MarivelGameManager.BalanceManager.GeneralTimers["AmazingStore_ReloadShowroom"].WaitHours);

    /// <summary>The pieces on sale, the featured one last; a new offer where there is none or its time is over.</summary>
    public static List<WispItemData> Current()
    {
        var items = (SavedRecord.Read<WispShowroomStoreData>(offer.Collection, offer.Name)?.ItemsGuids ?? [])
            .Select(WispItemsDatabase.GetItemByUniqueID).OfType<WispItemData>().ToList();
        return items.Count > 1 && !IsOver ? items : Renew();
    }

    /// <summary>Draws another offer, which stays for a whole period.</summary>
    public static List<WispItemData> Renew()
    {
        var random = Device.Current.Random;
        var sets = WispItemsDatabase.GetAmazingShowroomSets().Where(static set => set.SetType == WispSetType.Normal).ToArray();
        var set = sets[random.Next(sets.Length)];
        var pieces = set.Items.OfType<PlaceableItemData>().Where(static item => item.Row.IsForSale).ToArray();
        random.Shuffle(pieces);
        List<WispItemData> drawn = [.. pieces.Take(Pieces)];
        var featured = MarivelGameManager.BalanceManager.FeaturedItems.Select(WispItemsDatabase.GetItemByID).OfType<WispItemData>().ToArray();
        var fresh = featured.Except(drawn).ToArray();
        drawn.Add(fresh.Length > 0 ? fresh[random.Next(fresh.Length)] : featured[random.Next(featured.Length)]);
        offer.Value = Json.Write(new WispShowroomStoreData(set.ID, -1, [], [.. drawn.Select(static item => item.UniqueID)]));
        (reload.Value, FeaturedClaimed) = (NTimeManager.CurrentTime + Period, false);
        return drawn;
    }
}

/// <summary>What the save keeps of an offer.</summary>
/// <param name="SrIndex">The showroom in which it is seen, or −1.</param>
/// <param name="ItemsList">Numbers, in saves from before the pieces had unique ids.</param>
public sealed record WispShowroomStoreData(int SetId, int SrIndex, List<int> ItemsList, List<string> ItemsGuids);
