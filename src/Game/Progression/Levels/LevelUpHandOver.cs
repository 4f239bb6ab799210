using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>Celebrates a new level as soon as nothing else has the player's attention.</summary>
internal sealed class LevelUpHandOver : Component
{
    /// <summary>How long nothing may have been in the way.</summary>
    private const float Quiet = 1;

    private bool isDue;

    protected override void OnEnable() => LevelProgression.OnLevelUp.Add(Await);

    /// <summary>The last game may have been left before its turn came.</summary>
    protected override void OnFirstFrame()
    {
        if (LevelUpRewardsManager.AreRewardsMissing)
            Await(LevelProgression.PlayerLevel);
    }

    protected override void OnDisable() => LevelProgression.OnLevelUp.Remove(Await);

    /// <summary>Of several that come meanwhile the last one is celebrated.</summary>
    private void Await(int level)
    {
        if (isDue)
            return;
        isDue = true;
        Announcements.WhenFree(Quiet, ShowLevelUpBFD);
    }

    private void ShowLevelUpBFD()
    {
        isDue = false;
        LevelUpRewardsManager.GetRewards();
        MarivelGameManager.LevelUpRewards?.UpdateButton();
        MVAnalytics.Send("Level_Up", new Dictionary<string, object>
        {
            ["Player_Level"] = LevelProgression.PlayerLevel,
            ["Decoration_Owned"] = UserInventoryController.GetInventoryCount(),
            ["Total_Days_Played"] = MarivelGameManager.TotalDaysPlayed,
            ["Days_Since_Start"] = MarivelGameManager.DaysSinceGameStart,
        });
        Announcements.NoteWindow();
        Zell.PopUp.Open<LevelUpBFD>(nameof(LevelUpBFD), prepare: static window => window.IsNews = true);
    }
}

internal sealed class LevelUpPart() : ScenePart(static () => new SceneObject("Levels").With(new LevelUpHandOver()));
