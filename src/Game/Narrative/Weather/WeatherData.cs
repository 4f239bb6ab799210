namespace Marivel.Game.Narrative;

/// <summary>The numbers are part of what is authored.</summary>
public enum Weather
{
    None = 0,
    PartlyCloudy = 1,
    Cloudy = 2,
    Rainy = 3,
    Snowy = 4,
    Thunderstorm = 5,
    Sunny = 6,
    Sakura = 3958,
    Spooky = 4258,
    Autumn = 5343,
    NewWeatherType = 6910,
}

/// <summary>One kind of weather.</summary>
/// <param name="UniqueID">Known to saves.</param>
/// <param name="Icon">The icon's name.</param>
/// <param name="MinDegrees">In Celsius.</param>
/// <param name="MaxDegrees">In Celsius, one above the warmest.</param>
/// <param name="Season">The only season that has it; any if null.</param>
public sealed record WeatherData(string UniqueID, Weather Type, string Icon, int MinDegrees, int MaxDegrees, Season? Season = null)
{
    /// <summary>Days that follow each other are far apart on a scale from 0 to 1.</summary>
    private const double DayStep = 0.618034;

    public static Preference<bool> IsCelcius { get; } = new("TemperatureSetting", true);

    /// <summary>On which it is so warm, whenever one asks.</summary>
    public DateTime Day { get; init; }

    public string Name => Type.ToString();

    /// <summary>In the unit that the player chose.</summary>
    public int Degrees => IsCelcius.Value ? CelciusDegrees : FarenheitDegrees;

    public string DegreesText => $"{Degrees}{(IsCelcius.Value ? "°C" : "°F")}";

    public int CelciusDegrees => MinDegrees + (int)((MaxDegrees - MinDegrees) * (Day.Ticks / TimeSpan.TicksPerDay * DayStep % 1));

    public int FarenheitDegrees => (int)MathF.Round(CelciusDegrees * 1.8f + 32);
}
