using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;
using static Marivel.Game.Stores.SetStage;

namespace Marivel.Game.Stores;

/// <summary>What lies beside the furnished room of a set: its pieces, and its boxes below them.</summary>
internal sealed class GachaStoreScreen : Stack
{
    private readonly SetHeading heading;
    private readonly Label found = new(style: Letters.Heading(36)) { TextUpright = Align.Middle, TextAlign = Align.Middle, Place = Place.Fill };
    private readonly Grid cards = new() { Columns = 5, Cell = new(116, 106), Spacing = new(11, 8) };
    private readonly Stack line = new() { Height = 104 };
    private readonly PurchaseLine purchase;
    private readonly GachaStorePopup store;
    private readonly Row boxes = new() { Spacing = 32, Height = 240 };
    private WispSetData? shown;

    public GachaStoreScreen(GachaStorePopup store)
    {
        this.store = store;
        Place = Place.Fill;
        purchase = new PurchaseLine(store.Buy, Style.Plain) { Place = Place.Fill };
        line.Add(found);
        line.Add(purchase);
        Clock.Add(new Countdown(left => Clock.Label.Source = () => L("Gacha_Until", MarivelGameManager.GetRemainingTimeForSpan(left)), store.GoRight));
        Back.Clicked.Add(store.GoLeft);
        Next.Clicked.Add(store.GoRight);
        heading = new SetHeading(Clock) { Place = Place.Middle(-44) };
        Add(new Stack { Place = Place.Fill, Margin = (0, 0, PanelWidth + Edge, 0), Children = { Back, Next } });
        Add(new Stack
        {
            Place = Place.TopRight(Edge + 112, 24),
            Width = PanelWidth - 112,
            Height = PanelTop - 24,
            Children =
            {
                heading,
                new Button("Info")
                {
                    Skin = Plates.Bare,
                    Width = 88,
                    Height = 88,
                    Place = Place.TopRight(0, 12),
                    OnClick = store.OpenInfo,
                    Children = { new Icon("info", 60) { Place = Place.Middle() } },
                },
            },
        });
        Add(new Column
        {
            Place = Place.TopRight(Edge, PanelTop),
            Width = PanelWidth,
            Spacing = 24,
            Children =
            {
                new Panel { Skin = Plates.Sheet, Height = 616, Padding = (32, 28, 32, 24), Children = { new Column { Children = { cards, new Spacer(), line } } } },
                boxes,
            },
        });
        Add(Close);
        Add(Blocker);
    }

    public IconButton Close { get; } = new("close") { Name = "Close", Place = Place.TopRight(Edge, Edge) };

    /// <summary>One, three and five.</summary>
    public IReadOnlyList<GachaStoreRollButton> Boxes => [.. boxes.Children.Cast<GachaStoreRollButton>()];

    public ColorPlane Blocker { get; } = new(SKColors.Transparent, name: "TutorialBlocker") { Place = Place.Fill, Active = false };

    private IconButton Back { get; } = new("back", Style.Calm) { Name = "SetBefore", Place = Place.Left(Edge) };

    private IconButton Next { get; } = new("next", Style.Calm) { Name = "NextSet", Place = Place.Right(Edge) };

    /// <summary>When the set goes again.</summary>
    private Tag Clock { get; } = new("clock") { Aligned = Align.Middle };

    private IEnumerable<GachaStoreItemOnSell> Cards => cards.Children.OfType<GachaStoreItemOnSell>();

    public void Show(WispSetData set, bool hasOthers)
    {
        Back.Active = Next.Active = hasOthers;
        heading.Show(set);
        Clock.Active = set.DateModifier.HasGroups;
        if (Clock.Active)
            Clock.Get<Countdown>()!.Restart(set.DateModifier.FindNearestEndDate().AddSeconds(1));
        ShowPieces(set);
        ShowBoxes(set);
        Choose(null);
        shown = set;
    }

    /// <summary>Names a piece and sells it; without one, tells how many the player has.</summary>
    public void Choose(WispItemData? item)
    {
        foreach (var card in Cards)
            card.SetSilently(card.Item == item);
        found.Active = item is null;
        purchase.Active = item is not null;
        if (item is not null)
            purchase.Show(item);
    }

    /// <summary>1 for what belongs to the button that leads to the next set, −1 for the one before, or else 0.</summary>
    public int WayOf(Visual? hit)
    {
        var button = hit?.FindAbove<IconButton>();
        return button == Next ? 1 : button == Back ? -1 : 0;
    }

    /// <summary>Marks the card of what is pointed at in the room.</summary>
    public void Light(WispItemData? item)
    {
        foreach (var card in Cards)
            card.IsLit = card.Item == item;
    }

    /// <summary>What stands in the room comes first. New ticks spring up.</summary>
    private void ShowPieces(WispSetData set)
    {
        var before = set == shown ? Cards.Where(static card => card.IsOwned).Select(static card => card.Item).ToHashSet() : null;
        cards.Clear();
        foreach (var item in set.ShowRoomList[0].Layout.Items().Concat(set.Items).Distinct())
        {
            var card = new GachaStoreItemOnSell(item, set.SectionCColor) { OnClick = () => store.Choose(item) };
            cards.Add(card);
            if (card.IsOwned && before?.Contains(item) == false)
                card.Tick.Arrive(0.3f);
        }
        var (owned, all) = (Cards.Count(static card => card.IsOwned), cards.Children.Count);
        found.Source = () => owned < all ? L("Gacha_Found", $"{owned}", $"{all}") : L("Gacha_Complete");
    }

    private void ShowBoxes(WispSetData set)
    {
        boxes.Clear();
        for (var tier = 0; tier < GachaBoxes.Tiers.Count; tier++)
        {
            var (product, place) = (GachaBoxes.ProductOf(set, tier), tier);
            var isFree = tier == 0 && !GachaBoxes.FirstClaim(set).Value;
            boxes.Add(new GachaStoreRollButton(GachaBoxes.Tiers[tier], set.DealOf(tier), product.PaidWith, isFree ? null : GachaBoxes.Store.GetPrice(product))
            {
                Grow = 1,
                OnClick = () => store.MakeRoll(place),
            });
        }
    }
}
