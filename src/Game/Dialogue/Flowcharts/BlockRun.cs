namespace Marivel.Game.Dialogue;

/// <summary>The way through a block and those that it leads to.</summary>
internal sealed class BlockRun(ZellFlowchart flowchart)
{
    /// <summary>So many commands in a row without a pause can only be a circle.</summary>
    private const int MostAtOnce = 1000;

    private readonly Stack<Command> ahead = new();

    public ZellFlowchart Flowchart => flowchart;

    /// <summary>The block under way.</summary>
    public Block? Block { get; private set; }

    /// <summary>Leaves the block for another.</summary>
    public void GoTo(string name)
    {
        ahead.Clear();
        if (flowchart.FindBlock(name) is not { } next)
            return;
        Block = next;
        Block.Mark();
        next.ExecutionCount++;
        Insert(next.Tail);
        Insert(flowchart.Draw(next));
    }

    /// <summary>These come before what is still to come.</summary>
    public void Insert(IReadOnlyList<Command> commands)
    {
        for (var i = commands.Count - 1; i >= 0; i--)
            ahead.Push(commands[i]);
    }

    public IEnumerator<Wait> Steps()
    {
        for (var atOnce = 0; ahead.TryPop(out var command); atOnce++)
        {
            if (atOnce > MostAtOnce)
            {
                Log.Error($"{flowchart.Name}:{command.Line}: this goes round in a circle.");
                yield break;
            }
            if (WaitsForReader(command) && ZellSayDialog.IsBeingRead)
                yield return Wait.Until(static () => !ZellSayDialog.IsBeingRead);
            if (command.Enter(this) is not { } waits)
                continue;
            atOnce = 0;
            while (waits.MoveNext())
                yield return waits.Current;
        }
    }

    /// <summary>What is noted is true with the deed or the line behind it: whoever leaves over the line before has neither.</summary>
    private bool WaitsForReader(Command command) =>
        (command is SetCommand ? ahead.FirstOrDefault(static next => next is not SetCommand) : command)?.WaitsForReader == true;
}
