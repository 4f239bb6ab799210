namespace Marivel.Game.Narrative;

/// <summary>An activity that may still be left out.</summary>
/// <param name="company">What is shown together with it, and left out with it.</param>
internal sealed class Candidate(FilteredActivity filtered, IReadOnlyList<Candidate> company)
{
    public FilteredActivity Filtered => filtered;

    public NActivityData Activity => filtered.Activity;

    /// <summary>Null for what is done in the house or street.</summary>
    public NCharacterActivityData? InScene => Activity.Type == NActivityType.Character ? (NCharacterActivityData)Activity : null;

    public IReadOnlyList<Candidate> Company => company;

    public static Candidate WithCompany(FilteredActivity filtered) =>
        new(filtered, [.. filtered.Activity.ExclusionDependencies.OverwrittenActivities.Select(static each => new Candidate(new FilteredActivity(each), []))]);

    public static Candidate WithCompany(NActivityData activity) => WithCompany(new FilteredActivity(activity));
}
