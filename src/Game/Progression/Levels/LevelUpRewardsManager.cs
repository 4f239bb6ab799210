using Marivel.Game.Items;
using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Progression;

/// <summary>The presents of the last new level, and the button that leads back to them.</summary>
public sealed class LevelUpRewardsManager : Component
{
    private const int EarlyRewards = 3, LaterRewards = 5, LastEarlyLevel = 5;

    private static readonly TimeSpan validity = TimeSpan.FromHours(48);
    private static readonly PersistentVariable<DateTime> levelUpDate = PersistentVariable.Of("Dates", "LevelUp", default(DateTime));
    private static readonly PersistentVariable<LevelUpRewardsData> levelUpRewards = PersistentVariable.Of<LevelUpRewardsData>("User", "LevelUpRewards");

    /// <summary>When the last presents came.</summary>
    public static DateTime LevelUpDate
    {
        get => levelUpDate.Value;
        set => levelUpDate.Value = value;
    }

    /// <summary>Until when the presents wait. If they came while the clock was wrong, their time begins now.</summary>
    public static DateTime End
    {
        get
        {
            if (!NTimeManager.CanBeTrue(LevelUpDate + validity, validity))
                LevelUpDate = NTimeManager.CurrentTime;
            return LevelUpDate + validity;
        }
    }

    public static IReadOnlyList<LevelUpReward> Rewards =>
        [.. (SavedRecord.Read<LevelUpRewardsData>("User", levelUpRewards.Name)?.Rewards ?? []).Where(static reward => WispItemsDatabase.GetItemByID(reward.ItemId) is not null)];

    public static IReadOnlyList<WispItemData> Unclaimed =>
        [.. Rewards.Where(static reward => !reward.Claimed).Select(static reward => WispItemsDatabase.GetItemByID(reward.ItemId)!)];

    /// <summary>Whether the player has reached a level whose presents never came, such as when the game was left in between.</summary>
    public static bool AreRewardsMissing
    {
        get
        {
            var level = LevelProgression.PlayerLevel;
            var offered = Rewards.Count > 0 ? WispItemsDatabase.GetItemByID(Rewards[0].ItemId)!.ParentSet.PlayerLevelRequired : 1;
            return offered < level && RewardsOf(level).Any();
        }
    }

    public required Control ButtonObject { get; init; }

    /// <summary>Tells how many presents are left.</summary>
    public required Label RemainingRewardsTxt { get; init; }

    private static bool IsTimeUp => NTimeManager.IsDue(End, validity);

    public static bool AreRewardsStillAvailable() => !IsTimeUp && !HaveAllRewardsBeenClaimed();

    public static bool HaveAllRewardsBeenClaimed() => Rewards.All(static reward => reward.Claimed);

    /// <summary>What a level has to give, in the order of the catalogue.</summary>
    public static IEnumerable<WispItemData> RewardsOf(int level) => WispItemsDatabase.GetLevelItems(level)
        .Where(static item => MarivelGameManager.BalanceManager.FurnitureData[item.ID].LvlReward)
        .Take(level <= LastEarlyLevel ? EarlyRewards : LaterRewards);

    /// <summary>Brings the presents of the player's level. Those of the last one are gone.</summary>
    public static void GetRewards()
    {
        LevelUpDate = NTimeManager.CurrentTime;
        levelUpRewards.Value = new([.. RewardsOf(LevelProgression.PlayerLevel).Select(static item => new LevelUpReward(item.ID))]);
    }

    /// <summary>Gives presents to the player, who may have reached another level meanwhile: no piece belongs to two.</summary>
    public static void Claim(IReadOnlyCollection<WispItemData> items)
    {
        if (Rewards.Any(reward => items.Any(item => item.ID == reward.ItemId)))
            levelUpRewards.Value = new([.. Rewards.Select(reward => items.Any(item => item.ID == reward.ItemId) ? reward with { Claimed = true } : reward)]);
        foreach (var item in items)
            item.GetInventoryItem().AddPersistent(1);
    }

    /// <summary>Shows the button if there is something left to take.</summary>
    public void UpdateButton()
    {
        var left = IsTimeUp ? 0 : Unclaimed.Count;
        ButtonObject.Active = left > 0 && Zell.PopUp.Around.Bars == Bars.All;
        RemainingRewardsTxt.Text = $"{left}";
    }

    public void HideButton() => ButtonObject.Active = false;

    public void LaunchPopup() => Zell.PopUp.Open<LevelUpBFD>(nameof(LevelUpBFD));

    protected override void OnEnable()
    {
        Zell.PopUp.OnSurroundingsChanged.Add(Fit);
        PopupNavigationController.OnAllPopupsClosed.Add(UpdateButton);
        UpdateButton();
    }

    protected override void OnDisable()
    {
        Zell.PopUp.OnSurroundingsChanged.Remove(Fit);
        PopupNavigationController.OnAllPopupsClosed.Remove(UpdateButton);
    }

    protected override void OnFrame()
    {
        if (ButtonObject.Active && IsTimeUp)
            HideButton();
    }

    private void Fit(Surroundings around) => UpdateButton();

    private sealed class Variables() : SaveFamily(static () => [new("Dates", "LevelUp", TypeData.DateTime), new("User", "LevelUpRewards", TypeData.Null)]);
}

public static class LevelAccess
{
    extension(MarivelGameManager)
    {
        public static LevelUpRewardsManager? LevelUpRewards => One.Of<LevelUpRewardsManager>();
    }
}
