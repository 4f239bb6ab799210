using Marivel.Game.Narrative;
using Marivel.Look.Pets;

namespace Marivel.Game.People;

/// <summary>A pet: one of the player's, or one that is still to move in.</summary>
public sealed class NWispActorPetActivityController : NWispActorActivityController
{
    /// <summary>A pet that takes on its looks later.</summary>
    public static NWispActorPetActivityController Make(NActivityData? activity = null)
    {
        var actor = new NWispActorPetActivityController { Data = activity, Character = CharactersAssetRecord.GetCharacter("Pet") };
        var kind = activity is PetActivityData { PetType: PetType.Dog } ? Dog.Kind : Cat.Kind;
        new PetFigure(kind, kind.Coats[0], "Pet").Add(actor);
        return actor;
    }

    public PetType PetType { get; private set; } = PetType.Cat;

    /// <summary>The name of its looks.</summary>
    public string VisualConfigName { get; private set; } = "Cat000";

    /// <summary>The player's pet that is shown, if it is one.</summary>
    public PetStoredData? PetData { get; private set; }

    public override ActorVisualConfiguration VisualConfiguration => ActorConfigurationHelper.OfPets(PetType);

    /// <summary>Takes on the looks of a pet that may move in.</summary>
    public void SetTutorialData(string petConfigName, PetType type)
    {
        VisualConfigName = petConfigName;
        PetType = type;
        LoadConfigurationByName(petConfigName);
    }

    /// <summary>Shows a pet of the player's.</summary>
    public void SetPetData(PetStoredData pet)
    {
        PetData = pet;
        SetTutorialData(pet.PetConfigName, pet.PetType);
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
