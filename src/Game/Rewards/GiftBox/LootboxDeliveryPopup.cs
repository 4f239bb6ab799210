using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>Stands beside the sleeping box and offers to wake it now.</summary>
public sealed class LootboxDeliveryPopup : ModalWithClosePopup
{
    public const string Name = "LootboxDeliveryPopup";

    private const float BesideGift = 180, Edge = 40, BelowBars = 152;
    private const int SkipCost = 3, HoursBetweenSkips = 3;
    private const string Placement = "PartnerLootbox_SkipTimer";

    /// <summary>From the gift to the middle of the view, which it shares with the sheet.</summary>
    private static readonly Vector2 besideGift = new(1.9f, 1.5f);

    private static readonly PersistentVariable<DateTime> nextSkip = PersistentVariable.Of("Dates", "NextLootboxSkip", default(DateTime));

    private readonly SpeechTip tip = new() { Place = Place.Middle(), Active = true };
    private readonly PriceButton pay = new("GiftBox_Pay", "gem", SkipCost, Style.Plain) { Name = "Pay" };

    internal LootboxDeliveryPopup()
    {
        CloseButton = new PushButton("GiftBox_Wait", Style.Plain) { Name = "Close" };
        SkipWithAdButton = new PushButton("GiftBox_Watch", icon: "video") { Name = "Watch", OnClick = SkipWithAd };
        Sheet = PopupScreen.Offer(
            "GiftBox_Title",
            new Label(style: Letters.Body(32)) { Key = "GiftBox_Text", TextAlign = Align.Middle },
            Progress,
            SkipWithAdButton,
            pay,
            CloseButton);
        Sheet.Add(tip);
        pay.Clicked.Add(SkipWithMoney);
        PopupScreen.Beside(Sheet, this);
    }

    public override Surroundings? Surroundings => new() { Bars = Bars.Top, LocksView = true, Near = WispIdleLoopManager.Box?.Owner.WorldPosition + besideGift };

    public Control Sheet { get; }

    public Bar Progress { get; } = new(Palette.Teal, 44);

    public Control SkipWithAdButton { get; }

    private static WispIdleLoopManager Loop => MarivelGameManager.IdleLoopManager;

    public override void Open()
    {
        SkipWithAdButton.Active = NTimeManager.IsDue(nextSkip.Value, TimeSpan.FromHours(HoursBetweenSkips)) && Zell.Ads.IsAdAvaible();
        base.Open();
    }

    public void SkipWithMoney()
    {
        if (WispIdleLoopManager.Box is not { IsReady: false })
            return;
        if (UICurrencyController.TryPay(WispCurrencies.Vudevad, SkipCost))
            SuccesfulSkip();
        else
            pay.Refuse();
    }

    public void SkipWithAd()
    {
        if (WispIdleLoopManager.Box is { IsReady: false })
            Zell.Ads.Watch(Placement, "Timer_Skip", SuccesfulSkip);
    }

    /// <summary>Nobody pays for a box that is ready.</summary>
    protected override void OnFrame()
    {
        if (Controller?.Top != this)
            return;
        if (WispIdleLoopManager.Box is not { IsReady: false } box)
        {
            OnCloseButton();
            return;
        }
        Progress.Value = Loop.LootboxProgress;
        Progress.Label.Text = Loop.LootboxTimeLeft;
        StandBeside(Camera.Main.ScreenPoint(box.Owner.WorldPosition + GiftFigure.Middle));
    }

    private void StandBeside(Vector2 gift)
    {
        var (half, side) = (Sheet.Size / 2, gift.X < Screen.Size.X / 2 ? 1 : -1);
        var place = Vector2.Clamp(gift + new Vector2((half.X + BesideGift) * side, 0), half + new Vector2(Edge, BelowBars), Screen.Size - half - new Vector2(Edge));
        Sheet.WorldPosition = Camera.Main.HousePoint(place);
        tip.Angle = 90 * side;
        tip.WorldPosition = Camera.Main.HousePoint(new Vector2(place.X - side * (half.X + SpeechTip.Tall / 2 + 3), gift.Y));
    }

    /// <summary>A box that has woken during the break costs nothing.</summary>
    private void SuccesfulSkip()
    {
        if (WispIdleLoopManager.Box is { IsReady: true })
            return;
        Zell.AudioManager.PlaySoundOneShotByName("Success");
        nextSkip.Value = NTimeManager.CurrentTime.AddHours(HoursBetweenSkips);
        Loop.SkipPartnerLootboxTimer();
        OnAcceptButton();
    }
}

internal sealed class LootboxDeliveryWindow() : NamedPopup(LootboxDeliveryPopup.Name, static () => new LootboxDeliveryPopup().Owner);
