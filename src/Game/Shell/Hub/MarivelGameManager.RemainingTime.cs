namespace Marivel.Game.Shell;

/// <summary>How the time that is left is told everywhere.</summary>
public sealed partial class MarivelGameManager
{
    /// <summary>The two largest units, such as "1d 3h" or "02h 05m"; empty when no time is left.</summary>
    public static string GetRemainingTimeForSpan(TimeSpan span) => span switch
    {
        { TotalSeconds: < 1 } => "",
        { Days: > 0 } =>
            $"{L("General_TimerPrefix")}{span.Days}{L("General_ShortDays")}{L("General_SeparatorJapan")}{span.Hours}{L("General_ShortHours")}{L("General_SeparatorBlank")}",
        { Hours: > 0 } =>
            $"{L("General_TimerPrefix")}{span.Hours:00}{L("General_ShortHours")}{L("General_Separator")}{span.Minutes:00}{L("General_ShortMinutes")}",
        _ => $"{L("General_TimerPrefix")}{span.Minutes:00}{L("General_ShortMinutes")}{L("General_Separator")}{span.Seconds:00}{L("General_ShortSeconds")}",
    };
}
