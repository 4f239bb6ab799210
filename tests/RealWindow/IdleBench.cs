using System.Diagnostics;
using Marivel.Game;

namespace Marivel.Tests.RealWindow;

/// <summary>What a house takes that one only looks at, in its real window.</summary>
public static class IdleBench
{
    private const int SecondsToSettle = 12;
    private const int Seconds = 20;

    /// <summary>Of one core; drawing counts where it is done without a graphics card.</summary>
    public static IEnumerable<(string Name, double Value, string Unit)> Measure(string program)
    {
        var folder = Directory.CreateTempSubdirectory("marivel-").FullName;
        MoveIn(folder);
        using var screen = new VirtualScreen(1920, 1080);
        var start = new ProcessStartInfo(program, ["--drive", "--data-dir", folder]) { RedirectStandardInput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = screen.Name;
        using var game = Process.Start(start)!;
        game.BeginErrorReadLine();
        Thread.Sleep(TimeSpan.FromSeconds(SecondsToSettle));
        var (clock, before) = (Stopwatch.StartNew(), Used());
        Thread.Sleep(TimeSpan.FromSeconds(Seconds));
        yield return ("idle-house", (Used() - before) / clock.Elapsed * 100, "% of a core");
        game.StandardInput.WriteLine("quit");
        game.WaitForExit();
        Directory.Delete(folder, recursive: true);

        TimeSpan Used()
        {
            game.Refresh();
            return game.TotalProcessorTime;
        }
    }

    /// <summary>Leaves a save of a house in which the couple live already and today's gift was taken.</summary>
    private static void MoveIn(string folder)
    {
        using var play = new Play(MarivelProgram.Start, $"{DateTime.Now:yyyy-MM-dd HH:mm}");
        play.Pass(2);
        var save = play.Save();
        foreach (var (name, content) in save.Files)
        {
            var file = Path.Combine(folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, content);
        }
        var preferences = new Preferences(Path.Combine(folder, "preferences.json"));
        preferences.CopyFrom(save.Preferences);
        preferences.Flush();
    }
}
