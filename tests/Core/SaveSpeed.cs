using System.Diagnostics;

namespace Marivel.Tests.Core;

/// <summary>What a large save costs.</summary>
public static class SaveSpeed
{
    private const int Variables = 3000;

    /// <summary>Name, value and unit of each figure.</summary>
    public static IEnumerable<(string Name, double Value, string Unit)> Measure(int times = 20)
    {
        using var play = new Play(SaveManager.Initialize);
        var coins = PersistentVariable.Of("Currency", "Currency_2_RaraCoins", 0);
        play.Do(() =>
        {
            for (var each = 0; each < Variables; each++)
                SaveManager.SaveScritableFile.SetVariableValue(Guid.NewGuid(), each % 100 == 0 ? Json.Write(new string('"', 500)) : $"{each}");
        });
        var backup = play.Ask(SaveManager.MakeBackup);
        yield return ("save-serialise", 1000 * play.Ask(() => Seconds(times, () => SaveManager.MakeBackup())), "ms");
        yield return ("save-write", 1000 * play.Ask(() => Seconds(times, SaveManager.Serialize)), "ms");
        yield return ("save-read", 1000 * play.Ask(() => Seconds(times, SaveManager.Deserialize)), "ms");
        yield return ("save-value-read", 1e9 * play.Ask(() => Seconds(times * 50_000, () => _ = coins.Value)), "ns");
        yield return ("save-value-write", 1e9 * play.Ask(() => Seconds(times * 50_000, () => coins.Value = 1234567)), "ns");
    }

    private static double Seconds(int times, Action action)
    {
        for (var warm = 0; warm < times / 2; warm++)
            action();
        var watch = Stopwatch.StartNew();
        for (var time = 0; time < times; time++)
            action();
        return watch.Elapsed.TotalSeconds / times;
    }
}

public sealed class SaveSpeedTests
{
    /// <summary>Far above what it takes, so that only a change of kind fails here; the bench shows the figures.</summary>
    [Fact]
    public void A_large_save_never_holds_up_a_frame()
    {
        foreach (var (name, value, unit) in SaveSpeed.Measure(times: 3))
            Assert.True(value < (unit == "ms" ? 1000 : 100_000), $"{name}: {value} {unit}");
    }
}
