using Marivel.Look.Pets;

namespace Marivel.Game.People;

/// <summary>One of the player's pets. Where no pet is meant, the id is empty.</summary>
public sealed class PetStoredData
{
    /// <summary>The name of its looks.</summary>
    public string PetConfigName { get; init; } = "";

    public string PetName { get; set; } = "";

    public PetType PetType { get; init; }

    public string PetId { get; set; } = "";

    private (Species Kind, Coat Coat)? Looks => ActorConfigurationHelper.OfPets(PetType).GetDataByName(PetConfigName)?.Pet;

    /// <summary>Its picture, if such a pet exists.</summary>
    public Picture? Portrait() => Looks is var (kind, coat) ? Portraits.Of(kind, coat) : null;

    /// <summary>The pet as it lives and breathes, if such a one exists.</summary>
    public PetFigure? Figure() => Looks is var (kind, coat) ? new PetFigure(kind, coat) : null;
}
