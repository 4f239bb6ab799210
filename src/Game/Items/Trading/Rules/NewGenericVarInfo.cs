/*
 * Decides one condition of a price rule: Evaluate fetches the saved variable and the value to set
 * against it, then Compare and Holds apply the operation. A missing variable makes the condition
 * false, even for Different.
 */
namespace Marivel.Game.Items;

public enum Operation
{
    Greater = 0,
    Less = 1,
    Equal = 2,
    GreaterEqual = 3,
    LessEqual = 4,
    Different = 5,
}

/// <summary>Compares a save variable with a value or with another variable.</summary>
/// <param name="Variable">The variable's id, or "collection:name".</param>
/// <param name="VariableToCompare">The other variable, if <paramref name="CompareVar"/> says so.</param>
public sealed record NewGenericVarInfo(
    [property: VariableBaseProperty] string Variable,
    Operation Operation = Operation.Equal,
    string Value = "0",
    bool CompareVar = false,
    [property: VariableBaseProperty] string VariableToCompare = "")
{
    public bool Evaluate()
    {
        if (SaveManager.GetPersistentVariableBase(Variable) is not { } variable)
            return false;
        if (!CompareVar)
            return Compare(variable, Value);
        return SaveManager.GetPersistentVariableBase(VariableToCompare) is { } other && Compare(variable, other.Value);
    }

    /// <summary>
    /// Equality is tested on the saved text, so "1" and "1.0" differ. Ordering reads dates or
    /// numbers: 5 is Less than 10, though as text "10" comes first. A number that cannot be read
    /// gives false.
    /// </summary>
    private bool Compare(VariableBase variable, string value) => Operation switch
    {
        Operation.Equal => variable.Value == value,
        Operation.Different => variable.Value != value,
        _ when variable.IdType == PersistentTypeData.TypeData.DateTime =>
            DateText.TryRead(value, out var date) && Holds(variable.GetValue<DateTime>().CompareTo(date)),
        _ => SaveText.TryReadNumber(variable.Value, out var left) && SaveText.TryReadNumber(value, out var right) && Holds(left.CompareTo(right)),
    };

    /// <summary>
    /// Takes the sign of left compared with right. Compare has already settled Equal and Different,
    /// which leaves LessEqual for the last arm.
    /// </summary>
    private bool Holds(int order) => Operation switch
    {
        Operation.Greater => order > 0,
        Operation.Less => order < 0,
        Operation.GreaterEqual => order >= 0,
        _ => order <= 0,
    };
}
