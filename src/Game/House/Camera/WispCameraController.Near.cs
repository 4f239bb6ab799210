namespace Marivel.Game.House;

/// <summary>Goes near what a window speaks of, and back to what the player saw.</summary>
public sealed partial class WispCameraController
{
    private const float NearWidth = 10.4f, ApproachSeconds = 0.6f;

    /// <summary>What was seen before; null unless it is near something.</summary>
    private (Vector2 Place, float Size)? left;

    /// <summary>Goes there without a jump, wherever the player has just been going.</summary>
    /// <param name="size">Half the height of the view.</param>
    public void Approach(Vector2 place, float size)
    {
        GoTo(place, ApproachSeconds);
        Eye.ZoomTo(size, ApproachSeconds);
    }

    private void Approach(Surroundings around)
    {
        if (around.Near is { } place)
        {
            var before = left ?? (Eye.Position, Eye.Size);
            Approach(place, Math.Min(before.Size, NearWidth / 2 * Screen.Size.Y / Screen.Size.X));
            left = before;
        }
        else if (left is { } before)
        {
            Approach(before.Place, before.Size);
        }
    }
}
