using System.Text.Json.Serialization;
using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>The pieces that came out of boxes last, which don't come again at once.</summary>
/// <param name="RewardsGuids">Their unique ids, the oldest first.</param>
internal sealed record PreviousRewardsQueue([property: JsonPropertyName("RewardsGuids")] List<string> RewardsGuids)
{
    private const int Most = 2;

    private static readonly PersistentVariable<PreviousRewardsQueue> saved = new("a7a75979-f424-4956-bfc4-6b9c5e148f04", "Gachas", "PreviousRewards");

    public static PreviousRewardsQueue Saved => SavedRecord.Read<PreviousRewardsQueue>(saved.Collection, saved.Name) ?? new([]);

    [JsonIgnore]
    public List<WispItemData> RewardsData => [.. RewardsGuids.Select(WispItemsDatabase.GetItemByUniqueID).OfType<WispItemData>()];

    /// <summary>Remembers a piece, in the save too.</summary>
    public void AddItem(WispItemData item)
    {
        while (RewardsGuids.Count >= Most)
            RewardsGuids.RemoveAt(0);
        RewardsGuids.Add(item.UniqueID);
        saved.Value = this;
    }
}
