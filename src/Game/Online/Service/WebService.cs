using System.Net;
using System.Net.Security;
using System.Security.Cryptography;

namespace Marivel.Game.Online;

/// <summary>The one server that keeps accounts and homes. Where none is set up, the game starts its own.</summary>
public static class WebService
{
    /// <summary>A home has less, and who sends more means harm.</summary>
    private const int LongestAnswer = 64_000_000;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private static readonly PerDevice<HttpClient> client = new(static () => new HttpClient(Careful(Device.Current)) { MaxResponseContentBufferSize = LongestAnswer });

    /// <summary>Whether nothing is set up, so that all stays with the game.</summary>
    public static bool IsOwn => Configured == "";

    /// <summary>The key of a text, or of its second wording for homes that go nowhere: that of the game's own server is on the same machine.</summary>
    public static string Wording(string key) => IsOwn && Localization.KeyExist(key + "_Own") ? key + "_Own" : key;

    /// <summary>Whether it can be reached without a network.</summary>
    public static bool IsOnThisMachine => IsOwn || HttpRequestCore.Safe(Configured) is { IsLoopback: true };

    /// <summary>For all requests to it and to others.</summary>
    public static HttpClient Client => client.Value;

    /// <summary>The address that was set up; empty for a server of the game's own.</summary>
    internal static string Configured => Device.Current.WebService is { Length: > 0 } set ? set : KeysFile.WebService;

    /// <summary>Each tells it from others: its address, and the certificate that it keeps when a router gives its machine another one.</summary>
    internal static string[] Marks =>
        Device.Current is { WebService: not "", WebServiceFingerprint: { Length: > 0 } fingerprint } ? [Configured, fingerprint.ToUpperInvariant()] : [Configured];

    /// <summary>Where it answers; null if it doesn't. The game's own server begins to run with the first question.</summary>
    public static async Task<Uri?> Find()
    {
        if (IsOwn)
            return await FindOwn();
        var address = HttpRequestCore.Safe(Configured);
        if (address is null)
            Log.Error($"'{Configured}' is no safe address for the web service.");
        return address;
    }

    /// <summary>The last letter to somebody that the game's own server had nobody to mail it, as a page to open.</summary>
    public static async Task<Uri?> FindLetter(string to)
    {
        var outbox = Path.Combine(Device.Current.DataFolder, "Server", "outbox");
        return IsOwn && Directory.Exists(outbox) && Directory.GetFiles(outbox, "*.html").Where(IsTheirs).Max() is { } letter && await Find() is { } address
            ? new Uri(address, $"/letters/{Path.GetFileNameWithoutExtension(letter)}")
            : null;

        bool IsTheirs(string file) => WebUtility.HtmlDecode(File.ReadAllText(file)).Contains($"<bdi>{to}</bdi>", StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>One that takes longer to begin is found by a later question.</summary>
    private static async Task<Uri?> FindOwn()
    {
        try
        {
            return await Device.Current.Desktop.StartServer().WaitAsync(patience);
        }
        catch (TimeoutException)
        {
            Log.Warning("The game's own server has not begun to answer yet.");
            return null;
        }
    }

    /// <summary>Servers without a certificate of renown have one of their own, and then no other will do.</summary>
    private static SocketsHttpHandler Careful(Device device) => new()
    {
        Proxy = new ProxyForOthers(),
        // None is used twice: after a sleep or in another network the old one leads nowhere, and nobody says so.
        PooledConnectionLifetime = TimeSpan.Zero,
        // A home is a sixth as long, and comes in time on a slow line, too.
        AutomaticDecompression = DecompressionMethods.GZip,
        SslOptions = new SslClientAuthenticationOptions
        {
            RemoteCertificateValidationCallback = (connection, certificate, _, errors) =>
                device.WebServiceFingerprint != "" && IsAt(device.WebService, connection)
                    ? certificate?.GetCertHashString(HashAlgorithmName.SHA256).Equals(device.WebServiceFingerprint, StringComparison.OrdinalIgnoreCase) == true
                    : errors == SslPolicyErrors.None,
        },
    };

    private static bool IsAt(string address, object connection) =>
        Uri.TryCreate(address, UriKind.Absolute, out var service) && connection is SslStream { TargetHostName: var host } && host == service.IdnHost;
}
