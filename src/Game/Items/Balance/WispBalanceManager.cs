namespace Marivel.Game.Items;

/// <summary>Hands out the tables by which the game is balanced. A key that a table lacks is an error.</summary>
public sealed class WispBalanceManager
{
    /// <summary>From which sets showrooms are drawn.</summary>
    public SetProbability ShowroomSetProbability { get; } = SetProbability.Load("Balance/ShowroomSetProbability");

    /// <summary>From which sets the partner's gift box is filled.</summary>
    public SetProbability IdleGachaSetProbability { get; } = SetProbability.Load("Balance/IdleGachaSetProbability");

    /// <summary>The furniture by its number.</summary>
    public FurnitureData FurnitureData { get; } = new();

    public RoomPrices RoomPrices { get; } = new();

    /// <summary>By player level, from 1 on without a gap.</summary>
    public ZellSerializableDictionary<int, LevelInfoDefinition> LevelInfo { get; } = Load<ZellSerializableDictionary<int, LevelInfoDefinition>>("LevelInfo");

    /// <summary>Experience by action.</summary>
    public ZellSerializableDictionary<string, XPDataDefinition> XPData { get; } = Load<ZellSerializableDictionary<string, XPDataDefinition>>("XPData");

    public ZellSerializableDictionary<string, GeneralTimersDefinition> GeneralTimers { get; } =
        Load<ZellSerializableDictionary<string, GeneralTimersDefinition>>("GeneralTimers");

    /// <summary>The bonus for clearing a day's quests, from 1 on in turn.</summary>
    public ZellSerializableDictionary<int, SpecialQuestRewardsDefinition> SpecialQuestRewards { get; } =
        Load<ZellSerializableDictionary<int, SpecialQuestRewardsDefinition>>("SpecialQuestRewards");

    /// <summary>By the wheel's slice.</summary>
    public ZellSerializableDictionary<string, SpinningWheelRewardsDefinition> SpinningWheelRewards { get; } =
        Load<ZellSerializableDictionary<string, SpinningWheelRewardsDefinition>>("SpinningWheelRewards");

    /// <summary>Seconds until each of the partner's first gift boxes.</summary>
    public int[] IdleBoxTimersTutorial { get; } = Load<int[]>("IdleBoxTimers_Tutorial");

    /// <summary>Minutes until each of the partner's gift boxes of a day.</summary>
    public int[] IdleBoxTimersDaily { get; } = Load<int[]>("IdleBoxTimers_Daily");

    /// <summary>The furniture in the first surprises, by number.</summary>
    public int[] TutorialItems { get; } = Load<int[]>("LootboxItems_Tutorial");

    /// <summary>The delivery shop's showpieces, by number.</summary>
    public int[] FeaturedItems { get; } = Load<int[]>("FeaturedItems_IAPs");

    private static T Load<T>(string table)
        where T : class => Assets.Load<T>("Balance/" + table) ?? throw new InvalidDataException($"The balance table '{table}' cannot be read.");
}

public static class BalanceAccess
{
    private static readonly PerRun<WispBalanceManager> balance = new(static () => new WispBalanceManager());

    extension(MarivelGameManager)
    {
        /// <summary>The numbers by which the game is balanced.</summary>
        public static WispBalanceManager BalanceManager => balance.Value;
    }
}
