using System.Text.Json.Serialization;

namespace Marivel.Game.Rewards;

/// <summary>What the server says to a code.</summary>
/// <param name="Reply">For the player.</param>
/// <param name="Game">The one that the code belongs to.</param>
/// <param name="Bundles">Null if the code brings nothing.</param>
public sealed record RewardResponse(string? Reply, string? Game, IReadOnlyList<RewardResponseData>? Bundles);

/// <summary>One of the things that a code brings.</summary>
public sealed record RewardResponseData([property: JsonPropertyName("reward_type")] string? RewardType, int Quantity);
