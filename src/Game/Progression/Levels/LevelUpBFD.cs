using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>Celebrates a new level and hands its presents out: each for a short break, or all that are left for Zirivova.</summary>
public sealed class LevelUpBFD : ModalWithClosePopup
{
    private const int ZirivovaCostPerItem = 3;
    private const float StaysAfterLast = 0.9f;
    private const string Placement = "LevelUp_FurnitureReward";

    private bool isOver;

    internal LevelUpBFD()
    {
        CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        BuyButton = new PriceButton("LevelUp_TakeAll", "gem", 0, Look.Interface.Style.Main, 48)
        {
            Name = "TakeAll",
            Height = 120,
            MinWidth = 480,
            OnClick = TapOnPurchaseButton,
        };
        var clock = new Tag("clock");
        Countdown = new Countdown(left => clock.Label.Source = () => L("LevelUp_Time", MarivelGameManager.GetRemainingTimeForSpan(left)), End);
        Stage = new LevelUpStage(clock, BuyButton);
        OpenSFX = "";
        Surroundings = new() { House = false, Bars = Bars.Currencies };
        var screen = new Stack { Place = Place.Fill, Children = { Stage, CloseButton } };
        new Stack { Place = Place.Fill, Children = { screen } }.With(this, Countdown, PopupMotion.Fading(screen));
    }

    /// <summary>Whether the player hears of the level for the first time.</summary>
    public bool IsNews { get; set; }

    public LevelUpStage Stage { get; }

    public PriceButton BuyButton { get; }

    public Countdown Countdown { get; }

    public override void Open()
    {
        Stage.Show(LevelProgression.PlayerLevel, LevelUpRewardsManager.Rewards, Watch);
        Countdown.Restart(LevelUpRewardsManager.End);
        Refresh();
        base.Open();
        Stage.Play(IsNews);
        if (Scenes.FindAll<TutorialBlockBase>().Exists(static step => step.Key == TutorialKeys.ExtendedTutorial_LevelUp))
            TutorialManager.Trigger(TutorialKeys.ExtendedTutorial_LevelUp);
    }

    /// <summary>What was taken has been seen.</summary>
    public override void ReOpen()
    {
        base.ReOpen();
        Refresh();
    }

    public override void Close()
    {
        base.Close();
        MarivelGameManager.LevelUpRewards?.UpdateButton();
    }

    /// <summary>Buys what is left.</summary>
    public void TapOnPurchaseButton()
    {
        var items = LevelUpRewardsManager.Unclaimed;
        if (items.Count == 0 || isOver)
            return;
        if (UICurrencyController.TryPay(WispCurrencies.Vudevad, CostOf(items.Count)))
            Give(items);
        else
            UICurrencyController.OnPurseTooSmall.Raise();
    }

    private static int CostOf(int pieces) => pieces * ZirivovaCostPerItem;

    private static void Give(IReadOnlyList<WispItemData> items)
    {
        LevelUpRewardsManager.Claim(items);
        ItemBFD.Reveal(reveal => reveal.SetupItems(items));
    }

    /// <summary>What is watched for is the player's, also if the presents' time ends meanwhile.</summary>
    private static void Watch(WispItemData item) => Zell.Ads.Watch(Placement, null, () => Give([item]));

    private void Refresh()
    {
        var left = LevelUpRewardsManager.Unclaimed.Count;
        Stage.Refresh(LevelUpRewardsManager.Rewards);
        BuyButton.Active = left > 0;
        BuyButton.Label.Key = left == 1 ? "LevelUp_TakeLast" : "LevelUp_TakeAll";
        BuyButton.Price.Amount = CostOf(left);
        if (!LevelUpRewardsManager.AreRewardsStillAvailable())
            End();
    }

    /// <summary>Nothing is left to take.</summary>
    private void End()
    {
        isOver = true;
        LeaveAfter(StaysAfterLast);
    }
}

internal sealed class LevelUpWindow() : NamedPopup(nameof(LevelUpBFD), static () => new LevelUpBFD().Owner);
