using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>One of the day's quests in the list: how far it is, what it pays, and the button that claims it or shows the way.</summary>
internal sealed class QuestContainer : Panel
{
    private const float High = 192, ActionWide = 164, BarWide = 376, ConfettiZoom = 60;

    private static readonly SKColor[] tints = [Palette.Leaf, Palette.Violet, Palette.Blush, Palette.Sky];

    private readonly QuestData quest;
    private readonly Bar progress = new(Palette.Azure, 44) { Width = BarWide, Place = Place.Left() };
    private readonly Bar full = new(Palette.Leaf, 44) { Width = BarWide, Place = Place.Left() };
    private readonly PushButton rewardButton;
    private readonly PushButton hintButton;
    private readonly Control reward;
    private readonly Diorama confetti = RevealStage.Thrown();

    /// <param name="place">Among the others, which differ in colour.</param>
    public QuestContainer(QuestData quest, int place)
        : base(quest.QuestId.Name)
    {
        this.quest = quest;
        Skin = Plates.Card;
        Height = High;
        Padding = (16, 16, 24, 22);
        reward = QuestLook.Reward(quest, 44);
        reward.Width = 176;
        rewardButton = Button("Quest_Claim", null, ClaimReward);
        // What the tutorial asks for is where to go next.
        var isLesson = quest.Type == QuestType.Tutorial;
        hintButton = Button("Quest_Go", isLesson ? Look.Interface.Style.Main : Look.Interface.Style.Plain, TriggerHint);
        Add(new Row
        {
            Spacing = 28,
            Items = Align.Middle,
            Children =
            {
                QuestLook.Picture(quest, isLesson ? Palette.Sunny : tints[place % tints.Length], High - 38),
                new Column
                {
                    Grow = 1,
                    Spacing = 10,
                    Children = { new Label(style: Letters.Heading(36)) { Key = quest.Title }, new Stack { Height = 44, Children = { progress, full } } },
                },
                reward,
                new Stack { Width = ActionWide, Height = 96, Children = { hintButton, rewardButton, CompleteOverlay } },
            },
        });
        confetti.Place = Place.Right();
        confetti.Width = ActionWide;
        confetti.Height = ActionWide;
        confetti.Zoom = ConfettiZoom;
        Add(confetti);
        Refresh();
    }

    /// <summary>The seal on a quest that was claimed.</summary>
    public Icon CompleteOverlay { get; } = new("accept", 104) { Floats = true, Place = Place.Middle(), Active = false };

    public new void Refresh()
    {
        var (done, isRedeemed) = (QuestLook.Progress(quest), QuestManager.GetActiveQuest(quest.QuestId) is not { IsRedeemed: false });
        var isComplete = isRedeemed || done >= quest.Goal;
        progress.Active = !isComplete;
        full.Active = isComplete;
        progress.Value = (float)done / quest.Goal;
        full.Value = 1;
        progress.Label.Text = full.Label.Text = $"{done} / {quest.Goal}";
        rewardButton.Active = isComplete && !isRedeemed;
        hintButton.Active = !isComplete && quest.Hint != QuestHint.None;
        CompleteOverlay.Active = isRedeemed;
    }

    /// <summary>The seal comes down like a stamp.</summary>
    public void ClaimReward()
    {
        if (!QuestClaims.Claim(quest, reward.WorldPosition))
            return;
        Refresh();
        CompleteOverlay.Scale = new Vector2(2.2f);
        CompleteOverlay.ScaleTo(1, 0.25f).Ease(Ease.InQuad).Then(() => this.Punch(new Vector2(0.02f), 0.3f));
        confetti.Get<ParticleGroup>()!.Play();
    }

    public void TriggerHint() => QuestLook.HintAsked.Raise(quest.Hint);

    private static PushButton Button(string key, Style? look, Action click) =>
        new(key, look, size: 38) { Place = Place.Fill, OnClick = click };
}
