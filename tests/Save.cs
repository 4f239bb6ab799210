namespace Marivel.Tests;

/// <summary>All that a play left behind, for others to go on from.</summary>
public sealed record Save(Preferences Preferences, IReadOnlyDictionary<string, byte[]> Files);
