namespace Marivel.Game.Core;

/// <summary>Describes a save variable without belonging to the definitions.</summary>
public sealed record VariableRev(
    string VariableName,
    string DefValueString,
    PersistentTypeData.TypeData TypeData,
    string CollectionName,
    string Description,
    Guid IdVariable)
{
    /// <summary>Describes a variable by the value that a new save holds.</summary>
    public static VariableRev Of<T>(string collectionName, string variableName, T defaultValue, string description = "", Guid idVariable = default) =>
        new(variableName, SaveText.Of(defaultValue) ?? "", PersistentTypeData.GetEnumFromType<T>(), collectionName, description, idVariable);
}
