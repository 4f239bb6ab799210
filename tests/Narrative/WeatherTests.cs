using Marivel.Game.Narrative;
using Marivel.Game.Progression;
using Marivel.Look.Interface;

namespace Marivel.Tests.Narrative;

public sealed class WeatherTests
{
    [Fact]
    public void Days_keep_their_weather_over_a_restart_and_over_a_long_session()
    {
        using var play = new Play(at: "2024-12-28 09:00");
        play.Do(() => WeatherManager.OverrideWeatherOnDate(NTimeManager.Today.AddDays(4), Weather.Sunny));
        var before = Week(play);
        Assert.Equal(7, before.Count);

        play.Clock.Pass(2 * 86400);
        play.Leave("restart");
        var after = Week(play);
        Assert.Equal(before.Skip(2), after.Take(5));
        Assert.Equal(7, after.Count);
        Assert.Equal("Sunny", after[2]);

        play.Clock.Pass(30 * 86400);
        Assert.NotNull(play.Ask(WeatherManager.GetTodayWeather));
        Assert.Null(play.Ask(() => WeatherManager.GetWeatherOnDate(NTimeManager.Today.AddDays(7))));
    }

    [Fact]
    public void Each_day_has_a_temperature_of_its_own_which_a_restart_leaves_alone()
    {
        using var play = new Play(at: "2024-01-08 09:00");
        for (var day = 0; day < 7; day++)
            play.Do(() => WeatherManager.OverrideWeatherOnDate(NTimeManager.Today.AddDays(day), Weather.Snowy));
        var before = Degrees();
        Assert.True(before.Distinct().Count() > 3);
        Assert.All(before.Zip(before.Skip(1)), static days => Assert.NotEqual(days.First, days.Second));
        play.Leave("restart");
        Assert.Equal(before, Degrees());

        List<int> Degrees() => play.Ask(() => Enumerable.Range(0, 7).Select(day => WeatherManager.GetWeatherOnDate(NTimeManager.Today.AddDays(day))!.CelciusDegrees).ToList());
    }

    [Fact]
    public void The_temperature_is_told_in_the_players_unit()
    {
        using var play = new Play();
        var mild = new WeatherData("", Weather.Sunny, "sun", 20, 21);
        Assert.Equal("20°C", play.Ask(() => mild.DegreesText));
        play.Device.Preferences.Set("TemperatureSetting", 0);
        Assert.Equal("68°F", play.Ask(() => mild.DegreesText));
    }

    [Fact]
    public void Americans_start_in_Fahrenheit()
    {
        using var play = new Play(desktop: new American());
        play.Do(static () => TutorialManager.ResetFirstLaunch());
        play.Do(() => Scenes.Add(new SceneObject().With(new CharacterSelectionTutorialBlock())));
        play.Do(static () => TutorialManager.StartFirstLaunch());
        Assert.Equal(0, play.Device.Preferences.GetInt("TemperatureSetting", 1));
        // The first day's window isn't there without the whole game.
        Assert.Single(play.Errors);
    }

    [Fact]
    public void The_pin_shows_the_time_and_the_weather()
    {
        using var play = new Play(at: "2024-03-05 13:05");
        var pin = play.Ask(static () => WeatherInfoPin.Make().Get<WeatherInfoPin>()!);
        play.Do(() => Scenes.Add(pin.Owner));
        play.Frame();
        Assert.Equal(("01:05 PM", play.Ask(() => WeatherManager.GetTodayWeather()!.DegreesText)), (pin.ClockDisplay.Text, pin.TemperatureDisplay.Text));
    }

    [Fact]
    public void Every_day_of_the_year_has_a_season_with_known_weather()
    {
        using var play = new Play();
        play.Do(() =>
        {
            for (var day = new DateTime(2024, 1, 1); day.Year == 2024; day = day.AddDays(1))
                Assert.NotNull(WeatherManager.GetSeasonOnDate(day));
            Assert.All(SeasonDatabase.Seasons.SelectMany(season => season.Weather), entry => Assert.NotNull(WeatherDatabase.FindWeatherDataByType(entry.Weather)));
            Assert.All(WeatherDatabase.Weather, weather => Assert.Contains(weather.Icon, Icons.All));
            Assert.Equal(Season.Halloween, WeatherManager.GetSeasonOnDate(new DateTime(2024, 10, 5))?.Type);
            var certain = new SeasonData("", Season.Summer, new(), [new(Weather.Rainy, 1), new(Weather.Snowy, 0)]);
            Assert.All(Enumerable.Range(0, 50), _ => Assert.Equal(Weather.Rainy, certain.GetWeightedWeather().Type));
        });
    }

    [Theory]
    [InlineData("2024-10-31", "Halloween")]
    [InlineData("2025-01-01", "NewYear")]
    [InlineData("2024-06-01", "None")]
    public void Feasts_are_kept_on_their_days(string date, string expected)
    {
        using var play = new Play();
        Assert.Equal(expected, play.Ask(() => WispSeasonalEventData.Instance.GetCurrentEvent(DateTime.Parse(date))));
    }

    private static List<string> Week(Play play) => play.Ask(() =>
        Enumerable.Range(0, 7).Select(day => WeatherManager.GetWeatherOnDate(NTimeManager.Today.AddDays(day))!.Name).ToList());

    private sealed class American : Desktop
    {
        public override string Country => "US";
    }
}
