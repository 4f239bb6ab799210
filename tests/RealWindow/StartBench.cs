using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Marivel.Tests.RealWindow;

/// <summary>How long players wait for the first picture, and what the program then holds.</summary>
public static partial class StartBench
{
    /// <summary>Name, value and unit of each figure; the best of some starts, since other programs only ever add.</summary>
    public static IEnumerable<(string Name, double Value, string Unit)> Measure(string program)
    {
        const int starts = 4;
        using var screen = new VirtualScreen(1920, 1080);
        var folder = Directory.CreateTempSubdirectory("marivel-").FullName;
        var (first, memory) = (double.PositiveInfinity, double.PositiveInfinity);
        for (var start = 0; start < starts; start++)
        {
            var (seconds, megabytes) = Start(program, screen, folder);
            (first, memory) = (Math.Min(first, seconds), Math.Min(memory, megabytes));
        }
        Directory.Delete(folder, recursive: true);
        yield return ("first-picture", first, "s");
        yield return ("memory", memory, "MB");
    }

    private static (double Seconds, double Megabytes) Start(string program, VirtualScreen screen, string folder)
    {
        var start = new ProcessStartInfo(program, ["--drive", "--data-dir", folder]) { RedirectStandardInput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = screen.Name;
        using var game = Process.Start(start)!;
        var said = game.StandardError.ReadToEndAsync();
        Thread.Sleep(TimeSpan.FromSeconds(5));
        game.Refresh();
        var memory = game.WorkingSet64 / 1048576.0;
        game.StandardInput.WriteLine("quit");
        game.StandardInput.Close();
        game.WaitForExit();
        var log = File.ReadAllText(Path.Combine(folder, "log.txt"));
        return FirstPicture().Match(log) is { Success: true } match
            ? (double.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture), memory)
            : throw new InvalidOperationException($"The game did not start: {said.Result}{log}");
    }

    [GeneratedRegex(@"First picture after ([\d.]+) s")]
    private static partial Regex FirstPicture();
}
