using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Packs of Zirivova; below them coins for Zirivova, and a little of both for short breaks.</summary>
internal sealed class CurrencyTab : Component
{
    private static readonly DayWait wait = new(PersistentVariable.Of("IAPData", "AdsReloadDate", default(DateTime)));
    private static readonly PersistentVariable<int> coinBreaks = PersistentVariable.Of("IAPData", "AdsRemaining", 0);
    private static readonly PersistentVariable<int> zirivovaBreaks = PersistentVariable.Of("IAPData", "AdsRemainingTickets", 0);

    protected override void OnEnable() => Renew();

    /// <summary>The day's breaks are back at midnight.</summary>
    private static void Renew()
    {
        if (!wait.IsOver)
            return;
        wait.Begin();
        coinBreaks.Value = 0;
        zirivovaBreaks.Value = 0;
    }

    internal static Control Make() => new Column
    {
        Spacing = 24,
        Children =
        {
            (Control)new ZirivovaPacks().Owner,
            new Stack
            {
                Height = 264,
                Children =
                {
                    new Row
                    {
                        Place = Place.Fill,
                        Spacing = 24,
                        Children =
                        {
                            Exchanged(1, 100),
                            Exchanged(3, 300),
                            Watched(new MoneyPrize(WispCurrencies.RaraCoins, 100), 5, coinBreaks, "IAPStore_AdForCoins", "Currency"),
                            Watched(new MoneyPrize(WispCurrencies.Vudevad, 5), 1, zirivovaBreaks, "IAPStore_AdForDollars", "Premium_Currency"),
                        },
                    },
                    OfferwallStart.Door(),
                },
            },
        },
    }.With(new CurrencyTab());

    private static Panel Watched(MoneyPrize prize, int most, PersistentVariable<int> watched, string placement, string rewardType)
    {
        var button = new PushButton("Store_Watch", Style.Plain, "video") { Name = placement };
        var note = new Label(style: Letters.Note(26));
        var card = Card(prize, button, note);
        button.Clicked.Add(() => Zell.Ads.Watch(
            placement, rewardType, static () => wait.Next, () => watched.Value++, () => prize.Give(card.WorldPosition)));
        var countdown = new Countdown(
            left => note.Source = () => watched.Value < most ? L("Store_Today", $"{most - watched.Value}") : L("Store_Again", MarivelGameManager.GetRemainingTimeForSpan(left)),
            Renew);
        note.Add(countdown);
        button.Add(new Follow<(int Used, DateTime Next)>(() => (watched.Value, wait.Next), now =>
        {
            button.Interactable = now.Used < most;
            countdown.Restart(now.Next);
        }));
        return card;
    }

    private static Panel Exchanged(int zirivova, int coins)
    {
        var button = new PriceButton("Store_Exchange", "gem", zirivova) { Name = $"Exchange{zirivova}" };
        var prize = new MoneyPrize(WispCurrencies.RaraCoins, coins);
        var card = Card(prize, button);
        button.Clicked.Add(() =>
        {
            if (UICurrencyController.Dollars < zirivova)
            {
                button.Refuse();
                return;
            }
            Purchase.Ask(
                question => question.SetProduct(UICurrencyController.CoinsIcon, SKColors.White, zirivova, WispCurrencies.Vudevad, prize.Words),
                () => UICurrencyController.TryPay(WispCurrencies.Vudevad, zirivova),
                () => prize.Give(card.WorldPosition));
        });
        return card;
    }

    /// <param name="note">More about the offer.</param>
    private static Panel Card(MoneyPrize prize, Control button, Label? note = null)
    {
        var text = new Column { Grow = 1, Spacing = 2, Content = Align.Middle, Children = { new Label(style: Letters.Heading(36)) { Source = () => prize.Words } } };
        if (note is not null)
            text.Add(note);
        return new Panel
        {
            Skin = Plates.Card,
            Grow = 1,
            Padding = (18, 16, 18, 26),
            Children = { new Column { Spacing = 12, Children = { new Row { Spacing = 14, Grow = 1, Children = { new Icon(prize.Icon, 92) { Floats = true }, text } }, button } } },
        };
    }
}

internal sealed class CurrencyShopTab() : ShopTab(EIAPCategory.Currency, "gem", "Store_Currency")
{
    public override bool HasNews => ZirivovaPacks.IsAnyWaiting;

    public override Control Make() => CurrencyTab.Make();
}
