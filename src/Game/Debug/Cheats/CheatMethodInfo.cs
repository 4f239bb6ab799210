namespace Marivel.Game.Debug;

/// <summary>Describes a cheat to those who list or call it.</summary>
public sealed record CheatMethodInfo(
    string ClassGUID,
    string ClassName,
    string ClassDescription,
    string MethodGUID,
    string MethodName,
    string MethodDescription,
    bool IsInternal,
    IReadOnlyList<CheatMethodInfo.ParameterInfo> Parameters)
{
    /// <exception cref="ArgumentException">There is no such cheat.</exception>
    public static CheatMethodInfo Of(string classGUID, string methodGUID)
    {
        var definition = CheatSystemUtility.GetClassByGuid(classGUID) ?? throw new ArgumentException($"There's no Cheat Class with the GUID {classGUID}");
        var method = CheatSystemUtility.GetMethodInfoByGuid(definition, methodGUID)
            ?? throw new ArgumentException($"There's no Cheat Method in the class {definition.Name} with the GUID {methodGUID}");
        return Of(definition, method);
    }

    internal static CheatMethodInfo Of(CheatDefinition definition, CheatMethod method) => new(
        definition.GUID,
        definition.Name,
        definition.Description,
        method.GUID,
        method.Name,
        method.Description,
        method.IsInternal,
        [.. method.Call.Method.GetParameters().Select(static each => new ParameterInfo(
            each.ParameterType.FullName!,
            each.ParameterType.Name,
            each.Name!,
            each.HasDefaultValue,
            each.HasDefaultValue ? CheatArgument.TextOf(each.DefaultValue) : null))]);

    /// <param name="InternalType">The full name of the type.</param>
    /// <param name="DefaultValue">Null if there is none, or if it is none.</param>
    public sealed record ParameterInfo(string InternalType, string Type, string Name, bool HasDefaultValue, string? DefaultValue);
}
