using Marivel.Game.People;

namespace Marivel.Game.Narrative;

/// <summary>Leaves out of a list what may not be shown now, or not together. The house and stages take the same steps.</summary>
internal static class ActivitiesFilter
{
    /// <summary>For activities that were only just thought of.</summary>
    /// <param name="room">Where they would take place, if it is one room.</param>
    public static List<FilteredActivity> FilterList(LoadedRoom? room, IEnumerable<FilteredActivity> activities)
    {
        var dice = Device.Current.Random;
        var candidates = activities.Where(each => IsPossible(each.Activity, room)).Select(Candidate.WithCompany).ToList();
        FilterByPrioritizedFromDate(candidates);
        FilterByShowProbability(candidates, dice);
        FilterByCharacterGroup(candidates, dice, []);
        return Reconcile(WithCompany(candidates));
    }

    /// <summary>For lists made of others that were filtered before. Of equals the first stays.</summary>
    public static List<FilteredActivity> FilterComposedList(IEnumerable<FilteredActivity> composed) =>
        Reconcile([.. composed.DistinctBy(static each => each.Activity).Select(static each => new Candidate(each, []))]);

    /// <summary>Who takes part, as one text that is the same for the same people.</summary>
    public static string GetCharactersComposedID(NCharacterActivityData activity) =>
        string.Join(',', activity.Characters.Select(static character => character.NameText).Order(StringComparer.Ordinal));

    /// <summary>Whether it is its time, and everything is there that it needs.</summary>
    public static bool IsPossible(NActivityData activity, LoadedRoom? room) =>
        activity.ExclusionDependencies.IsUnlocked()
        && (activity is not CharacterActorActivityData actor || HasFurniture(actor, room));

    public static bool HasFurniture(CharacterActorActivityData activity, LoadedRoom? room) =>
        activity.RequiredSpawnedItems.All(item => room?.LoadedItems.Any(loaded => loaded.Data == item) ?? false);

    /// <summary>What belongs to this time of the year comes before other scenes with any of the same people.</summary>
    public static void FilterByPrioritizedFromDate(List<Candidate> candidates)
    {
        var first = candidates.Select(static each => each.InScene)
            .OfType<NCharacterActivityData>()
            .Where(static each => each.ExclusionDependencies.PrioritizeWhenDateModifierIsInRange)
            .ToList();
        candidates.RemoveAll(each => each.InScene is { } activity && !first.Contains(activity) && first.Exists(other => other.HasAnyCharacter(activity.Characters)));
    }

    public static void FilterByShowProbability(List<Candidate> candidates, Random dice) => candidates.RemoveAll(each =>
        !each.Activity.ExclusionDependencies.AlwaysShow && dice.NextSingle() * 100 <= 100 - each.Activity.ExclusionDependencies.ShowProbability);

    /// <summary>Of all scenes with the same people one is drawn.</summary>
    /// <param name="forced">What must be shown. Nothing is drawn in its place.</param>
    public static void FilterByCharacterGroup(List<Candidate> candidates, Random dice, IReadOnlyList<Candidate> forced)
    {
        var decided = forced.Select(static each => each.InScene).OfType<NCharacterActivityData>().Select(GetCharactersComposedID).ToHashSet();
        var groups = candidates.Where(static each => each.InScene is { HasCharacters: true }).GroupBy(static each => GetCharactersComposedID(each.InScene!));
        foreach (var group in groups.Select(static group => group.ToList()).ToList())
        {
            if (group.Count == 1 || decided.Contains(GetCharactersComposedID(group[0].InScene!)))
                continue;
            group.RemoveAt(dice.Next(group.Count));
            candidates.RemoveAll(group.Contains);
        }
    }

    /// <summary>Each followed by what is shown together with it.</summary>
    public static List<Candidate> WithCompany(IEnumerable<Candidate> candidates) => [.. candidates.SelectMany(static each => each.Company.Prepend(each))];

    /// <summary>Nobody is in two places at once: the first one counts.</summary>
    public static void FilterBySameCharacters(List<Candidate> candidates)
    {
        var seen = new HashSet<ZellCharacter>();
        var left = new HashSet<Candidate>();
        foreach (var candidate in candidates)
        {
            if (candidate.Activity is not NCharacterActivityData { Characters: var characters })
                continue;
            if (characters.Any(seen.Contains))
                left.UnionWith(candidate.Company.Prepend(candidate));
            else
                seen.UnionWith(characters);
        }
        candidates.RemoveAll(left.Contains);
    }

    /// <summary>Keeps what has everything it needs, and leaves out what that rules out.</summary>
    /// <param name="forced">What must be shown.</param>
    public static void FilterByShowableCandidates(List<Candidate> candidates, IEnumerable<Candidate> forced)
    {
        var activities = candidates.ConvertAll(static each => each.Activity);
        var required = forced.Select(static each => each.Activity).ToList();
        var excluded = new List<NActivityData>();
        var left = new HashSet<Candidate>();
        foreach (var candidate in candidates)
        {
            var rules = candidate.Activity.ExclusionDependencies;
            var needed = required.ToList();
            var chain = new List<NActivityData>();
            var isComplete = required.Contains(candidate.Activity) || rules.CheckRequiredActivities(activities, excluded, ref chain);
            needed.AddRange(chain.Skip(1));
            if (isComplete && rules.CheckExcludedActivities(activities, needed, out var ruledOut))
            {
                excluded.AddRange(ruledOut);
                required = needed;
            }
            else
            {
                left.UnionWith(candidate.Company.Prepend(candidate));
            }
        }
        foreach (var activity in excluded)
        {
            if (candidates.Find(each => each.Activity == activity) is { } candidate)
                left.UnionWith(candidate.Company.Prepend(candidate));
        }
        candidates.RemoveAll(left.Contains);
    }

    private static List<FilteredActivity> Reconcile(List<Candidate> candidates)
    {
        FilterBySameCharacters(candidates);
        FilterByShowableCandidates(candidates, []);
        return [.. candidates.Select(static each => each.Filtered)];
    }
}
