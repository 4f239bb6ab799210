using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>The scene beside the house's in which minigames are played. It is there while the player is away from the house.</summary>
internal static class MatchScene
{
    public const string Name = "Minigames";

    public static IEnumerable<SceneObject> Build() => [new MatchFrame().Owner];
}

/// <summary>Leads into the minigames and home again; lives as long as the house's scene.</summary>
internal sealed class MatchPart() : ScenePart(static () =>
{
    var curtain = SlidingCover.Curtain(new Drapes());
    return new SceneObject(nameof(Match)) { Children = { curtain } }.With(new Match { Curtain = curtain.Get<CurtainAnimated>()! });
});
