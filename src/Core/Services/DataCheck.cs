namespace Marivel.Core;

/// <summary>Looks through authored data for what the game would pass over in silence. Deriving one beside the data's rules is all it takes.</summary>
/// <param name="faults">Each with its file and line, where it has one.</param>
public abstract class DataCheck(Func<IEnumerable<string>> faults)
{
    private readonly Func<IEnumerable<string>> faults = faults;

    /// <summary>What all checks find.</summary>
    public static IReadOnlyList<string> All() => [.. Found.Each<DataCheck>().SelectMany(static check => check.faults())];

    /// <summary>The file and the line on which something is named.</summary>
    /// <param name="path">Of a JSON file, without ending.</param>
    public static string Place(string path, string name) =>
        $"{path}.json:{1 + Math.Max(0, Array.FindIndex(File.ReadAllLines(Assets.File(path + ".json")), line => line.Contains($"\"{name}\"", StringComparison.Ordinal)))}";
}
