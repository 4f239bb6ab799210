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

    public ZirivovaPacks()
    {
        foreach (var (place, (pack, twin, zirivova)) in packs.Index())
        {
            Usual.Add(Card(pack, zirivova, place + 1, Amount(zirivova)));
            Double.Add(DoubleCard(twin, zirivova, place + 1, Configure));
        }
        new Stack { Grow = 1, Children = { Usual, Double } }.Add(this);
    }

    /// <summary>Whether one can be taken now.</summary>
    public static bool IsAnyWaiting => packs.Any(static pack => PackRest.Until(pack.Usual) is null);

    public Control Usual { get; } = new Row { Spacing = 24, Place = Place.Fill };

    public Control Double { get; } = new Row { Spacing = 24, Place = Place.Fill };

    /// <summary>Shows what the packs hold now, and until when.</summary>
    public void Configure()
    {
        var promotion = NDateModifierPreset.Load(Promotion).DateModifier;
        var isPromotion = promotion.TimeInRange(NTimeManager.CurrentTime);
        reloadTime.Value = isPromotion ? promotion.FindNearestEndDate().AddSeconds(1) : MarivelGameManager.GameStartDate + firstDays;
        var isDouble = isPromotion || !NTimeManager.IsDue(reloadTime.Value, firstDays);
        Usual.Active = !isDouble;
        Double.Active = isDouble;
    }

    protected override void OnEnable() => Configure();

    /// <summary>Promises twice as much only if it can be had in that time: who comes later finds the usual pack.</summary>
    private static Panel DoubleCard(IAP_Product product, int usual, int rows, Action timeUp)
    {
        var amount = Amount(usual);
        var seal = new Seal("×2") { Place = Place.TopRight(-14, -14) };
        var clock = new Tag("clock") { Place = Place.On(0.5f, 1, 0, -12), Label = { Style = Letters.Heading(24) } };
        var countdown = new Countdown(left => clock.Label.Source = () => L("Currency_DoubleRewards", MarivelGameManager.GetRemainingTimeForSpan(left)), timeUp);
        clock.Add(countdown);
        var card = Card(product, 2 * usual, rows, amount, clock);
        card.Add(seal);
        card.Add(new Follow<(bool IsInTime, DateTime End)>(() => (!(PackRest.Until(product) >= reloadTime.Value), reloadTime.Value), now =>
        {
            seal.Active = now.IsInTime;
            clock.Active = now.IsInTime;
            amount.Source = () => Wording.Amount(now.IsInTime ? 2 * usual : usual);
            countdown.Restart(now.End);
        }));
        return card;
    }

    /// <param name="over">What else lies on the picture's lower edge.</param>
    private static Panel Card(IAP_Product product, int zirivova, int rows, Label amount, Control? over = null)
    {
        var card = new Panel { Skin = Plates.Card, Grow = 1, Padding = (16, 16, 16, 26) };
        var picture = new Stack { Grow = 1, Children = { new Well(Palette.Violet, Heap(rows)) { Place = Place.Fill } } };
        if (over is not null)
            picture.Add(over);
        card.Add(new Column
        {
            Spacing = 10,
            Children =
            {
                picture,
                amount,
                new PackButton(product, () =>
                {
                    PurchaseReports.Bought(product);
                    UICurrencyController.Grant(WispCurrencies.Vudevad, zirivova, card.WorldPosition);
                }),
            },
        });
        return card;
    }

    private static Label Amount(int zirivova) => new(style: Letters.Heading(60)) { Source = () => Wording.Amount(zirivova), TextAlign = Align.Middle, OneLine = true };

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
