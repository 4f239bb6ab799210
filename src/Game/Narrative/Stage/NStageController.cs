using Marivel.Game.House;

namespace Marivel.Game.Narrative;

/// <summary>Knows where those who speak stand on a stage.</summary>
public sealed class NStageController : Component
{
    /// <summary>Percent of the window's width.</summary>
    private const int Left = 31, Middle = 50, Right = 69;

    /// <summary>The size of those who stand there.</summary>
    private const float Tall = 0.95f;

    private readonly PositionNameTransform positions = new()
    {
        [ScreenAlign.Left] = Slot(Left),
        [ScreenAlign.Center] = Slot(Middle),
        [ScreenAlign.Right] = Slot(Right),
    };

    /// <summary>Holds the slots.</summary>
    public SceneObject Places => field ??= Hold(positions.Values);

    public Vector2 GetStagePosition(ScreenAlign align) => positions[align].WorldPosition;

    public Vector2 GetStagePositionScale(ScreenAlign align) => positions[align].Scale;

    private static SceneObject Slot(int part) => new SceneObject($"At{part}") { Scale = new Vector2(Tall) }.With(new SetXPositionAspectRatioDependant { ScreenRange = part });

    private static SceneObject Hold(IEnumerable<SceneObject> slots)
    {
        var places = new SceneObject("Places");
        foreach (var slot in slots)
            places.Add(slot);
        return places;
    }
}
