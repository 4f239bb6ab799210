namespace Marivel.Host;

/// <summary>Lines over the house for developers.</summary>
public static class DebugLines
{
    /// <summary>Shows a line between two places of the house, for one frame unless told otherwise.</summary>
    /// <param name="width">In reference units, however near the house is.</param>
    public static void Add(Vector2 from, Vector2 to, SKColor color, float seconds = 0, float width = 2) =>
        Run.Current.Stage.Systems.Renderer.Lines.Add(new DebugLine(from, to, color, Time.Game + seconds, width));
}

internal readonly record struct DebugLine(Vector2 From, Vector2 To, SKColor Color, double Until, float Width);
