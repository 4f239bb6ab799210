using Marivel.Game.House;

namespace Marivel.Game.Narrative;

/// <summary>Finds what can be done at a spot.</summary>
public static class ActivityTagsUtility
{
    /// <summary>Activities of people and pets that have at least one of the tags.</summary>
    public static List<NActivityData> FindActivitiesWithTags(IReadOnlyCollection<ActivityTag> tags) =>
        [.. NActivityDatabase.GetAllActivities().OfType<CharacterActorActivityData>().Where(activity => activity.Tags.Any(tags.Contains))];
}
