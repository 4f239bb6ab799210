using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>The player's level with the way to the next one, and a dot for news.</summary>
public sealed class TaskListPin : Component
{
    private const float FillSeconds = 1;
    private Tween? filling;

    public Label? CurrentLevel { get; init; }

    public Bar? LevelMeter { get; init; }

    public Control? NotificationIcon { get; init; }

    public void ShowAlert(bool show)
    {
        if (NotificationIcon is not { } icon)
            return;
        icon.Active = show;
        if (show)
            icon.Punch();
    }

    protected override void OnCreate()
    {
        if (LevelMeter is not null)
            Owner.Add(new Follow<(int, int)>(static () => (LevelProgression.PlayerLevel, LevelProgression.PlayerExperience), _ => Run()) { Appear = _ => Show() });
    }

    private void Show()
    {
        filling?.Stop();
        CurrentLevel?.Text = $"{LevelProgression.PlayerLevel}";
        LevelMeter?.Label.Text = Steps();
        LevelMeter?.Value = MarivelGameManager.PlayerLevelProgress;
    }

    /// <summary>Only a full meter leads to the next level.</summary>
    private void Run()
    {
        if (CurrentLevel?.Text == $"{LevelProgression.PlayerLevel}")
        {
            LevelMeter?.Label.Text = Steps();
            Fill(MarivelGameManager.PlayerLevelProgress);
            return;
        }
        Fill(1).Then(() =>
        {
            Owner.Punch(0.2f, FillSeconds);
            Show();
        });
    }

    /// <summary>How much of the level's experience is there; nothing at the last level.</summary>
    private static string Steps()
    {
        var level = LevelProgression.PlayerLevel;
        var begin = LevelProgression.ExperiencePerLevel(level - 1);
        return level < MarivelGameManager.PlayerLevelCap ? $"{LevelProgression.PlayerExperience - begin} / {LevelProgression.TargetExperience - begin}" : "";
    }

    private Tween Fill(float goal)
    {
        filling?.Stop();
        return filling = Owner.Count(LevelMeter?.Value ?? 0, goal, FillSeconds, value => LevelMeter?.Value = value).Ease(Ease.Linear);
    }
}
