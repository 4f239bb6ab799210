using System.Text.Encodings.Web;
using System.Text.Json;
using Marivel.Server.Codes;

namespace Marivel.Server.Testers;

/// <summary>What the game does for a testers' word.</summary>
internal sealed record JsonCheat : IAuthored
{
    private static readonly JavaScriptEncoder encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping;

    public static string File => "Cheats.json";

    /// <summary>Whether also those get it who are no testers yet.</summary>
    public bool ForAll { get; init; }

    public JsonElement Cheat { get; init; }

    /// <summary>Fills in what was typed after the word. Places without anything stay, and the game tells which.</summary>
    public string Fill(string parameters)
    {
        var text = Cheat.GetRawText();
        foreach (var (i, value) in parameters.Split(',', StringSplitOptions.RemoveEmptyEntries).Index())
            text = text.Replace($"%%{i + 1}%%", encoder.Encode(value));
        return text;
    }
}
