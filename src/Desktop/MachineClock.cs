using System.Diagnostics;
using Marivel.Host;

namespace Marivel.Desktop;

internal sealed class MachineClock : DeviceClock
{
    private readonly long launch = Stopwatch.GetTimestamp();

    public override DateTime Now => DateTime.Now;

    public override TimeSpan UtcOffset => OffsetAt(DateTime.UtcNow);

    public override TimeSpan OffsetAt(DateTime utc) => TimeZoneInfo.Local.GetUtcOffset(DateTime.SpecifyKind(utc, DateTimeKind.Utc));

    public override double Seconds => Stopwatch.GetElapsedTime(launch).TotalSeconds;
}
