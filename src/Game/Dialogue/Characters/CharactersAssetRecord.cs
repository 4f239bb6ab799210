/*
 * Keeps two lists, the characters who can speak and the residents read from the cast file, and
 * looks up a character by name.
 */
using Marivel.Look.People;

namespace Marivel.Game.Dialogue;

/// <summary>Finds those who can speak.</summary>
public static class CharactersAssetRecord
{
    /// <summary>
    /// An asset that loads as null gives an empty list, so a lookup finds nobody instead of
    /// failing.
    /// </summary>
    private static readonly PerRun<IReadOnlyList<ZellCharacter>> characters = new(static () => Assets.Load<List<ZellCharacter>>("PlotCharacters/CharactersRecord") ?? []);

    private static readonly PerRun<IReadOnlyList<Resident>> residents = new(static () =>
    {
        using var file = File.OpenRead(Assets.File("cast.json"));
        return Cast.Read(file);
    });

    public static IReadOnlyList<ZellCharacter> GetZellAssets() => characters.Value;

    public static ZellCharacter? GetCharacter(string nameText) => characters.Value.FirstOrDefault(each => each.NameText == nameText);

    internal static IReadOnlyList<Resident> Residents => residents.Value;
}
