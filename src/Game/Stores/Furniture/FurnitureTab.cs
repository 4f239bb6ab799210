using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The shop's furniture: what is bought comes with a van, at once.</summary>
public sealed class FurnitureTab : Component
{
    private const int LevelOfFirstReload = 2, SetOfFirstReload = 2;
    private const string FeaturedBreak = "AmazingStore_SpecialItem";

    private readonly FurnitureOffer offer = new();
    private readonly Grid cards = new() { Columns = 4, Spacing = new Vector2(20, 20), Cell = new Vector2(278, 285) };
    private readonly Stack featured = new() { Width = 424 };
    private readonly PushButton door = new("ModelRoom_Door", Style.Plain, "house") { Name = "SeeRoom" };
    private readonly OfferLine line;
    private List<WispItemData> shown = [];

    internal FurnitureTab()
    {
        line = new OfferLine(AskForReload, Renew);
        line.Beside.Add(door);
    }

    /// <summary>The cards, without the featured one.</summary>
    public IReadOnlyList<FurnitureCard> PlaceableItems => [.. cards.Children.OfType<FurnitureCard>()];

    /// <summary>Brings other offers.</summary>
    public Button RefreshButton => line.RefreshButton;

    public Control ReloadIcon => RefreshButton.Find<Icon>()!;

    protected override void OnEnable() => Show();

    protected override void OnFirstFrame()
    {
        door.Clicked.Add(() => AmazingDeliveryPopup.OpenAt(shown[0].ParentSet));
        if (FirstBeds.AreOrdered)
        {
            IShopGuide.Tell(static guide => guide.ExecuteMiddleDialog());
            TellOfBeds();
        }
        else if (LevelProgression.PlayerLevel >= LevelOfFirstReload && IShopGuide.IsThere(TutorialKeys.ExtendedTutorial_RefreshShop) && !TutorialManager.AnyTriggered())
        {
            TutorialManager.Trigger(TutorialKeys.ExtendedTutorial_RefreshShop);
        }
    }

    /// <summary>Whoever is still to choose a bed by then sees the same ones, on other cards.</summary>
    private void Renew()
    {
        Show();
        if (FirstBeds.AreOrdered)
            TellOfBeds();
    }

    private void TellOfBeds() => IShopGuide.Tell(guide => guide.SetBedTransforms([.. PlaceableItems.Where(static card => FirstBeds.Include(card.Item))]));

    private void Show()
    {
        var before = offer.Next;
        var current = offer.CurrentOrFirst();
        var isNew = offer.Next != before || (shown.Count > 0 && !current.SequenceEqual(shown));
        shown = current;
        foreach (var old in cards.Children.Concat(featured.Children).ToArray())
            old.DestroyNow();
        foreach (var (place, item) in shown[..^1].Index())
        {
            var card = new FurnitureCard(item) { OnClick = () => Buy(item), Interactable = !FirstBeds.AreOrdered || FirstBeds.Include(item) };
            cards.Add(card);
            if (isNew)
                card.Arrive(0.04f * place);
        }
        featured.Add(new FeaturedCard(shown[^1], TakeFeatured) { Place = Place.Fill });
        featured.Active = !FirstBeds.AreOrdered;
        RefreshButton.Interactable = !FirstBeds.AreOrdered;
        // New players have one way on.
        door.Active = TutorialManager.Finished(TutorialKeys.TutorialEnded);
        line.CountTo(offer.Next);
    }

    private void Buy(WispItemData item) => HomeSale.Buy(item, () =>
    {
        if (FirstBeds.AreOrdered)
        {
            FirstBeds.Bring(item);
            return;
        }
        Show();
        HomeSale.Deliver(item);
    });

    private void TakeFeatured()
    {
        if (FurnitureOffer.FeaturedClaimed || !ShopPress.Accepts())
            return;
        var item = shown[^1];
        Zell.Ads.Watch(FeaturedBreak, "Decoration", () => offer.Next, static () => FurnitureOffer.FeaturedClaimed = true, () =>
        {
            item.GetInventoryItem().AddPersistent(1);
            Show();
            HomeSale.Deliver(item);
        });
    }

    /// <summary>The first one is free: it shows new players what the button does.</summary>
    private void AskForReload()
    {
        if (!TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_RefreshShop))
        {
            offer.AskForNext("FurnitureReloadBreak", Show);
            return;
        }
        offer.RenewFrom(WispItemsDatabase.GetSetByID(SetOfFirstReload)!);
        Show();
        IShopGuide.Tell(static guide => guide.OnRefreshComplete());
    }

    internal static Control Make()
    {
        var tab = new FurnitureTab();
        return new Column { Spacing = 16, Children = { new Row { Spacing = 20, Grow = 1, Content = Align.Middle, Children = { tab.featured, tab.cards } }, tab.line } }.With(tab);
    }
}

internal sealed class FurnitureShopTab() : ShopTab(EIAPCategory.Furniture, "sofa", "Store_Furniture")
{
    public override Control Make() => FurnitureTab.Make();
}
