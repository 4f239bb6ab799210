namespace Marivel.Game.Narrative;

/// <summary>Belongs to the object that stands for an activity.</summary>
public class NActivityController : Component
{
    /// <summary>Null for those who are only shown, such as in the closet.</summary>
    public NActivityData? Data { get; init; }

    public int Id => Data?.Id ?? 0;
}
