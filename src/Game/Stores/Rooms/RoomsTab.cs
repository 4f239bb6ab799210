using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Wallpapers and floors, tried on in the player's room.</summary>
internal sealed class RoomsTab : Component
{
    private const string LastKind = "IAP_MaterialTab";

    private readonly RoomOffer offer = new();
    private readonly Grid cards = new() { Columns = 4, Spacing = new Vector2(16, 16), Cell = new Vector2(200, 238) };
    private readonly RadioGroup choice = new();
    private readonly TriedRoom room;
    private readonly OfferLine line;
    private readonly Tab[] kinds;
    private List<WispItemData> shown = [];

    private RoomsTab()
    {
        room = new TriedRoom(Buy);
        line = new OfferLine(() => offer.AskForNext("RoomReloadBreak", Show), Show);
        var group = new RadioGroup();
        kinds = [Kind(MaterialType.Wallpaper, "wall", "Placeables_Wallpapers"), Kind(MaterialType.Floor, "floor", "Placeables_FloorTiles")];

        Tab Kind(MaterialType type, string icon, string key) => new(icon, key) { Name = $"{type}Tab", Grow = 1, Group = group, OnClick = () => ChangeTab(type) };
    }

    protected override void OnEnable() => Show();

    private void ChangeTab(MaterialType kind)
    {
        Device.Current.Preferences.Set(LastKind, (int)kind);
        Show();
    }

    private void Show()
    {
        var kind = (MaterialType)Device.Current.Preferences.GetInt(LastKind);
        foreach (var (place, tab) in kinds.Index())
            tab.SetSilently(place == (int)kind);
        var before = offer.Next;
        var current = offer.Current();
        var isNew = offer.Next != before || (shown.Count > 0 && !current.SequenceEqual(shown));
        shown = current;
        cards.Clear();
        var materials = shown.OfType<MaterialItemData>().Where(material => material.Type == kind).ToArray();
        var chosen = Array.Find(materials, material => material == room.Tried) ?? materials.FirstOrDefault();
        foreach (var (place, material) in materials.Index())
        {
            var card = new ChosenCard(material) { Group = choice, OnClick = () => room.Try(material) };
            card.SetSilently(material == chosen);
            cards.Add(card);
            if (isNew)
                card.Arrive(0.04f * place);
        }
        if (chosen is not null)
            room.Try(chosen);
        line.CountTo(offer.Next);
    }

    private void Buy(WispItemData material) => HomeSale.Buy(material, () =>
    {
        Show();
        HomeSale.Deliver(material);
    });

    internal static Control Make()
    {
        var tab = new RoomsTab();
        return new Row
        {
            Spacing = 24,
            Children =
            {
                tab.room,
                new Column
                {
                    Grow = 1,
                    Spacing = 16,
                    Children = { new Row { Spacing = 16, Children = { tab.kinds[0], tab.kinds[1] } }, tab.cards, new Stack { Grow = 1 }, tab.line },
                },
            },
        }.With(tab);
    }
}

internal sealed class RoomsShopTab() : ShopTab(EIAPCategory.Materials, "wall", "Store_Rooms")
{
    public override Control Make() => RoomsTab.Make();
}
