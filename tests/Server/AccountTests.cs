namespace Marivel.Tests.Server;

public sealed class AccountTests : IDisposable
{
    private readonly TestServer server = new();

    [Fact]
    public async Task Whoever_signs_up_can_sign_in_anywhere_until_the_account_is_deleted()
    {
        var ada = new { email = "o'neil@marivel.example", password = "long enough" };
        var here = (await server.Post("/auth/sign-up", ada)).Token;
        var there = (await server.Post("/auth/sign-in", ada)).Token;

        var (_, me) = await server.Post("/auth/me", new { displayName = "Ada" }, here);
        Assert.Equal(("o'neil@marivel.example", "Ada", "password"), ((string?)me!["email"], (string?)me["displayName"], (string?)me["providers"]![0]));
        Assert.Equal((string?)me["uid"], (string?)(await server.Post("/auth/me", new { }, there)).Says!["uid"]);

        Assert.Equal(200, (await server.Post("/auth/delete", new { }, here)).Status);
        Assert.Equal(401, (await server.Post("/auth/me", new { }, there)).Status);
        Assert.Equal(14, (await server.Post("/auth/sign-in", ada)).Error);
    }

    [Theory]
    [InlineData("/auth/sign-up", "", "long enough", 37)]
    [InlineData("/auth/sign-up", "eve@marivel.example", "", 38)]
    [InlineData("/auth/sign-up", "eve", "long enough", 11)]
    [InlineData("/auth/sign-up", "ADA@marivel.example", "long enough", 8)]
    [InlineData("/auth/sign-up", "eve@marivel.example", "short", 23)]
    [InlineData("/auth/sign-in", "eve@marivel.example", "long enough", 14)]
    [InlineData("/auth/sign-in", "ada@marivel.example", "wrong", 12)]
    public async Task What_is_wrong_is_told(string path, string email, string password, int code)
    {
        await server.Post("/auth/sign-up", new { email = "ada@marivel.example", password = "long enough" });
        Assert.Equal(code, (await server.Post(path, new { email, password })).Error);
    }

    public void Dispose() => server.Dispose();
}
