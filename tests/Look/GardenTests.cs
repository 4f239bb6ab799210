using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Look;
using Marivel.Tests.House;

namespace Marivel.Tests.Look;

public sealed class GardenTests
{
    private const int MostAtOnce = 10;

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void The_garden_has_changed_ten_seconds_later(int rooms)
    {
        using var game = Home.Of(rooms);
        game.Pass(5);
        using var before = game.See();
        game.Pass(10);
        using var after = game.See();

        // Above all that lives in the rooms, and beside them.
        var changed = 0;
        for (var x = 0; x < 300; x++)
        {
            for (var y = 280; y < 880; y++)
                changed += before.GetPixel(x, y) != after.GetPixel(x, y) || before.GetPixel(1919 - x, y) != after.GetPixel(1919 - x, y) ? 1 : 0;
        }
        Assert.InRange(changed, 50, 100_000);
    }

    /// <summary>On the lawn beside the only room, where nothing else moves.</summary>
    [Fact]
    public void It_snows_on_gardens_where_rooms_can_still_be_built()
    {
        using var game = Home.Of(1, at: "2024-01-20 12:00");
        game.Do(static () => WeatherManager.OverrideWeatherOnDate(NTimeManager.Today, Weather.Snowy));
        game.WaitFor(static () => MarivelGameManager.House?.Outside.Falling == Falling.Snow);
        game.WaitUntilQuiet();
        game.WaitFor(
            () =>
            {
                using var now = game.See();
                return Enumerable.Range(0, 120 * 40).Any(i => now.GetPixel(400 + i % 120, 500 + i / 120).Red > 0xF0);
            },
            seconds: 15);
    }

    [Theory]
    [InlineData("2024-12-21 16:00", false)]
    [InlineData("2024-12-21 17:30", true)]
    [InlineData("2024-06-21 21:30", false)]
    [InlineData("2024-06-21 22:30", true)]
    [InlineData("2024-12-21 07:00", true)]
    [InlineData("2024-06-21 06:00", false)]
    public void Winter_nights_are_long_and_summer_nights_short(string time, bool isNight)
    {
        var now = DateTime.Parse(time);
        Assert.Equal(isNight, SunTimes.On(now).IsNight(now.TimeOfDay));
    }

    [Fact]
    public void Everything_in_the_garden_stirs_but_only_a_few_things_in_one_frame()
    {
        using var game = new Play(() => Scenes.Add(new Outside { Hour = 23 }));
        var (before, stirred) = (Places(game), new HashSet<string>());
        for (var frame = 0; frame < 30 * 120; frame++)
        {
            game.Frame();
            var now = Places(game);
            var moved = now.Where((each, i) => each.Look != before[i].Look).Select(each => each.Name).ToList();
            Assert.InRange(moved.Count, 0, MostAtOnce);
            stirred.UnionWith(moved.Select(name => name.Split('-')[^1]));
            before = now;
        }
        Assert.Superset(new HashSet<string> { "Cloud", "Star", "Glint", "LampLight", "tree", "bush", "flowers" }, stirred);

        static List<(string Name, (Matrix3x2, float) Look)> Places(Play game) =>
            game.Ask(() => Scenes.FindAll<Sprite>(inactiveToo: true).ConvertAll(sprite => (sprite.Name, (sprite.World, sprite.Opacity))));
    }

    [Theory]
    [InlineData(23, 0, true)]
    [InlineData(23, 1, false)]
    [InlineData(12, 0, false)]
    public void The_moon_shines_on_clear_nights(float hour, float clouds, bool shines)
    {
        using var game = new Play(() => Scenes.Add(new Outside { Hour = hour, Clouds = clouds }));
        game.Do(() => Camera.Main.Position = Scenes.FindByName("Moon")?.WorldPosition ?? new(-2.4f, 8.8f));
        var middle = game.PixelAt(960, 540);

        Assert.Equal(shines, middle.Red > 220 && middle.Blue < middle.Red - 20);
    }
}
