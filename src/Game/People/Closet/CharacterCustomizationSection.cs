using Marivel.Game.Items;

namespace Marivel.Game.People;

/// <summary>What the player can choose from in one tab of the closet, page by page.</summary>
public sealed class CharacterCustomizationSection(ClothSelectionType type)
{
    public const int ItemsToShow = 9;

    private static readonly ClothSelectionType[] withoutFirst = [ClothSelectionType.Hat, ClothSelectionType.Item, ClothSelectionType.FaceDeco];

    public ClothSelectionType SectionClothType => type;

    /// <summary>Wearing nothing comes first where that is possible.</summary>
    public IReadOnlyList<ProductObject> ClothConfigs { get; private set; } = [];

    public int CurrentPage { get; private set; }

    /// <summary>The last page, counted from 0.</summary>
    public int MaxPage => Math.Max(0, (ClothConfigs.Count - 1) / ItemsToShow);

    public IEnumerable<ProductObject> Shown => ClothConfigs.Skip(CurrentPage * ItemsToShow).Take(ItemsToShow);

    /// <summary>Takes over what is worn here. Skins are free to all.</summary>
    public void Initialize(IEnumerable<ProductObject> all)
    {
        var slot = OutfitSlot.Of(type);
        ClothConfigs =
        [
            .. all.Where(product => slot.Holds(product.Name) && (type == ClothSelectionType.SkinColor || product.GetInventoryItem()!.IsUnlocked()))
                .OrderByDescending(product => withoutFirst.Contains(type) && product.Name == slot.Bare),
        ];
        CurrentPage = Math.Min(CurrentPage, MaxPage);
    }

    /// <summary>Turns to the first page.</summary>
    public void Open() => CurrentPage = 0;

    /// <summary>Turns to the page with something that can be chosen here.</summary>
    public void TurnTo(ProductObject cloth) => CurrentPage = Math.Max(0, ClothConfigs.ToList().IndexOf(cloth)) / ItemsToShow;

    /// <summary>Turns so many pages on or back, and no farther than the last.</summary>
    public void Leaf(int by) => CurrentPage = Math.Clamp(CurrentPage + by, 0, MaxPage);

    public void Next() => CurrentPage = CurrentPage == MaxPage ? 0 : CurrentPage + 1;

    public void Back() => CurrentPage = CurrentPage == 0 ? MaxPage : CurrentPage - 1;
}
