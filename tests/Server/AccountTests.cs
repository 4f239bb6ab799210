using System.Text.RegularExpressions;

namespace Marivel.Tests.Server;

public abstract partial class AccountTests(TestServer server)
{
    public sealed class InAFile(FileServer shared) : AccountTests(shared.Server);

    public sealed class InPostgres(PostgresServer shared) : AccountTests(shared.Server);

    [Theory]
    [InlineData("o'neil@marivel.example")]
    [InlineData("jörg@marivel.example")]
    public async Task Whoever_signs_up_can_sign_in_anywhere_until_the_account_is_deleted(string email)
    {
        var typed = new { email, password = "long enough" };
        var here = (await server.Post("/auth/sign-up", typed)).Token;
        var there = (await server.Post("/auth/sign-in", typed)).Token;

        var me = await server.Post("/auth/me", new { displayName = "Ada" }, here);
        Assert.Equal((email, "Ada", "password"), (me.Text("email"), me.Text("displayName"), (string?)me.Says!["providers"]![0]));
        Assert.Equal(me.Text("uid"), (await server.Post("/auth/me", new { }, there)).Text("uid"));

        Assert.Equal(200, (await server.Post("/auth/delete", new { }, here)).Status);
        Assert.Equal(401, (await server.Post("/auth/me", new { }, there)).Status);
        Assert.Equal(14, (await server.Post("/auth/sign-in", typed)).Error);
    }

    [Theory]
    [InlineData("/auth/sign-up", "", "long enough", 37)]
    [InlineData("/auth/sign-up", "eve@marivel.example", "", 38)]
    [InlineData("/auth/sign-up", "eve", "long enough", 11)]
    [InlineData("/auth/sign-up", "eve@marivel.example", "short", 23)]
    [InlineData("/auth/sign-up", "BOB@marivel.example", "long enough", 8)]
    [InlineData("/auth/sign-in", "eve@marivel.example", "long enough", 14)]
    [InlineData("/auth/sign-in", "bob@marivel.example", "wrong", 12)]
    [InlineData("/auth/reset", "", "", 37)]
    [InlineData("/auth/reset", "eve", "", 11)]
    [InlineData("/auth/reset", "eve@marivel.example", "", 14)]
    public async Task What_is_wrong_is_told(string path, string email, string password, int code)
    {
        await server.Post("/auth/sign-up", new { email = "bob@marivel.example", password = "long enough" });
        Assert.Equal(code, (await server.Post(path, new { email, password })).Error);
    }

    [Fact]
    public async Task Of_many_who_want_one_address_at_once_one_gets_it()
    {
        var typed = new { email = $"{Guid.NewGuid():N}@marivel.example", password = "long enough" };
        var answers = await Task.WhenAll(Enumerable.Range(0, 6).Select(_ => server.Post("/auth/sign-up", typed)));
        Assert.Equal([0, 8, 8, 8, 8, 8], answers.Select(answer => answer.Error).Order());
    }

    [Fact]
    public async Task Ten_wrong_passwords_lock_an_account_also_for_its_owner()
    {
        var ada = await server.SignUp();
        foreach (var slips in new[] { 9, 1 })
        {
            for (var slip = 0; slip < slips; slip++)
                Assert.Equal(12, (await server.Post("/auth/sign-in", new { ada.Email, password = "a slip" })).Error);
            Assert.Equal(0, (await server.Post("/auth/sign-in", new { ada.Email, ada.Password })).Error);
        }
        var answers = await Task.WhenAll(Enumerable.Range(0, 40).Select(guess => server.Post("/auth/sign-in", new { ada.Email, password = $"guess {guess}" })));
        Assert.Equal(10, answers.Count(static answer => answer.Error == 12));
        Assert.Equal(13, (await server.Post("/auth/sign-in", new { ada.Email, ada.Password })).Error);
    }

    [Fact]
    public async Task A_guest_can_become_somebody_with_an_address()
    {
        var guest = (await server.Post("/auth/guest", new { })).Token;
        var id = (await server.Post("/auth/me", new { }, guest)).Text("uid");
        var bob = await server.SignUp();
        Assert.Equal(8, (await server.Post("/auth/link", new { bob.Email, password = "long enough" }, guest)).Error);
        Assert.Equal(15, (await server.Post("/auth/link", new { email = "other@marivel.example", password = "long enough" }, bob.Token)).Error);
        Assert.Equal(1, (await server.Post("/auth/unlink", new { providerId = "password" }, bob.Token)).Error);

        var ada = new { email = $"{Guid.NewGuid():N}@marivel.example", password = "long enough" };
        var linked = (await server.Post("/auth/link", ada, guest)).Token;
        Assert.Equal(id, (await server.Post("/auth/me", new { }, linked)).Text("uid"));
        Assert.Equal(id, (await server.Post("/auth/me", new { }, (await server.Post("/auth/sign-in", ada)).Token)).Text("uid"));
    }

    [Fact]
    public async Task A_reset_link_works_once_and_signs_out_every_device()
    {
        var ada = await server.SignUp();
        var device = await server.Post("/auth/sign-in", new { ada.Email, ada.Password });
        var renewed = await server.Post("/auth/refresh", new { refreshToken = device.Text("refreshToken") });
        Assert.Equal(200, (await server.Post("/auth/me", new { }, renewed.Token)).Status);

        var link = await AskForLetter(ada);
        Assert.Contains("name=\"password\"", await server.Client.GetStringAsync(link));
        Assert.Contains("class=\"wrong\"", await Save(link, "short"));
        // Browsers send a double click twice, and show only one of the answers.
        Assert.All(await Task.WhenAll(Save(link, "a new password"), Save(link, "a new password")), static answer => Assert.Contains("encaja!", answer));
        Assert.Contains("encaja!", await Save(link, "a new password"));
        Assert.Contains("ya no encaja", await Save(link, "another password"));
        Assert.Contains("ya no encaja", await server.Client.GetStringAsync(link));

        Assert.Equal(401, (await server.Post("/auth/me", new { }, renewed.Token)).Status);
        Assert.Equal(401, (await server.Post("/auth/refresh", new { refreshToken = renewed.Text("refreshToken") })).Status);
        Assert.Equal(12, (await server.Post("/auth/sign-in", new { ada.Email, ada.Password })).Error);
        Assert.Equal(0, (await server.Post("/auth/sign-in", new { ada.Email, password = "a new password" })).Error);
    }

    /// <summary>Nobody mails it, so it lies in the outbox.</summary>
    private async Task<Uri> AskForLetter(Player player)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, "/auth/reset") { Content = System.Net.Http.Json.JsonContent.Create(new { player.Email }) };
        request.Headers.Add("Accept-Language", "fr, es;q=0.8, en;q=0.5");
        using var answer = await server.Client.SendAsync(request);
        Assert.Equal("""{"mailed":false}""", await answer.Content.ReadAsStringAsync());
        var file = server.LetterTo((await server.Post("/auth/me", new { }, player.Token)).Text("uid"));
        var letter = await server.Client.GetStringAsync($"/letters/{Path.GetFileNameWithoutExtension(file)}");
        return new Uri(System.Net.WebUtility.HtmlDecode(Link().Match(letter).Groups[1].Value));
    }

    private async Task<string> Save(Uri link, string password)
    {
        var fields = System.Web.HttpUtility.ParseQueryString(link.Query);
        using var form = new FormUrlEncodedContent([.. fields.AllKeys.Select(name => KeyValuePair.Create(name!, fields[name]!)), new("password", password)]);
        using var answer = await server.Client.PostAsync("/reset", form);
        return System.Net.WebUtility.HtmlDecode(await answer.Content.ReadAsStringAsync());
    }

    [GeneratedRegex("href=\"([^\"]+)")]
    private static partial Regex Link();
}
