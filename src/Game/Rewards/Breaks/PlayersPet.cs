using Marivel.Game.People;
using Marivel.Look.Pets;

namespace Marivel.Game.Rewards;

/// <summary>Who keeps the player company.</summary>
internal static class PlayersPet
{
    /// <summary>All pets have their turn, a day each, so that the one on the ladder is the one to take a break with. A cat of no name until there is one.</summary>
    public static (PetFigure Pet, string Name) OfToday()
    {
        var pets = PetStoreHelper.GetPets();
        if (pets.Count == 0)
            return (new PetFigure(Cat.Kind, Cat.Kind.Coats[0]), L(GivenNames.Pet));
        var chosen = pets[NTimeManager.CurrentTime.DayOfYear % pets.Count];
        var (kind, coat) = ActorConfigurationHelper.OfPets(chosen.PetType).GetDataByName(chosen.PetConfigName)?.Pet ?? (Cat.Kind, Cat.Kind.Coats[0]);
        return (new PetFigure(kind, coat), GivenNames.OfPet(chosen.PetName));
    }
}
