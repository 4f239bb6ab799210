using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Offers something now that would come by itself later: for a short break every few hours, or for Zirivova.</summary>
public sealed class ReloadPanel : ModalWithClosePopup
{
    public const string Name = "ReloadPanel";

    /// <summary>What the next offer of a store costs in Zirivova, and the place for the short break that pays for it.</summary>
    internal const int StoreCost = 5;

    /// <inheritdoc cref="StoreCost"/>
    internal const string StoreBreak = "AmazingStore_Reload";

    private readonly Label loss = new(style: Letters.Body(32)) { TextAlign = Align.Middle, Active = false };

    internal ReloadPanel()
    {
        CloseButton = new PushButton("GiftBox_Wait", Style.Plain) { Name = "Close" };
        PopupScreen.Of(PopupScreen.Offer("Reload_Title", loss, Buttons.WatchButton, Buttons.Clock, Buttons.PayButton, CloseButton).With(Buttons), this);
    }

    public ReloadButtons Buttons { get; } = new("Reload_Watch", "Reload_Pay");

    public static void Open(Offer offer)
    {
        // Two fingers on the same button mean one question: whoever answered a second one would pay again.
        if (Zell.PopUp.Top is ReloadPanel)
            return;
        var panel = Zell.PopUp.GetPopup<ReloadPanel>(Name)!;
        panel.SetonClose(Zell.PopUp.PopPresentedNavigationItem);
        panel.loss.Key = offer.LossKey;
        panel.loss.Active = offer.LossKey != "";
        panel.Buttons.Show(offer with
        {
            Reload = () =>
            {
                Zell.PopUp.PopPresentedNavigationItem();
                offer.Reload();
                if (offer.BehindCurtain is { } show)
                    Cover(show);
            },
        });
        Zell.PopUp.PresentNavigationItem(panel);
    }

    /// <summary>Nobody pays for what midnight has brought. A short break that still plays is taken home first.</summary>
    protected override void OnFrame()
    {
        if (Controller?.Top == this && Buttons.HasCome && Zell.Ads.AdsManager is not { AdPlaying: true })
            OnCloseButton();
    }

    private static void Cover(Action show)
    {
        var curtain = MarivelGameManager.Curtain!;
        curtain.Owner.Active = true;
        curtain.TransitionCurtain(show);
    }

    /// <param name="Zirivova">The price.</param>
    /// <param name="Placement">Names the place for short breaks.</param>
    /// <param name="NextAdVariable">Keeps in the save when the next break may pay.</param>
    /// <param name="Reload">Done as soon as it is paid.</param>
    public sealed record Offer(int Zirivova, string Placement, string NextAdVariable, Action Reload)
    {
        /// <summary>Shows what was reloaded, while a curtain covers the screen. Without, there is none.</summary>
        public Action? BehindCurtain { get; init; }

        /// <summary>Tells what the player gives up for it, where that is more than what they see.</summary>
        public string LossKey { get; init; } = "";

        /// <summary>When it would come by itself.</summary>
        public Func<DateTime> Next { get; init; } = static () => default;

        /// <summary>Whether the shop takes the panel's place for those who can't pay. Else the price only shakes.</summary>
        public bool LeadsToMoney { get; init; }

        /// <summary>From one break that pays to the next.</summary>
        public TimeSpan Rest { get; init; } = TimeSpan.FromHours(MarivelGameManager.BalanceManager.GeneralTimers["AmazingStore_ShowroomAd"].WaitHours);
    }
}

internal sealed class ReloadWindow() : NamedPopup(ReloadPanel.Name, static () => new ReloadPanel().Owner);
