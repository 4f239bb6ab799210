using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The two ways to have now what would come by itself later: a short break every few hours, or Zirivova. Whoever shows them says where they lie.</summary>
public sealed class ReloadButtons : Component
{
    private ReloadPanel.Offer offer = new(0, "", "", static () => { });
    private DateTime awaited;
    private bool isTaken;

    public ReloadButtons(string watchKey, string payKey, Style? watchLook = null)
    {
        WatchButton = new PushButton(watchKey, watchLook, "video") { Name = "Watch", OnClick = Watch };
        PayButton = new PriceButton(payKey, "gem", 0) { Name = "Pay", OnClick = Pay };
        Clock.Add(new Countdown(left => Clock.Label.Source = () => L("Reload_Next", MarivelGameManager.GetRemainingTimeForSpan(left)), ShowWatch));
    }

    public PushButton WatchButton { get; }

    public PriceButton PayButton { get; }

    /// <summary>Says when a break pays again.</summary>
    public Tag Clock { get; } = new("clock") { Aligned = Align.Middle };

    private PersistentVariable<DateTime> NextAdTime => PersistentVariable.Of("Dates", offer.NextAdVariable, default(DateTime));

    /// <summary>Whether it has come by itself since it was offered.</summary>
    public bool HasCome => offer.Next() is var next && next != default && (next != awaited || next <= NTimeManager.CurrentTime);

    /// <summary>One press is one reload; whoever shows the offer again allows another.</summary>
    public void Show(ReloadPanel.Offer offer)
    {
        this.offer = offer;
        awaited = offer.Next();
        isTaken = false;
        PayButton.Price.Amount = offer.Zirivova;
        ShowWatch();
    }

    private void Watch()
    {
        if (!isTaken && !HasCome)
            Zell.Ads.Watch(offer.Placement, "Timer_Skip", offer.Next, () => NextAdTime.Value = NTimeManager.CurrentTime + offer.Rest, Take);
    }

    private void Pay()
    {
        if (isTaken || HasCome)
            return;
        if (UICurrencyController.TryPay(WispCurrencies.Vudevad, offer.Zirivova))
        {
            Take();
            return;
        }
        PayButton.Refuse();
        if (!offer.LeadsToMoney)
            return;
        if (Zell.PopUp.Top is ReloadPanel)
            Zell.PopUp.PopPresentedNavigationItem();
        UICurrencyController.OnPurseTooSmall.Raise();
    }

    private void Take()
    {
        if (isTaken)
            return;
        isTaken = true;
        offer.Reload();
    }

    private void ShowWatch()
    {
        var isDue = NTimeManager.IsDue(NextAdTime.Value, offer.Rest);
        WatchButton.Active = isDue;
        Clock.Active = !isDue;
        if (!isDue)
            Clock.Get<Countdown>()!.Restart(NextAdTime.Value);
    }
}
