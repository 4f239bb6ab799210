using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>What the first day has for the player's first pet.</summary>
internal static class FirstPet
{
    private const int CatInBed = 1062, DogInBed = 1076, CatInBasket = 1229, DogInBasket = 1232;

    /// <summary>By the looks that can be chosen.</summary>
    private static readonly Dictionary<string, int> pictures = new() { ["Cat000"] = 2, ["Cat001"] = 0, ["Cat002"] = 1, ["Dog000"] = 5, ["Dog001"] = 3, ["Dog002"] = 4 };

    /// <summary>For cats, then for dogs.</summary>
    public static IReadOnlyList<WispItemData> Beds =>
        [WispItemsDatabase.GetItemByUniqueID("7fb0aca10156a4ec3aca12caa9a8e8da")!, WispItemsDatabase.GetItemByUniqueID("cb682ad3b0dbf496b8bf2b5398500d13")!];

    public static WispItemData BedOf(PetStoredData pet) => Beds[pet.PetType == PetType.Cat ? 0 : 1];

    /// <summary>The pet sleeps in the couple's bed.</summary>
    public static int StolenBed(PetStoredData pet) => pet.PetType == PetType.Cat ? CatInBed : DogInBed;

    /// <summary>The pet sleeps in its own.</summary>
    public static int OwnBed(PetStoredData pet) => pet.PetType == PetType.Cat ? CatInBasket : DogInBasket;

    public static int Standing(PetStoredData pet) => pet.PetType == PetType.Cat ? 1052 : 1068;

    /// <summary>Its first memory.</summary>
    public static InventoryItemBase? PictureOf(PetStoredData pet) =>
        InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.TutorialMoments, pictures.GetValueOrDefault(pet.PetConfigName, pet.PetType == PetType.Cat ? 0 : 3));
}
