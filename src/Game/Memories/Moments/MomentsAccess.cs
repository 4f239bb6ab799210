namespace Marivel.Game.Memories;

public static class MomentsAccess
{
    extension(MarivelGameManager)
    {
        public static MomentsManager Moments => One.Of<MomentsManager>()!;
    }
}

/// <summary>Whoever arranges and photographs memories.</summary>
internal sealed class MomentsPart() : ScenePart(static () =>
{
    var creator = new MomentsCreator();
    var capture = new MomentCapture { Creator = creator };
    return new SceneObject("Moments").With(creator, capture, new MomentsManager { Capture = capture });
});
