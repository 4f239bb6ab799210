namespace Marivel.Game.Items;

/// <summary>What chance picks from the catalogue.</summary>
public static partial class WispItemsDatabase
{
    /// <summary>By rarity; what is left above the first three is legendary.</summary>
    private static readonly float[] rarityProbabilities = [0.45f, 0.35f, 0.17f, 0.30f];
    private static readonly float[] gachaProbabilities = [0, 0.5f, 0.375f, 0.125f];

    /// <summary>How likely each rarity is to come out of a surprise set's box.</summary>
    public static IReadOnlyList<float> GachaProbabilities => gachaProbabilities;

    /// <summary>The sets of one drawn level, for showrooms.</summary>
    public static List<WispSetData> GetAmazingShowroomSets() =>
        DrawLevel(MarivelGameManager.BalanceManager.ShowroomSetProbability.ProbabilitiesByLevel(LevelProgression.PlayerLevel));

    /// <summary>The sets of one drawn level, for the partner's gift box.</summary>
    public static List<WispSetData> GetIdleGachaSets() =>
        DrawLevel(MarivelGameManager.BalanceManager.IdleGachaSetProbability.ProbabilitiesByLevel(LevelProgression.PlayerLevel));

    /// <summary>A piece for the partner's gift box.</summary>
    public static WispItemData? GetRandomUnlockedItem(IReadOnlyCollection<WispItemData> excluded) =>
        DrawPiece([.. GetIdleGachaSets().SelectMany(set => set.Items)], excluded, rarityProbabilities);

    public static WispItemData? GetRandomItemFromGachaSet(WispSetData set, IReadOnlyCollection<WispItemData> excluded) =>
        DrawPiece(set.Items, excluded, gachaProbabilities);

    /// <summary>Different pieces of the normal sets for a delivery, as many as asked for or as there are.</summary>
    /// <param name="itemType">Only pieces of this type.</param>
    /// <param name="materialType">Only materials of this type.</param>
    public static List<WispItemData> GetRandomUnlockedItemList(
        int itemCount,
        IEnumerable<WispItemData>? excluded = null,
        WispItemType? itemType = null,
        MaterialType? materialType = null)
    {
        var pool = GetUnlockedSets(MarivelGameManager.PlayerLevelCap).SelectMany(set => set.Items).Except(excluded ?? [])
            .Where(item => itemType is null || item.ItemType == itemType)
            .Where(item => materialType is null || item is not MaterialItemData material || material.Type == materialType)
            .ToArray();
        Device.Current.Random.Shuffle(pool);
        return [.. pool.Take(itemCount)];
    }

    private static List<WispSetData> DrawLevel(float[] probabilities)
    {
        var place = Odds.Find(probabilities, Device.Current.Random.NextSingle());
        var level = 1 + (place < 0 ? LevelProgression.PlayerLevel : place);
        return GetLevelSets(level) is { Count: > 0 } sets ? sets : GetUnlockedSets(level);
    }

    /// <summary>Rather a piece that should be left out than none.</summary>
    private static WispItemData? DrawPiece(IReadOnlyList<WispItemData> all, IReadOnlyCollection<WispItemData> excluded, float[] probabilities)
    {
        var random = Device.Current.Random;
        var pool = all.Except(excluded).ToArray() is { Length: > 0 } left ? left : [.. all];
        var rarity = (WispItemRarity)Math.Max(0, Odds.Find(probabilities, random.NextSingle()));
        var candidates = pool.Where(item => item.Rarity == rarity).ToArray() is { Length: > 0 } rare ? rare : pool;
        return candidates.Length > 0 ? candidates[random.Next(candidates.Length)] : null;
    }
}
