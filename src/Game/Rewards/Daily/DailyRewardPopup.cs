using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>The week with its gifts and its weather. Whoever closes it without taking today's gift takes it all the same, but never a second one.</summary>
public sealed class DailyRewardPopup : ModalWithClosePopup
{
    public const string Name = "DailyRewardPopup";

    private const float CardWidth = 380, CardHeight = 320;

    /// <summary>Until all coins of a gift have been counted.</summary>
    private const float StaysAfterClaim = 1.4f;

    /// <summary>Where the purse begins on the awning.</summary>
    private const float PurseFrom = 56;

    private DayCard today = null!;
    private DateTime offeredOn;
    private int shown;
    private bool wasClaimed;

    internal DailyRewardPopup()
    {
        ClaimButton = new PushButton("DailyReward_Take", size: 48) { Name = "Take", Width = 440, Height = 112, TakesEnter = true, OnClick = OnClaimReward };
        Clock.Add(new Countdown(left => Clock.Label.Source = () => L("DailyReward_Next", MarivelGameManager.GetRemainingTimeForSpan(left)), CountToNextGift));
        var foot = new Row { Items = Align.Middle, Height = 112, Children = { Clock, new Stack { Grow = 1 }, ClaimButton } };
        var window = new Window("DailyReward_Title", Palette.Violet, width: 1680)
        {
            Content = new Column { Place = Place.Fill, Spacing = 28, Children = { Days[0], Days[1], foot } },
        };
        window.Title.Add(new BesidePurse(window.Title, PurseFrom));
        CloseButton = window.CloseButton;
        Surroundings = new() { Bars = Bars.Awning };
        PopupScreen.Of(window, this);
    }

    /// <summary>The week's two halves; its last day is twice as wide as the others.</summary>
    public IReadOnlyList<Row> Days { get; } = [new() { Spacing = 32, Height = CardHeight }, new() { Spacing = 32, Height = CardHeight }];

    public Button ClaimButton { get; }

    public Tag Clock { get; } = new("clock") { Aligned = Align.Middle };

    private static DailyRewardsManager Manager => MarivelGameManager.DailyRewardsManager;

    public override void Open()
    {
        SetUIData();
        base.Open();
    }

    /// <summary>Today's gift, once.</summary>
    public void OnClaimReward()
    {
        if (!TakeToday())
            return;
        today.Stamp();
        Zell.AudioManager.PlaySoundOneShotByName("Success");
        ShowState();
        LeaveAfter(StaysAfterClaim);
    }

    /// <summary>What was in a surprise box has been seen.</summary>
    public override void ReOpen()
    {
        base.ReOpen();
        if (wasClaimed)
            LeaveAfter(StaysAfterClaim);
    }

    public override void Close()
    {
        // Whoever goes on from a window above it, such as to furnish a room, is offered the gift again when they are back.
        var isSeen = Owner.IsActive;
        var isLeft = isSeen && TakeToday();
        base.Close();
        Report(isLeft);
        if (!isSeen)
            Manager.CheckDayReward();
    }

    /// <summary>One that stays open turns claimable at midnight.</summary>
    protected override void OnFrame()
    {
        if (!ClaimButton.Active && !wasClaimed && Manager.IsRewardAvailable())
        {
            Manager.ResetVars();
            SetUIData();
        }
    }

    private bool TakeToday()
    {
        // Midnight may have come in this very frame: only what was offered can be taken.
        if (wasClaimed || !ClaimButton.Active || !Manager.IsRewardAvailable())
            return false;
        wasClaimed = true;
        Manager.Claim(today.Gift.WorldPosition, offeredOn);
        return true;
    }

    /// <summary>Seven days, today at its own number; the cards before it are those of next week.</summary>
    private void SetUIData()
    {
        foreach (var old in Days.SelectMany(static half => half.Children).ToArray())
            old.DestroyNow();
        var rewards = DailyRewardsManager.Rewards;
        (offeredOn, shown) = (NTimeManager.CurrentTime.Date, Manager.ShownDay);
        var place = shown % 7;
        for (var day = 0; day < 7; day++)
        {
            var ahead = day - place + (day < place ? 7 : 0);
            var card = new DayCard(rewards[(shown + ahead) % rewards.Count], day + 1, place + 1, WeatherManager.GetWeatherOnDate(offeredOn.AddDays(ahead)));
            card.Width = day < 6 ? CardWidth : 2 * CardWidth + 32;
            Days[day / 4].Add(card);
            if (ahead == 0)
                today = card;
        }
        ShowState();
    }

    private void ShowState()
    {
        var isClaimed = wasClaimed || !Manager.IsRewardAvailable();
        ClaimButton.Active = !isClaimed;
        if (isClaimed)
            today.Stamp();
        else
            today.Clicked.Add(OnClaimReward);
        CountToNextGift();
    }

    private void CountToNextGift() => Clock.Get<Countdown>()!.Restart(DailyRewardsManager.NextDay);

    private void Report(bool isLeft)
    {
        var rewards = DailyRewardsManager.Rewards;
        if (!TutorialManager.Finished(TutorialKeys.ExtendedTutorial_ExtendedEnded))
            return;
        var reward = rewards[shown % rewards.Count];
        MVAnalytics.Send("Moment Unlocked", new Dictionary<string, object>
        {
            ["Days_Since_Start"] = MarivelGameManager.DaysSinceGameStart,
            ["Daily_Reward_Exit"] = isLeft,
            ["Daily_Reward_Claimed"] = wasClaimed,
            ["Day_Claimed"] = shown,
            ["Income_Amount"] = reward.Amount,
            ["Reward_Obtained"] = reward.RewardType.ToString(),
        });
    }
}

internal sealed class DailyRewardWindow() : NamedPopup(DailyRewardPopup.Name, static () => new DailyRewardPopup().Owner);
