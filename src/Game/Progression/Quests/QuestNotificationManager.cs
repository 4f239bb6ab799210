using Marivel.Game.Narrative;
using Marivel.Game.Online;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>The notice below the level that tells how a quest comes on, and lets it be claimed on the spot. What is done in a window it tells afterwards.</summary>
public sealed class QuestNotificationManager : Component
{
    /// <summary>A new level has its turn first.</summary>
    private const float Quiet = 1.2f;

    private const float SlideSeconds = 0.35f, SealSeconds = 0.9f, Wide = 500, High = 116;

    private static readonly Vector2 hidden = new(-Wide - 80, 0);

    /// <summary>What has not been told yet, each quest once.</summary>
    private readonly List<Quest> news = [];

    private QuestData? shown;
    private float quiet;
    private Delay? leaving;

    private QuestNotificationManager()
    {
        NotificationContainer = new Button("QuestNotice")
        {
            Skin = Plates.Card,
            Width = Wide,
            Height = High,
            Padding = (14, 12, 20, 18),
            Place = Place.TopLeft(40, 160),
            Position = hidden,
            IsForPointers = true,
            Children = { Content },
            OnClick = NotificationClick,
        };
        new Canvas("Notice") { Order = 1, Children = { NotificationContainer } }.Add(this);
    }

    /// <summary>The part that claims, for tutorials to point at.</summary>
    public static Control? ClaimQuestButton => Instance?.ClaimButton;

    /// <summary>Seconds for which progress is shown.</summary>
    public float AutoDismissTimer { get; init; } = 5;

    public Button NotificationContainer { get; }

    public Stack Content { get; } = new() { Place = Place.Fill };

    private static QuestNotificationManager? Instance => One.Of<QuestNotificationManager>();

    private PushButton? ClaimButton { get; set; }

    private bool IsComplete => shown is { } quest && QuestManager.IsActiveQuestComplete(quest.QuestId);

    /// <summary>Hides the notice as long as somebody wants the view for themselves, such as the camera.</summary>
    public static void ToggleNotification(bool on) => Instance?.NotificationContainer.Active = on;

    /// <summary>Takes the notice away, with all that it still had to tell.</summary>
    public static void ForceDismiss()
    {
        Instance?.news.Clear();
        Instance?.Dismiss();
    }

    /// <summary>Shows how far a quest is, for the tutorial.</summary>
    public static void ShowTutorialNotification(Quest quest)
    {
        if (!QuestManager.IsActiveQuestComplete(quest))
            Instance?.Tell(quest);
    }

    public static Canvas Make() => (Canvas)new QuestNotificationManager().Owner;

    public void Dismiss()
    {
        leaving?.Cancel();
        if (shown is null)
            return;
        shown = null;
        ClaimButton = null;
        quiet = 0;
        Slide(hidden).Ease(Ease.InQuad);
    }

    /// <summary>Claims what is complete, and leads to where the tutorial's quests are done.</summary>
    public void NotificationClick()
    {
        if (shown is not { } quest)
            return;
        if (IsComplete)
        {
            // The last step may have been done since the notice was drawn.
            if (ClaimButton is null)
                Fill(quest);
            Claim(quest);
        }
        else if (quest.Type == QuestType.Tutorial)
            QuestLook.HintAsked.Raise(quest.Hint);
        else
            Dismiss();
    }

    protected override void OnEnable()
    {
        QuestManager.OnQuestProgressed.Add(Tell);
        QuestManager.OnQuestComplete.Add(Tell);
        QuestRenewal.Renewed.Add(ForceDismiss);
        PopupNavigationController.OnAnyPopupOpened.Add(Dismiss);
    }

    protected override void OnDisable()
    {
        QuestManager.OnQuestProgressed.Remove(Tell);
        QuestManager.OnQuestComplete.Remove(Tell);
        QuestRenewal.Renewed.Remove(ForceDismiss);
        PopupNavigationController.OnAnyPopupOpened.Remove(Dismiss);
    }

    protected override void OnFrame()
    {
        // Nothing hangs before those who play a scene.
        ToggleNotification(Zell.PopUp.Around.Bars != Bars.None);
        if (news.Count == 0)
            return;
        quiet = Zell.PopUp.IsInTheWay ? 0 : quiet + Time.Delta;
        if (quiet < Quiet || !TutorialManager.Finished(TutorialKeys.TutorialEnded))
            return;
        var quest = news[0];
        // One after the other; what is complete stays until it was claimed.
        if (shown is { QuestId: var other } && other != quest)
            return;
        if (ITutorialHand.Current is { IsTutorialStepRunning: true } && QuestManager.IsActiveQuestComplete(quest))
            return;
        news.RemoveAt(0);
        quiet = 0;
        if (QuestManager.GetActiveQuest(quest) is { IsRedeemed: false })
            Show(QuestDatabase.GetQuestById(quest)!);
    }

    /// <summary>The last state of each quest is enough.</summary>
    private void Tell(Quest quest)
    {
        if (!news.Contains(quest))
            news.Add(quest);
    }

    private void Show(QuestData quest)
    {
        leaving?.Cancel();
        if (shown?.QuestId != quest.QuestId)
            NotificationContainer.Position = hidden;
        shown = quest;
        Fill(quest);
        Slide(Vector2.Zero).Ease(Ease.OutBack);
        if (IsComplete)
            Zell.AudioManager.PlaySoundOneShotByName("Notification");
        if (!IsComplete && quest.Type != QuestType.Tutorial)
            DismissIn(AutoDismissTimer);
    }

    private void Fill(QuestData quest)
    {
        Content.Clear();
        var done = QuestLook.Progress(quest);
        var row = new Row { Place = Place.Fill, Spacing = 16, Items = Align.Middle, Children = { QuestLook.Picture(quest, IsComplete ? Palette.Sunny : Palette.Leaf, High - 30) } };
        var words = new Label(style: Letters.Heading(30)) { Key = quest.Title, OneLine = !IsComplete };
        if (IsComplete)
        {
            words.Grow = 1;
            row.Add(words);
            row.Add(ClaimButton = new PushButton("Quest_Claim", size: 32) { Name = "ClaimNotice", Height = 76, MinWidth = 128, OnClick = NotificationClick });
        }
        else
        {
            var bar = new Bar(Palette.Leaf, 34) { Grow = 1, Value = (float)done / quest.Goal, Label = { Text = $"{done} / {quest.Goal}" } };
            var reward = quest.HintIcon is { } hint ? new Icon(hint, 40) : QuestLook.Reward(quest, 26);
            row.Add(new Column { Grow = 1, Spacing = 6, Children = { words, new Row { Spacing = 16, Items = Align.Middle, Height = 40, Children = { bar, reward } } } });
        }
        Content.Add(row);
    }

    private void Claim(QuestData quest)
    {
        var from = ClaimButton!.WorldPosition;
        var seal = new Icon("accept", 84) { Floats = true, Place = Place.Right(20), Scale = new Vector2(2.2f) };
        // It keeps its room, or the words would grow below the seal.
        ClaimButton.Opacity = 0;
        ClaimButton.Interactable = false;
        Content.Add(seal);
        seal.ScaleTo(1, 0.25f).Ease(Ease.InQuad);
        DismissIn(SealSeconds);
        QuestClaims.Claim(quest, from);
        // Other buttons at home only lead somewhere.
        CloudLink.IsPlayed = true;
    }

    /// <summary>What was planned before would take the next notice away.</summary>
    private void DismissIn(float seconds)
    {
        leaving?.Cancel();
        leaving = After(seconds, Dismiss);
    }

    private Tween Slide(Vector2 to)
    {
        var from = NotificationContainer.Position;
        return Owner.Count(0, 1, SlideSeconds, part => NotificationContainer.Position = Vector2.Lerp(from, to, part));
    }
}

internal sealed class QuestNoticePart() : ScenePart(QuestNotificationManager.Make);
