using System.Net;
using System.Security.Cryptography;
using System.Web;

namespace Marivel.Tests.Server;

public sealed class ProviderTests : IDisposable
{
    private readonly FakeIssuer issuer = new();
    private readonly TestServer server;

    public ProviderTests() => server = new TestServer(("Providers__friends__Issuer", issuer.Address), ("Providers__friends__ClientId", "marivel"));

    [Fact]
    public async Task Players_come_in_with_an_account_they_have_elsewhere()
    {
        var token = (await SignIn(issuer.Token("ada", "ada@marivel.example"))).Token;
        var me = await server.Post("/auth/me", new { }, token);
        Assert.Equal(("ada@marivel.example", "friends"), (me.Text("email"), (string?)me.Says!["providers"]![0]));
        Assert.Equal(me.Text("uid"), (await server.Post("/auth/me", new { }, (await SignIn(issuer.Token("ada", "new@marivel.example"))).Token)).Text("uid"));

        var bob = await server.SignUp();
        Assert.Equal(6, (await SignIn(issuer.Token("bob", bob.Email))).Error);
        Assert.Equal(0, (await SignIn(issuer.Token("eve", bob.Email, isVerified: false))).Error);
        Assert.Equal(15, (await server.Post("/auth/link", new { providerId = "friends", idToken = issuer.Token("ada", "") }, bob.Token)).Error);
        var linked = (await server.Post("/auth/link", new { providerId = "friends", idToken = issuer.Token("bob", "") }, bob.Token)).Token;
        var without = (await server.Post("/auth/unlink", new { providerId = "password" }, linked)).Token;
        Assert.Equal(1, (await server.Post("/auth/unlink", new { providerId = "friends" }, without)).Error);
        Assert.Equal(14, (await server.Post("/auth/sign-in", new { bob.Email, bob.Password })).Error);
    }

    [Fact]
    public async Task Nobody_comes_in_with_a_token_that_was_not_made_for_this_game()
    {
        using var forger = RSA.Create(2048);
        string[] tokens =
        [
            issuer.Token("ada", "", game: "another game"),
            issuer.Token("ada", "", minutes: -10),
            issuer.Token("ada", "", signer: forger),
            "nonsense",
        ];
        foreach (var token in tokens)
            Assert.Equal(1, (await SignIn(token)).Error);
        Assert.Equal(1, (await server.Post("/auth/provider", new { providerId = "strangers", idToken = issuer.Token("ada", "") })).Error);
    }

    /// <summary>Eve signs up with Mila's address before her.</summary>
    [Fact]
    public async Task A_letter_that_is_followed_locks_out_whoever_was_there_before()
    {
        var eve = await server.SignUp();
        Assert.Equal(0, (await server.Post("/auth/link", new { providerId = "friends", idToken = issuer.Token("eve", "") }, eve.Token)).Error);
        // Who knows the password, but has no letter, proves nothing with it.
        using var forged = new FormUrlEncodedContent([new("account", (await server.Post("/auth/me", new { }, eve.Token)).Text("uid")), new("code", "none"), new("password", eve.Password)]);
        using var answer = await server.Client.PostAsync("/reset", forged);
        Assert.Contains("no longer open this home", await SetPassword(eve.Email, "mila's own"));
        Assert.Equal(0, (await server.Post("/auth/sign-in", new { eve.Email, password = "mila's own" })).Error);
        var elsewhere = await server.Post("/auth/me", new { }, (await SignIn(issuer.Token("eve", ""))).Token);
        Assert.Null(elsewhere.Says!["email"]);

        var mila = (await server.Post("/auth/sign-in", new { eve.Email, password = "mila's own" })).Token;
        Assert.Equal(0, (await server.Post("/auth/link", new { providerId = "friends", idToken = issuer.Token("mila", "") }, mila)).Error);
        Assert.DoesNotContain("no longer open this home", await SetPassword(eve.Email, "mila's next"));
        Assert.Equal(eve.Email, (await server.Post("/auth/me", new { }, (await SignIn(issuer.Token("mila", ""))).Token)).Text("email"));
    }

    public void Dispose()
    {
        server.Dispose();
        issuer.Dispose();
    }

    /// <summary>Asks for a letter, follows it and says what the page then tells.</summary>
    private async Task<string> SetPassword(string email, string password)
    {
        await server.Post("/auth/reset", new { email });
        var letter = WebUtility.HtmlDecode(await File.ReadAllTextAsync(Directory.GetFiles(Path.Combine(server.Folder, "outbox")).Max()!));
        var fields = HttpUtility.ParseQueryString(letter.Split("/reset?")[1].Split('"')[0]);
        using var form = new FormUrlEncodedContent([.. fields.AllKeys.Select(name => KeyValuePair.Create(name!, fields[name]!)), new("password", password)]);
        using var answer = await server.Client.PostAsync("/reset", form);
        return await answer.Content.ReadAsStringAsync();
    }

    private Task<Answer> SignIn(string idToken) => server.Post("/auth/provider", new { providerId = "friends", idToken });
}
