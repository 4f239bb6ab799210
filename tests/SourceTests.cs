using System.Text.RegularExpressions;

namespace Marivel.Tests;

/// <summary>Habits that no compiler checks.</summary>
public sealed partial class SourceTests
{
    private const int Widest = 180;

    private static readonly string[] recipes = [Path.Combine("src", "Look", "Furniture", "Recipes"), Path.Combine("src", "Look", "Figures")];

    /// <summary>The folders of the game: each may use those of its own row and of the rows before it.</summary>
    private static readonly string[][] storeys =
    [
        ["Items", "People", "Narrative", "House", "Dialogue"],
        ["Online"],
        ["Memories"],
        ["Rewards"],
        ["Stores"],
        ["Minigames"],
        ["Dates"],
        ["Progression"],
        ["Shell", "Debug"],
    ];

    [GeneratedRegex("""
        "{3}.*?"{3}|"(?:\\.|[^"\\])*"
        """)]
    private static partial Regex Quoted { get; }

    /// <summary>Recipes are lists of numbers, and quoted texts can't be shorter than they are.</summary>
    [Fact]
    public void Nobody_rolls_sideways_to_read_the_code()
    {
        var wide =
            from folder in (string[])["src", "tests", "tools"]
            from file in Directory.EnumerateFiles(Path.Combine(Play.Sources, folder), "*.cs", SearchOption.AllDirectories)
            let name = Path.GetRelativePath(Play.Sources, file)
            where !recipes.Any(name.StartsWith) && !name.Split(Path.DirectorySeparatorChar).Any(static part => part is "obj" or "bin" or "Migrations")
            from line in File.ReadLines(file).Index()
            where line.Item.Length > Widest && Quoted.Replace(line.Item, "").Length > Widest
            select $"{name}:{line.Index + 1}";
        Assert.Empty(wide);
    }

    /// <summary>Each folder is a namespace, so its files name those that they use, at the top or before a type.</summary>
    [Fact]
    public void Nothing_in_the_game_knows_what_lies_above_it()
    {
        var game = Path.Combine(Play.Sources, "src", "Game");
        Assert.Equal(Directory.GetDirectories(game).Select(Path.GetFileName).Except(["bin", "obj"]).Order(), storeys.SelectMany(static storey => storey).Order());
        var wrong =
            from storey in storeys.Index()
            from folder in storey.Item
            from file in Directory.EnumerateFiles(Path.Combine(game, folder), "*.cs", SearchOption.AllDirectories)
            let text = File.ReadAllText(file)
            from above in storeys.Skip(storey.Index + 1).SelectMany(static each => each)
            where text.Contains($"Marivel.Game.{above}")
                || Regex.Matches(text, $@"\b{above}\.(\w+)").Any(name => typeof(Game.MarivelProgram).Assembly.GetType($"Marivel.Game.{above}.{name.Groups[1]}") is not null)
            select $"{Path.GetRelativePath(game, file)} uses {above}.";
        Assert.Empty(wrong);
    }
}
