using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Marivel.Tests.Server;

/// <summary>Somebody else with accounts, who vouches for players with signed tokens.</summary>
internal sealed class FakeIssuer : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly RSA key = RSA.Create(2048);

    public FakeIssuer()
    {
        for (var port = 20000 + Random.Shared.Next(20000); !listener.IsListening; port++)
        {
            Address = $"http://127.0.0.1:{port}";
            listener.Prefixes.Clear();
            listener.Prefixes.Add(Address + "/");
            try
            {
                listener.Start();
            }
            catch (HttpListenerException)
            {
                // Taken; the next one then.
            }
        }
        _ = Answer();
    }

    public string Address { get; private set; } = "";

    public string Token(string id, string email, bool isVerified = true, string game = "marivel", int minutes = 5, RSA? signer = null)
    {
        var end = DateTimeOffset.UtcNow.AddMinutes(minutes);
        var head = Encoded(new { alg = "RS256", kid = "one", typ = "JWT" });
        var body = Encoded(new { iss = Address, aud = game, sub = id, email, email_verified = isVerified, nbf = end.AddHours(-1).ToUnixTimeSeconds(), exp = end.ToUnixTimeSeconds() });
        var signature = (signer ?? key).SignData(Encoding.ASCII.GetBytes($"{head}.{body}"), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        return $"{head}.{body}.{Base64Url(signature)}";
    }

    public void Dispose()
    {
        listener.Close();
        key.Dispose();
    }

    private static string Encoded(object part) => Base64Url(JsonSerializer.SerializeToUtf8Bytes(part));

    private static string Base64Url(byte[] bytes) => System.Buffers.Text.Base64Url.EncodeToString(bytes);

    private async Task Answer()
    {
        var numbers = key.ExportParameters(includePrivateParameters: false);
        while (listener.IsListening)
        {
            var call = await listener.GetContextAsync();
            object page = call.Request.Url!.AbsolutePath == "/keys"
                ? new { keys = new[] { new { kty = "RSA", use = "sig", kid = "one", n = Base64Url(numbers.Modulus!), e = Base64Url(numbers.Exponent!) } } }
                : new { issuer = Address, jwks_uri = Address + "/keys" };
            call.Response.ContentType = "application/json";
            call.Response.OutputStream.Write(JsonSerializer.SerializeToUtf8Bytes(page));
            call.Response.Close();
        }
    }
}
