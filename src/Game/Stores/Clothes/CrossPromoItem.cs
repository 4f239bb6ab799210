using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Clothes for a visit to the page of a sibling game.</summary>
internal sealed class CrossPromoItem : Button
{
    private readonly string link;
    private readonly ProductObject[] products;

    public CrossPromoItem(CrossPromoVisit visit)
        : base("CrossPromoItem")
    {
        link = visit.Link;
        products = [.. visit.Clothing.Select(TradingManager.GetStore(TradingManager.AllClothesStore)!.GetProductByName).OfType<ProductObject>()];
        Skin = Plates.Card;
        Padding = (12, 20, 12, 20);
        Place = Place.Fill;
        var content = new Column
        {
            Spacing = 12,
            Children =
            {
                new Label(style: Letters.Heading(36)) { Key = "CrossPromo_Title", TextAlign = Align.Middle },
                new Label(style: Letters.Note(26)) { Key = "CrossPromo_Text", TextAlign = Align.Middle },
            },
        };
        foreach (var cloth in products)
            content.Add(new Well(Palette.Sky, new Image(SimpleItemDisplay.PictureOf(cloth)) { Fit = Fit.Inside, Place = Place.Fill }) { Grow = 1 });
        var go = new Label(style: Letters.Heading(32)) { Key = "Games_Open", Place = Place.Middle(), OneLine = true };
        var owned = new OwnedSign { Place = Place.Middle() };
        content.Add(new Stack { Height = 46, BlocksTouches = false, Children = { go, owned } });
        Add(content);
        Add(new Follow<bool>(IsOwned, isOwned => (go.Active, owned.Active) = (!isOwned, isOwned)));
        Clicked.Add(ClickCrossPromo);
    }

    /// <summary>The clothes come once; who has any of them only visits the page.</summary>
    private void ClickCrossPromo()
    {
        GoToWebsite.Open(link);
        if (IsOwned())
            return;
        foreach (var cloth in products)
            cloth.GetInventoryItem()!.AddPersistent(1);
        ItemBFD.Reveal(reveal => reveal.SetupCharacterItems(products));
    }

    private bool IsOwned() => products.Any(ClothesTrade.Owns);
}

/// <summary>What a visit to a sibling game's page brings.</summary>
/// <param name="Link">Empty as long as there is no such page.</param>
/// <param name="Clothing">By name.</param>
internal sealed record CrossPromoVisit(string Link, IReadOnlyList<string> Clothing)
{
    /// <summary>Null if there is nothing to visit.</summary>
    public static CrossPromoVisit? Offered => Assets.Load<CrossPromoVisit>("Data/CrossPromoItem") is { Link: not "" } visit ? visit : null;
}
