using System.Text.RegularExpressions;

namespace Marivel.Tests;

/// <summary>Habits that no compiler checks.</summary>
public sealed partial class SourceTests
{
    private const int Widest = 180;

    [GeneratedRegex("""
        "{3}.*?"{3}|"(?:\\.|[^"\\])*"
        """)]
    private static partial Regex Quoted { get; }

    /// <summary>What is painted is lists of numbers, and quoted texts can't be shorter than they are.</summary>
    [Fact]
    public void Nobody_rolls_sideways_to_read_the_code()
    {
        var wide =
            from folder in (string[])["src", "tests", "tools"]
            from file in Directory.EnumerateFiles(Path.Combine(Play.Sources, folder), "*.cs", SearchOption.AllDirectories)
            let name = Path.GetRelativePath(Play.Sources, file)
            where !name.StartsWith(Path.Combine("src", "Look")) && !name.Split(Path.DirectorySeparatorChar).Any(static part => part is "obj" or "bin" or "Migrations")
            from line in File.ReadLines(file).Index()
            where line.Item.Length > Widest && Quoted.Replace(line.Item, "").Length > Widest
            select $"{name}:{line.Index + 1}";
        Assert.Empty(wide);
    }
}
