namespace Marivel.Game.People;

/// <summary>What somebody wears who never changes.</summary>
public sealed record ActorDressData(IReadOnlyList<string> VisualConfigNames);
