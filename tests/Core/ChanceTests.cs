namespace Marivel.Tests.Core;

public sealed class ChanceTests
{
    private static readonly TimeSpan hour = TimeSpan.FromHours(1);

    [Fact]
    public void A_stream_goes_on_after_a_relaunch_with_the_published_sequence()
    {
        using var play = new Play();
        play.Device.Preferences.Set("RandomBlock_Test", """{"seed":123456789,"lastStep":0,"lastRegenerationDate":"2024-03-05 08:59:00.0000000"}""");
        var (first, reached) = Open(play, hour);
        Assert.False(reached);
        Assert.Equal([50, 17, 62, 40, 91], play.Ask(() => Enumerable.Range(0, 5).Select(_ => first.Range(0, 100)).ToArray()));

        play.Leave("restart");
        var (second, _) = Open(play, hour);
        play.Do(() => second.SetSeedStep(5));
        Assert.Equal((68, 6), play.Ask(() => (second.Range(0, 100), second.LastStep)));
        Assert.Equal((3, 7), play.Ask(() => (second.Range(3, 3), second.LastStep)));
        Assert.Equal([1091672793, 381850644, 1335622286], play.Ask(() =>
        {
            second.SetSeedStep(0);
            return new[] { second.Next(), second.Next(), second.Next() };
        }));
    }

    [Fact]
    public void A_seed_is_renewed_when_its_time_has_come_or_the_clock_was_set_back()
    {
        using var play = new Play(at: "2024-03-05 09:00");
        var (block, reached) = Open(play, hour);
        Assert.True(reached);
        Assert.InRange(block.Seed(play), 100_000_000, 999_999_999);
        Assert.Equal(
            $$"""{"seed":{{block.Seed(play)}},"lastStep":0,"lastRegenerationDate":"2024-03-05 09:00:00.0000000"}""",
            play.Device.Preferences.GetText("RandomBlock_Test"));

        play.Clock.Pass(3599);
        Assert.False(Open(play, hour).Reached);
        play.Clock.Pass(1);
        Assert.True(Open(play, hour).Reached);
        play.Clock.Pass(-10);
        Assert.True(Open(play, hour).Reached);
    }

    private static (ZellRandom.Block Block, bool Reached) Open(Play play, TimeSpan lasts) =>
        play.Ask(() => (new ZellRandom.Block("Test", lasts, out var reached), reached));
}

file static class Blocks
{
    public static int Seed(this ZellRandom.Block block, Play play) => play.Ask(() => block.Seed);
}
