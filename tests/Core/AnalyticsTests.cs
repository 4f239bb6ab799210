namespace Marivel.Tests.Core;

public sealed class AnalyticsTests
{
    [Fact]
    public void Events_from_before_the_start_keep_their_time_and_order()
    {
        using var play = new Play(at: "2024-03-05 09:00");
        play.Do(() => MVAnalytics.Send("Early", new() { ["Coins"] = 1.5f, [""] = "dropped" }));
        play.Frame(10);
        play.Do(() => MVAnalytics.Send("Late"));
        play.Do(() => MVAnalytics.Send("Nothing", null));
        Assert.Equal(
        [
            """{"event":"OnOpenApp","timeStamp":"2024-03-05 09:00:10.0000000","Level":"1","userID":"tseietcvde"}""",
            """{"event":"Early","timeStamp":"2024-03-05 09:00:00.0000000","Level":"1","userID":"tseietcvde","Coins":1.5}""",
            """{"event":"Late","timeStamp":"2024-03-05 09:00:10.0000000","Level":"1","userID":"tseietcvde"}""",
        ], Lines(play));
    }

    [Theory]
    [InlineData("PlayerAge", 15, false)]
    [InlineData("PlayerAge", 16, true)]
    [InlineData("Other", 0, true)]
    [InlineData("GDPR_NonConsent", 1, false)]
    public void Nothing_is_counted_against_the_players_will(string preference, int value, bool counted)
    {
        using var play = new Play();
        play.Device.Preferences.Set(preference, value);
        play.Do(() => MVAnalytics.Send("Event"));
        play.Frame();
        Assert.Equal(counted, Lines(play).Count > 0);
    }

    [Fact]
    public void A_step_of_the_way_is_sent_once_and_never_if_it_was_reached_too_young()
    {
        using var play = new Play();
        play.Device.Preferences.Set("PlayerAge", 15);
        play.Do(() => MVAnalytics.SendFunnelEvent("TG_First"));
        play.Device.Preferences.Set("PlayerAge", 16);
        play.Do(() => MVAnalytics.SendFunnelEvent("TG_First"));
        play.Do(() => MVAnalytics.SendFunnelEvent("TG_Second"));
        play.Do(() => MVAnalytics.SendFunnelEvent("TG_Second"));
        play.Frame();
        Assert.Single(Lines(play), line => line.Contains("TG_"));
    }

    /// <summary>The launch, how long it lasts, what is stored then and whether a milestone is noted.</summary>
    [Theory]
    [InlineData(2, 3.2, 3, 1)]
    [InlineData(2, 2, 2, 0)]
    [InlineData(3, 3.2, 4, 0)]
    [InlineData(8, 3.2, 9, 1)]
    public void Launches_count_once_they_last(int launch, double seconds, int stored, int noted)
    {
        using var play = new Play();
        play.Device.Preferences.Set("TotalSessions", launch);
        for (var scene = 0; scene < 2; scene++)
            play.Do(() => Scenes.Add(new SceneObject().With(new AdjustSessionTracking())));
        play.Pass(seconds);
        Assert.Equal((stored, noted), (play.Device.Preferences.GetInt("TotalSessions"), Lines(play).Count(line => line.Contains("attribution"))));
        Assert.Equal("1.0.0", play.Device.Preferences.GetText("InitialVersion"));
    }

    [Theory]
    [InlineData("abcdef", "acebdf")]
    [InlineData("ab-cd-ef", "adebfc")]
    [InlineData("abcd", "acbd")]
    [InlineData("--", "")]
    public void The_support_id_is_the_devices_in_another_order(string id, string expected) => Assert.Equal(expected, FirebaseManager.Rearranged(id));

    private static List<string> Lines(Play play) =>
        File.Exists(Path.Combine(play.Device.DataFolder, "analytics.log")) ? [.. File.ReadLines(Path.Combine(play.Device.DataFolder, "analytics.log"))] : [];
}
