namespace Marivel.Game.Debug;

/// <summary>A class of cheats, listed in this order.</summary>
public sealed record CheatDefinition(string GUID, string Name, string Description, params IReadOnlyList<CheatMethod> Methods);

/// <summary>One cheat. Its name and parameters are those of what it calls.</summary>
/// <param name="IsInternal">Brought by the framework, not by the game.</param>
public sealed record CheatMethod(string GUID, string Description, Delegate Call, bool IsInternal = false)
{
    public string Name => Call.Method.Name;
}
