namespace Marivel.Game.Narrative;

/// <summary>Handed to the next run: the first day is over as soon as there is a couple.</summary>
public sealed record SkipsFirstDay;
