namespace Marivel.Core;

/// <summary>Something that a part of the game brings into the main scene. Deriving one in its folder is all it takes.</summary>
public abstract class ScenePart(Func<SceneObject> make)
{
    private readonly Func<SceneObject> make = make;

    public static IEnumerable<SceneObject> MakeAll() => Found.Each<ScenePart>().Select(static part => part.make());
}
