namespace Marivel.Core;

/// <summary>The version that players see.</summary>
public static class GameVersion
{
    public static string Text => Assets.LoadText("GameVersion.txt")?.Trim() ?? "";
}
