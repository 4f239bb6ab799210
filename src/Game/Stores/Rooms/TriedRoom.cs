using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The player's room with another paper or floor, which a button below buys.</summary>
internal sealed class TriedRoom : Panel
{
    private const float Zoom = 86;

    private readonly ModelRoom room = new();
    private readonly Label title = new(style: Letters.Heading(40)) { Grow = 1, TextUpright = Host.Align.Middle };
    private readonly Stack price = new() { Width = 368 };
    private readonly Action<WispItemData> buy;

    public TriedRoom(Action<WispItemData> buy)
    {
        this.buy = buy;
        var ground = new Group("Room");
        Skin = Plates.Card;
        Width = 744;
        Add(new Column
        {
            Spacing = 16,
            Children =
            {
                new Well(Palette.Sky, new Diorama(ground) { Zoom = Zoom, Look = new Vector2(0, 2.875f), Place = Host.Place.Fill }, 26) { Grow = 1 },
                new Row { Height = 104, Padding = (16, 0, 0, 0), Spacing = 16, Children = { title, price } },
            },
        });
        ground.Add(room);
    }

    /// <summary>Shows it in the room as it is furnished now.</summary>
    public void Try(MaterialItemData material)
    {
        room.LoadLayout(MarivelGameManager.House!.SelectedRoom.ToLayout());
        if (material.Type == MaterialType.Wallpaper)
            room.SetWallMaterial(material);
        else
            room.SetFloorMaterial(material);
        title.Source = () => L(material.NameKey);
        foreach (var old in price.Children.ToArray())
            old.DestroyNow();
        var (currency, amount) = HomeSale.PriceOf(material);
        price.Add(new PriceButton("ConfirmPurchasePopup_Accept", currency == WispCurrencies.RaraCoins ? "coin" : "gem", amount, Style.Main, 40)
        {
            Name = "BuyMaterial",
            Place = Host.Place.Fill,
            OnClick = () => buy(material),
        });
    }
}
