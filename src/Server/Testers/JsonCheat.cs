using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.RegularExpressions;
using Marivel.Server.Codes;

namespace Marivel.Server.Testers;

/// <summary>What the game does for a testers' word.</summary>
internal sealed partial record JsonCheat : IAuthored
{
    private static readonly JavaScriptEncoder encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping;

    public static string File => "Cheats.json";

    /// <summary>Whether also those get it who are no testers yet.</summary>
    public bool ForAll { get; init; }

    public JsonElement Cheat { get; init; }

    [GeneratedRegex("%%([1-9])%%")]
    private static partial Regex Place();

    /// <summary>Fills in what was typed after the word. Places without anything stay, and the game tells which.</summary>
    public string Fill(string parameters)
    {
        var values = parameters.Split(',', StringSplitOptions.RemoveEmptyEntries);
        return Place().Replace(
            Cheat.GetRawText(),
            place => int.Parse(place.Groups[1].ValueSpan, CultureInfo.InvariantCulture) is var number && number <= values.Length
                ? encoder.Encode(values[number - 1])
                : place.Value);
    }
}
