/*
 * Draws one sample outline, again on each frame, where its owner stands. Gallery wraps the
 * function of each entry in All in a ShapeCard on an empty stack, and OnLateFrame calls it with
 * the owner's place in the world.
 */
namespace Marivel.Game.Debug;

/// <summary>Shows an outline in the middle of its control.</summary>
internal sealed class ShapeCard(Action<Vector2> draw) : Component
{
    /// <summary>
    /// The functions get the middle of the shape and work out its corners or ends: Bounds at (2, 2)
    /// begins at (1.5, 1.7) and is 1 by 0.6. The fan alone is drawn in screen points, so its place
    /// is converted first.
    /// </summary>
    public static IReadOnlyList<(string Name, Action<Vector2> Draw)> All { get; } =
    [
        (nameof(AdvancedDebug.Point), static at => AdvancedDebug.Point(at, Palette.Plum)),
        (nameof(AdvancedDebug.Bounds), static at => AdvancedDebug.Bounds(SKRect.Create(at.X - 0.5f, at.Y - 0.3f, 1, 0.6f), Palette.Plum)),
        (nameof(AdvancedDebug.LocalCube), static at => AdvancedDebug.LocalCube(Matrix3x2.CreateRotation(0.4f) * Matrix3x2.CreateTranslation(at), new(1, 0.6f), Palette.Plum)),
        (nameof(AdvancedDebug.Circle), static at => AdvancedDebug.Circle(at, Palette.Teal, 0.5f)),
        (nameof(AdvancedDebug.Cylinder), static at => AdvancedDebug.Cylinder(at - new Vector2(0.7f, 0.2f), at + new Vector2(0.7f, 0.2f), Palette.Teal, 0.3f)),
        (nameof(AdvancedDebug.Cone), static at => AdvancedDebug.Cone(at - Vector2.UnitX / 2, Vector2.UnitX, Palette.Teal, 30)),
        (nameof(AdvancedDebug.Arrow), static at => AdvancedDebug.Arrow(at - new Vector2(0.5f), Vector2.One, Palette.Coral)),
        (nameof(AdvancedDebug.Capsule), static at => AdvancedDebug.Capsule(at - new Vector2(0.7f, 0.2f), at + new Vector2(0.7f, 0.2f), Palette.Coral, 0.3f)),
        (nameof(Drawing), static at => DrawFan(Camera.Main.ScreenPoint(at))),
    ];

    protected override void OnLateFrame() => draw(Owner.WorldPosition);

    /// <summary>Lines of several widths and angles.</summary>
    private static void DrawFan(Vector2 at)
    {
        // All six start at one point. Widths grow from 2 to 12, while the far end goes from 50 to
        // -75 in steps of 25.
        for (var line = 1; line <= 6; line++)
            Drawing.DrawLine(at + new Vector2(-90, 60), at + new Vector2(90, 75 - 25 * line), Palette.Coral, width: 2 * line);
    }
}
