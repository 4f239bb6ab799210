using Marivel.Game.Narrative;
using Marivel.Look;
using Marivel.Look.Scenery;

namespace Marivel.Tests.Narrative;

public sealed class OutsideTests
{
    [Fact]
    public void The_garden_shows_season_weather_and_hour()
    {
        using var game = new Play(() => Scenes.Add(new Outside().With(new OutsideWeather())), at: "2024-01-15 22:30");
        game.Do(() => WeatherManager.OverrideWeatherOnDate(new DateTime(2024, 1, 15), Weather.Snowy));
        game.Pass(0.1);
        var outside = game.Ask(() => Scenes.FindByName("Outside")!.Get<Outside>()!);

        Assert.Equal((SeasonLook.Winter, Falling.Snow, 22.5f), (outside.Season, outside.Falling, outside.Hour));
        game.Clock.Pass(9 * 3600);
        game.Pass(11);
        Assert.Equal(7.5f, outside.Hour);
    }
}
