namespace Marivel.Host;

/// <summary>Where a control lies in its parent: tied to a point of it, or stretched between two.</summary>
/// <remarks>
/// Points are parts of the parent, (0, 0) top left and (1, 1) bottom right. Distances are positive towards the inside.
/// In a right-to-left screen left and right trade places.
/// </remarks>
/// <param name="From">The anchor of the left and top side.</param>
/// <param name="To">The anchor of the right and bottom side; equal to <paramref name="From"/> in a direction that doesn't stretch.</param>
/// <param name="Pivot">The point of the control that lies on the anchor where it doesn't stretch.</param>
/// <param name="Offset">From the anchor, x right and y down.</param>
public sealed record Place(Vector2 From, Vector2 To, Vector2 Pivot, Vector2 Offset = default)
{
    /// <summary>As large as the parent, less its padding and the own margin.</summary>
    public static Place Fill { get; } = new(Vector2.Zero, Vector2.One, new(0.5f));

    public static Place TopLeft(float x = 0, float y = 0) => At(0, 0, x, y);

    public static Place Top(float y = 0) => At(0.5f, 0, 0, y);

    public static Place TopRight(float x = 0, float y = 0) => At(1, 0, -x, y);

    public static Place Left(float x = 0) => At(0, 0.5f, x, 0);

    /// <summary>In the middle, moved right and down.</summary>
    public static Place Middle(float x = 0, float y = 0) => At(0.5f, 0.5f, x, y);

    public static Place Right(float x = 0) => At(1, 0.5f, -x, 0);

    public static Place BottomLeft(float x = 0, float y = 0) => At(0, 1, x, -y);

    public static Place Bottom(float y = 0) => At(0.5f, 1, 0, -y);

    public static Place BottomRight(float x = 0, float y = 0) => At(1, 1, -x, -y);

    /// <summary>From side to side at the top.</summary>
    public static Place AlongTop(float y = 0) => new(Vector2.Zero, Vector2.UnitX, Vector2.Zero, new(0, y));

    /// <summary>From side to side at the bottom.</summary>
    public static Place AlongBottom(float y = 0) => new(Vector2.UnitY, Vector2.One, Vector2.UnitY, new(0, -y));

    /// <summary>From top to bottom at the right.</summary>
    public static Place AlongRight(float x = 0) => new(Vector2.UnitX, Vector2.One, Vector2.UnitX, new(-x, 0));

    /// <summary>Its middle on any point of the parent.</summary>
    public static Place On(float partX, float partY, float x = 0, float y = 0) => new(new(partX, partY), new(partX, partY), new(0.5f), new(x, y));

    /// <summary>Stretched between two points of the parent.</summary>
    public static Place Between(float left, float top, float right, float bottom) => new(new(left, top), new(right, bottom), new(0.5f));

    private static Place At(float partX, float partY, float x, float y) => new(new(partX, partY), new(partX, partY), new(partX, partY), new(x, y));
}
