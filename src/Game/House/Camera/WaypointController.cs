namespace Marivel.Game.House;

/// <summary>A mark on the way of something that runs to and fro.</summary>
public sealed class WaypointController : Component
{
    /// <summary>Its place on the way.</summary>
    public int Stop { get; init; }

    /// <summary>Switched on when the runner passes on its way out.</summary>
    public SceneObject? GoingObjectToTurnOn { get; init; }

    public SceneObject? ComingBackObjectToTurnOn { get; init; }
}
