using System.Globalization;

namespace Marivel.Game.Debug;

/// <summary>An argument of a cheat as text, with the full name of its type.</summary>
public sealed record CheatArgument(string Type, string? Value)
{
    internal static CheatArgument Of(object? value) => new((value?.GetType() ?? typeof(string)).FullName!, TextOf(value));

    internal static string? TextOf(object? value) => value is null ? null : Convert.ToString(value, DateText.Culture);

    internal static bool IsSupported(string type) => type is
        "System.String" or "System.Boolean" or "System.Single" or "System.Int32" or "System.Double" or "System.DateTime";

    /// <summary>The value, or null where the text is none of this type; that is logged.</summary>
    public object? GetValue()
    {
        if (TryRead(out var value))
            return value;
        Log.Error("The value cannot be parsed.");
        return null;
    }

    public bool TryRead(out object? value)
    {
        value = Type switch
        {
            "System.String" => Value,
            "System.Boolean" when bool.TryParse(Value, out var flag) => flag,
            "System.Single" when float.TryParse(Value, CultureInfo.InvariantCulture, out var number) => number,
            "System.Int32" when int.TryParse(Value, CultureInfo.InvariantCulture, out var number) => number,
            "System.Double" when double.TryParse(Value, CultureInfo.InvariantCulture, out var number) => number,
            "System.DateTime" when DateText.TryRead(Value, out var date) => date,
            _ => null,
        };
        return value is not null || Type == "System.String";
    }
}
