using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A wallpaper or a floor. The chosen one is seen in the player's room.</summary>
internal sealed class MaterialCard : Toggle
{
    public MaterialCard(MaterialItemData material)
        : base(material.DataName)
    {
        Skin = Plates.Card;
        Padding = (10, 10, 10, 18);
        var (currency, price) = HomeSale.PriceOf(material);
        Add(new Column
        {
            Spacing = 8,
            Children =
            {
                new Well(Palette.Sunny, new Thing(material.Icon) { Border = material.IconBorder, Place = Host.Place.Fill, Margin = (8, 8, 8, 8) }) { Grow = 1 },
                new Cost(currency == WispCurrencies.RaraCoins ? "coin" : "gem", price),
            },
        });
        if (material.GetUserInventoryTotal() is var owned and > 0)
            Add(new OwnedMark(owned));
    }
}
