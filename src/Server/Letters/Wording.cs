using System.Text.Json;

namespace Marivel.Server.Letters;

/// <summary>The server's texts in one of the game's languages.</summary>
internal sealed class Wording
{
    private static readonly JsonSerializerOptions options = new() { ReadCommentHandling = JsonCommentHandling.Skip };
    private static readonly Dictionary<string, Dictionary<string, string>> texts =
        JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(Embedded("Letters.json"), options)!;
    private static readonly string[] languages = [.. texts.Values.First().Keys];

    private Wording(string language) => Language = language;

    public string Language { get; }

    public string Direction => Language == "ar" ? "rtl" : "ltr";

    public string this[string key] => texts[key][Language];

    /// <summary>English for whoever speaks none of them.</summary>
    public static Wording In(string? language) => new(languages.FirstOrDefault(known => language?.StartsWith(known, StringComparison.OrdinalIgnoreCase) == true) ?? "en");

    /// <summary>The language that the game or the browser asks for.</summary>
    public static Wording For(HttpRequest request) => In(request.GetTypedHeaders().AcceptLanguage
        .OrderByDescending(static wish => wish.Quality ?? 1)
        .Select(static wish => wish.Value.Value)
        .FirstOrDefault(static wish => languages.Any(known => wish?.StartsWith(known, StringComparison.OrdinalIgnoreCase) == true)));

    public static string Embedded(string name)
    {
        using var file = new StreamReader(typeof(Wording).Assembly.GetManifestResourceStream(name)!);
        return file.ReadToEnd();
    }
}
