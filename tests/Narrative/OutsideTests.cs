using Marivel.Game;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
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

        // Whoever was away for months never sees the old day again.
        game.Clock.Start = game.Clock.Start.AddDays(60);
        game.Clock.Pass(9 * 3600);
        game.Frame();
        Assert.Equal((SeasonLook.Spring, 7.5f), (outside.Season, outside.Hour));
    }

    [Fact]
    public void The_street_goes_on_beyond_all_that_can_be_seen_of_it()
    {
        using var game = new Play(MarivelProgram.Start, at: "2024-03-05 12:00");
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Drag(new(600, 700), new(1700, 100));
        game.Pass(1);
        game.Picture("street-end");
        var pavement = game.Ask(static () => Camera.Main.ScreenPoint(Outside.OnLawn(-16.5f, -2.2f)));
        Assert.InRange(pavement.Y, 1000, 1079);
        var seen = game.PixelAt((int)pavement.X, (int)pavement.Y);
        Assert.True(seen.Red > seen.Green, $"{seen} is grass");
    }

    /// <summary>They come every two minutes or so, and rest for one of them.</summary>
    [Fact]
    public void Whoever_passes_by_stops_neither_before_the_gift_box_nor_the_mailbox_nor_the_door()
    {
        using var game = new Play(MarivelProgram.Start, at: "2024-03-05 10:00");
        game.WaitFor(static () => Scenes.FindAll<RunnerController>().Count > 2);
        game.FrameSeconds = 0.2;
        var rests = 0;
        var before = new Dictionary<RunnerController, Vector2>();
        for (var second = 0; second < 200; second++)
        {
            game.Pass(1);
            game.Do(() =>
            {
                foreach (var runner in Scenes.FindAll<RunnerController>())
                {
                    var place = runner.Owner.Position;
                    if (before.TryGetValue(runner, out var last) && last == place)
                    {
                        rests++;
                        Assert.Null(FrontDoor.HiddenFrom(place));
                    }
                    before[runner] = place;
                }
            });
        }
        Assert.True(rests > 60);
    }
}
