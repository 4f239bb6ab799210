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
