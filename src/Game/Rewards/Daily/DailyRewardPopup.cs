using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>The week with its gifts and its weather. Whoever closes it without taking today's gift takes it all the same, but never a second one.</summary>
public sealed class DailyRewardPopup : ModalWithClosePopup
{
    public const string Name = "DailyRewardPopup";

    private const float StaysAfterClaim = 0.8f, CardWidth = 340, CardHeight = 320;

    private DayCard today = null!;
    private bool wasClaimed;

    /// <summary>The week's two halves; its last day is twice as wide as the others.</summary>
    public required IReadOnlyList<Row> Days { get; init; }

    public required Button ClaimButton { get; init; }

    public required Tag Clock { get; init; }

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
        LeaveSoon();
    }

    /// <summary>What was in a surprise box has been seen.</summary>
    public override void ReOpen()
    {
        base.ReOpen();
        if (wasClaimed)
            LeaveSoon();
    }

    public override void Close()
    {
        var isLeft = TakeToday();
        base.Close();
        Report(isLeft);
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

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        ClaimButton.Clicked.Add(OnClaimReward);
    }

    internal static Control Make()
    {
        var claim = new PushButton("DailyReward_Take", size: 48) { Name = "Take", Width = 440, Height = 112, TakesEnter = true };
        var clock = new Tag("clock") { Align = Align.Middle };
        var days = new[] { new Row { Spacing = 32, Height = CardHeight }, new Row { Spacing = 32, Height = CardHeight } };
        var window = new Window("DailyReward_Title", Palette.Violet)
        {
            Content = new Column
            {
                Place = Place.Fill,
                Spacing = 28,
                Children = { days[0], days[1], new Row { Items = Align.Middle, Height = 112, Children = { clock, new Stack { Grow = 1 }, claim } } },
            },
        };
        var popup = new DailyRewardPopup { Days = days, ClaimButton = claim, Clock = clock, CloseButton = window.CloseButton };
        return PopupScreen.Of(window, popup.With(clock));
    }

    private DailyRewardPopup With(Tag clock)
    {
        clock.Add(new Countdown(left => clock.Label.Source = () => L("DailyReward_Next", MarivelGameManager.GetRemainingTimeForSpan(left)), CountToNextGift));
        return this;
    }

    private void LeaveSoon() => After(StaysAfterClaim, () =>
    {
        if (Controller?.GetPopupIfIsOnTop(Owner.Name) == this)
            Controller.PopNavigationItem();
    });

    private bool TakeToday()
    {
        if (wasClaimed || !Manager.IsRewardAvailable())
            return false;
        wasClaimed = true;
        Manager.Claim(today.Gift.WorldPosition);
        return true;
    }

    /// <summary>Seven days, today at its own number; the cards before it are those of next week.</summary>
    private void SetUIData()
    {
        foreach (var old in Days.SelectMany(static half => half.Children).ToArray())
            old.DestroyNow();
        var (shown, rewards) = (Manager.ShownDay, DailyRewardsManager.Rewards);
        var place = shown % 7;
        for (var day = 0; day < 7; day++)
        {
            var ahead = day - place + (day < place ? 7 : 0);
            var card = new DayCard(rewards[(shown + ahead) % rewards.Count], day + 1, place + 1, WeatherManager.GetWeatherOnDate(NTimeManager.CurrentTime.Date.AddDays(ahead)));
            card.Width = day < 6 ? CardWidth : 2 * CardWidth + 32;
            Days[day / 4].Add(card);
            if (ahead == 0)
                today = card;
        }
        ShowState();
    }

    private void ShowState()
    {
        var isClaimed = !Manager.IsRewardAvailable();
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
        var reward = rewards[Manager.ShownDay % rewards.Count];
        MVAnalytics.Send("Moment Unlocked", new Dictionary<string, object>
        {
            ["Days_Since_Start"] = MarivelGameManager.DaysSinceGameStart,
            ["Daily_Reward_Exit"] = isLeft,
            ["Daily_Reward_Claimed"] = wasClaimed,
            ["Day_Claimed"] = Manager.ShownDay,
            ["Income_Amount"] = reward.Amount,
            ["Reward_Obtained"] = reward.RewardType.ToString(),
        });
    }
}

internal sealed class DailyRewardWindow() : NamedPopup(DailyRewardPopup.Name, DailyRewardPopup.Make);
