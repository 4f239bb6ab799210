using Marivel.Game.Items;
using Marivel.Game.Stores;

namespace Marivel.Game.Shell;

/// <summary>The numbers by which the game is balanced.</summary>
public sealed partial class MarivelGameManager
{
    private static readonly PerRun<WispBalanceManager> balance = new(() => new WispBalanceManager());

    public static WispBalanceManager BalanceManager => balance.Value;

    /// <summary>As far as there is furniture to unlock.</summary>
    public static int PlayerLevelCap => WispItemsDatabase.GetUnlockedSets(int.MaxValue).Select(set => set.PlayerLevelRequired).DefaultIfEmpty(1).Max();
}
