using System.Globalization;

namespace Marivel.Core;

/// <summary>The one text form of dates in saves and preferences: local time, no zone, to the tick.</summary>
public static class DateText
{
    public const string Form = "yyyy-MM-dd HH:mm:ss.fffffff";

    /// <summary>Invariant, with dates in the form above; the game runs under it whatever the player's language is.</summary>
    public static CultureInfo Culture { get; } = CultureInfo.ReadOnly(MakeCulture());

    public static string Of(DateTime date) => date.ToString(Form, CultureInfo.InvariantCulture);

    /// <summary>Reads what <see cref="Of"/> wrote to the tick, and other common forms of a date.</summary>
    public static bool TryRead(string? text, out DateTime date) =>
        DateTime.TryParseExact(text, Form, CultureInfo.InvariantCulture, DateTimeStyles.None, out date)
        || DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.NoCurrentDateDefault, out date);

    public static DateTime Read(string? text, DateTime fallback = default) => TryRead(text, out var date) ? date : fallback;

    private static CultureInfo MakeCulture()
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.DateTimeFormat.ShortDatePattern = "yyyy-MM-dd";
        culture.DateTimeFormat.LongTimePattern = "HH:mm:ss.fffffff";
        culture.DateTimeFormat.FullDateTimePattern = "yyyy-MM-ddTHH:mm:ss.fffffff";
        return culture;
    }
}
