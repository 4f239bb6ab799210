/*
 * Turns a scene's activities into a cast, either by a new draw or by letting called-in activities
 * join those already shown. A draw parts forced activities from unlocked candidates, may let a
 * tutorial settle the cast early, and otherwise thins the candidates with the dice. Both ways end
 * in Reconcile, which joins the groups, filters them together and sees to missing stars. Lists
 * shrink in place from step to step, and the steps leave notes in
 * NSceneController.RuntimeData.FilterResults.
 */
using System.Runtime.InteropServices;
using Marivel.Game.People;

namespace Marivel.Game.Narrative;

/// <summary>Chooses who plays in a scene: those who must be there, and of the others whom chance picks.</summary>
/// <param name="overwrittenActivitiesIds">Those who were called in.</param>
internal sealed class NActivitiesFilter(NSceneData scene, IEnumerable<int> overwrittenActivitiesIds)
{
    private readonly List<Candidate> calledIn = [.. Numbered(overwrittenActivitiesIds).Select(Candidate.WithCompany)];

    /// <summary>The cast of a new performance.</summary>
    /// <param name="onlyLoadOverwrittenActivities">Nobody else comes.</param>
    public List<NActivityData> AutomaticFilter(Random dice, bool onlyLoadOverwrittenActivities = false)
    {
        if (scene.ActivityCount == 0)
        {
            Log.Error($"No Activities to show, make sure the activities are properly loaded the for Scene {scene.DataName}");
            return [];
        }
        NSceneController.RuntimeData.FilterResults.Clear();
        // Called-in activities need only the items they ask for; their hours, weather and other
        // variables are not checked here.
        List<Candidate> forced =
        [
            .. calledIn.Where(static each => each.Activity.ExclusionDependencies.IsUnlockedBasedOnItems()),
            .. onlyLoadOverwrittenActivities ? [] : Prioritized().Select(Candidate.WithCompany),
        ];
        List<Candidate> candidates = onlyLoadOverwrittenActivities
            ? []
            : [.. scene.Activities.Where(static each => each.ExclusionDependencies.IsUnlocked()).Select(Candidate.WithCompany)];
        Note(FilterType.Unlocked, candidates, []);
        // Forced activities are asked before candidates, and with none forced no tutorial is
        // looked for. The first match ends the draw: its members come without a check of their own
        // rules, and no dice are rolled.
        foreach (var candidate in forced.Count > 0 ? forced.Concat(candidates) : [])
        {
            if (candidate.Activity.ExclusionDependencies.CheckForTutorialMembers(out var members))
            {
                Note(FilterType.Tutorial, [candidate, .. members.Select(Candidate.WithCompany)], []);
                return [candidate.Activity, .. members];
            }
        }
        Take(FilterType.PrioritizedByDate, candidates, ActivitiesFilter.FilterByPrioritizedFromDate);
        Take(FilterType.ShowProbability, candidates, all => ActivitiesFilter.FilterByShowProbability(all, dice));
        // Gathered before the group filter, so an activity which that step drops can still stand
        // in. The lookup is filled at once and goes by the first character only.
        var standIns = candidates.Where(static each => each.InScene is { CanBeBackupCharacter: true }).ToLookup(static each => each.InScene!.Characters[0]);
        Take(FilterType.CharacterGroupType, candidates, all => ActivitiesFilter.FilterByCharacterGroup(all, dice, forced));
        dice.Shuffle(CollectionsMarshal.AsSpan(candidates));
        return Reconcile(forced, candidates, missing => standIns[missing].ToList() is { Count: > 0 } choice ? choice[dice.Next(choice.Count)] : null);
    }

    /// <summary>Who is there once those who were called in have joined the others.</summary>
    public List<NActivityData> Filter(IEnumerable<NActivityData> shown) => Reconcile(calledIn, shown.Select(Candidate.WithCompany), static _ => null);

    /// <summary>
    /// The filter must change the list it is given. The copy is what shows afterwards who was
    /// removed.
    /// </summary>
    private static void Take(FilterType step, List<Candidate> candidates, Action<List<Candidate>> filter)
    {
        var before = candidates.ToList();
        filter(candidates);
        Note(step, candidates, before.Except(candidates));
    }

    /// <summary>
    /// Copies the activities, so later changes to the list leave the note as it was.
    /// </summary>
    private static void Note(FilterType step, IEnumerable<Candidate> candidates, IEnumerable<Candidate> removed) =>
        NSceneController.RuntimeData.FilterResults[step] = new([.. candidates.Select(static each => each.Activity)], [.. removed.Select(static each => each.Activity)]);

    /// <summary>Those whose date was decided a moment ago, such as after a call for an encore.</summary>
    private IEnumerable<NActivityData> Prioritized() =>
        from activity in Numbered(scene.RuntimeData.PriorityActivities)
        where !calledIn.Exists(called => called.Activity == activity)
        let rules = activity.ExclusionDependencies
        where !rules.PrioritizeWhenAppearDateChange || rules.IsUnlocked()
        select activity;

    /// <summary>
    /// Keeps the given order, drops repeats and passes over numbers without an activity.
    /// </summary>
    private static IEnumerable<NActivityData> Numbered(IEnumerable<int> ids) => ids.Distinct().Select(NActivityDatabase.GetActivityById).OfType<NActivityData>();

    /// <summary>Each activity once, those that must be shown first.</summary>
    private List<NActivityData> Reconcile(List<Candidate> forced, IEnumerable<Candidate> others, Func<ZellCharacter, Candidate?> standIn)
    {
        // The first of two equals stays, so forced ones go in front: forced A with others B, A
        // gives A, B.
        var together = ActivitiesFilter.WithCompany(forced.Concat(others)).DistinctBy(static each => each.Activity).ToList();
        Note(FilterType.Shuffle, together, []);
        Take(FilterType.SameCharacters, together, ActivitiesFilter.FilterBySameCharacters);
        Take(FilterType.Showable, together, all => ActivitiesFilter.FilterByShowableCandidates(all, forced));
        foreach (var star in scene.Exclusions.VipCharacters.Where(star => !together.Exists(each => each.InScene?.HasCharacter(star) ?? false)).ToList())
        {
            if (standIn(star) is { } found)
                together.Add(found);
            else
                Log.Error($"There's no backup activity with {star.NameText} as character");
        }
        Note(FilterType.RequiredCharacters, together, []);
        Note(FilterType.FullResult, together, []);
        return together.ConvertAll(static each => each.Activity);
    }
}

/// <summary>The steps in which a cast is chosen.</summary>
public enum FilterType
{
    Unlocked = 0,
    Tutorial = 1,
    PrioritizedByDate = 2,
    ShowProbability = 3,
    CharacterGroupType = 4,
    /// <summary>
    /// Noted after forced and others are joined, so it can hold more than the step before.
    /// </summary>
    Shuffle = 5,
    SameCharacters = 6,
    Showable = 7,
    RequiredCharacters = 8,
    FullResult = 9,
}

/// <summary>Who was left after a step, and whom it left out.</summary>
public sealed record FilteredActivitiesResult(IReadOnlyList<NActivityData> Candidates, IReadOnlyList<NActivityData> Removed);
