namespace Marivel.Core;

/// <summary>The description of a save variable as authored data holds it, with the id as text.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed record VariableDisk(
    string IdVariable,
    string VariableName,
    string DefaultValue,
    PersistentTypeData.TypeData TypeData,
    string CollectionName,
    string Description = "")
{
    public static implicit operator VariableDisk(VariableRev variable) =>
        new(variable.IdVariable.ToString(), variable.VariableName, variable.DefValueString, variable.TypeData, variable.CollectionName, variable.Description);

    public static implicit operator VariableRev(VariableDisk variable) =>
        new(variable.VariableName, variable.DefaultValue, variable.TypeData, variable.CollectionName, variable.Description, Guid.Parse(variable.IdVariable));
}
