using Marivel.Look.Art;
using Marivel.Look.Kit;
using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Rewards;

/// <summary>A new ladder each day, of which every short break climbs one step.</summary>
internal sealed class AdsRewardsPopup : ModalWithClosePopup
{
    public const string Name = "AdsRewardPopup";

    private const string Collection = "AdRewards", Placement = "IncrementalAdReward";

    /// <summary>Nobody can cheer for ever.</summary>
    private const float CheerSeconds = 6;

    private static readonly DayWait wait = new(PersistentVariable.Of(Collection, "ReloadTime", default(DateTime)));
    private static readonly PersistentVariable<int> rewardIndex = PersistentVariable.Of(Collection, "CurrentIndex", 0);
    private static readonly PersistentVariable<WispRewardList> storedRewards = PersistentVariable.Of<WispRewardList>(Collection, "StoredRewards");

    private string petName = "";
    private Delay? breath;

    internal AdsRewardsPopup()
    {
        CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        AdButton = new PushButton("Ladder_Climb", icon: "video", size: 60) { Name = "Climb", Height = 136, Width = 448, Aligned = Align.Middle, OnClick = Climb };
        Title = new Label(style: Letters.Heading(44)) { TextAlign = Align.Middle };
        Message = new Label(style: Letters.Note(32)) { TextAlign = Align.Middle };
        var time = new Tag("clock") { Aligned = Align.Middle };
        Countdown = new Countdown(left => time.Label.Source = () => L("Ladder_Time", MarivelGameManager.GetRemainingTimeForSpan(left)), SetupItems);
        var words = new Column
        {
            Place = Place.On(0.5f, 0.5f, 535, 0),
            Width = 592,
            Spacing = 32,
            Children =
            {
                new Label(style: Letters.Title(84, Palette.Coral.Rich(0.85f))) { Key = "Ladder_Title", OneLine = true, TextAlign = Align.Middle },
                new Panel { Skin = Plates.Sheet, Padding = (40, 40, 40, 48), Children = { new Column { Spacing = 24, Children = { Title, Message, time } } } },
                AdButton,
            },
        };
        var screen = new Stack { Place = Place.Fill, Children = { Stage, words, CloseButton } };
        new Stack { Place = Place.Fill, Active = false, Children = { screen } }.With(this, Countdown, PopupMotion.Fading(screen));
    }

    public LadderStage Stage { get; } = new();

    public override Surroundings? Surroundings => new() { House = false, Bars = Bars.Currencies, Backdrop = TodaysOrchard.Backdrop };

    public Control AdButton { get; }

    public Countdown Countdown { get; }

    /// <summary>The rewards of the day, from the lowest step.</summary>
    public static IReadOnlyList<WispReward> Rewards => [.. (SavedRecord.Read<WispRewardList>(Collection, storedRewards.Name)?.Rewards ?? []).Take(LadderStage.Steps)];

    /// <summary>How many steps are climbed.</summary>
    public static int RewardIndex => rewardIndex.Value;

    private static WispReward? Next => Rewards.ElementAtOrDefault(RewardIndex);

    /// <summary>Puts a new ladder up if the day of the last one is over.</summary>
    public static void CheckStatus()
    {
        if (wait.IsOver)
            ResetVariables();
    }

    /// <summary>Whether there is still something to climb for, and the player wants to.</summary>
    public static bool CanShowPopupButton()
    {
        if (Rewards.Count == 0)
            ResetVariables();
        return Next is not null && Zell.Ads.IsAdAvaible();
    }

    public override void Open()
    {
        SetupItems();
        base.Open();
    }

    /// <summary>What was revealed is in the stock; now the pet follows.</summary>
    public override void ReOpen()
    {
        base.ReOpen();
        ShowStep();
    }

    /// <summary>What is watched for is fixed as the break begins.</summary>
    public void Climb()
    {
        if (Next is not { } reward)
            return;
        var step = RewardIndex;
        Zell.Ads.Watch(Placement, null, static () => wait.Next, () => rewardIndex.Value = step + 1, () =>
        {
            MVAnalytics.Send(Placement, new Dictionary<string, object> { ["RewardIndex"] = step });
            reward.Prize.Give(Stage.PlaceOf(step));
            if (Controller?.Top == this)
                ShowStep();
        });
    }

    internal void SetupItems()
    {
        CheckStatus();
        (var pet, petName) = PlayersPet.OfToday();
        Stage.Invite(pet);
        Stage.SetupItems(Rewards, RewardIndex);
        Countdown.Restart(wait.Next);
        ShowStep();
    }

    private static void ResetVariables()
    {
        rewardIndex.Value = 0;
        wait.Begin();
        storedRewards.Value = LadderDraw.GetRewards();
    }

    private void ShowStep()
    {
        Stage.Climb(RewardIndex);
        Stage.Cheer(true);
        breath?.Cancel();
        breath = After(CheerSeconds, () => Stage.Cheer(false));
        AdButton.Active = Next is not null;
        Title!.Source = static () => Next is { } reward ? L("Ladder_Next", reward.Prize.Words) : L("Ladder_Top");
        Message!.Source = () => L(Next is null ? "Ladder_TopText" : "Ladder_Text", Markup.Literal(petName));
    }

    internal sealed class Variables() : SaveFamily(static () =>
    [
        new(Collection, "ReloadTime", TypeData.DateTime),
        new(Collection, "CurrentIndex", TypeData.Int),
        new(Collection, "StoredRewards", TypeData.Null),
    ]);
}

internal sealed class LadderWindow() : KeptPopup(AdsRewardsPopup.Name, static () => new AdsRewardsPopup().Owner);
