namespace Marivel.Core;

/// <summary>Times of the day, as runs of the clock's hour blocks.</summary>
public sealed class NTimeInterval
{
    public List<NTimeIntervalElement> Intervals { get; init; } = [];

    public bool TimeInRange(DateTime date) =>
        BlockInRange((int)date.TimeOfDay.TotalSeconds / NTimeManager.Config.BlockDuration % NTimeManager.Config.DayDuration);

    public bool BlockInRange(int blockIndex) => Intervals.Any(element => element.HasBlockInRange(blockIndex));

    public List<int> GetAllBlocks() => [.. Intervals.SelectMany(static element => element.GetBlocks())];

    /// <summary>Adds or takes out a block; neighbours become one run. For authoring.</summary>
    public void SetBlockState(int blockIndex, bool state)
    {
        var blocks = GetAllBlocks();
        if (state)
            blocks.Add(blockIndex);
        else
            blocks.Remove(blockIndex);
        blocks.Sort();
        Intervals.Clear();
        for (var (first, next) = (0, 1); next <= blocks.Count; next++)
        {
            if (next < blocks.Count && blocks[next] == blocks[next - 1] + 1)
                continue;
            Intervals.Add(new NTimeIntervalElement(new IntRange(blocks[first], blocks[next - 1])));
            first = next;
        }
    }
}

/// <summary>A run of hour blocks, both ends included.</summary>
public sealed record NTimeIntervalElement(IntRange ExecutionRange)
{
    /// <summary>The periods of the day that the run touches.</summary>
    public IReadOnlyList<eDayPeriods> BelogPeriods => [.. GetBlocks().Select(NTimeManager.Config.GetPeriobByBlockIndex).Distinct()];

    public bool HasBlockInRange(int blockIndex) => ExecutionRange.InRange(blockIndex);

    public IEnumerable<int> GetBlocks() => Enumerable.Range(ExecutionRange.Start, ExecutionRange.Lenght + 1);

    public override string ToString() =>
        $"{string.Join(", ", BelogPeriods)}: {ExecutionRange.Lenght} ({ExecutionRange.Start}-{ExecutionRange.End})";
}
