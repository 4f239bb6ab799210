/*
 * Converts between typed values and the culture-independent texts of the save. Of writes a value,
 * and TryRead reads it back under the variable's type tag, with TryReadNumber as the fallback for
 * numbers and flags. Fits and IsDefault only test whether a value or text suits a tag. Parsing
 * goes by the invariant culture, so a save reads the same whatever the device's language.
 */
using System.Globalization;
using static Marivel.Core.PersistentTypeData;

namespace Marivel.Core;

/// <summary>Turns values into the texts that a save holds, and back.</summary>
public static class SaveText
{
    private static readonly CultureInfo invariant = CultureInfo.InvariantCulture;

    /// <summary>
    /// Null stays null, which the save treats as never written. A float keeps seven significant
    /// digits and a double fifteen, so 16777216f becomes "1.677722E+07"; the reader must therefore
    /// accept exponents.
    /// </summary>
    public static string? Of<T>(T value) => value switch
    {
        null => null,
        string text => text,
        int number => number.ToString(invariant),
        bool flag => flag ? "True" : "False",
        float number => number.ToString("G7", invariant),
        double number => number.ToString("G15", invariant),
        DateTime date => DateText.Of(date),
        _ => Json.Write(value),
    };

    /// <summary>Numbers and flags stand in for one another; anything else that does not fit answers false.</summary>
    public static bool TryRead<T>(string? text, TypeData tag, out T value)
    {
        // Types without a tag of their own go through JSON and need the Null tag. Empty text
        // succeeds only under that tag, and leaves the default here; strings always succeed, with
        // null read as "".
        value = default!;
        if (typeof(T) == typeof(string))
            value = (T)(object)(text ?? "");
        else if (GetEnumFromType<T>() == TypeData.Null)
            return tag == TypeData.Null && (string.IsNullOrEmpty(text) || Json.TryRead(text, out value!));
        else if (string.IsNullOrEmpty(text))
            return tag == TypeData.Null;
        else if (typeof(T) == typeof(int) && int.TryParse(text, NumberStyles.Integer, invariant, out var number))
            value = (T)(object)number;
        else if (typeof(T) == typeof(bool) && bool.TryParse(text, out var flag))
            value = (T)(object)flag;
        else if (typeof(T) == typeof(DateTime))
        {
            var isDate = DateText.TryRead(text, out var date);
            value = (T)(object)date;
            return isDate;
        }
        else
        {
            // Reached when the exact int or bool parse has failed: "2.7" gives the int 2, "True"
            // the int 1 and "0.5" the bool true. The last branch unboxes a double, so another
            // plain type needs its own branch before it.
            var isNumber = TryReadNumber(text, out var real);
            value = typeof(T) == typeof(int) ? (T)(object)(int)real
                : typeof(T) == typeof(bool) ? (T)(object)(real != 0)
                : typeof(T) == typeof(float) ? (T)(object)(float)real
                : (T)(object)real;
            return isNumber;
        }
        return true;
    }

    /// <summary>Whether a plain value makes sense in a variable of another plain type.</summary>
    public static bool Fits<T>(T value, TypeData tag) => (value, tag) switch
    {
        (_, TypeData.String) => true,
        (string text, TypeData.Int) => int.TryParse(text, NumberStyles.Integer, invariant, out _),
        (string text, TypeData.Bool) => bool.TryParse(text, out _),
        (string text, TypeData.DateTime) => DateText.TryRead(text, out _),
        (string text, _) => double.TryParse(text, invariant, out _),
        (null or DateTime, _) or (_, TypeData.DateTime) => false,
        (float or double, TypeData.Int) => Convert.ToDouble(value, invariant) is > int.MinValue - 1.0 and < int.MaxValue + 1.0,
        _ => true,
    };

    /// <summary>
    /// Stricter than TryRead: "2.5" is refused for Int here, though reading it would give 2.
    /// </summary>
    public static bool IsDefault(string text, TypeData tag) => tag == TypeData.Null || Fits(text, tag);

    public static bool TryReadNumber(string? text, out double number)
    {
        // Parsed as a number first, then as a flag: "1,234" gives 1234, "True" gives 1, and "abc"
        // gives 0 with false.
        if (double.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, invariant, out number))
            return true;
        var isFlag = bool.TryParse(text, out var flag);
        number = flag ? 1 : 0;
        return isFlag;
    }
}
