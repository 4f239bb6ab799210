using System.Security.Cryptography;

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

    public void Dispose()
    {
        server.Dispose();
        issuer.Dispose();
    }

    private Task<Answer> SignIn(string idToken) => server.Post("/auth/provider", new { providerId = "friends", idToken });
}
