using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Stores;

/// <summary>What the shop shows a new player, who is to choose a bed.</summary>
internal static class FirstBeds
{
    private const int StepReached = 6;

    private static readonly int[] beds = [1001, 1002, 1003], besideThem = [1005, 1019, 1020, 1033, 1043];

    /// <summary>Whether the player is about to order the first bed.</summary>
    public static bool AreOrdered => TutorialManager.Triggered(TutorialKeys.BedOrder);

    public static IEnumerable<WispItemData> Pieces => beds.Concat(besideThem).Select(WispItemsDatabase.GetItemByID).OfType<WispItemData>();

    /// <summary>The beds among which the player chooses.</summary>
    public static IEnumerable<WispItemData> Choice => beds.Select(WispItemsDatabase.GetItemByID).OfType<WispItemData>();

    public static bool Include(WispItemData item) => beds.Contains(item.ID);

    /// <summary>The way leads on at home, so the shop closes behind it.</summary>
    public static void Bring(WispItemData bed)
    {
        Funnel.Reach("TG_Bed_Purchased", StepReached);
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        HomeSale.Deliver(bed, static () => IShopGuide.Tell(static guide => guide.OnBedPurchased()));
    }
}
