namespace Marivel.Core;

/// <summary>One change to a save variable, as testers' lists hold them.</summary>
public sealed record OperationOnVariable(string? IdVariable, string? Value, VarOperations Operation = VarOperations.Assign);

/// <summary>A testers' list of changes, applied in order.</summary>
public sealed record OperationsOnVariables(OperationOnVariable[]? Variables);

/// <summary>What a change does with the value; the numbers are authored.</summary>
public enum VarOperations
{
    Default = -1,
    Assign = 0,
    Negate = 1,
    Add = 2,
    Subtract = 3,
    Multiply = 4,
    Divide = 5,
    Module = 6,
}
