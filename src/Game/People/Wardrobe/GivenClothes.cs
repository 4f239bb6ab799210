using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.People;

/// <summary>Clothes that everybody owns, and those that were given away on certain days.</summary>
public static class GivenClothes
{
    private static readonly DateTime accesibilityAwareness2022Date = new(2022, 5, 20);
    private static readonly PersistentVariable<bool> accesibilityAwareness2022Claimed =
        PersistentVariable.Of("SpecialEventsClaimed", "2022_AccesibilityAwareness", false);

    private static readonly PersistentVariable<DateTime> valentinesPackNextDate = PersistentVariable.Of("IAPData", "ValentinesPackNextDate", default(DateTime));

    private static readonly string[] basics =
    [
        "48_Bald", "3_HairStyle_000", "115_HairStyle_007", "5_HairStyle_002", "6_HairStyle_003", "116_HairStyle_008", "8_HairStyle_005", "501_HairStyle_048",
        "9_HairColor_Brown", "10_HairColor_Blonde", "11_HairColor_Black", "12_HairColor_Red", "13_HairColor_Gray", "118_HairColor_Golden",
        "18_SkinColor_Pale", "19_SkinColor_Fair", "20_SkinColor_Tan", "21_SkinColor_Brown", "119_SkinColor_Red", "120_SkinColor_Black",
        "121_SkinColor_Yellow", "122_SkinColor_SoftRed", "123_SkinColor_LightRed", "124_SkinColor_RedBlack",
        "22_Shirt_000", "23_Shirt_001", "24_Shirt_002", "34_Pants_000", "35_Pants_001", "36_Pants_002",
        "112_No Hat", "75_hat_000", "76_hat_001", "85_hat_010", "90_hat_015", "98_hat_023",
        "125_No Item", "126_item_000", "127_item_001", "128_item_002", "819_No FaceDeco", "820_faceDeco_000", "913_faceDeco_001",
    ];

    private static readonly string[] accessibilityItems = ["609_item_079", "612_item_082", "602_hat_111"];
    private static readonly string[] accessibilityShirts = ["581_Shirt_137", "582_Shirt_138", "583_Shirt_139", "584_Shirt_140"];
    private static readonly string[] valentineOutfit = ["211_Shirt_034", "199_Pants_042", "179_hat_036"];
    private static readonly string[] ratingOutfit = ["417_Shirt_090", "420_Pants_091"];

    extension(MarivelGameManager)
    {
        public static bool AccesibilityAwareness2022Claimed
        {
            get => accesibilityAwareness2022Claimed.Value;
            set => accesibilityAwareness2022Claimed.Value = value;
        }
    }

    private static bool IsTutorialFinished => TutorialManager.Finished(TutorialKeys.TutorialEnded);

    private static bool IsAccessibilityDayOver => NTimeManager.CurrentTime >= accesibilityAwareness2022Date;

    /// <summary>What everybody owns for one place of an outfit, by name.</summary>
    internal static string[] OfEverybody(ClothSelectionType type) =>
        [.. basics.Select(WithoutNumber).Where(OutfitSlot.Of(type).Holds)];

    /// <summary>What was given on the day of accessibility awareness, by name: first what helps, then shirts.</summary>
    internal static IEnumerable<string> OfAwarenessDay => accessibilityItems.Concat(accessibilityShirts).Select(WithoutNumber);

    /// <summary>Written at every start, so that clothes added later reach old saves too.</summary>
    public static void AddDefaultCloth()
    {
        Give(basics);
        if (!IsAccessibilityDayOver)
            return;
        Give(accessibilityItems);
        if (accesibilityAwareness2022Claimed.Value && accessibilityShirts.Any(static cloth => !Owns(cloth)))
            accesibilityAwareness2022Claimed.Value = false;
        Give(accessibilityShirts);
    }

    public static void AddDatedCloth()
    {
        if (!IsTutorialFinished)
            return;
        if (valentinesPackNextDate.Value.Year is > 1990 and var year && year == NTimeManager.CurrentTime.Year)
            GiveMissing(valentineOutfit);
        if (Device.Current.Preferences is var preferences && preferences.Has("RateManager_VersionLastRated") && string.IsNullOrWhiteSpace(preferences.GetText("RateManager_VersionLastRated")))
            GiveMissing(ratingOutfit);
    }

    public static void CheckForAccesibilityDay()
    {
        if (IsTutorialFinished && !accesibilityAwareness2022Claimed.Value && IsAccessibilityDayOver)
            accesibilityAwareness2022Claimed.Value = true;
    }

    private static void Give(IEnumerable<string> clothes)
    {
        foreach (var cloth in clothes)
            SaveManager.SetPersistentVariable(Collection, NameOf(cloth), 1);
    }

    private static void GiveMissing(IEnumerable<string> clothes) => Give(clothes.Where(static cloth => !Owns(cloth)));

    /// <summary>What the save does not know of counts as owned.</summary>
    private static bool Owns(string cloth) => SaveManager.GetPersistentVariable(Collection, NameOf(cloth), 1) != 0;

    private static string WithoutNumber(string cloth) => cloth[(cloth.IndexOf('_') + 1)..];

    private static string Collection => nameof(eInventoryType.CharacterCloth);

    private static string NameOf(string cloth) => $"{Collection}_{cloth}";
}
