namespace Marivel.Core;

/// <summary>Describes a save variable without belonging to the definitions.</summary>
public sealed record VariableRev(
    string VariableName,
    string DefValueString,
    PersistentTypeData.TypeData TypeData,
    string CollectionName,
    string Description,
    Guid IdVariable);
