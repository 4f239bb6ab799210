using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Dialogue;

/// <summary>Remembers which versions of a talk have had their turn, the last one at the end.</summary>
internal static class HeardTalks
{
    private const string Collection = "Story", Name = "Heard";

    private static readonly PersistentVariable<Dictionary<string, List<int>>> heard = PersistentVariable.Of<Dictionary<string, List<int>>>(Collection, Name);

    private static Dictionary<string, List<int>> All => SavedRecord.Read<Dictionary<string, List<int>>>(Collection, Name) ?? [];

    public static List<int> Of(string flowchart) => All.GetValueOrDefault(flowchart) ?? [];

    public static void Keep(string flowchart, List<int> versions) => heard.Value = new(All) { [flowchart] = versions };

    internal sealed class Variables() : SaveFamily(static () => [new(Collection, Name, TypeData.Null)]);
}
