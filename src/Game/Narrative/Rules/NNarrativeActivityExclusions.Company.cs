namespace Marivel.Game.Narrative;

/// <summary>Which activities go together, and which do not.</summary>
public sealed partial class NNarrativeActivityExclusions
{
    /// <summary>Shown together with this one.</summary>
    public List<NActivityData> OverwrittenActivities => Find(row.OverwrittenActivities);

    public List<NActivityData> ExcludedActivities => Find(row.ExcludedActivities);

    public List<NActivityData> RequiredActivities => Find(row.RequiredActivities);

    public List<NActivityData> OptionalRequiredActivities => Find(row.OptionalRequiredActivities);

    /// <summary>Those that this one needs; what they need in turn is not looked at.</summary>
    public static List<NActivityData> GetAllRequiredActivitiesRecursively(NActivityData activity) => activity.ExclusionDependencies.RequiredActivities;

    /// <summary>Those that this one, or one that it needs, gets along with badly.</summary>
    public static List<NActivityData> GetAllExcludedActivitiesRecursively(NActivityData activity) =>
        [.. GetAllRequiredActivitiesRecursively(activity).Prepend(activity).SelectMany(static each => each.ExclusionDependencies.ExcludedActivities)];

    /// <summary>Whether everything that it needs may be shown.</summary>
    /// <param name="allRequired">Grows by this one and all that it needs. Those that need each other are content.</param>
    public bool CheckRequiredActivities(List<NActivityData> candidates, List<NActivityData> excludedActivities, ref List<NActivityData> allRequired)
    {
        if (excludedActivities.Contains(activity))
            return false;
        allRequired.Add(activity);
        foreach (var needed in RequiredActivities)
        {
            if (!allRequired.Contains(needed)
                && !(candidates.Contains(needed) && needed.ExclusionDependencies.CheckRequiredActivities(candidates, excludedActivities, ref allRequired)))
                return false;
        }
        var choice = OptionalRequiredActivities;
        foreach (var possible in choice)
        {
            if (allRequired.Contains(possible))
                return true;
            var chain = allRequired.ToList();
            if (!candidates.Contains(possible) || !possible.ExclusionDependencies.CheckRequiredActivities(candidates, excludedActivities, ref chain))
                continue;
            allRequired = chain;
            return true;
        }
        return choice.Count == 0;
    }

    /// <summary>False if something that must be shown would be ruled out.</summary>
    /// <param name="allExcluded">The candidates that may not be shown beside it.</param>
    public bool CheckExcludedActivities(List<NActivityData> candidates, List<NActivityData> requiredActivities, out List<NActivityData> allExcluded)
    {
        allExcluded = [];
        foreach (var excluded in GetAllExcludedActivitiesRecursively(activity))
        {
            if (requiredActivities.Contains(excluded))
                return false;
            if (candidates.Contains(excluded))
                allExcluded.Add(excluded);
        }
        return true;
    }

    /// <summary>Whether the tutorial has come to a step that asks for activities of its own.</summary>
    public bool CheckForTutorialMembers(out List<NActivityData> requiredActivities)
    {
        var member = row.TutorialMembers.FirstOrDefault(static member => TutorialManager.GetState(member.TutorialKey, member.ExecutionType));
        requiredActivities = Find(member?.Activities ?? []);
        return member is not null;
    }

    /// <summary>Numbers that no longer exist are passed over.</summary>
    private static List<NActivityData> Find(IReadOnlyList<int> ids) => [.. ids.Select(NActivityDatabase.GetActivityById).OfType<NActivityData>()];
}
