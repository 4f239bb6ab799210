namespace Marivel.Core;

/// <summary>What the parts of the game have to offer each other. Each adds its own with <c>extension(MarivelGameManager)</c>.</summary>
public static class MarivelGameManager;
