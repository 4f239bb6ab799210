using System.Text.Json;
using Marivel.Look.People;

namespace Marivel.Studio;

/// <summary>A garment as the shop shows it, with a price in coins or gems.</summary>
public sealed record Offer(string Name, int Id, string Kind, int Coins, int Gems);

/// <summary>Fonts and tables from the data folder.</summary>
public static class Data
{
    private static readonly JsonSerializerOptions json = new(JsonSerializerDefaults.Web) { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>The authored data beside the sources, so that what is baked can be committed.</summary>
    public static string Folder { get; } = Find(AppContext.BaseDirectory);

    public static Lettering Lettering { get; } = new(new Dictionary<Face, SKTypeface>
    {
        [Face.Heading] = Font("Fredoka_600SemiBold"),
        [Face.Title] = Font("Fredoka_700Bold"),
        [Face.Body] = Font("Nunito_700Bold"),
    });

    public static IReadOnlyList<Resident> Cast { get; } = Read("cast.json", Look.People.Cast.Read);

    public static IReadOnlyList<Offer> Offers { get; } = Read<Offer[]>("wardrobe.json");

    /// <summary>English titles of clothes and furniture, by the names of their recipes.</summary>
    private static IReadOnlyDictionary<string, string> Titles { get; } = new[] { "texts/Wardrobe.json", "texts/Furniture.json" }
        .SelectMany(Read<Dictionary<string, Dictionary<string, string>>>)
        .ToDictionary(static text => text.Key.Split('_') is [_, var piece, "name"] ? piece : text.Key, static text => text.Value["en"]);

    /// <summary>What is said, and who says it, by key and language.</summary>
    public static IReadOnlyDictionary<string, Dictionary<string, string>> Sayings { get; } = Read<Dictionary<string, Dictionary<string, string>>>("texts/Dialogues.json");

    public static Offer OfferOf(Garment garment) => Offers.Single(offer => offer.Name == garment.Name);

    /// <summary>What players read; the name itself for what they can't own.</summary>
    public static string TitleOf(string name) => Titles.GetValueOrDefault(name, name);

    private static SKTypeface Font(string name) => Read($"fonts/{name}.ttf", file => SKTypeface.FromStream(file));

    private static T Read<T>(string name) => Read(name, file => JsonSerializer.Deserialize<T>(file, json)!);

    private static T Read<T>(string name, Func<Stream, T> read)
    {
        using var file = File.OpenRead(Path.Combine(Folder, name));
        return read(file);
    }

    private static string Find(string from) =>
        File.Exists(Path.Combine(from, "Marivel.slnx"))
            ? Path.Combine(from, "data")
            : Find(Path.GetDirectoryName(from.TrimEnd('/')) ?? throw new DirectoryNotFoundException("Start the studio from inside the project."));
}
