namespace Marivel.Core;

/// <summary>One value of the player's save.</summary>
public sealed class UserVariableBase(Guid idVariable, string? value) : IComparable<UserVariableBase>
{
    public Guid IdVariable { get; } = idVariable;

    /// <summary>Null reads as never written.</summary>
    public string? Value { get; set; } = value;

    public int CompareTo(UserVariableBase? other) => string.CompareOrdinal(IdVariable.ToString(), other?.IdVariable.ToString());
}
