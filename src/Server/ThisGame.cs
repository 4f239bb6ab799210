using System.Text.Json;
using Marivel.Server.Letters;

namespace Marivel.Server;

/// <summary>By what the game and its server know each other.</summary>
internal static class ThisGame
{
    private static readonly Dictionary<string, string> keys =
        JsonSerializer.Deserialize<Dictionary<string, string>>(Wording.Embedded("Keys.json"), new JsonSerializerOptions { ReadCommentHandling = JsonCommentHandling.Skip })!;

    public static string Name => keys["ProjectName"];

    public static string Id => keys["IDGame"];
}
