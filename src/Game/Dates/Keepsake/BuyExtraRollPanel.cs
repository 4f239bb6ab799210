using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Dates;

/// <summary>Offers one more try for a short break or for Zirivova.</summary>
internal sealed class BuyExtraRollPanel : Column
{
    private const int DollarsToBuy = 5;
    private const string Placement = "Event_Buy_Roll";

    private readonly PushButton watch = new("Keepsake_Watch", Style.Calm, "video") { Name = "WatchForRoll" };
    private readonly PriceButton pay = new("Keepsake_Pay", "gem", DollarsToBuy, Style.Main) { Name = "PayForRoll" };
    private readonly Action rewardClaimed;

    /// <param name="rewardClaimed">One more try was paid for.</param>
    public BuyExtraRollPanel(Action rewardClaimed)
    {
        this.rewardClaimed = rewardClaimed;
        Spacing = 20;
        watch.Clicked.Add(OnAdReloadButton);
        pay.Clicked.Add(OnDollarReloadButton);
        Add(watch);
        Add(pay);
    }

    /// <summary>Shows what can pay now.</summary>
    public void Show() => watch.Active = DateChoice.Data.AdViewCount == 0 && Zell.Ads.IsAdAvaible();

    private void OnAdReloadButton() => Zell.Ads.Watch(Placement, "Buy_Extra_Roll", () =>
    {
        DateChoice.Data.AdViewCount++;
        DateChoice.Write();
        rewardClaimed();
    });

    private void OnDollarReloadButton()
    {
        if (UICurrencyController.TryPay(WispCurrencies.Vudevad, DollarsToBuy))
            rewardClaimed();
        else
            UICurrencyController.OnPurseTooSmall.Raise();
    }
}
