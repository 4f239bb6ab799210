using Marivel.Game.Items;
using Marivel.Game.Stores;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>Shows one thing in a frame of fixed size: a piece of furniture, a currency or any other picture.</summary>
public sealed class SimpleItemDisplay : Panel
{
    private static readonly SKColor lockedTint = Palette.Mauve.Pale(0.5f);

    private readonly Thing icon = new();

    public SimpleItemDisplay(float size = 200)
    {
        Width = Height = size;
        BlocksTouches = false;
        Skin = Plates.Well(Palette.Sky);
        icon.Margin = size / 10;
        Add(icon);
    }

    public void SetupAsWispItem(WispItemData item)
    {
        Skin = Plates.Well(ColourOf(item.Rarity));
        Show(item.Icon, SKColors.White, item.IconBorder);
    }

    /// <summary>Something to wear, on somebody where it needs one.</summary>
    public void SetupAsCharacterItem(ProductObject product) =>
        Show(Portraits.Of(Marivel.Look.People.Wardrobe.Find(product.Name), new Marivel.Look.People.Person().Wear("Shirt_000")), SKColors.White, Portraits.Border);

    public void SetupSprite(Picture? spriteToDisplay, SKColor tint) => Show(spriteToDisplay, tint, 0);

    /// <summary>Shows only the thing's shape.</summary>
    public void SetAsLocked() => icon.Silhouette = lockedTint;

    public static SKColor ColourOf(WispItemRarity rarity) => rarity switch
    {
        WispItemRarity.Common => Palette.Sky,
        WispItemRarity.Rare => Palette.Mint,
        WispItemRarity.Epic => Palette.Lilac,
        _ => Palette.Butter,
    };

    private void Show(Picture? picture, SKColor tint, float border)
    {
        icon.Picture = picture;
        icon.Border = border;
        icon.Color = tint;
        icon.Silhouette = null;
    }
}
