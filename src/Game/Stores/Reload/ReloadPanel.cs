using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Offers something now that would come by itself later: for a short break every few hours, or for Zirivova.</summary>
public sealed class ReloadPanel : ModalWithClosePopup
{
    public const string Name = "ReloadPanel";

    private Offer offer = new(0, "", "", static () => { });
    private bool isTaken;

    public required PushButton WatchButton { get; init; }

    public required PriceButton PayButton { get; init; }

    public required Tag Clock { get; init; }

    private static TimeSpan Rest => TimeSpan.FromHours(MarivelGameManager.BalanceManager.GeneralTimers["AmazingStore_ShowroomAd"].WaitHours);

    private PersistentVariable<DateTime> NextAdTime => PersistentVariable.Of("Dates", offer.NextAdVariable, default(DateTime));

    public static void Open(Offer offer) => Zell.PopUp.PresentNavigationItem(Prepared(offer));

    private static ReloadPanel Prepared(Offer offer)
    {
        var panel = Zell.PopUp.GetPopup<ReloadPanel>(Name)!;
        (panel.offer, panel.PayButton.Price.Amount) = (offer, offer.Zirivova);
        panel.SetonClose(Zell.PopUp.PopPresentedNavigationItem);
        panel.ShowWatch();
        return panel;
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        PayButton.Clicked.Add(Pay);
        WatchButton.Clicked.Add(() => Zell.Ads.Watch(offer.Placement, "Timer_Skip", () =>
        {
            NextAdTime.Value = NTimeManager.CurrentTime + Rest;
            Take();
        }));
    }

    private void Pay()
    {
        if (isTaken)
            return;
        if (UICurrencyController.TryPay(WispCurrencies.Vudevad, offer.Zirivova))
            Take();
        else
            PayButton.Punch(new Vector2(0.05f, -0.05f), 0.4f);
    }

    /// <summary>One press is one reload.</summary>
    private void Take()
    {
        if (isTaken)
            return;
        isTaken = true;
        Zell.PopUp.PopPresentedNavigationItem();
        offer.Reload();
    }

    private void ShowWatch()
    {
        var isDue = NTimeManager.IsDue(NextAdTime.Value, Rest);
        (WatchButton.Active, Clock.Active) = (isDue, !isDue);
        if (!isDue)
            Clock.Get<Countdown>()!.Restart(NextAdTime.Value);
    }

    internal static Control Make()
    {
        var watch = new PushButton("Reload_Watch", icon: "video") { Name = "Watch" };
        var pay = new PriceButton("Reload_Pay", "gem", 0) { Name = "Pay" };
        var wait = new PushButton("GiftBox_Wait", Style.Plain) { Name = "Close" };
        var clock = new Tag("clock") { Align = Align.Middle };
        var sheet = new Panel
        {
            Skin = Plates.Sheet,
            Width = 640,
            Padding = (44, 40, 44, 44),
            Children = { new Column { Spacing = 20, Children = { new Label(style: Letters.Heading(48)) { Key = "Reload_Title", TextAlign = Align.Middle }, watch, clock, pay, wait } } },
        };
        var panel = new ReloadPanel { WatchButton = watch, PayButton = pay, Clock = clock, CloseButton = wait };
        clock.Add(new Countdown(left => clock.Label.Source = () => L("Reload_Next", MarivelGameManager.GetRemainingTimeForSpan(left)), panel.ShowWatch));
        return PopupScreen.Of(sheet, panel);
    }

    /// <param name="Zirivova">The price.</param>
    /// <param name="Placement">Names the place for short breaks.</param>
    /// <param name="NextAdVariable">Keeps in the save when the next break may pay.</param>
    /// <param name="Reload">Done once it is paid.</param>
    public sealed record Offer(int Zirivova, string Placement, string NextAdVariable, Action Reload);
}

internal sealed class ReloadWindow() : NamedPopup(ReloadPanel.Name, ReloadPanel.Make);
