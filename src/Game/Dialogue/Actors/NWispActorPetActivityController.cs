using Marivel.Game.Items;

namespace Marivel.Game.Dialogue;

/// <summary>A pet: one of the player's, or one that is still to move in.</summary>
public sealed class NWispActorPetActivityController : NWispActorActivityController
{
    public PetType PetType { get; private set; } = PetType.Cat;

    /// <summary>The name of its looks.</summary>
    public string VisualConfigName { get; private set; } = "Cat000";

    /// <summary>The player's pet that is shown, if it is one.</summary>
    public PetStoredData? PetData { get; private set; }

    public override ActorVisualConfiguration VisualConfiguration => ActorConfigurationHelper.OfPets(PetType);

    /// <summary>Which pet is being chosen on the first launch.</summary>
    public void SetTutorialData(string petConfigName, PetType type) => (VisualConfigName, PetType) = (petConfigName, type);

    /// <summary>Shows a pet of the player's.</summary>
    public void SetPetData(PetStoredData pet)
    {
        PetData = pet;
        SetTutorialData(pet.PetConfigName, pet.PetType);
        LoadConfigurationByName(pet.PetConfigName);
        SetCharacterName(pet.PetName);
    }

    /// <summary>The pet moves in.</summary>
    public override void OnSelectedFromTutorial(string name) => PetStoreHelper.AddPet(VisualConfigName, name, PetType);

    public override void SetCharacterName(string name) => Character?.Rename(name);

    /// <summary>Dialogues call all pets by the name of the one that was tapped last.</summary>
    public void ResetCharacterName()
    {
        if (PetData is { } pet)
            SetCharacterName(pet.PetName);
    }

    public override void SaveVisualData()
    {
    }

    public override void LoadVisualData()
    {
    }

    protected override void OnCreate() => PetStoreHelper.PetRenamed.Add(OnPetRename);

    protected override void OnDestroy() => PetStoreHelper.PetRenamed.Remove(OnPetRename);

    private void OnPetRename((PetStoredData Pet, string PreviousName) change)
    {
        if (change.Pet.PetId != PetData?.PetId)
            return;
        PetData = change.Pet;
        if (Character?.CharacterNameText == change.PreviousName)
            SetCharacterName(change.Pet.PetName);
    }
}
