namespace Marivel.Game.Narrative;

/// <summary>The seasons of the house.</summary>
public enum Season
{
    Spring = 0,
    Summer = 1,
    Fall = 2,
    Winter = 3,
    Halloween = 4,
}

/// <param name="Weather">The kind of weather.</param>
/// <param name="Probability">Its weight among the others of the season.</param>
public sealed record SeasonWeather(Weather Weather, float Probability = 0.1f);

/// <summary>One season: its months and the weather they bring.</summary>
/// <param name="UniqueID">Known to saves.</param>
public sealed record SeasonData(string UniqueID, Season Type, NMonthLapse AppearDate, IReadOnlyList<SeasonWeather> Weather)
{
    public string Name => Type.ToString();

    public WeatherData GetWeightedWeather()
    {
        var drawn = Device.Current.Random.NextSingle() * Weather.Sum(static entry => entry.Probability);
        var chosen = Weather.FirstOrDefault(entry => (drawn -= entry.Probability) < 0) ?? Weather[^1];
        return WeatherDatabase.FindWeatherDataByType(chosen.Weather, Type)
            ?? throw new InvalidDataException($"{Name} brings {chosen.Weather}, which is no weather of the game.");
    }
}
