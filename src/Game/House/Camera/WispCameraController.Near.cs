namespace Marivel.Game.House;

/// <summary>Goes near what a window speaks of, and back to what the player saw.</summary>
public sealed partial class WispCameraController
{
    private const float NearWidth = 10.4f, ApproachSeconds = 0.6f;

    /// <summary>What was seen before; null unless it is near something.</summary>
    private (Vector2 Place, float Size)? left;

    private (Vector2 Place, float Size) goal;
    private Tween? way;

    /// <summary>What is seen now, or as soon as the view has come to where it is going: nothing that it only passes is worth going back to.</summary>
    public (Vector2 Place, float Size) Goal => way is { IsOver: false } ? goal : (Eye.Position, Eye.Size);

    /// <summary>Goes to a place, and nearer or further away on the way there.</summary>
    public void Approach(Vector2 place, float size)
    {
        GoTo(place, ApproachSeconds);
        goal.Size = size;
        Eye.ZoomTo(size, ApproachSeconds);
    }

    private void Approach(Surroundings around)
    {
        if (around.Near is { } place)
        {
            var before = left ?? Goal;
            Approach(place, Math.Min(before.Size, NearWidth / 2 * Screen.Size.Y / Screen.Size.X));
            left = before;
        }
        else if (left is { } before)
        {
            Approach(before.Place, before.Size);
        }
    }
}
