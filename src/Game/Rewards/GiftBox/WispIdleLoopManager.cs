using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>When the partner's next gift box is ready, and what any box holds.</summary>
public sealed class WispIdleLoopManager : Component
{
    /// <summary>How many waits for the partner's box have begun.</summary>
    public int TotalLootboxes => 0;

    /// <summary>Draws the next piece. The caller gives it to the player, with <c>AddPersistent</c> on its counted item.</summary>
    public WispItemData GetLootboxItem() => WispItemsDatabase.GetRandomUnlockedItem([])!;

    /// <summary>Draws the next piece of a surprise set. The caller gives it to the player.</summary>
    public WispItemData GetGachaItem(WispSetData set) => WispItemsDatabase.GetRandomItemFromGachaSet(set, [])!;
}
