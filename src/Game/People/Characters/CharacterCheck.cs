namespace Marivel.Game.People;

/// <summary>Every neighbour has a look, a name and a line that introduces them.</summary>
internal sealed class CharacterCheck() : DataCheck(static () =>
    from character in CharactersAssetRecord.GetZellAssets()
    where character.Look is not null
    let missing = MissingOf(character)
    where missing is not null
    select $"{Place("PlotCharacters/CharactersRecord", character.Name)}: there is no {missing}.")
{
    private static string? MissingOf(ZellCharacter character)
    {
        if (character.Resident is null)
            return $"resident '{character.Look}'";
        string[] texts = [character.Name, $"{character.Name}_description"];
        return Array.Find(texts, static key => !Localization.KeyExist(key)) is { } text ? $"text '{text}'" : null;
    }
}
