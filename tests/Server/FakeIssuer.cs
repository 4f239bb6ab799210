using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Marivel.Tests.Online;

namespace Marivel.Tests.Server;

/// <summary>Somebody else with accounts, who vouches for players with signed tokens.</summary>
internal sealed class FakeIssuer : IDisposable
{
    private readonly RSA key = RSA.Create(2048);
    private readonly WebSite site;

    public FakeIssuer() => site = new WebSite(Answer);

    public string Address => site.Address.TrimEnd('/');

    public string Token(string id, string email, bool isVerified = true, string game = "marivel", int minutes = 5, RSA? signer = null)
    {
        var end = DateTimeOffset.UtcNow.AddMinutes(minutes);
        var head = Encoded(new { alg = "RS256", kid = "one", typ = "JWT" });
        var body = Encoded(
            new { iss = Address, aud = game, sub = id, email, email_verified = isVerified, nbf = end.AddHours(-1).ToUnixTimeSeconds(), exp = end.ToUnixTimeSeconds() });
        var signature = (signer ?? key).SignData(Encoding.ASCII.GetBytes($"{head}.{body}"), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        return $"{head}.{body}.{Base64Url(signature)}";
    }

    public void Dispose()
    {
        site.Dispose();
        key.Dispose();
    }

    private static string Encoded(object part) => Base64Url(JsonSerializer.SerializeToUtf8Bytes(part));

    private static string Base64Url(byte[] bytes) => System.Buffers.Text.Base64Url.EncodeToString(bytes);

    private string Answer(string question)
    {
        if (!question.Contains("/keys"))
            return JsonSerializer.Serialize(new { issuer = Address, jwks_uri = Address + "/keys" });
        var numbers = key.ExportParameters(includePrivateParameters: false);
        return JsonSerializer.Serialize(new { keys = new[] { new { kty = "RSA", use = "sig", kid = "one", n = Base64Url(numbers.Modulus!), e = Base64Url(numbers.Exponent!) } } });
    }
}
