namespace Marivel.Game.Narrative;

/// <summary>Who is saved in a room, and then their objects.</summary>
public sealed class PreviouslyLoadedRoom(IReadOnlyList<NActivityData> activities)
{
    public IReadOnlyList<NActivityData> PreviouslyLoadedActivties => activities;

    public IReadOnlyDictionary<NActivityData, NActivityController> LoadedActivityControllers { get; internal set; } = new Dictionary<NActivityData, NActivityController>();
}
