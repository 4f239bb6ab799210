namespace Marivel.Game.People;

/// <summary>One of the player's pets. Where no pet is meant, the id is empty.</summary>
public sealed class PetStoredData
{
    /// <summary>The name of its looks.</summary>
    public string PetConfigName { get; init; } = "";

    public string PetName { get; set; } = "";

    public PetType PetType { get; init; }

    public string PetId { get; set; } = "";

    /// <summary>Its picture, if such a pet exists.</summary>
    public Picture? Portrait() => ActorConfigurationHelper.OfPets(PetType).GetDataByName(PetConfigName)?.Pet is var (kind, coat) ? Portraits.Of(kind, coat) : null;
}
