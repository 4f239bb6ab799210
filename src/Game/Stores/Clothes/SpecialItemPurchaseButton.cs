using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A garment on offer. Without a price it is for a short break.</summary>
internal class SpecialItemPurchaseButton : Button
{
    private static readonly SKColor[] tints = [Palette.Sky, Palette.Sunny, Palette.Leaf];

    private bool wasOwned;

    /// <param name="place">Among its neighbours, which differ in colour.</param>
    /// <param name="price">Null for a short break.</param>
    public SpecialItemPurchaseButton(ProductObject cloth, int place, int? price)
        : base(cloth.Name)
    {
        Cloth = cloth;
        Costs = price is null;
        Skin = Plates.Card;
        Padding = (12, 12, 12, 20);
        wasOwned = ClothesTrade.Owns(cloth);
        Picture = new Well(tints[(place + place / 3) % tints.Length], new Image(SimpleItemDisplay.PictureOf(cloth)) { Fit = Fit.Inside, Place = Place.Fill }) { Grow = 1 };
        Control cost = price is { } money ? Price.Of(cloth.PaidWith, money) : new FreeSign();
        var owned = new OwnedSign();
        Add(Content = new Column
        {
            Spacing = 4,
            Children =
            {
                Picture,
                new Label(style: Letters.Body(28)) { Key = cloth.Name, TextAlign = Align.Middle, OneLine = true },
                new Stack { Height = 46, BlocksTouches = false, Children = { cost, owned } },
            },
        });
        cost.Place = owned.Place = Place.Middle();
        Add(new Follow<bool>(() => ClothesTrade.Owns(cloth), isOwned =>
        {
            cost.Active = !isOwned;
            owned.Active = isOwned;
            Interactable = !isOwned;
            Picture.Opacity = isOwned ? 0.6f : 1;
            if (isOwned && !wasOwned)
                owned.Punch(0.3f);
            wasOwned = isOwned;
        }));
    }

    public ProductObject Cloth { get; }

    protected Column Content { get; }

    protected Control Picture { get; }
}

/// <summary>A piece of a collection, with what the collection is about.</summary>
internal sealed class CollectionCard : SpecialItemPurchaseButton
{
    public CollectionCard(ProductObject cloth, EventClothesData collection)
        : base(cloth, 0, price: null)
    {
        Picture.Grow = 0;
        Picture.Height = 212;
        Content.Insert(0, new Label(style: Letters.Heading(36, collection.ShoppingBagColor.Rich(0.2f)))
        {
            Key = collection.EventNameKey,
            TextAlign = Align.Middle,
            TextUpright = Align.Middle,
            Grow = 1,
        });
        Content.Insert(1, new Label(style: Letters.Note(26)) { Key = collection.EventDescriptionKey, TextAlign = Align.Middle, TextUpright = Align.Middle, Grow = 1 });
    }
}

/// <summary>Stands where else a price does.</summary>
internal sealed class FreeSign : Row
{
    public FreeSign()
    {
        Spacing = 10;
        Items = Align.Middle;
        Content = Align.Middle;
        BlocksTouches = false;
        Add(new Icon("video", 46));
        Add(new Label(style: Letters.Heading(32)) { Key = "Clothes_Free", OneLine = true });
    }
}

/// <summary>Marks what the player has.</summary>
internal sealed class OwnedSign : Row
{
    public OwnedSign()
    {
        Spacing = 8;
        Items = Align.Middle;
        Content = Align.Middle;
        BlocksTouches = false;
        Add(new Icon("check", 42));
        Add(new Label(style: Letters.Heading(32, Palette.Leaf.Rich(0.5f))) { Key = "Store_Yours", OneLine = true });
    }
}
