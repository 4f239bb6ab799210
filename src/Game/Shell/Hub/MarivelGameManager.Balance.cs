using Marivel.Game.Items;
using Marivel.Game.Progression;
using Marivel.Game.Stores;

namespace Marivel.Game.Shell;

/// <summary>The numbers by which the game is balanced.</summary>
public sealed partial class MarivelGameManager
{
    private static readonly PerRun<WispBalanceManager> balance = new(() => new WispBalanceManager());

    public static WispBalanceManager BalanceManager => balance.Value;

    /// <summary>As far as there is furniture to unlock and experience to earn.</summary>
    public static int PlayerLevelCap => LevelCap.Of(
        [.. WispItemsDatabase.GetUnlockedSets(int.MaxValue).Select(static set => set.PlayerLevelRequired)],
        [.. BalanceManager.LevelInfo.OrderBy(static row => row.Key).Select(static row => (int?)row.Value?.ExperienceLvlUp)]);

    /// <summary>How full the level's meter is, 0 to 1; it never looks full before the next level is there.</summary>
    public static float PlayerLevelProgress =>
        LevelProgression.PlayerLevel < PlayerLevelCap ? 0.9f * LevelProgression.CurrentLevelProgress : 1;
}
