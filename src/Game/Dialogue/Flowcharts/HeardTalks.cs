using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Dialogue;

/// <summary>Remembers what of a talk has had its turn, the last one at the end.</summary>
internal static class HeardTalks
{
    private const string Collection = "Story", Name = "Heard";

    private static readonly PersistentVariable<Dictionary<string, List<int>>> heard = PersistentVariable.Of<Dictionary<string, List<int>>>(Collection, Name);

    private static Dictionary<string, List<int>> All => SavedRecord.Read<Dictionary<string, List<int>>>(Collection, Name) ?? [];

    public static List<int> Of(string flowchart) => All.GetValueOrDefault(flowchart) ?? [];

    /// <summary>What was never heard comes first, in any order; then what was heard longest ago, also after a restart.</summary>
    public static int Draw(string flowchart, List<int> fitting)
    {
        var before = Of(flowchart);
        var fresh = fitting.Except(before).ToList();
        var drawn = fresh.Count > 0 ? fresh[Device.Current.Random.Next(fresh.Count)] : before.Find(fitting.Contains);
        heard.Value = new(All) { [flowchart] = [.. before.Where(each => each != drawn), drawn] };
        return drawn;
    }

    internal sealed class Variables() : SaveFamily(static () => [new(Collection, Name, TypeData.Null)]);
}
