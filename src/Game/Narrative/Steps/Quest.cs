using System.Text.Json.Serialization;

namespace Marivel.Game.Narrative;

/// <summary>What a quest asks for. The ids are part of what is saved.</summary>
[JsonConverter(typeof(EnumerationJson))]
public sealed class Quest : Enumeration
{
    /// <summary>A piece is put into a room.</summary>
    public static readonly Quest PlaceFurniture = new(0, nameof(PlaceFurniture));

    /// <summary>An item is bought in the showroom or the delivery shop.</summary>
    public static readonly Quest BuyFurniture = new(1, nameof(BuyFurniture));

    public static readonly Quest OpenLootbox = new(2, nameof(OpenLootbox));
    public static readonly Quest ChangeWallpaper = new(3, nameof(ChangeWallpaper));
    public static readonly Quest ChangeFloor = new(4, nameof(ChangeFloor));
    public static readonly Quest TakePicture = new(5, nameof(TakePicture));
    public static readonly Quest CleanTrash = new(6, nameof(CleanTrash));
    public static readonly Quest TutorialQuest_BuyItemFromAmazingStore = new(7, nameof(TutorialQuest_BuyItemFromAmazingStore));
    public static readonly Quest TutorialQuest_OpenPartnerLootbox = new(8, nameof(TutorialQuest_OpenPartnerLootbox));
    public static readonly Quest TutorialQuest_BuyPetBed = new(9, nameof(TutorialQuest_BuyPetBed));
    public static readonly Quest TutorialQuest_BuyClothes = new(17, nameof(TutorialQuest_BuyClothes));
    public static readonly Quest TutorialQuest_BuyPremiumLootbox = new(19, nameof(TutorialQuest_BuyPremiumLootbox));
    public static readonly Quest TutorialQuest_BuyANewRoom = new(22, nameof(TutorialQuest_BuyANewRoom));
    public static readonly Quest TutorialQuest_AddMoreItemsToRoom = new(29, nameof(TutorialQuest_AddMoreItemsToRoom));

    /// <summary>A hair style or colour is chosen.</summary>
    public static readonly Quest ChangeHair = new(23, nameof(ChangeHair));

    /// <summary>Anything else is chosen in the closet.</summary>
    public static readonly Quest ChangeClothes = new(24, nameof(ChangeClothes));

    public static readonly Quest TalkToPartner = new(25, nameof(TalkToPartner));
    public static readonly Quest TalkToPet = new(26, nameof(TalkToPet));
    public static readonly Quest RemoveFurniture = new(27, nameof(RemoveFurniture));
    public static readonly Quest TutorialQuest_HaveXItemsInYourRoom = new(28, nameof(TutorialQuest_HaveXItemsInYourRoom));

    private Quest(int id, string name)
        : base(id, name)
    {
    }
}
