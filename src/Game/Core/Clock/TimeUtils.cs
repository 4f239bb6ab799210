/*
 * Checks times against the shiftable game clock; an equal time counts as passed.
 */
namespace Marivel.Game.Core;

public static class TimeUtils
{
    public static bool TimeHasPassed(DateTime targetTime) => targetTime <= NTimeManager.CurrentTime;
}
