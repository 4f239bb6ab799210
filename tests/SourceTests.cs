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

    [GeneratedRegex(@"^(?:\w+ )*(?:class|struct|record|interface) \w")]
    private static partial Regex Type { get; }

    /// <summary>What belongs to a type itself, rather than to one within it.</summary>
    [GeneratedRegex(
        @"^    (?:public|protected|internal|private) (?!.*\b(?:class|struct|record|interface|enum|delegate) )"
        + @"(?:(?<field>(?:static )?(?:const|readonly) |(?:\([^)]*\)|[^=;{(])*\w(?:;| =(?: |$)))|(?<constructor>\w+\())?")]
    private static partial Regex Member { get; }

    /// <summary>Recipes are lists of numbers, and quoted texts can't be shorter than they are.</summary>
    [Fact]
    public void Nobody_rolls_sideways_to_read_the_code()
    {
        var wide =
            from file in Written()
            from line in File.ReadLines(Path.Combine(Play.Sources, file)).Index()
            where line.Item.Length > Widest && Quoted.Replace(line.Item, "").Length > Widest
            select $"{file}:{line.Index + 1}";
        Assert.Empty(wide);
    }

    [Fact]
    public void Fields_come_first_then_constructors_then_all_others()
    {
        var late = new List<string>();
        foreach (var file in Written())
        {
            var reached = 0;
            foreach (var (index, line) in File.ReadLines(Path.Combine(Play.Sources, file)).Index())
            {
                if (Type.IsMatch(line))
                    reached = 0;
                if (Member.Match(line) is not { Success: true } member)
                    continue;
                var rank = member.Groups["field"].Success ? 0 : member.Groups["constructor"].Success ? 1 : 2;
                if (rank < reached)
                    late.Add($"{file}:{index + 1}");
                reached = Math.Max(reached, rank);
            }
        }
        Assert.Empty(late);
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

    /// <summary>All code that somebody writes and reads, but for recipes.</summary>
    private static IEnumerable<string> Written() =>
        from folder in (string[])["src", "tests", "tools"]
        from file in Directory.EnumerateFiles(Path.Combine(Play.Sources, folder), "*.cs", SearchOption.AllDirectories)
        let name = Path.GetRelativePath(Play.Sources, file)
        where !recipes.Any(name.StartsWith) && !name.Split(Path.DirectorySeparatorChar).Any(static part => part is "obj" or "bin" or "Migrations")
        select name;
}
