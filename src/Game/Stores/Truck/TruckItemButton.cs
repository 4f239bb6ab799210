using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Something that could be sold: what it pays, and how many are on the lorry. It can also be dragged there.</summary>
internal sealed class TruckItemButton : Button, IDragHandler
{
    private const float FlightSeconds = 0.3f;

    private readonly Lorry lorry;
    private readonly IconButton minus, plus;
    private readonly Label itemInTruckText = new(style: Letters.Heading(44)) { Width = 72, OneLine = true, TextAlign = Align.Middle };

    public TruckItemButton(WispItemData item, Lorry lorry)
        : base(item.DataName)
    {
        Item = item;
        this.lorry = lorry;
        Skin = Plates.Card;
        Padding = (8, 8, 16, 14);
        minus = new IconButton("minus", size: 88) { Name = "Unload", OnClick = Unload };
        plus = new IconButton("plus", size: 88) { Name = "Load", OnClick = Load };
        Add(new Row
        {
            Spacing = 12,
            Items = Align.Middle,
            Place = Place.Fill,
            Children =
            {
                new Well(Palette.Sunny, new Thing(item.Icon) { Border = item.IconBorder, Place = Place.Fill, Margin = (8, 8, 8, 8) }) { Width = 98, Height = 98, Padding = 0 },
                new Column
                {
                    Grow = 1,
                    Children =
                    {
                        new Label(style: Letters.Heading(28)) { Source = () => L(item.NameKey) },
                        new Row { Children = { new Price("coin", TruckRoomController.ValueOf(item), 28) } },
                    },
                },
                minus, itemInTruckText, plus,
            },
        });
        Add(new Follow<(int, int)>(() => (lorry.Bed.GetItemCount(item), Left), Show));
        Clicked.Add(Load);
    }

    public WispItemData Item { get; }

    private int Left => UserInventoryController.GetEditItem(Item.Guid)?.Left ?? 0;

    public void Load()
    {
        if (Left == 0 || lorry.Bed.SpawnPlaceableOnGrid(Item) is not { } piece)
            return;
        piece.ComeFrom(WorldPosition, FlightSeconds);
        lorry.Spring(after: FlightSeconds);
    }

    public void Unload() => lorry.Bed.FindAndRemove(Item);

    /// <summary>Towards the lorry it takes the thing along; up and down it rolls the list.</summary>
    public void OnBeginDrag(PointerEvent touch)
    {
        var way = touch.Position - touch.Start;
        if (Math.Abs(way.Y) > Math.Abs(way.X))
            touch.PassOn();
        else if (Left > 0)
            lorry.Bed.SpawnPlaceableOnDrag(Item);
    }

    public void OnDrag(PointerEvent touch)
    {
    }

    public void OnEndDrag(PointerEvent touch)
    {
    }

    private void Show((int Loaded, int Left) count)
    {
        itemInTruckText.Text = $"{count.Loaded}";
        minus.Interactable = count.Loaded > 0;
        plus.Interactable = count.Left > 0;
    }
}
