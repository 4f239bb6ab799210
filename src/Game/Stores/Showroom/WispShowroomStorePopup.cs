using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A store whose pieces stand in a furnished room. Whatever is tapped there is chosen among the cards, and the other way round.</summary>
internal abstract class WispShowroomStorePopup : ModalWithClosePopup
{
    private static readonly Vector2 middleOfRoom = new(0, 1.7f);

    /// <summary>The room makes way for the panel.</summary>
    private static readonly Vector2 aside = new(2.6f, 0);

    private readonly ShowroomOffer offer;
    private readonly RadioGroup choice = new();
    private readonly Row cards = new() { Place = Place.AlongBottom(128), Spacing = 16, Height = 238, Content = Align.Middle };
    private readonly Panel panel;
    private readonly Stack category = new() { Height = 48 };
    private readonly PurchaseLine line;
    private WispSetData? set;

    /// <param name="nextBreak">Keeps in the save when the next break may pay for other offers.</param>
    protected WispShowroomStorePopup(ShowroomOffer offer, string nextBreak)
    {
        this.offer = offer;
        line = new PurchaseLine(Buy);
        panel = new Panel { Skin = Plates.Card, Width = 744, Place = Place.TopRight(40, 176), Padding = (24, 24, 24, 28), Children = { new Column { Spacing = 8, Children = { category, line } } } };
        OfferLine = new OfferLine(() => offer.AskForNext(nextBreak, Show), Show) { Place = Place.AlongBottom(16), Margin = (40, 0, 40, 0) };
    }

    public override Surroundings? Surroundings => new() { House = false, Bars = Bars.Currencies, Backdrop = set?.BackgroundStore?.ID, LocksView = true };

    protected OfferLine OfferLine { get; }

    private static NShowroomDisplay Room => MarivelGameManager.ShowroomDisplay!;

    /// <summary>The screen of a store. What else it has lies over that.</summary>
    internal static Stack Make(WispShowroomStorePopup store)
    {
        var screen = new Stack { Place = Place.Fill, Children = { store.panel, store.cards, store.OfferLine } };
        if (store.CloseButton is { } close)
            screen.Add(close);
        return new Stack { Place = Place.Fill, Children = { screen } }.With(store, PopupMotion.Fading(screen));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        NShowroomDisplay.OnItemSelected.Add(OnItemSelected);
        Room.Owner.Active = true;
        MarivelGameManager.Camera?.FocusTarget(Room.Owner.WorldPosition + middleOfRoom + (Screen.RightToLeft ? -aside : aside), zoomOut: true, locksCamera: true, useFocusedLimits: true, overrideZoom: true);
        Show();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        NShowroomDisplay.OnItemSelected.Remove(OnItemSelected);
        MarivelGameManager.ShowroomDisplay?.Owner.Active = false;
        MarivelGameManager.House?.FocusOnCurrentRoom();
    }

    private void Show()
    {
        var pieces = offer.Current();
        set = pieces[0].ParentSet;
        Room.LoadLayout(set.ShowRoomList[0]);
        Zell.PopUp.Surround();
        foreach (var old in cards.Children.ToArray())
            old.DestroyNow();
        foreach (var item in pieces)
            cards.Add(new ChosenCard(item) { Width = 200, Group = choice, OnClick = () => Choose(item) });
        panel.Active = false;
        OfferLine.CountTo(offer.Next);
    }

    /// <summary>What isn't for sale now has no card, and none is chosen.</summary>
    private void OnItemSelected(WispItemData? item)
    {
        if (item is null)
            Mark(null);
        else if (cards.Children.OfType<ChosenCard>().Any(card => card.Item == item))
            Choose(item);
    }

    private void Choose(WispItemData item)
    {
        Mark(item);
        ShowCategory(item);
        line.Show(item);
        Room.HighlightPlaceable(item);
    }

    private void ShowCategory(WispItemData item)
    {
        foreach (var old in category.Children.ToArray())
            old.DestroyNow();
        var (icon, key) = BaseInventoryPopup.Titles[(int)item.Row.Layer];
        category.Add(new Tag(icon) { Label = { Key = key }, Place = Place.TopLeft() });
    }

    private void Mark(WispItemData? item)
    {
        foreach (var card in cards.Children.OfType<ChosenCard>())
            card.SetSilently(card.Item == item);
        panel.Active = item is not null;
    }

    private void Buy(WispItemData item) => HomeSale.Buy(item, () =>
    {
        Show();
        HomeSale.Deliver(item);
    });
}
