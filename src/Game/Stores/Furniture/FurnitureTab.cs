using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The shop's furniture: what is bought comes with a van, at once.</summary>
internal sealed class FurnitureTab : Component
{
    private const int ReloadCost = 5;
    private const string ReloadBreak = "AmazingStore_Reload", FeaturedBreak = "AmazingStore_SpecialItem";

    private List<WispItemData> shown = [];

    public required Grid Cards { get; init; }

    public required Stack Featured { get; init; }

    public required Tag Clock { get; init; }

    private static NStoreObject Store => TradingManager.GetStore(TradingManager.AllItemsStore)!;

    protected override void OnEnable() => Show();

    private static (ProductObject Product, int Price) PriceOf(WispItemData item)
    {
        var product = Store.GetProductByInventoryID(item.ParentSet.Inventory.InventoryType, item.ID, out var position)!;
        return (product, Store.GetPrice(position, NTimeManager.CurrentTime, isItem: true));
    }

    private void Show()
    {
        var offer = FurnitureOffer.Current();
        var isNew = !offer.SequenceEqual(shown);
        shown = offer;
        foreach (var old in Cards.Children.Concat(Featured.Children).ToArray())
            old.DestroyNow();
        foreach (var (place, item) in offer[..^1].Index())
        {
            var (product, price) = PriceOf(item);
            var card = new FurnitureCard(item, product.DefaultCurrency ? "coin" : "gem", price) { OnClick = () => Buy(item) };
            Cards.Add(card);
            if (isNew)
                card.Arrive(0.04f * place);
        }
        Featured.Add(new FeaturedCard(offer[^1], TakeFeatured) { Place = Place.Fill });
        Clock.Get<Countdown>()!.Restart(FurnitureOffer.Next);
    }

    private void Buy(WispItemData item)
    {
        var (product, price) = PriceOf(item);
        Purchase.Ask(
            question => question.SetProduct(item, price, product.DefaultCurrency ? WispCurrencies.RaraCoins : WispCurrencies.Vudevad),
            () => Store.BuyProduct(product, 1),
            () =>
            {
                Deeds.Done.Raise(Quest.BuyFurniture);
                Deeds.Done.Raise(Quest.TutorialQuest_BuyItemFromAmazingStore);
                Deliver(item);
            });
    }

    private void TakeFeatured()
    {
        if (FurnitureOffer.FeaturedClaimed)
            return;
        var item = shown[^1];
        Zell.Ads.Watch(FeaturedBreak, "Decoration", () =>
        {
            FurnitureOffer.FeaturedClaimed = true;
            item.GetInventoryItem().AddPersistent(1);
            Deliver(item);
        });
    }

    /// <summary>The piece is owned already; the van only brings it.</summary>
    private void Deliver(WispItemData item)
    {
        Show();
        TruckDeliveryPopup.Drive(item, () => ItemBFD.Reveal(reveal => reveal.SetupItems([item], itemSet: item.ParentSet)));
    }

    private void AskForReload()
    {
        if (FurnitureOffer.IsOver)
            Reload();
        else
            ReloadPanel.Open(new(ReloadCost, ReloadBreak, "FurnitureReloadBreak", Reload));
    }

    private void Reload()
    {
        FurnitureOffer.Renew();
        Show();
    }

    internal static Control Make()
    {
        var cards = new Grid { Columns = 4, Spacing = new Vector2(20, 20), Cell = new Vector2(278, 292) };
        var featured = new Stack { Width = 424 };
        var clock = new Tag("clock");
        var reload = new PushButton("Store_Reload", Style.Plain, "rotate") { Name = "Reload", Width = 320 };
        var tab = new FurnitureTab { Cards = cards, Featured = featured, Clock = clock };
        reload.Clicked.Add(tab.AskForReload);
        clock.Add(new Countdown(left => clock.Label.Source = () => L("Store_Next", MarivelGameManager.GetRemainingTimeForSpan(left)), tab.Show));
        return new Column
        {
            Spacing = 16,
            Children =
            {
                new Row { Spacing = 20, Grow = 1, Children = { featured, cards } },
                new Row { Items = Align.Middle, Height = 96, Children = { clock, new Stack { Grow = 1 }, reload } },
            },
        }.With(tab);
    }
}

internal sealed class FurnitureShopTab() : ShopTab(EIAPCategory.Furniture, "sofa", "Store_Furniture")
{
    public override Control Make() => FurnitureTab.Make();
}
