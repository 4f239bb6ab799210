using Marivel.Look.People;

namespace Marivel.Game.People;

/// <summary>Finds those who can speak.</summary>
public static class CharactersAssetRecord
{
    /// <summary>In the names of those whom writers have only sketched.</summary>
    private const string Draft = "TEMP";

    private static readonly PerRun<IReadOnlyList<ZellCharacter>> characters = new(static () =>
        [.. (Assets.Load<List<ZellCharacter>>("PlotCharacters/CharactersRecord") ?? [])
            .Where(static each => !each.Name.Contains(Draft, StringComparison.Ordinal))
            .DistinctBy(static each => each.Name)]);

    private static readonly PerRun<IReadOnlyList<Resident>> residents = new(static () =>
    {
        using var file = File.OpenRead(Assets.File("cast.json"));
        return Cast.Read(file);
    });

    public static IReadOnlyList<ZellCharacter> GetZellAssets() => characters.Value;

    public static ZellCharacter? GetCharacter(string nameText) => characters.Value.FirstOrDefault(each => each.NameText == nameText);

    internal static IReadOnlyList<Resident> Residents => residents.Value;
}
