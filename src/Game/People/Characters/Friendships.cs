namespace Marivel.Game.People;

/// <summary>Whom the player has met.</summary>
public static class Friendships
{
    public static bool HasMetAnyone =>
        SaveManager.SaveScritableFile.Collections.GetCollection("Friendship")?.GetListVariables().Any(static met => met.GetValue<int>() > 0) ?? false;
}
