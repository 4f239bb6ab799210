using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>Eight pieces of a set, and last the one that a short break pays.</summary>
internal sealed class FurnitureOffer() : StoreOffer("FurnitureStore", "Furniture_Store")
{
    private const int Pieces = 8;

    private static readonly PersistentVariable<bool> featuredClaimed = PersistentVariable.Of("User", "FurnitureStoreFeatured", false);

    /// <summary>The highest level of which a set has been on sale.</summary>
    private static readonly PersistentVariable<int> highestLevel = PersistentVariable.Of("User", "FurnitureStoreLevel", 1);

    public static bool FeaturedClaimed
    {
        get => featuredClaimed.Value;
        set => featuredClaimed.Value = value;
    }

    /// <summary>The first beds beside other pieces, as long as a new player is to choose one. Whatever else somebody was sent here for takes the last place.</summary>
    public List<WispItemData> CurrentOrFirst()
    {
        var current = Current();
        if (FirstBeds.AreOrdered)
            return FirstBeds.Pieces.All(current.Contains) ? current : Renew(WithFeatured([.. FirstBeds.Pieces]));
        if (Scenes.FindAll<IShopGuide>(inactiveToo: true).Select(static guide => guide.Promised).FirstOrDefault(static piece => piece is not null) is { } promised
            && !current[..^1].Contains(promised))
            current[^2] = promised;
        return current;
    }

    /// <summary>The pieces of one set, with another featured one. If the set of a new level gives way to it, that one is back with the next offer.</summary>
    public void RenewFrom(WispSetData set)
    {
        Renew(WithFeatured(PiecesOf(set)));
        highestLevel.Value = set.PlayerLevelRequired;
    }

    /// <summary>Each level is said to bring its set to the stores, so that one comes first. Of a level that a newer game has brought, this one may know none.</summary>
    protected override IEnumerable<WispItemData> Draw()
    {
        var level = LevelProgression.PlayerLevel;
        var sets = highestLevel.Value < level && WispItemsDatabase.GetLevelSets(level) is { Count: > 0 } fresh ? fresh : WispItemsDatabase.GetAmazingShowroomSets();
        return WithFeatured(PiecesOf(sets[Device.Current.Random.Next(sets.Count)]));
    }

    private List<WispItemData> PiecesOf(WispSetData set)
    {
        highestLevel.Value = Math.Max(highestLevel.Value, set.PlayerLevelRequired);
        var pieces = set.Items.OfType<PlaceableItemData>().Where(static item => item.Row.IsForSale).ToArray();
        Device.Current.Random.Shuffle(pieces);
        // Sooner what was only featured than what was for sale.
        return [.. pieces.OrderBy(Last.Contains).ThenBy(Last.SkipLast(1).Contains).Take(Pieces)];
    }

    /// <summary>Rather one that is among them than none.</summary>
    private static List<WispItemData> WithFeatured(List<WispItemData> pieces)
    {
        FeaturedClaimed = false;
        var featured = MarivelGameManager.BalanceManager.FeaturedItems.Select(WispItemsDatabase.GetItemByID).OfType<WispItemData>().ToArray();
        var fresh = featured.Except(pieces).ToArray();
        var choice = fresh.Length > 0 ? fresh : featured;
        return [.. pieces, choice[Device.Current.Random.Next(choice.Length)]];
    }
}
