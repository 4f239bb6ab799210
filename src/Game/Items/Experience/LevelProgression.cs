using Marivel.Game.Narrative;

namespace Marivel.Game.Items;

/// <summary>The player's level, and the one way to gain experience.</summary>
public static class LevelProgression
{
    private static readonly PersistentVariable<int> playerLevel = PersistentVariable.Of("User", "PlayerLevel", 0);
    private static readonly PersistentVariable<int> countedLevel = PersistentVariable.Of("System", "Level", 0);
    private static readonly PersistentVariable<int> playerExperience = PersistentVariable.Of("User", "PlayerExperience", 0);
    private static readonly PersistentVariable<float> multiplier = PersistentVariable.Of("User", "ExperienceMultiplier", 1f);
    private static readonly PerRun<Signal<int>> onLevelUp = new(() => new Signal<int>());
    private static readonly PerRun<Signal<int>> onExperienceUp = new(() => new Signal<int>());

    /// <summary>Raised once with the new level, however many levels were gained.</summary>
    public static Signal<int> OnLevelUp => onLevelUp.Value;

    /// <summary>Raised with what was granted, before the multiplier, when it made no new level.</summary>
    public static Signal<int> OnExperienceUp => onExperienceUp.Value;

    /// <summary>Always one that the table knows, whatever a save says.</summary>
    public static int PlayerLevel
    {
        get => Math.Clamp(playerLevel.Value, 1, MarivelGameManager.BalanceManager.LevelInfo.Count);
        set
        {
            playerLevel.Value = value;
            countedLevel.Value = value;
        }
    }

    /// <summary>All of it since the first day.</summary>
    public static int PlayerExperience
    {
        get => playerExperience.Value;
        set => playerExperience.Value = value;
    }

    /// <summary>Only testers change it.</summary>
    public static float XPMultiplier
    {
        get => multiplier.Value;
        set => multiplier.Value = value;
    }

    /// <summary>The experience at which the player's level ends.</summary>
    public static int TargetExperience => ExperiencePerLevel(PlayerLevel);

    /// <summary>The part of the level that is done.</summary>
    public static float CurrentLevelProgress
    {
        get
        {
            var begin = ExperiencePerLevel(PlayerLevel - 1);
            return (float)(PlayerExperience - begin) / (TargetExperience - begin);
        }
    }

    /// <summary>The experience at which a level ends.</summary>
    public static int ExperiencePerLevel(int level) => level <= 0 ? 0 : MarivelGameManager.BalanceManager.LevelInfo[level].ExperienceLvlUp;

    /// <summary>Before the tutorial has ended, a grant that would make a new level is lost whole.</summary>
    public static void AddExperience(int amount)
    {
        var cap = MarivelGameManager.PlayerLevelCap;
        if (PlayerLevel >= cap)
            return;
        if (!TutorialManager.Finished(TutorialKeys.TutorialEnded) && PlayerExperience + amount >= TargetExperience)
            return;
        var begin = Math.Max(PlayerExperience, ExperiencePerLevel(PlayerLevel - 1));
        PlayerExperience = (int)Math.Clamp(begin + (double)MathF.Ceiling(XPMultiplier * amount), 0, ExperiencePerLevel(cap));
        if (PlayerExperience < TargetExperience)
            OnExperienceUp.Raise(amount);
        else
            LevelUp(cap);
    }

    /// <summary>A new piece brings experience. It belongs to the moment in which the piece is given: whoever reveals it later counts it before.</summary>
    public static void CountAsNew(this WispItemData piece)
    {
        piece.IsNew = true;
        AddExperience(piece.Row.Experience);
    }

    /// <summary>For what begins anew, and will bring it again.</summary>
    internal static void TakeBack(int amount) => PlayerExperience = Math.Max(PlayerExperience - amount, 0);

    /// <summary>Puts the player right before the level, so that it is reached in the ordinary way; on the first day, at once.</summary>
    public static void Reach(int level)
    {
        PlayerLevel = level - 1;
        PlayerExperience = ExperiencePerLevel(level - 1) - 1;
        AddExperience(10);
        if (PlayerLevel >= level)
            return;
        PlayerLevel = level;
        PlayerExperience = ExperiencePerLevel(level - 1);
    }

    private static void LevelUp(int cap)
    {
        do
        {
            PlayerLevel++;
            CheckForAttributionLevelEvent();
            Log.Info($"<color=cyan>LevelUp! {PlayerLevel} </color>");
        }
        while (PlayerExperience >= TargetExperience && PlayerLevel < cap);
        OnLevelUp.Raise(PlayerLevel);
        Attribution.Track(AttributionKeys.Level_Android, ("Level", $"{PlayerLevel}"));
    }

    private static void CheckForAttributionLevelEvent()
    {
        var token = PlayerLevel switch
        {
            2 => AttributionKeys.Reach_Level_2_Android,
            4 => AttributionKeys.Reach_Level_4_Android,
            8 => AttributionKeys.Reach_Level_8_Android,
            _ => null,
        };
        if (token is not null)
            Attribution.Track(token);
    }
}
