/*
 * Applies lists of changes to save variables, read from JSON or handed over as objects. Each
 * change is resolved to its definition, computed as text by ApplyOperation and then assigned to
 * the variable. Arithmetic goes through Calculate, where null stands for a change that cannot be
 * done and leaves the value untouched.
 */
using static Marivel.Core.PersistentTypeData;

namespace Marivel.Core;

/// <summary>Changes to variables that come as lists.</summary>
public static partial class SaveManager
{
    /// <summary>
    /// A text that Json.Read answers with null, or one without a list, counts as an empty list.
    /// </summary>
    public static bool JSONAssimilation(string json) => VariablesAssimilation(Json.Read<OperationsOnVariables>(json)?.Variables ?? []);

    /// <summary>Applies what can be applied and logs the rest.</summary>
    public static bool VariablesAssimilation(IEnumerable<OperationOnVariable?> operations)
    {
        // OfType drops null entries, which a JSON list may hold.
        foreach (var operation in operations.OfType<OperationOnVariable>())
        {
            if (GetPersistentVariableBase(operation.IdVariable) is { } variable)
                ApplyOperation(variable, operation);
            else
                Log.Error($"There is no save variable '{operation.IdVariable}' to change.");
        }
        return true;
    }

    public static bool ApplyOperation(VariableBase variable, OperationOnVariable newVariable)
    {
        Log.Info($"{newVariable.Operation} {variable.IdType} {variable.Value}");
        // Assign and Default work for every type, and Negate flips a Bool. The rest needs numbers,
        // so Add on a String ends in null.
        var result = newVariable.Operation switch
        {
            VarOperations.Assign => newVariable.Value ?? "",
            VarOperations.Default => variable.DefaultValue,
            VarOperations.Negate when variable.IdType == TypeData.Bool => SaveText.Of(!variable.GetValue<bool>()),
            _ => Calculate(variable, newVariable),
        };
        if (result is null)
        {
            Log.Error("Invalid operation for variable type");
            return false;
        }
        variable.Value = result;
        return true;
    }

    /// <summary>The result as the variable's text, or null where there is none.</summary>
    private static string? Calculate(VariableBase variable, OperationOnVariable change)
    {
        if (variable.IdType is not (TypeData.Int or TypeData.Float or TypeData.Double) || !SaveText.TryReadNumber(variable.Value, out var number))
            return null;
        // Negate alone works without an operand.
        if (!SaveText.TryReadNumber(change.Value, out var operand) && change.Operation != VarOperations.Negate)
            return null;
        // Default and Assign never get here from ApplyOperation. Numbers above Module keep the
        // value but still need a readable operand; those below Default give NaN and are refused.
        var result = change.Operation switch
        {
            VarOperations.Negate => -number,
            VarOperations.Add => number + operand,
            VarOperations.Subtract => number - operand,
            VarOperations.Multiply => number * operand,
            VarOperations.Divide => number / operand,
            VarOperations.Module => number % operand,
            > VarOperations.Module => number,
            _ => double.NaN,
        };
        // Division by zero is caught here: 7 / 0 is infinite and 7 % 0 is NaN.
        if (!double.IsFinite(result) || !SaveText.Fits(result, variable.IdType))
            return null;
        // The cast to int cuts toward zero: a result of -3.5 that Fits lets through becomes -3.
        return variable.IdType switch
        {
            TypeData.Int => SaveText.Of((int)result),
            TypeData.Float => SaveText.Of((float)result),
            _ => SaveText.Of(result),
        };
    }
}
