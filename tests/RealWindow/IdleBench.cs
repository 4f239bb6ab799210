using Marivel.Game.Narrative;

namespace Marivel.Tests.RealWindow;

/// <summary>What a house takes that is open beside one's work, in its real window.</summary>
public static class IdleBench
{
    private const int SecondsToSettle = 12;
    private const int Seconds = 20;
    private const int FewRounds = 2, ManyRounds = 12;

    public static IEnumerable<(string Name, double Value, string Unit)> Measure(string program)
    {
        const string unit = "% of a core";
        foreach (var (name, weather) in new[] { ("snow", Weather.Snowy), ("rain", Weather.Rainy) })
        {
            using var outside = new HomeInWindow(program, weather);
            yield return ("idle-house-in-" + name, Idle(outside), unit);
        }
        using var home = new HomeInWindow(program, Weather.Sunny, "--debug");
        yield return ("idle-house", Idle(home), unit);
        home.Tell("open MemoriesPopup");
        yield return ("idle-house-under-a-window", Idle(home), unit);
        home.Tell("key Escape");
        for (var round = 1; round <= ManyRounds; round++)
        {
            home.LookThroughWindows();
            if (round is FewRounds or ManyRounds)
                yield return ($"memory-after-{round}-rounds-of-windows", home.Megabytes, "MB");
        }
    }

    private static double Idle(HomeInWindow home)
    {
        home.Tell($"wait {SecondsToSettle}");
        return home.Load(Seconds);
    }
}
