using Marivel.Game.Progression;

namespace Marivel.Tests.Progression;

public sealed class NotificationTests
{
    [Fact]
    public void Reminders_show_when_their_time_comes_while_the_window_is_minimised()
    {
        var desktop = new Noted();
        using var play = new Play(desktop: desktop);
        play.Do(() =>
        {
            NotificationManager.CreateNotification(60, "", "Gift", NotificationManager.Box);
            NotificationManager.CreateNotification(120, "Come and see", "Day", NotificationManager.Daily);
            NotificationManager.CreateNotification(-1, "Too late", "Past", NotificationManager.Box);
        });
        Assert.Empty(play.Files());
        play.Frame(90);
        Assert.Single(play.Files());
        Assert.Empty(desktop.Notes);

        play.Leave("pause");
        play.Rest(60);
        Assert.Equal(["Gift: ti tiri tiri ti ri... umh!", "Day: Come and see"], desktop.Notes);
        play.Rest(86400);
        Assert.Equal(3, desktop.Notes.Count);

        play.Leave("restart");
        Assert.Equal(NotificationManager.Daily, Assert.Single(play.Ask(() => NotificationManager.Schedule)).Channel);
        play.Do(NotificationManager.CancelNotifications);
        Assert.Empty(play.Ask(() => NotificationManager.Schedule));
    }

    [Theory]
    [InlineData("NOTIFLOCK", 1)]
    [InlineData("NotifcationsRegistered", 0)]
    public void Nothing_is_scheduled_against_the_players_will(string preference, int value)
    {
        using var play = new Play();
        play.Device.Preferences.Set(preference, value);
        play.Do(() => NotificationManager.CreateNotification(60, "", "Gift", NotificationManager.Box));
        Assert.Empty(play.Ask(() => NotificationManager.Schedule));
    }

    private sealed class Noted : Desktop
    {
        public List<string> Notes { get; } = [];

        public override void Notify(string title, string text) => Notes.Add($"{title}: {text}");
    }
}
