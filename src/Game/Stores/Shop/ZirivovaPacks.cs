using System.Globalization;
using Marivel.Game.Items;
using Marivel.Look.Kit;
using static Marivel.Game.Stores.IAP_Product;

namespace Marivel.Game.Stores;

/// <summary>The packs of Zirivova. They hold twice as much in the player's first days, and for a week each year.</summary>
internal sealed class ZirivovaPacks : Component
{
    /// <summary>When the packs hold twice as much for everybody.</summary>
    private const string Promotion = "DoubleRewards";

    private static readonly TimeSpan firstDays = TimeSpan.FromHours(48);
    private static readonly PersistentVariable<DateTime> reloadTime = PersistentVariable.Of("IAPData", "DoubleRewardsReloadTime", default(DateTime));
    private static readonly (IAP_Product Usual, IAP_Product Double, int Zirivova)[] packs =
        [(pack1, pack1promo, 50), (pack2, pack2promo, 120), (pack3, pack3promo, 375), (pack4, pack4promo, 800)];

    public required Control Usual { get; init; }

    public required Control Double { get; init; }

    public required Tag Clock { get; init; }

    /// <summary>Shows what the packs hold now, and until when.</summary>
    public void Configure()
    {
        var promotion = NDateModifierPreset.Load(Promotion).DateModifier;
        var isPromotion = promotion.TimeInRange(NTimeManager.CurrentTime);
        reloadTime.Value = isPromotion ? promotion.FindNearestEndDate() : MarivelGameManager.GameStartDate + firstDays;
        var isDouble = isPromotion || !NTimeManager.IsDue(reloadTime.Value, firstDays);
        (Usual.Active, Double.Active, Clock.Active) = (!isDouble, isDouble, isDouble);
        if (isDouble)
            Clock.Get<Countdown>()!.Restart(reloadTime.Value);
    }

    protected override void OnEnable() => Configure();

    internal static Control Make()
    {
        var clock = new Tag("clock") { Align = Align.Middle };
        var (usual, twice) = (new Row { Spacing = 24, Place = Place.Fill }, new Row { Spacing = 24, Place = Place.Fill });
        foreach (var (place, (pack, twin, zirivova)) in packs.Index())
        {
            usual.Add(Card(pack, zirivova, place + 1));
            twice.Add(Card(twin, 2 * zirivova, place + 1, new Seal("×2") { Place = Place.TopRight(-14, -14) }));
        }
        var controller = new ZirivovaPacks { Usual = usual, Double = twice, Clock = clock };
        clock.Add(new Countdown(left => clock.Label.Source = () => L("Currency_DoubleRewards", MarivelGameManager.GetRemainingTimeForSpan(left)), controller.Configure));
        return new Column { Grow = 1, Spacing = 20, Children = { clock, new Stack { Grow = 1, Children = { usual, twice } } } }.With(controller);
    }

    private static Panel Card(IAP_Product product, int zirivova, int rows, Seal? seal = null)
    {
        var card = new Panel { Skin = Plates.Card, Grow = 1, Padding = (16, 16, 16, 26) };
        card.Add(new Column
        {
            Spacing = 10,
            Children =
            {
                new Well(Palette.Violet, Heap(rows)) { Grow = 1 },
                new Label(style: Letters.Heading(60)) { Text = zirivova.ToString("N0", CultureInfo.InvariantCulture), TextAlign = Align.Middle, OneLine = true },
                new PackButton(product, () =>
                {
                    PurchaseReports.Bought(product);
                    UICurrencyController.Grant(WispCurrencies.Vudevad, zirivova, card.WorldPosition);
                }),
            },
        });
        if (seal is not null)
            card.Add(seal);
        return card;
    }

    /// <summary>Gems in rows that grow by one towards the front.</summary>
    private static Stack Heap(int rows)
    {
        var (heap, size) = (new Stack { Place = Place.Middle() }, 140f - rows * 13);
        for (var row = 0; row < rows; row++)
        {
            for (var i = 0; i <= row; i++)
                heap.Add(new Icon("gem", size) { Floats = true, Place = Place.Middle((i - row / 2f) * size * 0.78f, (row - (rows - 1) / 2f) * size * 0.34f) });
        }
        return heap;
    }
}
