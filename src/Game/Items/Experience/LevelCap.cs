namespace Marivel.Game.Items;

/// <summary>How high the player can rise: as far as there is furniture to unlock and experience to earn.</summary>
internal static class LevelCap
{
    /// <param name="setLevels">The levels that ask for furniture sets, of those that are ready.</param>
    /// <param name="levelUpExperience">What each level from 1 asks for; null where its entry is empty.</param>
    public static int Of(IReadOnlyCollection<int> setLevels, IReadOnlyList<int?> levelUpExperience)
    {
        var cap = setLevels.DefaultIfEmpty(1).Max();
        if (levelUpExperience.Count < cap)
            return levelUpExperience.Count;
        if (levelUpExperience[cap - 1] is null)
            Log.Error($"No LevelInfo of this Level {cap}");
        while (cap > 1 && levelUpExperience[cap - 1] == 0)
            cap--;
        return cap;
    }
}
