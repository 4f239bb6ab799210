using Marivel.Look.Art;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Items;

/// <summary>Shows one thing in a frame of fixed size: a piece of furniture, something to wear, a currency or any other picture.</summary>
public sealed class SimpleItemDisplay : Well
{
    private static readonly SKColor lockedTint = Palette.Mauve.Pale(0.5f);
    private static readonly Person wearer = new Person().Wear("Shirt_000");

    private readonly Thing icon;

    public SimpleItemDisplay(float size = 200)
        : base(Palette.Sky, new Thing())
    {
        Width = Height = size;
        icon = (Thing)Children[0];
    }

    /// <summary>The frame tells how rare it is.</summary>
    public void SetupAsWispItem(WispItemData item) => Show(item.Icon, RarityData.Of(item.Rarity).Main, item.IconBorder);

    /// <summary>Something to wear, as it is shown everywhere.</summary>
    public static Picture? PictureOf(ProductObject product) => Portraits.Of(Marivel.Look.People.Wardrobe.Find(product.Name), wearer);

    /// <summary>Something to wear, on somebody where it needs one. Other products change nothing.</summary>
    public void SetupAsCharacterItem(ProductObject product)
    {
        if (product.Inventory != eInventoryType.CharacterCloth)
            return;
        var garment = Marivel.Look.People.Wardrobe.Find(product.Name);
        Show(Portraits.Of(garment, wearer), Palette.Sky, Portraits.Border);
        if (Portraits.NeedsWearer(garment))
        {
            icon.Fit = Fit.Cover;
            icon.Margin = 0;
            icon.Border = 0;
        }
    }

    public void SetupSprite(Picture? spriteToDisplay, SKColor tint)
    {
        Show(spriteToDisplay, Palette.Sky, 0);
        icon.Color = tint;
    }

    /// <summary>Shows only the thing's shape.</summary>
    public void SetAsLocked()
    {
        Skin = Plates.Well(lockedTint);
        icon.Silhouette = lockedTint;
    }

    private void Show(Picture? picture, SKColor frame, float border)
    {
        Skin = Plates.Well(frame);
        icon.Picture = picture;
        icon.Color = SKColors.White;
        icon.Silhouette = null;
        icon.Fit = Fit.Inside;
        icon.Margin = Width!.Value / 10;
        icon.Border = border;
    }
}
