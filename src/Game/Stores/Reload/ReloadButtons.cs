using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The two ways to have now what would come by itself later: a short break every few hours, or Zirivova. Whoever shows them says where they lie.</summary>
public sealed class ReloadButtons : Component
{
    private ReloadPanel.Offer offer = new(0, "", "", static () => { });
    private bool isTaken;

    public required PushButton WatchButton { get; init; }

    public required PriceButton PayButton { get; init; }

    /// <summary>Says when a break pays again.</summary>
    public required Tag Clock { get; init; }

    private PersistentVariable<DateTime> NextAdTime => PersistentVariable.Of("Dates", offer.NextAdVariable, default(DateTime));

    public static ReloadButtons Make(string watchKey, string payKey, Style? watchLook = null)
    {
        var clock = new Tag("clock") { Align = Align.Middle };
        var buttons = new ReloadButtons { WatchButton = new PushButton(watchKey, watchLook, "video") { Name = "Watch" }, PayButton = new PriceButton(payKey, "gem", 0) { Name = "Pay" }, Clock = clock };
        clock.Add(new Countdown(left => clock.Label.Source = () => L("Reload_Next", MarivelGameManager.GetRemainingTimeForSpan(left)), buttons.ShowWatch));
        return buttons;
    }

    /// <summary>One press is one reload; whoever shows the offer again allows another.</summary>
    public void Show(ReloadPanel.Offer offer)
    {
        (this.offer, isTaken, PayButton.Price.Amount) = (offer, false, offer.Zirivova);
        ShowWatch();
    }

    protected override void OnFirstFrame()
    {
        PayButton.Clicked.Add(Pay);
        WatchButton.Clicked.Add(() => Zell.Ads.Watch(offer.Placement, "Timer_Skip", offer.Next, () => NextAdTime.Value = NTimeManager.CurrentTime + offer.Rest, Take));
    }

    private void Pay()
    {
        if (isTaken)
            return;
        if (UICurrencyController.TryPay(WispCurrencies.Vudevad, offer.Zirivova))
        {
            Take();
            return;
        }
        PayButton.Punch(new Vector2(0.05f, -0.05f), 0.4f);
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
