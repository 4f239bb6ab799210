namespace Marivel.Core;

/// <summary>How the time that is left is told everywhere.</summary>
public static class RemainingTime
{
    extension(MarivelGameManager)
    {
        /// <summary>The two largest units, such as "1d 3h" or "02h 05m"; empty when no time is left.</summary>
        public static string GetRemainingTimeForSpan(TimeSpan span) => TimerUtils.Tell(span, "0", "00");
    }
}
