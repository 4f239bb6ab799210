namespace Marivel.Tests.Host;

public sealed class RunTests
{
    /// <summary>Values are kept in a list that grows; one must not be lost when that happens while it is made.</summary>
    [Fact]
    public void A_value_is_made_once_however_many_others_it_asks_for()
    {
        using var play = new Play();
        var made = 0;
        var others = new List<PerRun<object>>();
        var value = new PerRun<string>(() =>
        {
            others.ForEach(other => _ = other.Value);
            return $"{++made}";
        });
        others.AddRange(Enumerable.Range(0, 2000).Select(_ => new PerRun<object>(() => new object())));
        Assert.Equal("1 1", play.Ask(() => $"{value.Value} {value.Value}"));
    }

    [Fact]
    public void What_happens_once_a_launch_does_not_happen_again_after_a_restart()
    {
        using var play = new Play();
        Assert.True(play.Ask(() => Device.Current.IsFirst("greeting")));
        play.Leave("restart");
        Assert.False(play.Ask(() => Device.Current.IsFirst("greeting")));
    }
}
