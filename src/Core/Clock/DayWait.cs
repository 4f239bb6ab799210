namespace Marivel.Core;

/// <summary>
/// The wait for whatever comes once a day, or once in some days: gifts, free spins, what is on offer until midnight.
/// The calendar can go back, too: clocks are wrong, and whoever flies around the Earth has a day twice. A day brings nothing a second time.
/// </summary>
public sealed class DayWait
{
    /// <summary>So many dates lie between the places where it is latest and earliest.</summary>
    private const int DaysAroundEarth = 2;

    private readonly Func<DateTime> read;
    private readonly Action<DateTime> write;
    private readonly int days;

    /// <param name="next">Keeps the midnight at which it comes again.</param>
    public DayWait(PersistentVariable<DateTime> next, int days = 1)
        : this(() => next.Value, midnight => next.Value = midnight, days)
    {
    }

    /// <param name="read">Tells when it comes again.</param>
    /// <param name="write">Keeps the midnight at which it comes again.</param>
    public DayWait(Func<DateTime> read, Action<DateTime> write, int days = 1) => (this.read, this.write, this.days) = (read, write, days);

    /// <summary>When it comes again. A moment that can't be true, since it was stored while the clock was wrong, gives way to a wait that begins today.</summary>
    public DateTime Next
    {
        get
        {
            if (read() > Today.AddDays(Math.Max(days, 1 + DaysAroundEarth)))
                write(Today.AddDays(days));
            return read();
        }
    }

    public bool IsOver => Next <= NTimeManager.CurrentTime;

    /// <summary>When it comes again at the latest if the player takes it as soon as possible.</summary>
    public DateTime NextOfAll => IsOver ? Today.AddDays(days) : Next;

    private static DateTime Today => NTimeManager.CurrentTime.Date;

    /// <summary>For a value that keeps the day on which it came last.</summary>
    public static DayWait Since(PersistentVariable<DateTime> day) =>
        new(() => day.Value.Date < DateTime.MaxValue.Date ? day.Value.Date.AddDays(1) : DateTime.MaxValue, midnight => day.Value = midnight.AddDays(-1));

    /// <summary>It has come. A wait that is still under way goes on.</summary>
    public void Begin() => Begin(Today);

    /// <summary>It has come as it was offered on some day. If that is over by now, today still has its own.</summary>
    public void Begin(DateTime offeredOn)
    {
        if (IsOver)
            write((offeredOn < Today ? offeredOn : Today).AddDays(days));
    }
}
