using Marivel.Game.People;
using Marivel.Look.Pets;

namespace Marivel.Game.Rewards;

/// <summary>Who keeps the player company.</summary>
internal static class PlayersPet
{
    /// <summary>One of the player's pets; a cat of no name until there is one.</summary>
    public static (PetFigure Pet, string Name) Any()
    {
        var pets = PetStoreHelper.GetPets();
        if (pets.Count == 0)
            return (new PetFigure(Cat.Kind, Cat.Kind.Coats[0]), L(GivenNames.Pet));
        var chosen = pets[Device.Current.Random.Next(pets.Count)];
        var (kind, coat) = ActorConfigurationHelper.OfPets(chosen.PetType).GetDataByName(chosen.PetConfigName)?.Pet ?? (Cat.Kind, Cat.Kind.Coats[0]);
        return (new PetFigure(kind, coat), GivenNames.OfPet(chosen.PetName));
    }
}
