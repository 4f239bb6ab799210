using Marivel.Game.Online;

namespace Marivel.Tests.Online;

public sealed class RequestTests
{
    [Fact]
    public void Every_request_is_answered_once_on_the_main_thread()
    {
        using var server = new WebSite(static asked => asked.Contains("/missing") ? null : asked);
        using var play = new Play();
        var replies = new List<HttpReply>();
        var thread = Environment.CurrentManagedThreadId;
        void Note(HttpReply reply)
        {
            Assert.Equal(thread, Environment.CurrentManagedThreadId);
            replies.Add(reply);
        }

        void Receives(Action send, Func<HttpReply, bool> expected)
        {
            var before = replies.Count;
            play.Do(() => Scenes.Add(new SceneObject().With(new Doing(send))));
            play.WaitForOthers(() => replies.Count > before);
            play.Frame();
            Assert.True(expected(Assert.Single(replies[before..])), $"{replies[^1]}");
        }

        Receives(() => HttpRequestCore.HTTPGET(server.Address + "hello", Note), reply => reply is { Error: null, Text: "GET /hello " });
        Receives(
            () => HttpRequestCore.HTTPPOST(server.Address + "form", new Dictionary<string, string> { ["idGame"] = "1 & 2" }, Note),
            reply => reply is { Error: null, Text: "POST /form idGame=1+%26+2" });
        Receives(() => HttpRequestCore.HTTPGET(server.Address + "missing", Note), reply => reply is { IsHttpError: true, Error: not null });
        Receives(() => HttpRequestCore.HTTPGET("http://127.0.0.1:1/", Note), reply => reply is { IsNetworkError: true, Error: not null });
        Receives(() => HttpRequestCore.HTTPGET("http://marivel.example/", Note), reply => reply is { IsNetworkError: true });
    }

    [Fact]
    public async Task A_service_that_does_not_answer_is_asked_once_a_minute()
    {
        using var play = new Play();
        foreach (var (seconds, asked) in new[] { (0, 1), (59.9, 1), (0.2, 2) })
        {
            play.Clock.Pass(seconds);
            Assert.False(await play.Ask(CloudUtils.ServerAvailable));
            Assert.Equal(asked, play.Log.Count(line => line.Text == "Server state check via request: False"));
        }
    }

    [Theory]
    [InlineData("ada@marivel.example", true)]
    [InlineData(" ada@marivel.example", false)]
    [InlineData("Ada <ada@marivel.example>", false)]
    [InlineData("ada@", false)]
    [InlineData("", false)]
    public void Mail_addresses_are_told_from_other_texts(string text, bool expected) => Assert.Equal(expected, CloudUtils.IsValidEmail(text));

    [Fact]
    public void A_mail_to_support_names_the_game_and_the_matter()
    {
        var desktop = new Opened();
        using var play = new Play(desktop: desktop);
        play.Do(() =>
        {
            var help = new ContactHelp();
            help.SetInquiry((int)EInquiryHelp.Bug);
            help.SendEmail();
        });
        Assert.StartsWith("mailto:support@marivel.example?subject=Marivel%20-%20%3A1.0.0%20-%20BUG&body=The%20next", desktop.Address);
        Assert.DoesNotContain("+", desktop.Address);
        Assert.EndsWith("ID%3A%20tseietcvde%0D%0A", desktop.Address);
    }

    private sealed class Doing(Action action) : Component
    {
        protected override void OnFirstFrame() => action();
    }

    private sealed class Opened : Desktop
    {
        public string Address { get; private set; } = "";

        public override void Open(Uri address) => Address = address.OriginalString;
    }
}
