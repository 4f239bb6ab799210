using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>The box for clearing all quests of a day. It sleeps until the last one is claimed.</summary>
public sealed class BonusBox : Column
{
    private const float HopSeconds = 0.45f, HopHeight = 46, RestBetweenHops = 2.2f;

    private readonly Thing box = new() { Place = Place.Fill, Margin = (28, 28, 28, 28), BlocksTouches = false };
    private readonly Bar progress = new(Palette.Violet, 44);
    private readonly Label words = new(style: Letters.Note(28)) { TextAlign = Align.Middle };
    private readonly Icon redeemedOverlay = new("accept", 120) { Floats = true, Place = Place.Middle(), Active = false };
    private readonly PushButton rewardButton;
    private Tween? hopping;

    public BonusBox()
        : base("Bonus")
    {
        Width = 432;
        Spacing = 20;
        rewardButton = new PushButton("Quest_Claim", size: 48) { Name = "ClaimBonus", Height = 104, OnClick = Claim };
        Add(new Panel
        {
            Skin = Plates.Card,
            Grow = 1,
            Padding = (16, 16, 16, 26),
            Children =
            {
                new Column
                {
                    Spacing = 12,
                    Children =
                    {
                        new Well(Palette.Violet, new Stack { Place = Place.Fill, Children = { box, redeemedOverlay } }) { Grow = 1, Padding = 0 },
                        new Label(style: Letters.Heading(40)) { Key = "Quest_Bonus", TextAlign = Align.Middle },
                        words,
                        progress,
                    },
                },
            },
        });
        Add(rewardButton);
    }

    /// <summary>Joy for each quest that was claimed; the last one wakes it.</summary>
    public void Hop()
    {
        Refresh();
        Jump();
    }

    public void Refresh()
    {
        var quests = QuestManager.GetActiveQuests();
        var (done, isReady, isRedeemed) = (quests.Count(static quest => quest.IsRedeemed), QuestBonus.IsReady, QuestBonus.IsRedeemed);
        box.Picture = Pictures.Find(isRedeemed ? "honey-gift-open-0" : isReady ? "honey-gift-ready-0" : "honey-gift-closed-0");
        box.Opacity = isRedeemed ? 0.5f : 1;
        redeemedOverlay.Active = isRedeemed;
        words.Key = isRedeemed ? "Quest_BonusTaken" : isReady ? "Quest_BonusReady" : "Quest_BonusText";
        progress.Value = quests.Count == 0 ? 1 : (float)done / quests.Count;
        progress.Label.Text = $"{done} / {quests.Count}";
        rewardButton.Interactable = isReady;
        if (isReady && hopping is null or { IsOver: true })
            hopping = box.Count(0, RestBetweenHops, RestBetweenHops, Pose).Ease(Ease.Linear).Loop();
        else if (!isReady)
            Rest();
    }

    private void Claim()
    {
        if (!QuestBonus.Claim(box.WorldPosition))
            return;
        Zell.AudioManager.PlaySoundOneShotByName("Success");
        Refresh();
        redeemedOverlay.Scale = new Vector2(2.2f);
        redeemedOverlay.ScaleTo(1, 0.25f).Ease(Ease.InQuad);
    }

    private void Rest()
    {
        hopping?.Stop();
        hopping = null;
        box.Position = Vector2.Zero;
    }

    private void Jump()
    {
        if (hopping is null)
            box.Count(0, HopSeconds, HopSeconds, Pose).Ease(Ease.Linear);
    }

    private void Pose(float seconds) => box.Position = new Vector2(0, -HopHeight * MathF.Sin(MathF.PI * Math.Min(1, seconds / HopSeconds)));
}
