using Marivel.Look.Rig;

namespace Marivel.Game.Dialogue;

/// <summary>How a look dresses one layer of a body.</summary>
/// <param name="TargetName">The layer's name.</param>
/// <param name="Sprite">What is painted there, seen from the front; null for looks that only colour the layer.</param>
public sealed record VisualConfigurationChunkData(string TargetName, SKColor Color, Cutout? Sprite);
