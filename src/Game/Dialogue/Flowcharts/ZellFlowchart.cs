using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Dialogue;

/// <summary>A dialogue that is alive: runs its blocks and knows who speaks.</summary>
public sealed class ZellFlowchart(FlowchartScript script) : Component, IStory
{
    /// <summary>In dialogues the number of the day. Compared with "!=", it also holds after the clock was set back.</summary>
    internal const string Today = "Today";

    private readonly Dictionary<Block, Routine> running = [];
    private readonly Dictionary<string, string> variables = new(script.Variables);

    /// <summary>The name of its file, with which the keys of its texts begin.</summary>
    public string Name => script.Name;

    /// <summary>The one who was tapped.</summary>
    public NInteractionControllerBase? OwnerController { get; private set; }

    /// <summary>How somebody is seen beside what they say here; null if as always.</summary>
    public Bearing? Bearing { get; set; }

    /// <summary>Flowcharts that belong to this one, named "Flowchart_" and a number.</summary>
    public IReadOnlyList<ZellFlowchart> ChildFlowcharts { get; init; } = [];

    /// <summary>Whether any of its blocks runs.</summary>
    public bool IsTalking => running.Values.Any(static routine => !routine.IsOver);

    public void SetInteractionController(NInteractionControllerBase? owner) => OwnerController = owner;

    public bool HasBlock(string name) => script.Blocks.ContainsKey(name);

    public Block? FindBlock(string name)
    {
        if (script.Blocks.TryGetValue(name, out var block))
            return block;
        Log.Error($"The flowchart {Name} has no block '{name}'.");
        return null;
    }

    /// <summary>With which settings its blocks ask for something that the game does.</summary>
    internal IEnumerable<string[]> SettingsOf(string command) =>
        script.Blocks.Values.SelectMany(static block => block.Versions.SelectMany(static version => version.Commands).Concat(block.Tail))
            .OfType<GameCommand>().Where(each => each.Name == command).Select(static each => each.Settings);

    /// <summary>Runs a block beside those that run already. One that is running goes on as it is.</summary>
    public void ExecuteBlock(string name)
    {
        if (FindBlock(name) is not { } block || running.TryGetValue(block, out var routine) && !routine.IsOver)
            return;
        running[block] = Start(Run(block));
    }

    /// <summary>Runs "Init" of the child with this number. Null if there is no such child.</summary>
    public ZellFlowchart? ExecuteFlowchartById(int id)
    {
        var child = ChildFlowcharts.FirstOrDefault(each => each.Owner.Name == $"Flowchart_{id}");
        if (child is not null && child.HasBlock("Init"))
            child.ExecuteBlock("Init");
        return child;
    }

    /// <summary>Breaks off everything that is being said, here and in the flowcharts that belong to this one.</summary>
    public void StopAllBlocks()
    {
        foreach (var routine in running.Values.ToArray())
            routine.Stop();
        running.Clear();
        foreach (var child in ChildFlowcharts)
            child.StopAllBlocks();
    }

    /// <summary>The text of one of the flowchart's own variables.</summary>
    public string? GetOwnVariable(string name) => variables.GetValueOrDefault(name);

    /// <summary>The text of a variable: one of the flowchart's own by its name, or one of the save as "collection:name". Null if there is none.</summary>
    public string? GetVariable(string name) =>
        GetOwnVariable(name) ?? (name.Contains(':') ? SaveManager.GetPersistentVariableBase(name)?.Value : null);

    public bool HasSeen(string part) => FindBlock(part)?.ExecutionCount > 0;

    public string ValueOf(string written) => written switch
    {
        Today => $"{DateOnly.FromDateTime(NTimeManager.Today).DayNumber}",
        ['n', 'o', 't', ' ', .. var name] when bool.TryParse(GetVariable(name), out var holds) => $"{!holds}",
        _ => GetVariable(written) ?? written,
    };

    /// <param name="change">Replaces (=) or reckons with the value before (+, -, * or /).</param>
    public void SetVariable(string name, char change, string value)
    {
        if (GetVariable(name) is not { } before)
        {
            Log.Error($"{Name} sets the variable '{name}', which does not exist.");
            return;
        }
        if ((change == '=' ? value : Variables.Reckon(before, change, value)) is not { } after)
            Log.Error($"{Name}: '{before}' {change} '{value}' has no result.");
        else if (variables.ContainsKey(name))
            variables[name] = after;
        else
            SaveManager.GetPersistentVariableBase(name)!.Value = after;
    }

    /// <summary>A version of the block whose time has come.</summary>
    internal IReadOnlyList<Command> Draw(Block block)
    {
        var heard = HeardTalks.Of(Name);
        var fitting = Versions(block, []).Distinct().Where(version => !version.IsOnce || !heard.Contains(version.Key)).ToList();
        if (fitting.Count == 0)
            return [];
        if (block.Versions.Count + block.Also.Count == 1)
            return fitting[0].Commands;
        if (Couple.IsMainCharacterAsleep && fitting.FindAll(static version => !version.IsAnswered) is { Count: > 0 } quiet)
            fitting = quiet;
        if (fitting.FindAll(version => version.GoesOn || (version.ComesFirst && !heard.Contains(version.Key))) is { Count: > 0 } news)
        {
            // All else can wait until the feast is over.
            fitting = news.FindAll(static version => version.If?.AsksForDate == true) is { Count: > 0 } passing ? passing : news;
        }
        var drawn = HeardTalks.Draw(Name, fitting.ConvertAll(static version => version.Key));
        return fitting.Find(version => version.Key == drawn)!.Commands;
    }

    /// <summary>One of several wordings of a line, by the keys of their texts.</summary>
    internal string Draw(List<string> wordings)
    {
        if (wordings.Count == 1)
            return wordings[0];
        var drawn = HeardTalks.Draw($"{Name}.Wordings", wordings.ConvertAll(ZellSay.NumberOf));
        return wordings.Find(key => ZellSay.NumberOf(key) == drawn)!;
    }

    protected override void OnDisable() => StopAllBlocks();

    private IEnumerator<Wait> Run(Block block)
    {
        var run = new BlockRun(this);
        run.GoTo(block.Name);
        for (var steps = run.Steps(); steps.MoveNext();)
            yield return steps.Current;
        if (ZellSayDialog.IsBeingRead)
            yield return Wait.Until(static () => !ZellSayDialog.IsBeingRead);
        ZellSayDialog.CloseAll();
        Block.Mark();
    }

    private IEnumerable<BlockVersion> Versions(Block block, HashSet<Block> seen)
    {
        if (!seen.Add(block))
            return [];
        return block.Versions.Where(version => version.Commands.Count > 0 && (version.If?.Holds(this) ?? true)).Concat(block.Also
            .Where(also => (also.If?.Holds(this) ?? true) && HasBlock(also.Block))
            .SelectMany(also => Versions(script.Blocks[also.Block], seen)));
    }
}
