namespace Marivel.Game.Rewards;

public static class RewardsAccess
{
    extension(MarivelGameManager)
    {
        public static LootboxManager LootboxManager => One.Of<LootboxManager>()!;

        public static WispIdleLoopManager IdleLoopManager => One.Of<WispIdleLoopManager>()!;
    }
}

/// <summary>The services that hand boxes out.</summary>
internal sealed class RewardsPart() : ScenePart(static () => new SceneObject("Rewards").With(new WispIdleLoopManager(), new LootboxManager()));
