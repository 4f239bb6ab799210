/*
 * Gathers the rules of all scenes in the activity database into one table by activity id. An
 * extension property lets an activity look up its own entry there. That entry then tells whether
 * the current hour, month, weekday and weather allow it.
 */
using Marivel.Game.Progression;

namespace Marivel.Game.Narrative;

/// <summary>When activities are possible, until their whole rules are there.</summary>
internal static class RulesToCome
{
    /// <summary>
    /// A missing asset gives an empty table, but an id that occurs twice makes ToDictionary throw.
    /// </summary>
    private static readonly PerRun<Dictionary<int, Rules>> rules = new(static () =>
        (Assets.Load<List<Scene>>("ActivityDatabase/ActivityDatabase") ?? []).SelectMany(static scene => scene.Activities).ToDictionary(static each => each.Id));

    extension(NActivityData activity)
    {
        // Throws for an activity whose id has no entry.
        public Rules ExclusionDependencies => rules.Value[activity.Id];
    }

    internal sealed record Scene(List<Rules> Activities);

    internal sealed record Rules(int Id, int[][]? Hours, int[]? Months, DayOfWeek[]? Weekdays, Weather[]? Weather, int ShowProbability = 100, AutomaticActivityConfig? AutomaticActivityConfig = null)
    {
        public bool AlwaysShow => ShowProbability == 100;

        public List<NActivityData> OverwrittenActivities => [];

        /// <summary>
        /// Without hours it never holds, while other rules left out allow everything. Both ends
        /// count: [20, 22] holds from 20:00 through 22:59. Where weather is asked for, unknown
        /// weather fails.
        /// </summary>
        public bool IsUnlocked()
        {
            var now = NTimeManager.CurrentTime;
            return (Hours?.Any(block => now.Hour >= block[0] && now.Hour <= block[1]) ?? false)
                && (Months is null || (now.Month >= Months[0] && now.Month <= Months[1]))
                && (Weekdays?.Contains(now.DayOfWeek) ?? true)
                && (Weather is null || (WeatherManager.GetTodayWeather() is { } today && Weather.Contains(today.Type)));
        }

        public bool CheckRequiredActivities(List<NActivityData> candidates, List<NActivityData> excluded, ref List<NActivityData> allRequired) => true;

        public bool CheckExcludedActivities(List<NActivityData> candidates, List<NActivityData> required, out List<NActivityData> allExcluded)
        {
            allExcluded = [];
            return true;
        }
    }
}
