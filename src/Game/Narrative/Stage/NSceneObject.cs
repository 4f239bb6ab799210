namespace Marivel.Game.Narrative;

/// <summary>Something that is made with every scene and goes with it. Deriving one is all it takes.</summary>
public abstract class NSceneObject : Component
{
    /// <summary>Has a say in who must be there before anybody is chosen.</summary>
    public virtual IReadOnlyList<int> OnSceneLoadStart(IReadOnlyList<int> overwrittenActivities) => overwrittenActivities;

    /// <summary>Everybody is there, still behind the curtain.</summary>
    public virtual void OnSceneLoadEnd(NSceneController scene)
    {
    }

    /// <summary>Whether memories wait until the player is home again.</summary>
    public virtual bool StopAutomaticDiaries() => false;

    /// <summary>Whether nobody comes but those who were called in.</summary>
    public virtual bool OnlyLoadOverwrittenActivities() => false;
}
