using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Rewards;

/// <summary>The partner's gift box on the doorstep: it naps, wakes up and wants to be opened.</summary>
public sealed class PartnerLootbox : Component, IClickHandler
{
    /// <summary>From the tap until the lid flies, and until what is inside can be seen.</summary>
    private const float Suspense = 0.5f, Opening = 0.25f;

    private const double ChanceOfTwo = 0.01;
    private const int HoursOfPause = 6;

    private static readonly PersistentVariable<int> dailyLootboxes = PersistentVariable.Of("User", "DailyPartnerLootboxes", 0);
    private static readonly PersistentVariable<string> overwrittenItem = PersistentVariable.Of("User", "PartnerLootboxOverwrittenItem", "");
    private static readonly PersistentVariable<bool> isCatalogBox = PersistentVariable.Of("User", "PartnerLootboxCatalogBox", false);
    private static readonly PerRun<bool> preventTap = new(static () => false);

    /// <summary>Whether it takes no taps.</summary>
    public static bool PreventTap
    {
        get => preventTap.Value;
        set => preventTap.Value = value;
    }

    /// <summary>The unique id of the piece that was ordered for the next box; empty for a surprise.</summary>
    public static string OverwrittenItem
    {
        get => overwrittenItem.Value;
        set => overwrittenItem.Value = value;
    }

    /// <summary>Whether the next box comes from the album's catalogue.</summary>
    public static bool IsCatalogBox
    {
        get => isCatalogBox.Value;
        set => isCatalogBox.Value = value;
    }

    /// <summary>Whether it is awake by now.</summary>
    public bool IsReady
    {
        get
        {
            LookAtClock();
            return field;
        }
        private set;
    }

    private bool IsAsleep { get; set; }

    private Countdown Countdown { get; set; } = null!;

    private GiftFigure Figure => (GiftFigure)Owner;

    private static WispIdleLoopManager Loop => MarivelGameManager.IdleLoopManager;

    /// <summary>Puts the box to sleep until a moment, or wakes it if that has passed.</summary>
    public void Setup(DateTime targetTime)
    {
        Figure.IsOrder = IsCatalogBox;
        if (NTimeManager.IsDue(targetTime, LongestWait))
        {
            OnTimeUp();
            return;
        }
        IsReady = false;
        IsAsleep = true;
        Figure.Sleep();
        Figure.Tell(Countdown.LeftUntil(targetTime));
        Countdown.Restart(targetTime);
    }

    /// <summary>Shows that a piece was ordered.</summary>
    public void SetupCatalogBox() => Setup(Loop.NextPartnerReward);

    /// <summary>Begins the wait for the next box.</summary>
    public void SetNextTimer()
    {
        var next = NTimeManager.CurrentTime + NextWait();
        Loop.TotalLootboxes++;
        Loop.SetNextPartnerReward(next);
        Setup(next);
    }

    /// <summary>Puts the box before the door of a house.</summary>
    internal static void Place(HouseController house)
    {
        var figure = new GiftFigure();
        var box = new PartnerLootbox();
        box.Countdown = new Countdown(figure.Tell, static () => { });
        house.Outside.Foreground.Add(figure.With(box, box.Countdown));
        house.Outside.Lit.Add(() => figure.Light = house.Outside.Lamplight);
        figure.Light = house.Outside.Lamplight;
        Scenes.Add(new Canvas("GiftClock") { Order = -1, Children = { figure.Clock } });
    }

    protected override void OnFrame()
    {
        Figure.Live(MarivelGameManager.House?.CurrentFloor ?? 0);
        LookAtClock();
    }

    void IClickHandler.OnClick(PointerEvent touch)
    {
        if (!touch.IsTap)
            return;
        if (!Accepts())
            Figure.Refuse();
        else if (IsReady)
            Loop.Start(Open());
        else
            Zell.PopUp.Open<LootboxDeliveryPopup>(LootboxDeliveryPopup.Name);
    }

    internal static string MinutesAndSeconds(TimeSpan left) => left < TimeSpan.Zero ? "0:00" : $"{(int)left.TotalMinutes}:{left.Seconds:00}";

    /// <summary>What the box itself shows: hours and minutes while it takes long.</summary>
    internal static string Tell(TimeSpan left) => left.TotalSeconds > 3600 ? L("GiftBox_Hours", $"{(int)left.TotalHours}", $"{left.Minutes:00}") : MinutesAndSeconds(left);

    internal static TimeSpan LongestWait => TimeSpan.FromMinutes(MarivelGameManager.BalanceManager.IdleBoxTimersDaily.Max());

    /// <summary>The clock may be set right while the box sleeps.</summary>
    private void LookAtClock()
    {
        if (IsAsleep && NTimeManager.IsDue(Countdown.Target, LongestWait))
            OnTimeUp();
    }

    private void OnTimeUp()
    {
        IsAsleep = false;
        if (IsReady)
            return;
        IsReady = true;
        Figure.Wake();
        if (Owner.IsActive)
            Zell.AudioManager.PlaySoundOneShotByName("Box_Ready");
    }

    private bool Accepts()
    {
        if (!TutorialManager.Finished(TutorialKeys.TutorialEnded))
            return TutorialManager.Triggered(TutorialKeys.FirstPartnerLootBox) && !Zell.PopUp.IsAnyPopupOpen();
        if (!Announcements.AreOver)
            Log.Error("Can't open Lootbox while start flow hasn't finished!");
        else if (EventRoomManager.State is EventStates.Closet or EventStates.Triggered or EventStates.Began)
            Log.Error($"Can't open Lootbox if date is active => Event State {EventRoomManager.State}");
        else
            return !PreventTap && !Zell.PopUp.IsInTheWay;
        return false;
    }

    /// <summary>Runs on the idle loop, since whatever hides the garden would stop it here. Nothing else can be touched meanwhile.</summary>
    private IEnumerator<Wait> Open()
    {
        using var hold = Pointer.SwitchOff(Loop.Owner);
        PreventTap = true;
        try
        {
            IsReady = false;
            Figure.Squash();
            yield return Wait.Seconds(Suspense);
            Figure.Open();
            Zell.AudioManager.PlaySoundOneShotByName("BFD_Box");
            yield return Wait.Seconds(Opening);
            Report();
            HandOver();
        }
        finally
        {
            PreventTap = false;
        }
    }

    /// <summary>What is inside and the next wait are in the save together.</summary>
    private void HandOver()
    {
        if (TutorialManager.Triggered(TutorialKeys.FirstPartnerLootBox) && Scenes.Find<IGiftGuide>(inactiveToo: true) is { } guide)
        {
            guide.UnlockFirstPetBed();
            SetNextTimer();
            return;
        }
        var ordered = WispItemsDatabase.GetItemByUniqueID(OverwrittenItem);
        // What only a newer game can bring was paid for on another machine, and waits until a box is opened there.
        if (!WispItemsDatabase.IsOfLaterVersion(OverwrittenItem))
            OverwrittenItem = "";
        if (ordered is not null)
            OpenOverwrittenBox(ordered);
        else
            OpenSurprise();
        IsCatalogBox = OverwrittenItem != "";
        SetNextTimer();
    }

    private static void OpenSurprise()
    {
        var (random, level) = (Device.Current.Random, MarivelGameManager.BalanceManager.LevelInfo[LevelProgression.PlayerLevel]);
        MarivelGameManager.LootboxManager.OpenRandomLootbox(
            random.NextDouble() <= ChanceOfTwo ? 2 : 1, random.Next(level.MinGachaCoins, level.MaxGachaCoins), LootboxManager.DollarReward, offerAd: true);
    }

    private static void OpenOverwrittenBox(WispItemData ordered)
    {
        ordered.GetInventoryItem().AddPersistent(1);
        var isCatalogue = IsCatalogBox;
        ItemBFD.Reveal(reveal =>
        {
            reveal.SetupItems([ordered]);
            if (isCatalogue)
                reveal.OverrideBoxTexture("honey-order");
        });
    }

    private static void Report()
    {
        Deeds.Done.Raise(Quest.OpenLootbox);
        Deeds.Done.Raise(Quest.TutorialQuest_OpenPartnerLootbox);
        if (Loop.TotalLootboxes == 0)
            MVAnalytics.SendFunnelEvent("TG_PartnerBox_Open");
        else
            MVAnalytics.Send("TotalBoxesOpened", new Dictionary<string, object> { ["BoxesOpened"] = Loop.TotalLootboxes });
    }

    /// <summary>The first waits are short; then each box of a day takes longer than the one before, until the player pauses.</summary>
    private static TimeSpan NextWait()
    {
        var (first, daily) = (MarivelGameManager.BalanceManager.IdleBoxTimersTutorial, MarivelGameManager.BalanceManager.IdleBoxTimersDaily);
        if (Loop.TotalLootboxes < first.Length)
            return TimeSpan.FromSeconds(first[Loop.TotalLootboxes]);
        var previous = TimeSpan.FromMinutes(daily[Math.Clamp(dailyLootboxes.Value - 1, 0, daily.Length - 1)]);
        var next = Loop.NextPartnerReward;
        if (next == default || (NTimeManager.CurrentTime - (next - previous)).TotalHours >= HoursOfPause)
            dailyLootboxes.Value = 0;
        return TimeSpan.FromMinutes(daily[Math.Clamp(dailyLootboxes.Value++, 0, daily.Length - 1)]);
    }
}
