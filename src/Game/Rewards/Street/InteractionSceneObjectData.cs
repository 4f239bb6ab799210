namespace Marivel.Game.Rewards;

/// <summary>What has become of the bits of one thing on the lawn.</summary>
/// <param name="IndividualsLeft">Not used up since they were renewed.</param>
/// <param name="DateTicks">When the record was begun.</param>
/// <param name="LastRefreshDate">When they were renewed.</param>
internal sealed record InteractionSceneObjectData(int IndividualsLeft, long DateTicks, IReadOnlyList<InteractionIndividual> Individuals, DateTime LastRefreshDate);

/// <param name="State">1 if it can be clicked, 0 if it is hidden or used up.</param>
internal sealed record InteractionIndividual(int State, bool RewardGiven = false);
