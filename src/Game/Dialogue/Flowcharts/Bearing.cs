using Marivel.Look.People;

namespace Marivel.Game.Dialogue;

/// <summary>How somebody is seen beside what they say, for great moments.</summary>
/// <param name="Who">The character's name.</param>
public sealed record Bearing(string Who, PoseSet Pose);
