/*
 * Keeps a saved list of days, each with the IDs of a season and a weather, and looks the weather
 * itself up in WeatherDatabase. Open reads the list from the save, and Update drops days outside
 * the window, draws weather for missing ones and writes the result back. GetWeatherOnDate calls
 * Update when a near day is missing, so the window moves on as days pass. Whoever changes the list
 * must call Write, or the save keeps the old one.
 */
using System.Globalization;

namespace Marivel.Game.Narrative;

/// <summary>Knows the weather of today and the six days to come. A day keeps the weather that it was given.</summary>
public static class WeatherManager
{
    private const int Days = 7;

    private static readonly PersistentVariable<string> storedData = new("9DEF66E8-8156-4A55-9E48-FF6C4C3A6831", "Weather", "WeatherStoredData");
    private static readonly PerSave<List<StoredWeatherData>> schedule = new(Open);

    public static IReadOnlyDictionary<DateTime, WeatherData?> WeatherSchedule =>
        schedule.Value.ToDictionary(static day => day.Date, static day => WeatherDatabase.FindWeatherDataByID(day.WeatherID));

    public static WeatherData? GetTodayWeather() => GetWeatherOnDate(NTimeManager.Today);

    /// <summary>Null for a day that is no longer, or not yet, in the schedule.</summary>
    public static WeatherData? GetWeatherOnDate(DateTime date)
    {
        // After midnight the new seventh day is missing, so it is drawn here on first request.
        if (Find(date) is null && IsNear(date))
            Update(schedule.Value);
        // The copy carries the date because WeatherData works out its temperature from Day.
        return Find(date) is { } day && WeatherDatabase.FindWeatherDataByID(day.WeatherID) is { } weather ? weather with { Day = date.Date } : null;
    }

    public static SeasonData? GetTodaySeason() => GetSeasonOnDate(NTimeManager.Today);

    public static SeasonData? GetSeasonOnDate(DateTime date) => SeasonDatabase.FindSeasonInTime(date);

    /// <summary>Gives a day of the schedule another weather.</summary>
    public static void OverrideWeatherOnDate(DateTime date, Weather weather)
    {
        // Nothing changes for a day without an entry, or for a weather that the season of that
        // date cannot have.
        if (Find(date) is not { } day || WeatherDatabase.FindWeatherDataByType(weather, GetSeasonOnDate(date)?.Type) is not { } data)
            return;
        schedule.Value[schedule.Value.IndexOf(day)] = day with { WeatherID = data.UniqueID };
        Write(schedule.Value);
    }

    public static void RegenerateWeatherSchedule()
    {
        // Update keeps the days it finds, so without clearing nothing would be drawn anew.
        schedule.Value.Clear();
        Update(schedule.Value);
    }

    private static StoredWeatherData? Find(DateTime date) => schedule.Value.Find(day => day.Date == date.Date);

    /// <summary>
    /// Today gives 0 and the last day 6; yesterday gives -1 and is out.
    /// </summary>
    private static bool IsNear(DateTime date) => (date.Date - NTimeManager.Today).Days is >= 0 and < Days;

    private static List<StoredWeatherData> Open()
    {
        var days = Json.Read<StoredData>(storedData.Value)?.WeatherSchedule ?? [];
        // Only the first entry is tested; if it lacks an ID, the whole list is dropped and drawn
        // again.
        if (days is [var first, ..] && (string.IsNullOrEmpty(first.SeasonID) || string.IsNullOrEmpty(first.WeatherID)))
        {
            Log.Info("Old data found");
            days = [];
        }
        // The list is handed over, as schedule has it only once Open returns.
        Update(days);
        foreach (var day in days)
        {
            var season = GetSeasonOnDate(day.Date);
            var weather = WeatherDatabase.FindWeatherDataByID(day.WeatherID);
            Log.Info($"<color=magenta>Season: {season?.Name} | Date: {day.Date:dd/MM/yyyy} | Weather: {weather?.Name}</color>");
        }
        return days;
    }

    private static void Update(List<StoredWeatherData> days)
    {
        days.RemoveAll(static day => !IsNear(day.Date) || WeatherDatabase.FindWeatherDataByID(day.WeatherID) is null);
        for (var date = NTimeManager.Today.AddDays(Days - 1); date >= NTimeManager.Today; date = date.AddDays(-1))
        {
            // A date that no season covers gets no entry, so its weather stays null.
            if (!days.Exists(day => day.Date == date) && SeasonDatabase.FindSeasonInTime(date) is { } season)
                days.Add(new StoredWeatherData(date.ToString(CultureInfo.InvariantCulture), season.UniqueID, season.GetWeightedWeather().UniqueID));
        }
        days.Sort(static (one, other) => string.CompareOrdinal(one.ScheduledStartDate, other.ScheduledStartDate));
        Write(days);
    }

    private static void Write(List<StoredWeatherData> days) => storedData.Value = Json.Write(new StoredData(days));

    private sealed record StoredData(List<StoredWeatherData> WeatherSchedule);

    /// <param name="ScheduledStartDate">Month, day and year, as older saves have it.</param>
    private sealed record StoredWeatherData(string ScheduledStartDate, string SeasonID, string WeatherID)
    {
        /// <summary>
        /// An unreadable date becomes the year 1, which is not near today, so Update removes the
        /// entry.
        /// </summary>
        public DateTime Date => DateTime.TryParse(ScheduledStartDate, CultureInfo.InvariantCulture, out var date) ? date : default;
    }
}
