namespace Marivel.Core;

/// <summary>Marks a text that names a save variable, by id or as "collection:name"; authored data is checked for it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Parameter)]
public sealed class VariableBasePropertyAttribute : Attribute;
