namespace Marivel.Game.Items;

/// <summary>When a price rule holds: in one of the windows of each type that has any.</summary>
public sealed class NTimeModifier
{
    private const int HoursOfYear = 366 * 24;

    public IReadOnlyList<NewGenericTimeInfo> Lapses { get; init; } = [];

    public bool Evaluate(DateTime date) =>
        Lapses.Where(lapse => lapse.LapseType != Modifier.None).GroupBy(lapse => lapse.LapseType).All(type => type.Any(lapse => lapse.Evaluate(date)));

    /// <summary>How long the rule goes on to hold; 0 when it does not, or for longer than a year.</summary>
    public long TicksToConclude(DateTime date)
    {
        if (!Evaluate(date))
            return 0;
        var hour = date.Date.AddHours(date.Hour);
        var end = Enumerable.Range(1, HoursOfYear).FirstOrDefault(hours => !Evaluate(hour.AddHours(hours)));
        return end == 0 ? 0 : (hour.AddHours(end) - date).Ticks;
    }
}
