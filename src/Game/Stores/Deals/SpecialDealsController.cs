using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The shop's deals: whatever the season and the player's first days have to give.</summary>
internal sealed class SpecialDealsController : Component
{
    public SpecialDealsController() => new Stack { Children = { Cards } }.Add(this);

    public ScrollList Cards { get; } = new() { Across = true, Spacing = 24, Place = Place.Between(0.5f, 0, 0.5f, 1) };

    protected override void OnEnable() => SetupStore();

    private void SetupStore()
    {
        var packs = StarterPackData.All.Where(static pack => StarterPackData.ForceEnablePacks || pack.IsAvailable()).ToArray();
        Cards.Clear();
        foreach (var pack in packs)
            Cards.Add(new DealCard(pack, () => OnPurchaseSuccess(pack), SetupStore) { Width = WidthAmong(packs.Length) });
        if (packs.Length == 0)
            Cards.Add(NoDeals());
    }

    private void OnPurchaseSuccess(StarterPackData pack)
    {
        SpecialReward.DoSpecialReward(pack);
        SetupStore();
    }

    /// <summary>Three fill the window.</summary>
    private static float WidthAmong(int cards) => cards switch { 1 => 900, 2 => 720, _ => 522 };

    private static Column NoDeals() => new()
    {
        Width = 1000,
        Spacing = 24,
        Content = Align.Middle,
        Children =
        {
            new Thing(Gifts.Boxes(3, [Palette.Coral, Palette.Teal, Palette.Violet])) { Height = 360 },
            new Label(style: Letters.Heading(48)) { Key = "Deals_None", TextAlign = Align.Middle },
            new Label(style: Letters.Note(34)) { Key = "Deals_None_Text", TextAlign = Align.Middle },
        },
    };
}

internal sealed class DealsShopTab() : ShopTab(EIAPCategory.SpecialDeals, "gift", "Store_Deals")
{
    public override bool HasNews => StarterPackData.IsAnyWaiting;

    public override Control Make() => (Control)new SpecialDealsController().Owner;
}
