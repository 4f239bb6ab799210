namespace Marivel.Core;

/// <summary>Named conditions beside a calendar window, of which one group must hold.</summary>
public sealed class NDateConditions
{
    public IReadOnlyList<NDateConditionsGroup> Groups { get; init; } = [];

    public bool CompareValue(string configName, object value) => Groups.Count == 0 || Groups.Any(group => group.CompareValue(configName, value));

    /// <summary>Null when there are none.</summary>
    public IReadOnlyList<ObjectCondition>? GetConditions() =>
        Groups.Count == 0 ? null : [.. Groups.Select(static group => group.InternalBoolean.GetCondition())];
}

/// <summary>Which conditions of a group take part.</summary>
[Flags]
public enum NDateConditionsFlags
{
    None = 0,
    Boolean = 1,
}

/// <summary>Conditions that must all hold, as far as they are flagged.</summary>
public sealed class NDateConditionsGroup
{
    public NDateConditionsFlags ConditionFlags { get; init; }

    public NBooleanCondition InternalBoolean { get; init; } = new("", false);

    public bool CompareValue(string configName, object value) =>
        !ConditionFlags.HasFlag(NDateConditionsFlags.Boolean) || InternalBoolean.CompareValue(configName, value);
}

/// <summary>Asks whether something of a name is so or not.</summary>
public sealed record NBooleanCondition(string ConditionName, bool Active)
{
    /// <param name="value">A boolean, a number or "True" or "False".</param>
    public bool CompareValue(string configName, object value) =>
        configName == ConditionName && Convert.ToBoolean(value, DateText.Culture) == Active;

    public ObjectCondition GetCondition() => new(ConditionName, Active);
}
