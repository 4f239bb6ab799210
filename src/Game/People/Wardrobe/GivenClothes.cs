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

    /// <summary>What costs nothing. What was given away on a certain day is free, too, but not for everybody from the start.</summary>
    private static IEnumerable<string> Basics =>
        Wardrobe.Rows.Where(static row => row.IsFree).Select(static row => $"{row.Id}_{row.Name}").Except([.. accessibilityItems, .. accessibilityShirts]);

    private static bool IsTutorialFinished => TutorialManager.Finished(TutorialKeys.TutorialEnded);

    private static bool IsAccessibilityDayOver => NTimeManager.CurrentTime >= accesibilityAwareness2022Date;

    /// <summary>What everybody owns for one place of an outfit, by name.</summary>
    internal static string[] OfEverybody(ClothSelectionType type) =>
        [.. Basics.Select(WithoutNumber).Where(OutfitSlot.Of(type).Holds)];

    /// <summary>What was given on the day of accessibility awareness, by name: first what helps, then shirts.</summary>
    internal static IEnumerable<string> OfAwarenessDay => accessibilityItems.Concat(accessibilityShirts).Select(WithoutNumber);

    /// <summary>Written at every start, so that clothes added later reach old saves too.</summary>
    public static void AddDefaultCloth()
    {
        Give(Basics);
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
        if (Device.Current.Preferences is var preferences
            && preferences.Has("RateManager_VersionLastRated")
            && string.IsNullOrWhiteSpace(preferences.GetText("RateManager_VersionLastRated")))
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
