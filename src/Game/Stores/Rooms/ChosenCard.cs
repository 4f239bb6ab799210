using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A piece that is looked at in a room before it is bought.</summary>
internal sealed class ChosenCard : Toggle
{
    public ChosenCard(WispItemData item)
        : base(item.DataName)
    {
        Item = item;
        Skin = Plates.Card;
        Padding = (10, 10, 10, 18);
        var (currency, price) = HomeSale.PriceOf(item);
        var tint = item is MaterialItemData ? Palette.Sunny : RarityData.Of(item.Rarity).Main;
        Add(new Column
        {
            Spacing = 8,
            Children =
            {
                new Well(tint, new Thing(item.Icon) { Border = item.IconBorder, Place = Place.Fill, Margin = (8, 8, 8, 8) }) { Grow = 1 },
                Price.Of(currency, price),
            },
        });
        if (item.GetUserInventoryTotal() is var owned and > 0)
            Add(new OwnedMark(owned));
    }

    public WispItemData Item { get; }
}
