using Marivel.Game.Dialogue;

namespace Marivel.Game.Progression;

/// <summary>What the hand shows the player.</summary>
/// <param name="Targets">Any of them may be used; the hand points at the first.</param>
public sealed record Guidance(IReadOnlyList<SceneObject> Targets)
{
    /// <summary>Where the only target is to be dragged.</summary>
    public SceneObject? Onto { get; init; }

    /// <summary>False leaves the choice to the player.</summary>
    public bool HasHand { get; init; } = true;

    /// <summary>Goes with the next tap.</summary>
    public bool IsHint { get; init; }

    /// <summary>What stands beside it.</summary>
    public SaidLine? Line { get; init; }

    /// <summary>Whether the line was read just now, and so only comes back for those who hesitate.</summary>
    public bool WasRead { get; init; }
}
