using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using System.Text.Json.Nodes;
using Marivel.Game.Online;
using Marivel.Tests.Server;

namespace Marivel.Tests.Online;

public sealed class WebServiceTests
{
    [Fact]
    public async Task The_game_accepts_exactly_the_certificate_that_its_player_was_told()
    {
        using var server = new TestServer(("Listen", "https://127.0.0.1:0"));
        using var certificate = X509CertificateLoader.LoadPkcs12FromFile(Path.Combine(server.Folder, "certificate.pfx"), password: null);
        var fingerprint = certificate.GetCertHashString(HashAlgorithmName.SHA256);
        // The game waits three seconds for an answer; the first one takes a busy machine longer.
        using (var patient = new HttpClient(new HttpClientHandler { ServerCertificateCustomValidationCallback = static (_, _, _, _) => true }))
            await patient.PostAsync(new Uri(server.Address, "/graphql"), new StringContent("""{ "service":"graphql_health_check" }""", Encoding.UTF8, "application/json"));
        foreach (var (told, isTrusted) in new[] { (fingerprint, true), (fingerprint.ToLowerInvariant(), true), (new string('0', 64), false), ("", false) })
        {
            using var visit = new Run(DeviceFor(server.Address, told), static () => { }).Enter();
            Assert.Equal(isTrusted, await CloudUtils.ServerAvailable());
            Assert.False(WebService.IsOwn);
        }
    }

    /// <summary>A balancer whose server is down, and a page that wants to be clicked first.</summary>
    [Theory]
    [InlineData(502, """{ "error": "Bad gateway" }""")]
    [InlineData(511, """[ "Log in to this network" ]""")]
    public void What_others_answer_in_its_place_is_a_failure(int status, string answer) =>
        Assert.Equal(AuthError.Failure, new ServiceReply(status, JsonNode.Parse(answer)).Error);

    private static Device DeviceFor(Uri service, string fingerprint) => new()
    {
        Clock = new TestClock(DateTime.Now),
        Preferences = new Preferences(),
        DataFolder = "",
        AssetFolder = Play.AuthoredData,
        Desktop = new Desktop(),
        Id = "test-device",
        WebService = service.OriginalString,
        WebServiceFingerprint = fingerprint,
    };
}
