namespace Marivel.Game.People;

/// <summary>One place of an outfit. The names of what goes there begin alike.</summary>
/// <param name="Prefix">How the names begin.</param>
/// <param name="Bare">The name of wearing nothing there, where that is possible.</param>
/// <param name="DefaultConfiguration">What is worn where an outfit says nothing.</param>
public sealed record OutfitSlot(ClothSelectionType Type, string Prefix, string? Bare, int DefaultConfiguration)
{
    /// <summary>By their types.</summary>
    public static IReadOnlyList<OutfitSlot> All { get; } =
    [
        new(ClothSelectionType.HairStyle, "HairStyle_", "Bald", 0),
        new(ClothSelectionType.HairColor, "HairColor_", null, 8),
        new(ClothSelectionType.Shirt, "Shirt_", null, 20),
        new(ClothSelectionType.Pants, "Pants_", null, 21),
        new(ClothSelectionType.SkinColor, "SkinColor_", null, 11),
        new(ClothSelectionType.Hat, "hat_", "No Hat", 136),
        new(ClothSelectionType.Item, "item_", "No Item", 226),
        new(ClothSelectionType.FaceDeco, "faceDeco_", "No FaceDeco", 638),
        new(ClothSelectionType.FaceDecoColor, "faceDecoColor_", "No FaceDecoColor", 1363),
    ];

    public static OutfitSlot Of(ClothSelectionType type) => All[(int)type];

    /// <summary>Whether early outfits know nothing of it.</summary>
    public bool IsLaterAddition => Type >= ClothSelectionType.Hat;

    /// <summary>Where something of this name is worn; null if it is no piece of an outfit.</summary>
    public static OutfitSlot? Of(string name) => All.FirstOrDefault(slot => slot.Holds(name));

    public bool Holds(string name) => name.Contains(Prefix, StringComparison.Ordinal) || name == Bare;
}
