using System.Text.Json;
using Marivel.Host;

namespace Marivel.Desktop;

/// <summary>What is set by hand in the data folder's settings.json.</summary>
internal sealed record Settings
{
    public bool Debug { get; init; }

    public string WebService { get; init; } = "";

    public string WebServiceFingerprint { get; init; } = "";

    public static Settings Read(string folder)
    {
        var file = Path.Combine(folder, "settings.json");
        if (!File.Exists(file))
            return new Settings();
        try
        {
            return JsonSerializer.Deserialize<Settings>(File.ReadAllBytes(file), Assets.Options) ?? new Settings();
        }
        catch (JsonException failure)
        {
            throw new Refusal($"The settings file '{file}' can't be read: {failure.Message}");
        }
    }
}
