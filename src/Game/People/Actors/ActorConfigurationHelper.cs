using Marivel.Look.People;
using Marivel.Look.Pets;

namespace Marivel.Game.People;

/// <summary>Finds wardrobes. They follow from the recipes of clothes and coats.</summary>
public static class ActorConfigurationHelper
{
    public const string People = "MainCharacterVisualConfig";
    public const string Cats = "1052_Cat_idleStandUp";
    public const string Dogs = "1052_Dog_idleStandUp";

    private static readonly PerRun<IReadOnlyList<ActorVisualConfiguration>> wardrobes = new(static () =>
    [
        new(People, ["MainCharacter", "MainPartner"], [.. Clothes()]),
        new(Cats, [], [.. Coats(Cat.Kind)]),
        new(Dogs, [], [.. Coats(Dog.Kind)]),
    ]);

    public static ActorVisualConfiguration? GetConfigurationForActor(string actorName) =>
        wardrobes.Value.FirstOrDefault(each => each.CharacterName == actorName);

    public static ActorVisualConfiguration? GetConfigurationForActor(ZellCharacter character) =>
        wardrobes.Value.FirstOrDefault(each => each.Characters.Contains(character.NameText));

    public static ActorVisualConfiguration OfPets(PetType kind) => GetConfigurationForActor(kind == PetType.Dog ? Dogs : Cats)!;

    /// <summary>Those who may come by themselves.</summary>
    public static IEnumerable<CharacterVisualConfigurationData> Strays(PetType kind) =>
        OfPets(kind).ConfigurationsData.Where(static each => each.Pet is not { Coat.IsSecret: true });

    private static IEnumerable<CharacterVisualConfigurationData> Clothes()
    {
        yield return CharacterVisualConfigurationData.Undyed(OutfitSlot.Of(ClothSelectionType.FaceDecoColor));
        var garments = Marivel.Look.People.Wardrobe.All.ToDictionary(static garment => garment.Name);
        foreach (var row in Wardrobe.Rows)
        {
            if (!garments.TryGetValue(row.Name, out var garment))
            {
                Log.Error($"There is no recipe for '{row.Name}'.");
                continue;
            }
            yield return CharacterVisualConfigurationData.Of(row.Configuration, garment);
            if (garment is HairColor dye)
                yield return CharacterVisualConfigurationData.OfDeco(row.DecoConfiguration, dye);
        }
    }

    /// <summary>Saves know coats by their place in the list.</summary>
    private static IEnumerable<CharacterVisualConfigurationData> Coats(Species kind) =>
        kind.Coats.Select((coat, i) => CharacterVisualConfigurationData.Of(i, $"{kind.Name}{i:000}", kind, coat));
}
