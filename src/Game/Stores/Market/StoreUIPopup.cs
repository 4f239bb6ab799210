using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Stores;

/// <summary>Otto's flea market: a deal of the week, and used pieces that change each day.</summary>
public sealed class StoreUIPopup : ModalWithClosePopup
{
    public const string Name = "StoreUIPopup";

    private readonly NStoreController usedPieces = new(Market);
    private readonly Panel deal = new("Deal") { Skin = Plates.Card, Width = 632, Padding = (16, 16, 16, 26) };
    private readonly Column used = new() { Spacing = 16, Grow = 1 };
    private readonly Window window;

    private StoreUIPopup()
    {
        var secondHand = new Column
        {
            Grow = 1,
            Spacing = 16,
            Children =
            {
                new Row
                {
                    Height = 56,
                    Items = Align.Middle,
                    Children = { new Label(style: Letters.Heading(40)) { Key = "Market_Used", Grow = 1 }, new Tag("clock") { Label = { Key = "Market_Tomorrow" } } },
                },
                used,
            },
        };
        window = new Window("Market_Title", Palette.Orange, width: 1480, height: 908)
        {
            Place = Place.TopRight(Board.Margin, 132),
            Content = new Row { Place = Place.Fill, Spacing = 32, Children = { deal, secondHand } },
        };
        CloseButton = window.CloseButton;
    }

    public override Surroundings? Surroundings => new() { House = false, Bars = Bars.Currencies, Backdrop = TodaysRoadside.Backdrop, Music = "Shop" };

    private static NStoreObject Market => TradingManager.GetStore("FleaMarket")!;

    protected override void OnEnable()
    {
        base.OnEnable();
        Show();
    }

    protected override void OnFrame()
    {
        if (Controller?.Top == this && (WeeklyDeal.IsOver || usedPieces.CanReload()))
            Show();
    }

    internal static Control Make()
    {
        var popup = new StoreUIPopup();
        var otto = new Figure(CharactersAssetRecord.GetCharacter("Otto")!.Resident!.Person)
        {
            Pose = Poses.Wave,
            Facing = Facings.Onwards,
        };
        var screen = new Stack
        {
            Place = Place.Fill,
            Children =
            {
                new Diorama(otto.With(new RoadsideLight())) { Place = Place.BottomLeft(-20, 20), Width = 440, Height = 900, Zoom = 400, Look = new Vector2(0, 1) },
                popup.window,
            },
        };
        return new Stack { Place = Place.Fill, Children = { screen } }.With(popup, PopupMotion.Fading(screen));
    }

    private void Show()
    {
        deal.Clear();
        used.Clear();
        ShowDeal(WeeklyDeal.Current(Market));
        foreach (var slot in usedPieces.SetUp())
            used.Add(new UsedPieceCard(Market, slot) { Grow = 1, OnClick = () => Buy(slot) });
    }

    private void ShowDeal(int position)
    {
        var (service, price) = (Market.GetService(position)!, Market.GetPrice(position, NTimeManager.CurrentTime, isItem: false));
        List<WispItemData> pieces = [.. service.Pieces.Select(static name => TradingManager.TradingObject.GetProductByName(name, out _)!)
            .Select(static product => WispItemsDatabase.GetItemByID(product.InventoryId)!)];
        var shown = new Row { Place = Place.Fill, Margin = (12, 24, 12, 44) };
        foreach (var piece in pieces)
            shown.Add(new Thing(piece.Icon) { Border = piece.IconBorder, Grow = piece.Icon!.Size.Width });
        var usual = pieces.Sum(static piece => HomeSale.PriceOf(piece).Price);
        var take = new PriceButton("Market_Take", "coin", price, Style.Main, 44) { Name = "TakeDeal", Height = 112, OnClick = () => BuyDeal(position, pieces) };
        deal.Add(new Column
        {
            Spacing = 10,
            Children =
            {
                new CardHead("Market_Deal", Palette.Teal, 38),
                new Well(Palette.Sunny, shown) { Grow = 1 },
                new Tag("clock") { Label = { Key = "Market_Until" }, Aligned = Align.Middle },
                new Label(style: Letters.Heading(42)) { Key = service.Name, TextAlign = Align.Middle },
                new Label(style: Letters.Note(28)) { Key = $"{service.Name}_Text", TextAlign = Align.Middle },
                take,
            },
        });
        deal.Add(new Seal($"-{100 - 100 * price / usual}%", Palette.Violet) { Place = Place.TopRight(-24, 16) });
    }

    private void Buy(NStoreItemSerializable slot)
    {
        var (product, piece) = (Market.GetProduct(slot.ItemId)!, WispItemsDatabase.GetItemByID(slot.ItemId)!);
        HomeSale.Sell(1, question => question.SetProduct(piece, Market.GetPrice(product), product.PaidWith), () => usedPieces.OnBuy(slot), () => Bring([piece]));
    }

    private void BuyDeal(int position, IReadOnlyList<WispItemData> pieces) => HomeSale.Sell(
        pieces.Count,
        question => question.SetList(Pictures.Icon("truck"), Market.GetPrice(position, NTimeManager.CurrentTime, isItem: false), 0, L("ModelRoom_Question")),
        () =>
        {
            if (!Market.BuyService(position, 1))
                return false;
            foreach (var piece in pieces)
                piece.GetInventoryItem().AddPersistent(1);
            return true;
        },
        () => Bring(pieces));

    private void Bring(IReadOnlyList<WispItemData> pieces)
    {
        Show();
        HomeSale.Deliver(pieces);
    }
}

/// <summary>A used piece with its price beside the usual one, or a sign that it is sold.</summary>
internal sealed class UsedPieceCard : Button
{
    public UsedPieceCard(NStoreObject market, NStoreItemSerializable slot)
        : base($"Used{slot.PrefId}")
    {
        var (product, piece) = (market.GetProduct(slot.ItemId)!, WispItemsDatabase.GetItemByID(slot.ItemId)!);
        Skin = Plates.Card;
        Padding = (12, 12, 24, 20);
        Interactable = !slot.TierUnlocked;
        Control price = slot.TierUnlocked
            ? new Label(style: Letters.Note(30)) { Key = "Market_OnItsWay" }
            : new Row
            {
                Spacing = 28,
                Items = Align.Middle,
                Children =
                {
                    Price.Of(WispCurrencies.RaraCoins, market.GetPrice(product)),
                    new Stack
                    {
                        Children =
                        {
                            new Label(Wording.Amount(product.CostAmmount), Letters.Note(30)),
                            new ColorPlane(Palette.Coral) { Place = Place.Between(0, 0.5f, 1, 0.5f), Height = 4 },
                        },
                    },
                },
            };
        Add(new Row
        {
            Spacing = 28,
            Items = Align.Middle,
            Children =
            {
                new Well(slot.TierUnlocked ? Palette.Leaf : RarityData.Of(piece.Rarity).Main, new Thing(piece.Icon)
                {
                    Border = piece.IconBorder,
                    Place = Place.Fill,
                    Margin = (12, 8, 12, 8),
                    Opacity = slot.TierUnlocked ? 0.5f : 1,
                })
                {
                    Width = 220,
                    Aligned = Align.Stretch,
                },
                new Column { Grow = 1, Spacing = 8, Children = { new Label(style: Letters.Heading(36)) { Source = () => L(piece.NameKey) }, price } },
            },
        });
        if (slot.TierUnlocked)
            Add(new Tag("check") { Label = { Key = "Store_Sold" }, Place = Place.BottomLeft(0, 8) });
    }
}

internal sealed class MarketWindow() : NamedPopup(StoreUIPopup.Name, StoreUIPopup.Make);

internal sealed class MarketEntry() : MenuEntry("store", "Menu_Market", StoreUIPopup.Name, inBar: 30, hasNews: static () => WeeklyDeal.IsOver);

internal sealed class MarketTile() : MenuEntry("store", "Market_Title", StoreUIPopup.Name, atHome: 10, hasNews: static () => WeeklyDeal.IsOver);
