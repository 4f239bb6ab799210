namespace Marivel.Game.People;

/// <summary>How far the friendship with the stray in the street has come.</summary>
/// <param name="RefreshTime">From when it is there.</param>
/// <param name="GoalInteractions">Meals until it moves in.</param>
/// <param name="CurrentInteractions">Meals so far.</param>
public sealed record RandomPetStatusData(DateTime RefreshTime, int GoalInteractions, int CurrentInteractions, PetType PetType);
