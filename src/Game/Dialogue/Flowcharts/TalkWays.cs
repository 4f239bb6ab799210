using Marivel.Game.Narrative;

namespace Marivel.Game.Dialogue;

/// <summary>Finds every way on which a talk can go.</summary>
internal sealed class TalkWays(FlowchartScript script)
{
    /// <summary>Each way through a block and those that it leads to, as the commands on it. No block comes twice.</summary>
    public IEnumerable<IReadOnlyList<Command>> Through(string block) => Ways(block, []);

    /// <summary>Everything that stands in the file.</summary>
    public IEnumerable<Command> All() => script.Blocks.Values.Distinct()
        .SelectMany(static block => block.Versions.SelectMany(static version => version.Commands).Concat(block.Tail)).SelectMany(Inside);

    /// <summary>Everything that is asked for.</summary>
    public IEnumerable<Condition> Conditions() => script.Blocks.Values.Distinct()
        .SelectMany(static block => block.Versions.Select(static version => version.If)
            .Concat(block.Also.Select(static also => also.If))
            .Concat(block.Versions.SelectMany(static version => version.Commands).Concat(block.Tail).SelectMany(Asked)))
        .OfType<Condition>();

    /// <summary>Whether something fits at any time.</summary>
    public static bool IsCertain(Block block) =>
        block.Versions.Exists(static version => version.If is null && version.Commands.Count > 0) || block.Also.Exists(static also => also.If is null) || block.Tail.Count > 0;

    /// <summary>The command itself, or all that an if may lead to.</summary>
    public static IEnumerable<Command> Inside(Command command) =>
        command is IfCommand branches ? branches.Branches.SelectMany(static branch => branch.Commands).SelectMany(Inside) : [command];

    private static IEnumerable<Condition?> Asked(Command command) => command switch
    {
        IfCommand branches => branches.Branches.SelectMany(static branch => branch.Commands.SelectMany(Asked).Prepend(branch.If)),
        ZellMenu menu => menu.Options.SelectMany(static option => new[] { option.If, option.Needs }),
        _ => [],
    };

    private IEnumerable<IReadOnlyList<Command>> Ways(string name, HashSet<Block> seen)
    {
        if (!script.Blocks.TryGetValue(name, out var block) || seen.Contains(block))
            return [[]];
        return Versions(block, []).SelectMany(version => Follow([.. version.Commands, .. block.Tail], [.. seen, block]));
    }

    private IEnumerable<BlockVersion> Versions(Block block, HashSet<Block> seen) => !seen.Add(block) ? [] :
    [
        .. block.Versions.Where(version => version.Commands.Count > 0 || block.Also.Count == 0),
        .. block.Also.Where(also => script.Blocks.ContainsKey(also.Block)).SelectMany(also => Versions(script.Blocks[also.Block], seen)),
    ];

    private IEnumerable<IReadOnlyList<Command>> Follow(IReadOnlyList<Command> commands, HashSet<Block> seen)
    {
        if (commands is not [var first, ..])
            return [[]];
        Command[] rest = [.. commands.Skip(1)];
        return first switch
        {
            GotoCommand { Block: var block } => Ways(block, seen),
            ZellMenu menu => menu.Options.SelectMany(option => Ways(option.Block, seen)).Select(way => (IReadOnlyList<Command>)[menu, .. way]),
            IfCommand { Branches: var branches } => branches.Select(static branch => branch.Commands)
                .Concat(branches.Exists(static branch => branch.If is null) ? [] : [[]])
                .SelectMany(branch => Follow([.. branch, .. rest], seen)),
            _ => Follow(rest, seen).Select(way => (IReadOnlyList<Command>)[first, .. way]),
        };
    }
}
