using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A piece of furniture with its price; a mark tells how many the player has.</summary>
public sealed class FurnitureCard : Button
{
    internal FurnitureCard(WispItemData item)
        : base(item.DataName)
    {
        Item = item;
        var (currency, price) = HomeSale.PriceOf(item);
        Skin = Plates.Card;
        Padding = (12, 12, 12, 20);
        Add(new Column
        {
            Spacing = 6,
            Children =
            {
                new Well(RarityData.Of(item.Rarity).Main, new Thing(item.Icon) { Border = item.IconBorder, Place = Place.Fill, Margin = (8, 8, 8, 8) }) { Height = 138 },
                new Label(style: Letters.Body(26)) { Source = () => L(item.NameKey), TextAlign = Align.Middle, TextUpright = Align.Middle, Height = 64 },
                Price.Of(currency, price),
            },
        });
        if (item.GetUserInventoryTotal() is var owned and > 0)
            Add(new OwnedMark(owned));
        Add(ItemAlert);
    }

    public WispItemData Item { get; }

    /// <summary>Draws a new player's eye to the card.</summary>
    public Badge ItemAlert { get; } = new() { Active = false };
}

/// <summary>The piece that a short break pays, once an offer.</summary>
internal sealed class FeaturedCard : Panel
{
    public FeaturedCard(WispItemData item, Action take)
        : base("Featured")
    {
        Skin = Plates.Card;
        Padding = (16, 16, 16, 26);
        var button = new PushButton("Store_Take", icon: "video", size: 44) { Name = "TakeFeatured", Height = 104, OnClick = take };
        var owned = new Label(style: Letters.Heading(40, Palette.Leaf.Rich(0.5f)))
        {
            Key = "Store_Yours",
            TextAlign = Align.Middle,
            Height = 104,
            TextUpright = Align.Middle,
        };
        Add(new Column
        {
            Spacing = 10,
            Children =
            {
                new Well(RarityData.Of(item.Rarity).Main, new Thing(item.Icon) { Border = item.IconBorder, Place = Place.Fill, Margin = (16, 16, 16, 16) }) { Grow = 1 },
                new Label(style: Letters.Heading(38)) { Source = () => L(item.NameKey), TextAlign = Align.Middle },
                new Label(style: Letters.Note(26)) { Key = "Store_Featured", TextAlign = Align.Middle },
                button,
                owned,
            },
        });
        Add(new Follow<bool>(static () => FurnitureOffer.FeaturedClaimed, claimed => (button.Active, owned.Active) = (!claimed, claimed)));
    }
}
