using Marivel.Core.Tweening;

namespace Marivel.Game.House;

/// <summary>How a story's scene is seen: from where, how much of it, and how far the player may look around.</summary>
/// <param name="Position">Where the camera begins.</param>
/// <param name="Distance">From the camera to the plane on which the scene is measured.</param>
/// <param name="FOV">The angle from the lower to the upper edge of the view, in degrees.</param>
/// <param name="FrontMoveBounds">What of that plane may be seen; left, lower, right and upper edge.</param>
public sealed record CameraSettings(Vector2 Position, float Distance, float FOV, SKRect FrontMoveBounds)
{
    public enum DragAxis
    {
        Horizontal = 0,
        Vertical = 1,
        All = 2,
    }

    /// <summary>How long it takes to look at somebody, and to look away again.</summary>
    public float FocusTime { get; init; } = 1;

    public EasingCurves.List FocusTimeEaseModifier { get; init; }

    public DragAxis DraggableAxis { get; init; }

    public bool HasSetBounds => FrontMoveBounds is { Width: not 0, Height: not 0 };

    /// <summary>Half the height that is seen with this angle.</summary>
    public float SizeAt(float fov) => MathF.Tan(fov * MathF.PI / 360) * Distance;

    /// <summary>Where the camera may be without showing more than it should.</summary>
    public SKRect GetBoundsForCamera(Camera camera)
    {
        var half = new Vector2(camera.Size * Screen.Size.X / Screen.Size.Y, camera.Size);
        return new SKRect(FrontMoveBounds.Left + half.X, FrontMoveBounds.Top + half.Y, FrontMoveBounds.Right - half.X, FrontMoveBounds.Bottom - half.Y);
    }

    /// <summary>In bounds that are too small for the view it stays in their middle.</summary>
    public static Vector2 GetClampedPosition(Vector2 place, SKRect bounds) => new(Within(place.X, bounds.Left, bounds.Right), Within(place.Y, bounds.Top, bounds.Bottom));

    private static float Within(float value, float min, float max) => min > max ? (min + max) / 2 : Math.Clamp(value, min, max);
}
