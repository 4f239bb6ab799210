namespace Marivel.Game.Rewards;

public static class RewardsAccess
{
    extension(MarivelGameManager)
    {
        public static LootboxManager LootboxManager => One.Of<LootboxManager>()!;

        public static WispIdleLoopManager IdleLoopManager => One.Of<WispIdleLoopManager>()!;

        public static DailyRewardsManager DailyRewardsManager => One.Of<DailyRewardsManager>()!;
    }
}

/// <summary>The services that hand rewards out.</summary>
internal sealed class RewardsPart() : ScenePart(static () => new SceneObject("Rewards").With(new WispIdleLoopManager(), new LootboxManager(), new DailyRewardsManager()));
