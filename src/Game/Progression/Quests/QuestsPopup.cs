using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Stores;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>The day's quests, and a bonus for clearing them all.</summary>
public sealed class QuestsPopup : ModalWithClosePopup
{
    private const int ReloadCost = 5;
    private const float ArrivalSeconds = 0.3f, FromRowToRow = 0.08f;

    /// <summary>Where the purse begins on the awning.</summary>
    private const float PurseFrom = 56;

    private const string ReloadBreak = "Quests_Reload";

    internal QuestsPopup()
    {
        DisplayTimer.Add(new Countdown(left => DisplayTimer.Label.Source = () => Tell(left), QuestRenewal.CheckQuestTimer));
        var reload = new PriceButton("Quest_Reload", "gem", ReloadCost) { Name = "Reload", OnClick = OnQuestsReload };
        TimerContainer = new Row { Height = 104, Items = Align.Middle, Children = { DisplayTimer, new Stack { Grow = 1 }, reload } };
        var window = new Window("Quest_Title", Palette.Teal, width: 1680)
        {
            Content = new Row { Spacing = 24, Children = { new Column { Grow = 1, Spacing = 20, Children = { QuestsParent, TimerContainer } }, Bonus } },
        };
        window.Title.Add(new BesidePurse(window.Title, PurseFrom));
        window.Add(new LevelPin("QuestLevel") { Place = Place.TopRight(112, 20), OnClick = static () => Zell.PopUp.Open("LevelInfoPopup") });
        CloseButton = window.CloseButton;
        Surroundings = new() { Bars = Bars.Awning };
        PopupScreen.Of(window, this);
    }

    public Column QuestsParent { get; } = new() { Spacing = 20, Grow = 1 };

    public BonusBox Bonus { get; } = new();

    /// <summary>Tells when the next quests come.</summary>
    public Tag DisplayTimer { get; } = new("clock");

    /// <summary>Holds what only players see who know the house.</summary>
    public Control TimerContainer { get; }

    private IEnumerable<QuestContainer> Rows => QuestsParent.Children.OfType<QuestContainer>();

    public override void Open()
    {
        Setup();
        base.Open();
    }

    /// <summary>A reward has been seen, and more may have been done meanwhile.</summary>
    public override void ReOpen()
    {
        base.ReOpen();
        Refresh();
    }

    public override void Close()
    {
        base.Close();
        if (!TutorialManager.Triggered(TutorialKeys.ShowTaskList))
            return;
        TutorialManager.Finish(TutorialKeys.ShowTaskList);
        TutorialManager.Trigger(TutorialKeys.TutorialEnded);
    }

    /// <summary>Offers other quests before their time.</summary>
    public static void OnQuestsReload() => ReloadPanel.Open(new(ReloadCost, ReloadBreak, "QuestsReloadBreak", QuestRenewal.Reload)
    {
        LeadsToMoney = true,
        LossKey = "Quest_ReloadLoss",
        Next = static () => QuestRenewal.Next,
    });

    /// <summary>The day may also end while something covers the list.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        QuestRenewal.Renewed.Add(Setup);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        QuestRenewal.Renewed.Remove(Setup);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        QuestClaims.Claimed.Add(OnClaimed);
        QuestManager.OnQuestProgressed.Add(OnProgressed);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        QuestClaims.Claimed.Remove(OnClaimed);
        QuestManager.OnQuestProgressed.Remove(OnProgressed);
    }

    /// <summary>Puts the day's quests up, those of the tutorial first.</summary>
    private void Setup()
    {
        foreach (var old in Rows.ToArray())
            old.DestroyNow();
        var quests = QuestManager.GetActiveQuests().Select(static active => QuestDatabase.GetQuestById(active.QuestId)!);
        foreach (var (place, quest) in quests.OrderByDescending(static quest => quest.Type == QuestType.Tutorial).Index())
        {
            var row = new QuestContainer(quest, place) { Scale = new Vector2(0.8f), Opacity = 0 };
            row.ScaleTo(1, ArrivalSeconds).Ease(Ease.OutBack).After(place * FromRowToRow);
            row.FadeTo(1, ArrivalSeconds / 2).After(place * FromRowToRow);
            QuestsParent.Add(row);
        }
        TimerContainer.Active = TutorialManager.Finished(TutorialKeys.TutorialEnded);
        if (TimerContainer.Active)
            DisplayTimer.Get<Countdown>()!.Restart(QuestRenewal.Next);
        Bonus.Refresh();
    }

    private void Refresh()
    {
        foreach (var row in Rows)
            row.Refresh();
        Bonus.Refresh();
    }

    private void OnProgressed(Quest quest) => Refresh();

    private void OnClaimed(Quest quest) => Bonus.Hop();

    /// <summary>In the last hour the time speaks for itself.</summary>
    private static string Tell(TimeSpan left)
    {
        var time = MarivelGameManager.GetRemainingTimeForSpan(left);
        return left.TotalHours > 1 ? L("QuestPopup_NewTasks", time) : time;
    }

    private sealed class Variables() : SaveFamily(static () => [new("Dates", "QuestsReloadBreak", PersistentTypeData.TypeData.DateTime)]);
}

internal sealed class QuestsWindow() : NamedPopup(nameof(QuestsPopup), static () => new QuestsPopup().Owner);

internal sealed class QuestsEntry() : MenuEntry("quests", "Hud_Quests", nameof(QuestsPopup), atHome: 30);
