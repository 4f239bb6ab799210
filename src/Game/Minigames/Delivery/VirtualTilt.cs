namespace Marivel.Game.Minigames;

/// <summary>A device that is tilted in the hands, for players who have keys and a mouse. It follows them a little later and levels out by itself.</summary>
internal sealed class VirtualTilt
{
    /// <summary>In g, to either side.</summary>
    public const float Most = 0.5f;

    private const float Quickest = 2.5f, WayOfFullDrag = 300;

    /// <summary>To the right above 0.</summary>
    public float Value { get; private set; }

    /// <summary>What a drag of that many units on the screen asks for.</summary>
    public static float OfDrag(float way) => Math.Clamp(way / WayOfFullDrag, -1, 1) * Most;

    public void Follow(float hand, float seconds) => Value += Math.Clamp(hand - Value, -Quickest * seconds, Quickest * seconds);
}
