namespace Marivel.Look;

/// <summary>When it gets light and when it gets dark, in hours of the day.</summary>
public readonly record struct SunTimes(float Rise, float Set)
{
    private const float DaysOfYear = 365.25f, LongestDay = 172;

    /// <summary>For places that have an hour of their own, but no date.</summary>
    public static readonly SunTimes Usual = new(6.5f, 20.6f);

    /// <summary>In December it is dark at five, in June at ten.</summary>
    public static SunTimes On(DateTime day)
    {
        var summer = MathF.Cos((day.DayOfYear - LongestDay) / DaysOfYear * MathF.Tau);
        return new(6.5f - 1.5f * summer, 19.5f + 2.5f * summer);
    }

    public bool IsNight(TimeSpan time) => time.TotalHours < Rise || time.TotalHours >= Set;
}
