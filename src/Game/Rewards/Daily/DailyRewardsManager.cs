using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>Knows whether the day's reward waits, and shows it as soon as nothing is in the way.</summary>
public sealed class DailyRewardsManager : Component, IAnnouncement
{
    private static readonly PersistentVariable<int> userDailyClaim = PersistentVariable.Of("User", "UserDailyClaim", 0);
    private static readonly PersistentVariable<bool> todayRewardClaimed = PersistentVariable.Of("User", "TodayRewardClaimed", false);
    private static readonly DayWait wait = DayWait.Since(PersistentVariable.Of("Dates", "NextDayReward", default(DateTime)));

    private Routine? waiting;

    public static IReadOnlyList<WispReward> Rewards => Assets.Load<List<WispReward>>("Data/DailyRewards") ?? [];

    /// <summary>How many days were claimed so far.</summary>
    public int UserDailyClaim => userDailyClaim.Value;

    public bool TodayRewardClaimed => todayRewardClaimed.Value && !IsRewardAvailable();

    /// <summary>The day that the week shows as today, counted from 0.</summary>
    public int ShownDay => UserDailyClaim - (TodayRewardClaimed ? 1 : 0);

    /// <summary>The day begins at midnight of the game's clock.</summary>
    public static DateTime NextDay => wait.NextOfAll;

    string IAnnouncement.Window => DailyRewardPopup.Name;

    StartState IAnnouncement.Step => StartState.DailyReward;

    bool IAnnouncement.ComesAtMidnight => true;

    bool IAnnouncement.IsKnown => !IsRewardAvailable();

    public bool IsRewardAvailable() => UserDailyClaim == 0 || wait.IsOver;

    public void ResetVars() => todayRewardClaimed.Value = false;

    /// <summary>Shows the day's reward if there is one, once nothing is in the way.</summary>
    public void CheckDayReward()
    {
        if (!IsRewardAvailable())
            return;
        ResetVars();
        waiting?.Stop();
        waiting = Announcements.WhenFree(Announcements.Breath, ShowDailyReward);
    }

    /// <summary>Opens the week at once.</summary>
    public void ShowDailyReward()
    {
        waiting?.Stop();
        if (IsRewardAvailable())
            ResetVars();
        if (!Zell.PopUp.IsPopupEnabled(Template.CopyOf(DailyRewardPopup.Name)))
            Zell.PopUp.Open<DailyRewardPopup>(DailyRewardPopup.Name);
    }

    bool IAnnouncement.IsDue() => IsRewardAvailable();

    void IAnnouncement.Prepare() => ResetVars();

    /// <summary>The reward is the player's when this returns; its icons set off from a place.</summary>
    /// <param name="offeredOn">Its day. If another has begun meanwhile, that one's gift comes next.</param>
    internal void Claim(Vector2 from, DateTime offeredOn)
    {
        // Whoever comes for it by themselves had it promised, too.
        waiting?.Stop();
        var reward = Rewards[UserDailyClaim % Rewards.Count];
        wait.Begin(offeredOn);
        todayRewardClaimed.Value = true;
        userDailyClaim.Value++;
        PrizeOf(reward).Give(from);
        CountRich();
        CheckDayReward();
    }

    internal static Prize PrizeOf(WispReward reward) => reward.RewardType == WispRewardType.Lootbox ? new RichBox() : reward.Prize;

    private static void CountRich()
    {
        if (UICurrencyController.Dollars < 10_000)
            return;
        MVAnalytics.Send("10K_Vudevad_Owned", new Dictionary<string, object>
        {
            ["Vudevad_Reached"] = UICurrencyController.Dollars,
            ["Days_Played"] = MarivelGameManager.DaysSinceGameStart switch { < 4 => "0-3", < 8 => "4-7", < 16 => "8-15", _ => "15+" },
        });
    }

    /// <summary>A surprise box with some money in it.</summary>
    private sealed record RichBox : Prize
    {
        private const int Coins = 50;

        public override string Words => L("DailyReward_Box");

        public override Control Picture(float size) => new Row { Spacing = 8, Items = Align.End, Children = { base.Picture(size), new Icon("coin", 0.6f * size) { Floats = true } } };

        public override void Give(Vector2? from) => MarivelGameManager.LootboxManager.OpenRandomLootbox(1, Coins, LootboxManager.DollarReward, offerAd: true);
    }
}

internal sealed class DailyRewardsPart() : ScenePart(static () => new SceneObject("DailyRewards").With(new DailyRewardsManager()));

public static class DailyRewardsAccess
{
    extension(MarivelGameManager)
    {
        public static DailyRewardsManager DailyRewardsManager => One.Of<DailyRewardsManager>()!;
    }
}
