namespace Marivel.Game.Memories;

public static class MomentsAccess
{
    extension(MarivelGameManager)
    {
        public static MomentsManager Moments => One.Of<MomentsManager>()!;
    }
}

/// <summary>Whoever arranges and photographs memories.</summary>
internal sealed class MomentsPart() : ScenePart(static () => new SceneObject("Moments").With(new MomentsCreator(), new MomentsManager()));
