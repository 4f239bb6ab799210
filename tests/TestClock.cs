namespace Marivel.Tests;

/// <summary>A clock that moves when told to.</summary>
public sealed class TestClock(DateTime start) : DeviceClock
{
    private double seconds;

    public DateTime Start { get; set; } = start;

    public override DateTime Now => Start.AddSeconds(seconds);

    public TimeSpan Offset { get; set; } = TimeSpan.FromHours(1);

    public override TimeSpan UtcOffset => Offset;

    public override double Seconds => seconds;

    public void Pass(double more) => seconds += more;
}
