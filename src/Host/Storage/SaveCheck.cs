namespace Marivel.Host;

/// <summary>Lets the preferences judge the one text among them that must never be lost: the player's save.</summary>
/// <param name="Key">Where it lies.</param>
/// <param name="Count">How many values it holds, or null if any part of it can't be read.</param>
/// <param name="Rescue">Joins all that is still whole in a newer and an older text.</param>
public sealed record SaveCheck(string Key, Func<string, int?> Count, Func<string, string, string> Rescue);
