namespace Marivel.Tests;

/// <summary>A clock that moves when told to.</summary>
public sealed class TestClock(DateTime start) : DeviceClock
{
    private double seconds;

    public DateTime Start { get; set; } = start;

    public override DateTime Now => Start.AddSeconds(seconds);

    public override TimeSpan UtcOffset => TimeSpan.FromHours(1);

    public override double Seconds => seconds;

    public void Pass(double more) => seconds += more;
}
