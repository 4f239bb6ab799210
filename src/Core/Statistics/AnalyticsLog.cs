/*
 * Appends each counted event or attribution note as one JSON object to a log in the device's data
 * folder, echoing it to the general log. Write moves a log that has grown too long to a single
 * older file, Read returns only the current one, and Wipe removes both.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marivel.Core;

/// <summary>One line for each thing that was counted. It never leaves this machine.</summary>
public static class AnalyticsLog
{
    /// <summary>
    /// Named literals let NaN and infinities be written as strings; without them serializing would
    /// throw.
    /// </summary>
    private static readonly JsonSerializerOptions format = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    private static string Current => Path.Combine(Device.Current.DataFolder, "analytics.log");

    private static string Old => Current + ".old";

    /// <param name="kind">"event" or "attribution".</param>
    /// <param name="name">The event's name or token.</param>
    /// <param name="parameters">In their order.</param>
    public static void Write(string kind, string name, IEnumerable<(string Name, object Value)> parameters)
    {
        // The kind comes first. A parameter whose name is already taken replaces that value in its
        // place.
        var line = new OrderedDictionary<string, object> { [kind] = name };
        // Numbers stay JSON numbers; the rest becomes text, so true is written as "True" and null
        // as "".
        foreach (var (key, value) in parameters)
            line[key] = value is int or long or float or double ? value : Convert.ToString(value, DateText.Culture) ?? "";
        var text = JsonSerializer.Serialize(line, format);
        Log.Info($"Analytic: {name} Data: {text}");
        try
        {
            // The size is checked before appending, so the last line may pass the limit. Moving
            // overwrites the previous older file.
            if (new FileInfo(Current) is { Exists: true, Length: > LogFile.MostBytes })
                File.Move(Current, Old, overwrite: true);
            File.AppendAllText(Current, text + "\n");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // A full or locked disk costs this one line, not the caller's work.
            Log.Warning($"'{name}' could not be written down: {failure.Message}");
        }
    }

    /// <summary>The lines of late, the newest last.</summary>
    public static IEnumerable<string> Read() => File.Exists(Current) ? File.ReadLines(Current) : [];

    public static void Wipe()
    {
        File.Delete(Current);
        File.Delete(Old);
    }
}
