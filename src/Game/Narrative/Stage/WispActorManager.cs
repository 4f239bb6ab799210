/*
 * Changes to the scene of the main character's activity with both activities called in, then, when
 * the cast is reported complete, moves their actors to this component's own position and loads
 * their visuals.
 */
using Marivel.Game.People;

namespace Marivel.Game.Narrative;

/// <summary>Brings the couple to a stage of their own, in what they wear today.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class WispActorManager : Component
{
    public int MainCharacterActivityId { get; init; }

    public int PartnerActivityId { get; init; }

    public void LoadActivities()
    {
        if (NSceneManager.CurrentScene is null && NActivitiesAppearDates.SceneOf(MainCharacterActivityId) is { } scene)
            NSceneManager.Change(scene, [MainCharacterActivityId, PartnerActivityId]);
    }

    /// <summary>
    /// Change raises this signal within the call, so the component must be enabled before
    /// LoadActivities runs.
    /// </summary>
    protected override void OnEnable() => NSceneManager.OnSceneLoadEnd.Add(Place);

    protected override void OnDisable() => NSceneManager.OnSceneLoadEnd.Remove(Place);

    private void Place(NSceneController scene)
    {
        // An id that was not cast yields null, which OfType drops along with controllers of other
        // kinds.
        foreach (var actor in new[] { MainCharacterActivityId, PartnerActivityId }.Select(scene.GetGeneratedActivityControllerById).OfType<NWispActorActivityController>())
        {
            actor.Owner.WorldPosition = Owner.WorldPosition;
            actor.LoadVisualData();
        }
    }
}
