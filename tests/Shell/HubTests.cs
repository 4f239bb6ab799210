using Marivel.Game.Items;
using Marivel.Game.Memories;

namespace Marivel.Tests.Shell;

public sealed class HubTests
{
    [Theory]
    [InlineData("1.03:59:00", "1d 3h")]
    [InlineData("02:05:59", "02h 05m")]
    [InlineData("00:04:09", "04m 09s")]
    [InlineData("00:00:00.9", "")]
    [InlineData("-00:00:05", "")]
    public void Remaining_time_is_told_in_its_two_largest_units(string span, string text)
    {
        using var play = new Play();
        Assert.Equal(text, play.Ask(() => MarivelGameManager.GetRemainingTimeForSpan(TimeSpan.Parse(span))));
    }

    [Theory]
    [InlineData(20, 0, 20)]
    [InlineData(30, 0, 25)]
    [InlineData(30, 2, 23)]
    [InlineData(30, 25, 1)]
    public void Levels_end_where_furniture_or_experience_does(int levels, int without, int cap)
    {
        var experience = Enumerable.Range(1, levels).Select(level => (int?)(level <= 25 && level > 25 - without ? 0 : 100)).ToArray();
        Assert.Equal(cap, LevelCap.Of([10, 25, 25], experience));
    }

    [Fact]
    public void The_game_began_when_it_was_first_asked()
    {
        using var play = new Play();
        var start = play.Ask(() => MarivelGameManager.GameStartDate);
        play.Clock.Pass(3600 * 47);
        Assert.Equal((start, 1), play.Ask(() => (MarivelGameManager.GameStartDate, MarivelGameManager.DaysSinceGameStart)));
    }

    [Fact]
    public void A_restored_save_brings_its_own_pictures()
    {
        using var play = new Play();
        var before = play.Ask(SaveManager.MakeBackup);
        play.Do(() => MarivelGameManager.AddPictureToSystemPicturesDataList(new SystemPictureData("a", "At the beach", "today", 4, 3)));
        var after = play.Ask(SaveManager.MakeBackup);
        play.Do(() => SaveManager.RestoreBackup(before));
        Assert.Empty(play.Ask(() => MarivelGameManager.GetSystemPicturesDataList().SystemPicturesData));
        play.Do(() => SaveManager.RestoreBackup(after));
        Assert.Equal("At the beach", Assert.Single(play.Ask(() => MarivelGameManager.GetSystemPicturesDataList().SystemPicturesData)).Caption);
        Assert.Contains("""{\"systemPicturesData\":[{\"playerPrefKey\":\"a\",\"caption\":""", after);
    }
}
