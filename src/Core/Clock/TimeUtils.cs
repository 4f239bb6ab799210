namespace Marivel.Core;

/// <summary>Questions to the game's clock.</summary>
public static class TimeUtils
{
    public static bool TimeHasPassed(DateTime targetTime) => targetTime <= NTimeManager.CurrentTime;
}
