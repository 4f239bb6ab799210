namespace Marivel.Game.Progression;

/// <summary>Says in few words in which hours somebody comes.</summary>
internal static class VisitingHours
{
    private const int HoursOfDay = 24;

    /// <summary>Hours that follow each other as one stretch, each stretch in its own line; or what they have in common.</summary>
    public static string Tell(IEnumerable<int> hours)
    {
        var stretches = Stretches(hours);
        if (stretches is [(0, HoursOfDay - 1)])
            return L("Calendar_AllDay");
        // A single hour is clearer than "all odd hours".
        if (stretches.Count > 1 && stretches.TrueForAll(static each => each.From == each.To) && stretches.Select(static each => each.From % 2).Distinct().Count() == 1)
            return L(stretches[0].From % 2 == 0 ? "Calendar_Even" : "Calendar_Odd");
        return string.Join('\n', stretches.Select(static each => each.From == each.To ? $"{each.From}" : $"{each.From}–{each.To}"));
    }

    private static List<(int From, int To)> Stretches(IEnumerable<int> hours)
    {
        var left = hours.Distinct().ToList();
        var stretches = new List<(int, int)>();
        while (left is [var from, ..])
        {
            var to = from;
            while (left.Remove(to))
                to++;
            stretches.Add((from, to - 1));
        }
        return stretches;
    }
}
