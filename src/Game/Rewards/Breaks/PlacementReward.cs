namespace Marivel.Game.Rewards;

/// <summary>What the ad network says about a video that was played.</summary>
public sealed record PlacementReward(string PlacementName, string Type, double Amount);
