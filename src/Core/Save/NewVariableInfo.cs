namespace Marivel.Core;

/// <summary>Describes a save variable by the value that a new save holds.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed record NewVariableInfo<T>(string CollectionName, string VariableName, T DefaultValue, string Description = "", Guid IdVariable = default)
{
    public static implicit operator VariableRev(NewVariableInfo<T> info) =>
        new(info.VariableName, SaveText.Of(info.DefaultValue) ?? "", PersistentTypeData.GetEnumFromType<T>(), info.CollectionName, info.Description, info.IdVariable);
}
