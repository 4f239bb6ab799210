using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The shop's clothes: new ones each day, the first for a short break, and all can be tried on.</summary>
internal sealed class SpecialItemsController : Component
{
    private const string FreeReload = "IAPStoreSpecialItemsReload";

    /// <summary>Of the cards, which are narrower beside a collection.</summary>
    private const float Wide = 376, Narrow = 278, High = 292;

    private readonly Gaze<SpecialItemPurchaseButton> gaze = new();
    private List<(ProductObject Cloth, int Price)> shown = [];

    public SpecialItemsController()
    {
        Line = new OfferLine(AskForReload, Show);
        var sign = Line.RefreshButton.Find<Icon>()!;
        Line.RefreshButton.Add(new Follow<bool>(static () => IsNextForBreak, isForBreak => sign.Shown = isForBreak ? "video" : "rotate"));
        var mirror = new MirrorCard { Width = 432 };
        Mirror = mirror;
        var box = new TutorialFreeBox { Place = Place.TopLeft(), Width = Wide, Height = High };
        var offers = new Row { Grow = 1, Spacing = 16, Children = { new Stack { Grow = 1, Children = { Cards, NoClothes, box } }, Collection } };
        new Row { Spacing = 24, Children = { mirror, new Column { Grow = 1, Spacing = 12, Children = { offers, Line } } } }.Add(this);
    }

    public FittingMirror Mirror { get; }

    public Grid Cards { get; } = new() { Columns = 3, Spacing = new Vector2(16, 16) };

    /// <summary>Holds today's piece of a collection.</summary>
    public Stack Collection { get; } = new() { Width = Narrow };

    /// <summary>Tells that the player owns everything.</summary>
    public Control NoClothes { get; } = new Column
    {
        Name = "NoClothes",
        Place = Place.Middle(),
        Spacing = 32,
        Children =
        {
            new Icon("shirt", 200) { Aligned = Align.Middle },
            new Label(style: Letters.Heading(44)) { Key = "Clothes_None", MaxWidth = 800, TextAlign = Align.Middle },
        },
    };

    public OfferLine Line { get; }

    /// <summary>Whoever wants no breaks pays from the first one on.</summary>
    private static bool IsNextForBreak => !ClothesOffer.IsFreeReloadUsed && Zell.Ads.IsAdAvaible();

    private IEnumerable<SpecialItemPurchaseButton> Buttons => Cards.Children.Concat(Collection.Children).OfType<SpecialItemPurchaseButton>();

    protected override void OnEnable() => Show();

    /// <summary>What is pointed at is worn at once.</summary>
    protected override void OnFrame()
    {
        if (gaze.Next() is { } wanted)
            Mirror.TryOn(wanted.Cloth);
    }

    private void Show()
    {
        var before = ClothesOffer.Next;
        List<(ProductObject Cloth, int Price)> offer = [.. ClothesOffer.Current().Select(static cloth => (cloth, ClothesTrade.PriceOf(cloth)))];
        ShowCollection();
        if (!offer.SequenceEqual(shown))
            Fill(offer, arriveIn: shown.Count > 0 || before != ClothesOffer.Next ? 0.04f : null);
        NoClothes.Active = offer.Count == 0;
        Line.Active = offer.Count > 0;
        Line.RefreshButton.Active = ClothesOffer.HasOthers;
        Line.CountTo(ClothesOffer.Next);
    }

    /// <param name="arriveIn">The seconds between two cards of a new offer; null when the player knows it.</param>
    private void Fill(List<(ProductObject Cloth, int Price)> offer, float? arriveIn)
    {
        Cards.Clear();
        foreach (var (place, (cloth, price)) in offer.Index())
        {
            var isFree = place == 0;
            var card = new SpecialItemPurchaseButton(cloth, place, isFree ? null : price);
            card.Clicked.Add(isFree ? () => ClothesTrade.TakeForBreak(cloth, "FreeClothing") : () => ClothesTrade.Buy(cloth, OnBought));
            Cards.Add(card);
            if (arriveIn is { } seconds)
                card.Arrive(seconds * place);
        }
        shown = offer;
    }

    /// <summary>Today's piece of a collection stands beside the others, which make room for it. New players have their box first.</summary>
    private void ShowCollection()
    {
        Collection.Clear();
        var isNew = TutorialManager.Triggered(TutorialKeys.BuyCloths);
        if (!isNew && CollectionOffer.Current() is { } cloth && EventClothesData.Running([cloth]) is { } collection)
        {
            var card = new CollectionCard(cloth, collection) { Place = Place.Fill };
            card.Clicked.Add(() => ClothesTrade.TakeForBreak(cloth, "FreeClothing_Event"));
            Collection.Add(card);
        }
        else if (!isNew && CrossPromoVisit.Offered is { } visit)
        {
            Collection.Add(new CrossPromoItem(visit));
        }
        Collection.Active = Collection.Children.Count > 0;
        Cards.Cell = new Vector2(Collection.Active ? Narrow : Wide, High);
    }

    private void OnBought()
    {
        ClothesOffer.EndIfSoldOut();
        Show();
    }

    /// <summary>Once an offer for a short break, then as everywhere. What comes by itself in this very frame costs neither.</summary>
    private void AskForReload()
    {
        if (ClothesOffer.IsOver)
        {
            Show();
            return;
        }
        if (!IsNextForBreak)
        {
            ReloadPanel.Open(new(ReloadPanel.StoreCost, ReloadPanel.StoreBreak, "ClothesReloadBreak", () => Reload(forFree: false))
            {
                BehindCurtain = Show,
                Next = static () => ClothesOffer.Next,
            });
            return;
        }
        var isUsedUp = false;
        Zell.Ads.Watch(FreeReload, "Timer_Skip", static () => ClothesOffer.Next, () => isUsedUp = true, () =>
        {
            Reload(forFree: isUsedUp);
            Show();
        });
    }

    private void Reload(bool forFree)
    {
        MVAnalytics.Send("Skip_Timer", new Dictionary<string, object>
        {
            ["Screen_Source"] = PopupNavigationController.LastScreen.Value,
            ["Store_Type"] = "Clothing_Store",
            ["Items_Owned"] = Buttons.Count(static each => ClothesTrade.Owns(each.Cloth)),
            ["Time_Left"] = Countdown.LeftUntil(ClothesOffer.Next),
        });
        ClothesOffer.Renew(forFree);
    }
}

internal sealed class ClothesShopTab() : ShopTab(EIAPCategory.Clothes, "shirt", "Store_Clothes")
{
    public override Control Make() => (Control)new SpecialItemsController().Owner;
}
