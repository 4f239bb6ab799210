namespace Marivel.Game.Debug;

/// <summary>All cheats there are. Nothing else can be called from outside, whatever a call names.</summary>
public static class CheatSystemUtility
{
    private static readonly IReadOnlyList<CheatDefinition> classes = [VaruvederadazCheats.Definition, ReplaySystemCheats.Definition, TestCheatsDefinition.Definition];

    public static IReadOnlyList<CheatDefinition> GetAllCheatClasses() => classes;

    public static CheatDefinition? GetClassByGuid(string? guid) => classes.FirstOrDefault(each => IsSame(each.GUID, guid));

    public static CheatMethod? GetMethodInfoByGuid(CheatDefinition definition, string? guid) => definition.Methods.FirstOrDefault(each => IsSame(each.GUID, guid));

    private static bool IsSame(string one, string? other) => one.Equals(other, StringComparison.OrdinalIgnoreCase);
}
