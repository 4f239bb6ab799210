using Marivel.Game.Narrative;

namespace Marivel.Game.Dialogue;

/// <summary>One step of a block.</summary>
internal abstract class Command
{
    /// <summary>Where it stands in the file.</summary>
    public int Line { get; init; }

    /// <summary>Whether the player must have read the line before. Conditions and the like come while it can still be read.</summary>
    public virtual bool WaitsForReader => false;

    /// <summary>Does its work. The block goes on at once, or when the answer has run to its end.</summary>
    public abstract IEnumerator<Wait>? Enter(BlockRun run);
}

/// <summary>Takes the first branch whose condition holds.</summary>
internal sealed class IfCommand : Command
{
    public List<(Condition? If, List<Command> Commands)> Branches { get; } = [];

    public override IEnumerator<Wait>? Enter(BlockRun run)
    {
        if (Branches.Find(branch => branch.If?.Holds(run.Flowchart) ?? true) is { Commands: { } commands })
            run.Insert(commands);
        return null;
    }
}

/// <summary>Goes on in another block.</summary>
internal sealed class GotoCommand(string block) : Command
{
    public string Block => block;

    public override IEnumerator<Wait>? Enter(BlockRun run)
    {
        run.GoTo(block);
        return null;
    }
}

/// <summary>Changes a variable of the flowchart, or one of the save.</summary>
internal sealed class SetCommand(string variable, char change, string value) : Command
{
    public string Variable => variable;

    public override IEnumerator<Wait>? Enter(BlockRun run)
    {
        run.Flowchart.SetVariable(variable, change, run.Flowchart.ValueOf(value));
        return null;
    }
}
