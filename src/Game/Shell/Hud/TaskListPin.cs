using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>The player's level with the way to the next one, and a dot for news.</summary>
public sealed class TaskListPin : Component
{
    private const float FillSeconds = 1;

    public Label? CurrentLevel { get; init; }

    public Bar? LevelMeter { get; init; }

    public Control? NotificationIcon { get; init; }

    public void UpdateLevelDisplay()
    {
        CurrentLevel?.Text = $"{LevelProgression.PlayerLevel}";
        LevelMeter?.Label.Text = Steps();
        OnMeterFill(MarivelGameManager.PlayerLevelProgress);
    }

    public void ShowAlert(bool show)
    {
        if (NotificationIcon is not { } icon)
            return;
        icon.Active = show;
        if (show)
            icon.Punch();
    }

    protected override void OnEnable()
    {
        LevelProgression.OnLevelUp.Add(UpdateLevelInfo);
        LevelProgression.OnExperienceUp.Add(OnExperienceUp);
    }

    protected override void OnFirstFrame() => UpdateLevelDisplay();

    protected override void OnDisable()
    {
        LevelProgression.OnLevelUp.Remove(UpdateLevelInfo);
        LevelProgression.OnExperienceUp.Remove(OnExperienceUp);
    }

    private void UpdateLevelInfo(int level) => Fill(1).Then(() =>
    {
        Owner.Punch(0.2f, FillSeconds);
        UpdateLevelDisplay();
    });

    private void OnExperienceUp(int amount)
    {
        LevelMeter?.Label.Text = Steps();
        Fill(MarivelGameManager.PlayerLevelProgress);
    }

    /// <summary>How much of the level's experience is there; nothing at the last level.</summary>
    private static string Steps()
    {
        var level = LevelProgression.PlayerLevel;
        var begin = LevelProgression.ExperiencePerLevel(level - 1);
        return level < MarivelGameManager.PlayerLevelCap ? $"{LevelProgression.PlayerExperience - begin} / {LevelProgression.TargetExperience - begin}" : "";
    }

    private Tween Fill(float goal) => Owner.Count(LevelMeter?.Value ?? 0, goal, FillSeconds, OnMeterFill).Ease(Ease.Linear);

    private void OnMeterFill(float value)
    {
        LevelMeter?.Value = value;
    }
}
