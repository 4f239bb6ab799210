namespace Marivel.Game.Narrative;

/// <summary>Decides who does what in the house, anew each hour.</summary>
public sealed class WispActivitiesLoader : Component
{
    /// <summary>Everybody in the house is below this object.</summary>
    public static SceneObject? ActivitiesRoot => One.Of<WispActivitiesLoader>()?.Owner;

    /// <summary>Whether the hour is over for which all were given something to do.</summary>
    public static bool HasTimePassedForNewSeed() => false;
}
