namespace Marivel.Game.Items;

/// <summary>How likely sets of each level are: a row for each set level, a column for each player level.</summary>
public sealed class SetProbability(BidimensionalArray<float, int, string> table)
{
    public BidimensionalArray<float, int, string> Data => table;

    public float this[int row, string column] => table[row, column];

    /// <summary>The probabilities of the set levels 1, 2 and so on, up to the player's own.</summary>
    public float[] ProbabilitiesByLevel(int level)
    {
        var known = Math.Clamp(level, 1, Math.Min(MarivelGameManager.PlayerLevelCap, table.Columns.Length));
        return table.GetColumnValues(known - 1)[..Math.Min(known, table.Rows.Length)];
    }

    internal static SetProbability Load(string path) =>
        new(Assets.Load<BidimensionalArray<float, int, string>>(path) ?? new BidimensionalArray<float, int, string>([1], [1], ["1"]));
}
