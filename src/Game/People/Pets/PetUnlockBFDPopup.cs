namespace Marivel.Game.People;

/// <summary>Tells that a pet can move in now.</summary>
public sealed class PetUnlockBFDPopup : ModalPopup
{
    public required NWispActorPetActivityController Pet { get; init; }

    public void Config(PetSelectionData pet)
    {
        Pet.SetTutorialData(pet.VisualConfig, pet.PetType);
        Message?.Text = L("PetUnlock_BFDMessage", Markup.Literal(GivenNames.OfPet(pet.PetName)));
    }
}
