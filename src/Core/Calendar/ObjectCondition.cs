namespace Marivel.Core;

/// <summary>What something of a name must be.</summary>
public sealed record ObjectCondition(string ConditionName, object Value);
