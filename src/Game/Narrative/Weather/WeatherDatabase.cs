namespace Marivel.Game.Narrative;

/// <summary>Every kind of weather.</summary>
public static class WeatherDatabase
{
    public static IReadOnlyList<WeatherData> Weather => Assets.Load<List<WeatherData>>("Seasons/Weather/WeatherDatabase") ?? [];

    /// <summary>Sunshine is not the same in summer and in winter.</summary>
    public static WeatherData? FindWeatherDataByType(Weather type, Season? season = null) =>
        Weather.FirstOrDefault(weather => weather.Type == type && (weather.Season ?? season) == season);

    public static WeatherData? FindWeatherDataByID(string id) => Weather.FirstOrDefault(weather => weather.UniqueID == id);
}

/// <summary>Every season. Where two share a month, the first one has it.</summary>
public static class SeasonDatabase
{
    public static IReadOnlyList<SeasonData> Seasons => Assets.Load<List<SeasonData>>("Seasons/SeasonDatabase") ?? [];

    public static SeasonData? FindSeasonInTime(DateTime date) => Seasons.FirstOrDefault(season => season.AppearDate.TimeInRange(date));

    public static SeasonData? FindSeasonByID(string id) => Seasons.FirstOrDefault(season => season.UniqueID == id);
}
