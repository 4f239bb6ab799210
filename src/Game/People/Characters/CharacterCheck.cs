namespace Marivel.Game.People;

/// <summary>Every neighbour has a look, a name and a line that introduces them.</summary>
internal sealed class CharacterCheck() : DataCheck(static () =>
    from character in CharactersAssetRecord.GetZellAssets()
    where character.Look is not null
    let missing = character.Resident is null
        ? $"resident '{character.Look}'"
        : new[] { character.Name, $"{character.Name}_description" }.FirstOrDefault(static key => !Localization.KeyExist(key)) is { } key ? $"text '{key}'" : null
    where missing is not null
    select $"{Place("PlotCharacters/CharactersRecord", character.Name)}: there is no {missing}.");
