namespace Marivel.Game.Memories;

/// <summary>Days as one says them. The year is named only if it is another one.</summary>
internal static class MemoryDate
{
    public static string Of(DateTime date)
    {
        var day = L($"Memories_Day_{date.Month}", $"{date.Day}");
        return date.Year == NTimeManager.CurrentTime.Year ? day : L("Memories_DayOfYear", day, $"{date.Year}");
    }
}
