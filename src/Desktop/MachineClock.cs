using System.Diagnostics;
using Marivel.Host;

namespace Marivel.Desktop;

internal sealed class MachineClock : DeviceClock
{
    private readonly long launch = Stopwatch.GetTimestamp();

    public override DateTime Now => DateTime.Now;

    public override TimeSpan UtcOffset => TimeZoneInfo.Local.GetUtcOffset(DateTime.UtcNow);

    public override double Seconds => Stopwatch.GetElapsedTime(launch).TotalSeconds;
}
