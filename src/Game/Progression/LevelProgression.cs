namespace Marivel.Game.Progression;

/// <summary>The player's level.</summary>
public static class LevelProgression
{
    private static readonly PersistentVariable<int> playerLevel = PersistentVariable.Of("User", "PlayerLevel", 0);

    public static int PlayerLevel
    {
        get => playerLevel.Value;
        set => playerLevel.Value = value;
    }
}
