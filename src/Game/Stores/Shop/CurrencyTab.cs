using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Coins and Zirivova: a few each day for short breaks, and coins for Zirivova.</summary>
internal sealed class CurrencyTab : Component
{
    private static readonly PersistentVariable<DateTime> reload = PersistentVariable.Of("IAPData", "AdsReloadDate", default(DateTime));
    private static readonly PersistentVariable<int> coinBreaks = PersistentVariable.Of("IAPData", "AdsRemaining", 0);
    private static readonly PersistentVariable<int> zirivovaBreaks = PersistentVariable.Of("IAPData", "AdsRemainingTickets", 0);

    public required Tag Clock { get; init; }

    protected override void OnEnable() => Renew();

    /// <summary>The day's breaks are back at midnight.</summary>
    private void Renew()
    {
        if (NTimeManager.IsDue(reload.Value, TimeSpan.FromDays(1)))
            (reload.Value, coinBreaks.Value, zirivovaBreaks.Value) = (NTimeManager.CurrentTime.Date.AddDays(1), 0, 0);
        Clock.Get<Countdown>()!.Restart(reload.Value);
    }

    internal static Control Make()
    {
        var clock = new Tag("clock");
        var tab = new CurrencyTab { Clock = clock };
        clock.Add(new Countdown(left => clock.Label.Source = () => L("Store_Breaks", MarivelGameManager.GetRemainingTimeForSpan(left)), tab.Renew));
        return new Column
        {
            Spacing = 24,
            Children =
            {
                new Row
                {
                    Spacing = 24,
                    Grow = 1,
                    Children =
                    {
                        Watched(WispCurrencies.RaraCoins, 100, 5, coinBreaks, "IAPStore_AdForCoins", "Currency"),
                        Watched(WispCurrencies.Vudevad, 5, 1, zirivovaBreaks, "IAPStore_AdForDollars", "Premium_Currency"),
                        Exchanged(1, 100),
                        Exchanged(3, 300),
                    },
                },
                new Row { Height = 64, Items = Align.Middle, Children = { clock } },
            },
        }.With(tab);
    }

    private static Panel Watched(WispCurrencies currency, int amount, int most, PersistentVariable<int> watched, string placement, string rewardType)
    {
        var button = new PushButton("Store_Watch", icon: "video") { Name = placement };
        var card = Card(currency, amount, button);
        button.Clicked.Add(() => Zell.Ads.Watch(placement, rewardType, () =>
        {
            watched.Value++;
            UICurrencyController.Grant(currency, amount, card.WorldPosition);
        }));
        button.Add(new Follow<int>(() => watched.Value, used =>
        {
            button.Interactable = used < most;
            button.Label.Source = () => L("Store_Watch", $"{Math.Max(0, most - used)}");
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

    private static Panel Card(WispCurrencies currency, int amount, Control button)
    {
        var (icon, tint, words) = currency == WispCurrencies.RaraCoins ? ("coin", Palette.Sunny, "ItemBFD_Coins_Reward") : ("gem", Palette.Violet, "ItemBFD_Vudevad_Reward");
        return new Panel
        {
            Skin = Plates.Card,
            Grow = 1,
            Padding = (16, 16, 16, 26),
            Children =
            {
                new Column
                {
                    Spacing = 16,
                    Children =
                    {
                        new Well(tint, new Icon(icon, 200) { Floats = true, Place = Place.Middle() }) { Grow = 1 },
                        new Label(style: Letters.Heading(40)) { Source = () => L(words, $"{amount}"), TextAlign = Align.Middle, OneLine = true },
                        button,
                    },
                },
            },
        };
    }
}

internal sealed class CurrencyShopTab() : ShopTab(EIAPCategory.Currency, "gem", "Store_Currency")
{
    public override Control Make() => CurrencyTab.Make();
}
