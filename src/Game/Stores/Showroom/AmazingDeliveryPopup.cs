using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Look.Kit;
using static Marivel.Game.Stores.SetStage;

namespace Marivel.Game.Stores;

/// <summary>A furnished room with the pieces of a set. All that is in it can be picked, and is ordered together.</summary>
public sealed class AmazingDeliveryPopup : WispShowroomStorePopup
{
    public const string Name = "AmazingDeliveryPopup_v2";

    /// <summary>Where a tick lies for what covers the walls and the floor, from the room's front corner.</summary>
    private static readonly Vector2 onWall = new(-2.6f, 4.4f), onFloor = new(0, 0.5f);

    private readonly AmazingShoppingList list = new() { Place = Place.TopRight(Edge, PanelTop), Width = PanelWidth, Height = 872 };
    private readonly Stack ticks = new() { Place = Place.Fill, BlocksTouches = false };
    private readonly SetHeading heading = new(new Tag("hand") { Aligned = Align.Middle, Label = { Key = "ModelRoom_Pick" } })
    {
        Place = Place.TopRight(Edge + 112, 24),
        Width = PanelWidth - 112,
    };
    private readonly Panel note = new("Pointed") { Skin = Plates.Pill, Place = Place.BottomLeft(Edge, Edge), Height = 88, BlocksTouches = false };
    private WispSetData set = WispItemsDatabase.GetUnlockedSets(LevelProgression.PlayerLevel)[0];

    private AmazingDeliveryPopup() => CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(Edge, Edge) };

    protected override WispSetData Set => set;

    public static void OpenAt(WispSetData set) => Zell.PopUp.Open<AmazingDeliveryPopup>(Name, prepare: room =>
    {
        room.set = set;
        if (room.Controller?.Top == room)
            room.ShowSet();
    });

    public override void Open()
    {
        ShowSet();
        base.Open();
    }

    /// <summary>Another store has shown its own furniture in the room.</summary>
    public override void ReOpen()
    {
        ShowSet();
        base.ReOpen();
    }

    protected override void OnItemSelected(WispItemData? item)
    {
        if (Controller?.Top != this || item is not { Row.IsForSale: true })
            return;
        list.Toggle(new Pick(item, PlaceOf(item)));
        // The next click would take it back.
        Pointer.EndDoubleClick();
    }

    /// <summary>The ticks stay on their pieces in windows of any size, also those that this frame has brought.</summary>
    protected override void OnLateFrame()
    {
        Room.LiftPlaceable(Room.Pointed);
        foreach (var (tick, pick) in ticks.Children.Cast<Control>().Zip(list.Picks))
            tick.WorldPosition = PositionOf(pick);
    }

    internal static Control Make()
    {
        var popup = new AmazingDeliveryPopup();
        var screen = new Stack { Place = Place.Fill, Children = { popup.ticks, popup.note, popup.heading, popup.list, popup.CloseButton! } };
        screen.Add(new Follow<WispItemData?>(static () => Room.Pointed, popup.Describe));
        screen.Add(new Follow<int>(() => popup.list.Picks.Count, _ => popup.Tick()));
        return Make(popup, screen);
    }

    /// <summary>Which of several equal pieces is meant: the one under the pointer, or the next that isn't picked yet.</summary>
    private int PlaceOf(WispItemData item)
    {
        var places = Room.Pieces.Index().Where(piece => piece.Item.ItemData == item).ToArray();
        if (places.Length == 0)
            return Pick.OnShell;
        var free = places.FirstOrDefault(piece => !list.Picks.Contains(new Pick(item, piece.Index)), places[^1]);
        return places.FirstOrDefault(static piece => piece.Item == NShowroomDisplay.PointedPiece, free).Index;
    }

    private static Vector2 PositionOf(Pick pick) => Room.Pieces.ElementAtOrDefault(pick.Place) is { } piece
        ? piece.Owner.WorldPosition + piece.Middle
        : Room.Owner.WorldPosition + (pick.Item == Room.Floor ? onFloor : onWall);

    private void ShowSet()
    {
        heading.Show(set);
        Stage.Show(set, 0);
        list.TakeUp(set);
    }

    private void Tick()
    {
        ticks.Clear();
        foreach (var _ in list.Picks)
            ticks.Add(new Icon("accept", 60) { Floats = true, Place = Place.TopLeft(), BlocksTouches = false });
    }

    /// <summary>Names what is pointed at, and its price.</summary>
    private void Describe(WispItemData? item)
    {
        note.Active = item is { Row.IsForSale: true };
        note.Clear();
        if (!note.Active)
            return;
        var (currency, price) = HomeSale.PriceOf(item!);
        note.Add(new Row
        {
            Spacing = 24,
            Items = Align.Middle,
            Children = { new Label(style: Letters.Heading(34)) { Source = () => L(item!.NameKey), OneLine = true }, new Price(currency.Icon, price, 34) },
        });
    }
}

internal sealed class ModelRoomWindow() : NamedPopup(AmazingDeliveryPopup.Name, AmazingDeliveryPopup.Make);
