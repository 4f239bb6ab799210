using System.Diagnostics;
using Marivel.Studio.Bake;

namespace Marivel.Tests.Look;

/// <summary>How long somebody waits who has changed one piece of furniture.</summary>
public static class BakeBench
{
    private const string Piece = "honey-sofa";

    /// <summary>Name, value and unit of each figure.</summary>
    public static IEnumerable<(string Name, double Value, string Unit)> Measure()
    {
        var baked = Path.Combine(Play.AuthoredData, "pictures");
        var folder = Directory.CreateTempSubdirectory("marivel-").FullName;
        foreach (var file in Directory.EnumerateFiles(baked, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(baked, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        File.Delete(Path.Combine(folder, "honey", $"{Piece}-0.webp"));
        var console = Console.Out;
        Console.SetOut(TextWriter.Null);
        var began = Stopwatch.GetTimestamp();
        Baker.Run(folder, [Piece]);
        var seconds = Stopwatch.GetElapsedTime(began).TotalSeconds;
        Console.SetOut(console);
        Directory.Delete(folder, recursive: true);
        yield return ("bake-changed", seconds, "s");
    }
}
