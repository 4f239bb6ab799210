namespace Marivel.Game.Dialogue;

/// <summary>What somebody wears who never changes.</summary>
public sealed record ActorDressData(IReadOnlyList<string> VisualConfigNames);
