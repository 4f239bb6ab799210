namespace Marivel.Game.Items;

/// <summary>Where the player stands between the first level and the last.</summary>
public static class LevelRange
{
    extension(MarivelGameManager)
    {
        /// <summary>As far as there is furniture to unlock and experience to earn.</summary>
        public static int PlayerLevelCap => LevelCap.Of(
            [.. WispItemsDatabase.GetUnlockedSets(int.MaxValue).Select(static set => set.PlayerLevelRequired)],
            [.. MarivelGameManager.BalanceManager.LevelInfo.OrderBy(static row => row.Key).Select(static row => (int?)row.Value?.ExperienceLvlUp)]);

        /// <summary>How full the level's meter is, 0 to 1; it never looks full before the next level is there.</summary>
        public static float PlayerLevelProgress =>
            LevelProgression.PlayerLevel < MarivelGameManager.PlayerLevelCap ? 0.9f * LevelProgression.CurrentLevelProgress : 1;
    }
}
