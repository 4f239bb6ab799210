using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>What the save keeps of the lucky wheel: how many spins of a day are used, and a prize that was drawn but not paid yet.</summary>
public static class WheelSpins
{
    public const int ADay = 5;

    private static readonly DayWait wait = DayWait.Since(PersistentVariable.Of("Dates", "WheelDay", default(DateTime)));
    private static readonly PersistentVariable<int> redeemed = PersistentVariable.Of("User", "DailySpinsRedeemed", 0);
    private static readonly PersistentVariable<string> slice = PersistentVariable.Of("User", "WheelSlice", "");

    /// <summary>How many are used today. Another day brings new ones by itself, however often anybody looks.</summary>
    public static int DailySpinsRedeemed => wait.IsOver ? 0 : redeemed.Value;

    public static bool IsFree => DailySpinsRedeemed == 0;

    public static bool IsOpen => DailySpinsRedeemed < ADay;

    /// <summary>The slice whose prize is still owed; empty if there is none.</summary>
    public static string Owed => slice.Value;

    /// <summary>When there will be new ones.</summary>
    public static DateTime Next => wait.NextOfAll;

    /// <summary>Uses a spin up and draws what it will bring.</summary>
    public static void Begin() => Begin(Next);

    /// <summary>Draws what a spin will bring. Written at once, so that nobody draws anew by pulling the plug.</summary>
    /// <param name="paidFor">What <see cref="Next"/> was when it was paid. If another day has come meanwhile, it uses none of its spins up.</param>
    public static void Begin(DateTime paidFor)
    {
        if (paidFor == Next)
        {
            redeemed.Value = DailySpinsRedeemed + 1;
            wait.Begin();
        }
        var slices = MarivelGameManager.BalanceManager.SpinningWheelRewards.OrderBy(static each => each.Value.Probability).ToArray();
        slice.Value = slices[Math.Max(0, Odds.Find(slices.Select(static each => each.Value.Probability), Device.Current.Random.NextSingle()))].Key;
        SaveManager.Serialize();
    }

    /// <summary>What is owed, which whoever asks must pay at once; null if nothing is.</summary>
    public static SpinningWheelRewardsDefinition? Take()
    {
        if (Owed == "")
            return null;
        var prize = MarivelGameManager.BalanceManager.SpinningWheelRewards.GetValueOrDefault(Owed);
        slice.Value = "";
        return prize;
    }
}
