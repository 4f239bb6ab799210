using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>What the save keeps of the lucky wheel: how many of the day's spins are used, and a prize that was drawn but not paid yet.</summary>
public static class WheelSpins
{
    public const int ADay = 5;

    private static readonly PersistentVariable<DateTime> nextReload = PersistentVariable.Of("Dates", "NextSpinningWheelReload", default(DateTime));
    private static readonly PersistentVariable<DateTime> day = PersistentVariable.Of("Dates", "WheelDay", default(DateTime));
    private static readonly PersistentVariable<int> redeemed = PersistentVariable.Of("User", "DailySpinsRedeemed", 0);
    private static readonly PersistentVariable<string> slice = PersistentVariable.Of("User", "WheelSlice", "");

    /// <summary>The wheel stands still until after this moment.</summary>
    public static DateTime NextSpinningWheelReload => nextReload.Value;

    /// <summary>Since the wheel last stood still.</summary>
    public static int DailySpinsRedeemed => redeemed.Value;

    public static bool IsOpen => NTimeManager.CurrentTime > NextSpinningWheelReload;

    /// <summary>Whether the day's first spin waits.</summary>
    public static bool IsFree => IsOpen && DailySpinsRedeemed <= 0;

    /// <summary>How many of the day's spins are gone.</summary>
    public static int Used => IsOpen ? DailySpinsRedeemed : ADay;

    /// <summary>The slice whose prize is still owed; empty if there is none.</summary>
    public static string Owed => slice.Value;

    private static DateTime Today => NTimeManager.CurrentTime.Date;

    /// <summary>All spins are back, once a day, however often it is asked for.</summary>
    public static void Renew()
    {
        if (day.Value == Today)
            return;
        (day.Value, nextReload.Value, redeemed.Value) = (Today, default, 0);
    }

    /// <summary>Uses a spin up and draws what it will bring.</summary>
    public static void Begin()
    {
        var slices = MarivelGameManager.BalanceManager.SpinningWheelRewards.OrderBy(static each => each.Value.Probability).ToArray();
        slice.Value = slices[Math.Max(0, Odds.Find(slices.Select(static each => each.Value.Probability), Device.Current.Random.NextSingle()))].Key;
        if (++redeemed.Value < ADay)
            return;
        (nextReload.Value, redeemed.Value) = (Today.AddDays(1).AddSeconds(-1), 0);
    }

    /// <summary>What is owed, which whoever asks must pay at once; null if nothing is.</summary>
    public static SpinningWheelRewardsDefinition? Take()
    {
        var prize = MarivelGameManager.BalanceManager.SpinningWheelRewards.GetValueOrDefault(Owed);
        slice.Value = "";
        return prize;
    }
}
