using Marivel.Game.House;
using Marivel.Game.Narrative;

namespace Marivel.Game.People;

/// <summary>The player's pets: two for each room of the house.</summary>
public static class PetStoreHelper
{
    private const string CollectionName = "User";
    private const string VariableName = "UnlockedPets";
    private const int PetsInRoom = 2;

    private static readonly PersistentVariable<bool> petLimitReached = PersistentVariable.Of("User", "PetLimitReached", false);
    private static readonly PerRun<Signal<(PetStoredData Pet, string PreviousName)>> petRenamed = new(() => new Signal<(PetStoredData, string)>());

    /// <summary>As last computed: after each new pet and each new room.</summary>
    public static bool PetLimitReached
    {
        get => petLimitReached.Value;
        private set => petLimitReached.Value = value;
    }

    /// <summary>How many pets the house has room for.</summary>
    public static int Places => PetsInRoom * MarivelGameManager.TotalRooms;

    public static Signal<(PetStoredData Pet, string PreviousName)> PetRenamed => petRenamed.Value;

    /// <summary>A fresh list each time; changes to it take effect with <see cref="SetPets"/>.</summary>
    public static List<PetStoredData> GetPets() => SavedRecord.Read<SavedPetsData>(CollectionName, VariableName)?.Pets ?? [];

    public static PetStoredData? FindPetByID(string petID) => GetPets().Find(pet => pet.PetId == petID);

    /// <summary>Those who may move in, in an order of chance. Nobody gets a twin of a pet that they have while there are others.</summary>
    public static IReadOnlyList<CharacterVisualConfigurationData> Newcomers(PetType kind)
    {
        var known = GetPets().Select(static pet => pet.PetConfigName).ToHashSet();
        var looks = ActorConfigurationHelper.Strays(kind).ToArray();
        Device.Current.Random.Shuffle(looks);
        return [.. looks.OrderBy(look => known.Contains(look.ConfigurationName))];
    }

    /// <summary>The pet with its new name, or null where no pet has this id and this name.</summary>
    public static PetStoredData? RenamePet(string petID, string currentName, string newName)
    {
        var pets = GetPets();
        if (pets.Find(pet => pet.PetId == petID && pet.PetName == currentName) is not { } renamed)
        {
            Log.Error($"There's no pet with ID {petID} and name {currentName}. The renaming cannot be executed.");
            return null;
        }
        renamed.PetName = newName;
        SetPets(pets);
        PetRenamed.Raise((renamed, currentName));
        return renamed;
    }

    /// <summary>The id of the new pet, or null when there is no room for it.</summary>
    public static string? AddPet(string petConfigName, string petName, PetType petType)
    {
        UpdatePetLimit();
        if (PetLimitReached)
        {
            Log.Error("<color=white>Pet limit reached, no pet was added</color>");
            return null;
        }
        var pet = new PetStoredData { PetConfigName = petConfigName, PetName = petName, PetType = petType, PetId = Guid.NewGuid().ToString() };
        SetPets([.. GetPets(), pet]);
        // If the game ends before it has its name, the next one has a place for it at once.
        WispActivitiesLoader.ResetLeftTimeForGeneration();
        SaveManager.WriteThisFrame();
        UpdatePetLimit();
        return pet.PetId;
    }

    public static void UpdatePetLimit() => PetLimitReached = GetPets().Count >= Places;

    public static void SetPets(List<PetStoredData> pets) =>
        SaveManager.SetPersistentVariable(CollectionName, VariableName, Json.Write(new SavedPetsData { Pets = pets }));

    private sealed class SavedPetsData
    {
        public List<PetStoredData> Pets { get; init; } = [];
    }
}
