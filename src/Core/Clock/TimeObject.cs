/*
 * Turns an authored number and unit into a TimeSpan by way of whole milliseconds, implicitly
 * wherever a TimeSpan is expected.
 */
namespace Marivel.Core;

/// <summary>An authored duration.</summary>
public sealed record TimeObject(double Value, TimeObjectType Type)
{
    /// <summary>To the nearest millisecond.</summary>
    public TimeSpan TimeSpan => TimeSpan.FromMilliseconds((long)Math.Round(Value * Unit, MidpointRounding.AwayFromZero));

    /// <summary>
    /// Milliseconds in one unit: 1.5 Minutes make 90,000. A value outside the enum gives 0, so the
    /// duration is empty.
    /// </summary>
    private double Unit => Type switch
    {
        TimeObjectType.Miliseconds => 1,
        TimeObjectType.Seconds => 1000,
        TimeObjectType.Minutes => 60_000,
        TimeObjectType.Hours => 3_600_000,
        TimeObjectType.Days => 86_400_000,
        _ => 0,
    };

    public static implicit operator TimeSpan(TimeObject duration) => duration.TimeSpan;
}

/// <summary>The unit of an authored duration.</summary>
public enum TimeObjectType
{
    Miliseconds = 0,
    Seconds = 1,
    Minutes = 2,
    Hours = 3,
    Days = 4,
}
