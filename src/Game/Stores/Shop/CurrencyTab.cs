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
        (coinBreaks.Value, zirivovaBreaks.Value) = (0, 0);
    }

    internal static Control Make() => new Column
    {
        Spacing = 24,
        Children =
        {
            ZirivovaPacks.Make(),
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
                            Watched(WispCurrencies.RaraCoins, 100, 5, coinBreaks, "IAPStore_AdForCoins", "Currency"),
                            Watched(WispCurrencies.Vudevad, 5, 1, zirivovaBreaks, "IAPStore_AdForDollars", "Premium_Currency"),
                        },
                    },
                    OfferwallStart.Door(),
                },
            },
        },
    }.With(new CurrencyTab());

    private static Panel Watched(WispCurrencies currency, int amount, int most, PersistentVariable<int> watched, string placement, string rewardType)
    {
        var button = new PushButton("Store_Watch", Style.Plain, "video") { Name = placement };
        var note = new Label(style: Letters.Note(26));
        var card = Card(currency, amount, button, note);
        button.Clicked.Add(() => Zell.Ads.Watch(
            placement, rewardType, static () => wait.Next, () => watched.Value++, () => UICurrencyController.Grant(currency, amount, card.WorldPosition)));
        var countdown = new Countdown(left => note.Source = () => watched.Value < most ? L("Store_Today", $"{most - watched.Value}") : L("Store_Again", MarivelGameManager.GetRemainingTimeForSpan(left)), Renew);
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
        var card = Card(WispCurrencies.RaraCoins, coins, button);
        button.Clicked.Add(() =>
        {
            if (UICurrencyController.Dollars < zirivova)
            {
                button.Punch(new Vector2(0.05f, -0.05f), 0.4f);
                return;
            }
            Purchase.Ask(
                question => question.SetProduct(UICurrencyController.CoinsIcon, SKColors.White, zirivova, WispCurrencies.Vudevad, L("ItemBFD_Coins_Reward", $"{coins}")),
                () => UICurrencyController.TryPay(WispCurrencies.Vudevad, zirivova),
                () => UICurrencyController.Grant(WispCurrencies.RaraCoins, coins, card.WorldPosition));
        });
        return card;
    }

    /// <param name="note">More about the offer.</param>
    private static Panel Card(WispCurrencies currency, int amount, Control button, Label? note = null)
    {
        var (icon, words) = currency == WispCurrencies.RaraCoins ? ("coin", "ItemBFD_Coins_Reward") : ("gem", "ItemBFD_Vudevad_Reward");
        var text = new Column { Grow = 1, Spacing = 2, Content = Align.Middle, Children = { new Label(style: Letters.Heading(36)) { Source = () => L(words, $"{amount}") } } };
        if (note is not null)
            text.Add(note);
        return new Panel
        {
            Skin = Plates.Card,
            Grow = 1,
            Padding = (18, 16, 18, 26),
            Children = { new Column { Spacing = 12, Children = { new Row { Spacing = 14, Grow = 1, Children = { new Icon(icon, 92) { Floats = true }, text } }, button } } },
        };
    }
}

internal sealed class CurrencyShopTab() : ShopTab(EIAPCategory.Currency, "gem", "Store_Currency")
{
    public override Control Make() => CurrencyTab.Make();
}
