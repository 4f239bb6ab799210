/*
 * Keeps a saved list of lost treasures, by which Allow decides whether a preset may take part in
 * the street's reward draw. Dialogue commands drive the list: they unlock a treasure, finish its
 * arc or take it out again. Two more commands show a piece in a reveal; the giving one also adds
 * it to the inventory and can finish a treasure's arc on the way.
 */
using Marivel.Game.Dialogue;
using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>Treasures that somebody has lost and asks for.</summary>
internal static class StoryCollectibles
{
    private const string Collection = "System", Name = "Story_Collectible_Items";

    private static List<CollectibleStoryItem> All
    {
        // Changes are stored only by assigning a whole list, so the methods below build a new one;
        // nothing saved reads as empty.
        get => SavedRecord.Read<CollectiblesStoryItems>(Collection, Name)?.StoryCollectibleItems ?? [];
        set => SaveManager.SetPersistentVariable(Collection, Name, Json.Write(new CollectiblesStoryItems(value)));
    }

    /// <summary>Whether something may be found, as far as its story has come.</summary>
    public static bool Allow(RewardPreset preset) => !preset.IsCollectable
        || All.Find(each => each.Id == preset.ItemId && each.Inventory == preset.InvetoryType) is { } story && story.StoryArcEnded != preset.IsStoryWeight;

    /// <summary>From now on it turns up.</summary>
    public static void UnlockCollectible(int id)
    {
        // A known id keeps its entry, so unlocking it twice does not reopen a finished arc.
        if (!All.Exists(each => each.Id == id))
            All = [.. All, new CollectibleStoryItem(id)];
    }

    /// <summary>Its story is told.</summary>
    public static void FinishCollectibleArc(int id) => All = All.ConvertAll(each => each.Id == id ? each with { StoryArcEnded = true } : each);

    /// <summary>As if nobody had ever asked for it.</summary>
    public static void LockCollectible(int id) => All = [.. All.Where(each => each.Id != id)];
}

internal sealed record CollectiblesStoryItems(List<CollectibleStoryItem> StoryCollectibleItems);

/// <summary>
/// Unlocking passes only the id, so a new entry stands for eInventoryType.Items with its arc open.
/// </summary>
internal sealed record CollectibleStoryItem(int Id = 0, eInventoryType Inventory = eInventoryType.Items, bool StoryArcEnded = false);

internal sealed class StreetCommands() : GameCommands(new()
{
    ["UnlockCollectible"] = AtOnce(@"\d+", static call => StoryCollectibles.UnlockCollectible(int.Parse(call.Settings[0]))),
    ["FinishCollectibleArc"] = AtOnce(@"\d+", static call => StoryCollectibles.FinishCollectibleArc(int.Parse(call.Settings[0]))),
    ["LockCollectible"] = AtOnce(@"\d+", static call => StoryCollectibles.LockCollectible(int.Parse(call.Settings[0]))),
    ["RevealPresentCommand"] = AtOnce(@"\d+", static call =>
    {
        if (WispItemsDatabase.GetItemByID(int.Parse(call.Settings[0])) is { } piece)
        {
            ItemBFD.Reveal(reveal =>
            {
                // As it was bought.
                reveal.IsCounted = true;
                reveal.SetupItems([piece]);
            });
        }
    }),
    ["GivePresentCommand"] = new(@"(\d+ )?\d+", static call => Give(int.Parse(call.Settings[^1]), call.Settings.Length > 1 ? int.Parse(call.Settings[0]) : null)),
})
{
    /// <summary>The talk goes on when the present was seen.</summary>
    /// <param name="treasure">What it is given for.</param>
    private static IEnumerator<Wait>? Give(int present, int? treasure)
    {
        if (WispItemsDatabase.GetItemByID(present) is not { } piece)
            return null;
        // With two settings the treasure comes first: "237 12" gives piece 12 for item 237.
        if (treasure is { } id)
        {
            // Nothing has changed up to here, so an unknown treasure leaves inventory and story as
            // they were.
            if (InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.Items, id) is not { } item)
                return null;
            item.AddPersistent(-item.GetUnitsFromSaveManager());
            StoryCollectibles.FinishCollectibleArc(id);
        }
        piece.GetInventoryItem().AddPersistent(1);
        var isSeen = false;
        ItemBFD.Reveal(reveal => reveal.SetupItems([piece]), () => isSeen = true);
        // Give is no iterator itself: the handing over is done when it returns, and only the wait
        // for the reveal's callback is left.
        return UntilSeen();

        IEnumerator<Wait> UntilSeen()
        {
            yield return Wait.Until(() => isSeen);
        }
    }
}
