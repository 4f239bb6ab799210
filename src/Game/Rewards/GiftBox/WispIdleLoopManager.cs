using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>When the partner's next gift box is ready, and what any box holds.</summary>
public sealed class WispIdleLoopManager : Component, IInTheWay
{
    private static readonly PersistentVariable<DateTime> nextPartnerReward = PersistentVariable.Of("Dates", "NextPartnerReward", default(DateTime));
    private static readonly PersistentVariable<DateTime> lastPartnerReward = PersistentVariable.Of("Dates", "LastPartnerReward", default(DateTime));
    private static readonly PersistentVariable<int> totalLootboxes = PersistentVariable.Of("User", "TotalPartnerLootboxes", 0);
    private static readonly PersistentVariable<int> tutorialItemIndex = PersistentVariable.Of("User", "TutorialItemsClaimed", 0);

    /// <summary>Null until the player knows the house.</summary>
    public static PartnerLootbox? Box => One.Of<PartnerLootbox>();

    /// <summary>How many waits for the partner's box have begun.</summary>
    public int TotalLootboxes
    {
        get => totalLootboxes.Value;
        internal set => totalLootboxes.Value = value;
    }

    /// <summary>When the box is ready.</summary>
    public DateTime NextPartnerReward => nextPartnerReward.Value;

    /// <summary>The part of the wait that is over.</summary>
    public float LootboxProgress
    {
        get
        {
            var wait = NextPartnerReward - lastPartnerReward.Value;
            return wait <= TimeSpan.Zero ? 1 : (float)Math.Clamp((NTimeManager.CurrentTime - lastPartnerReward.Value) / wait, 0, 1);
        }
    }

    /// <summary>In minutes and seconds.</summary>
    public string LootboxTimeLeft => PartnerLootbox.MinutesAndSeconds(Countdown.LeftUntil(NextPartnerReward));

    /// <summary>Nothing comes between a box that is being opened and what is in it.</summary>
    bool IInTheWay.IsInTheWay => PartnerLootbox.PreventTap;

    private static DateTime Now => NTimeManager.CurrentTime;

    /// <summary>Puts the box to sleep until its time, or wakes it.</summary>
    public void SetupPartnerLootbox() => Box?.Setup(NextPartnerReward);

    public static bool TimeHasPassed(DateTime date) => date <= Now;

    /// <summary>A wait begins.</summary>
    public void SetNextPartnerReward(DateTime date)
    {
        lastPartnerReward.Value = Now;
        nextPartnerReward.Value = date;
    }

    /// <summary>Wakes the box at once.</summary>
    public void SkipPartnerLootboxTimer()
    {
        nextPartnerReward.Value = Now;
        SetupPartnerLootbox();
    }

    /// <summary>Draws the next piece. The caller gives it to the player, with <c>AddPersistent</c> on its counted item.</summary>
    public WispItemData GetLootboxItem()
    {
        var first = MarivelGameManager.BalanceManager.TutorialItems;
        while (tutorialItemIndex.Value < first.Length)
        {
            var number = first[tutorialItemIndex.Value++];
            if (WispItemsDatabase.GetItemByID(number) is { } item)
                return Remember(item);
            Log.Error($"There is no furniture {number} for the first surprises.");
        }
        return Remember(WispItemsDatabase.GetRandomUnlockedItem(PreviousRewardsQueue.Saved.RewardsData)!);
    }

    /// <summary>Draws the next piece of a surprise set. The caller gives it to the player.</summary>
    public WispItemData GetGachaItem(WispSetData set) => Remember(WispItemsDatabase.GetRandomItemFromGachaSet(set, PreviousRewardsQueue.Saved.RewardsData)!);

    public static RarityData GetRarityData(WispItemRarity rarity) => RarityData.Of(rarity);

    protected override void OnEnable() => SaveManager.OnSaveRestoreBackUp.Add(SetupPartnerLootbox);

    protected override void OnFirstFrame()
    {
        if (MarivelGameManager.House is { } house)
            PartnerLootbox.Place(house);
        SetupPartnerLootbox();
    }

    protected override void OnDisable() => SaveManager.OnSaveRestoreBackUp.Remove(SetupPartnerLootbox);

    private static WispItemData Remember(WispItemData item)
    {
        PreviousRewardsQueue.Saved.AddItem(item);
        return item;
    }
}
