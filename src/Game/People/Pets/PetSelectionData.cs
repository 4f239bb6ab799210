namespace Marivel.Game.People;

/// <summary>A pet that is offered but not the player's yet.</summary>
public readonly record struct PetSelectionData(PetType PetType, string VisualConfig, string PetName);
