using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Marivel.Server.Homes;
using Marivel.Server.Safety;
using Microsoft.AspNetCore.HttpOverrides;
using IPNetwork = System.Net.IPNetwork;

namespace Marivel.Server;

/// <summary>Where requests come in, and what they pass on their way to a path.</summary>
internal static class Door
{
    /// <summary>For all but homes.</summary>
    private const int LongestBody = 64_000;

    /// <summary>Games pack otherwise, and its reader takes what is damaged for a fault of the server's.</summary>
    private const string Brotli = "br";

    public static void Add(WebApplicationBuilder builder, ServerSettings settings)
    {
        var isEncrypted = settings.Listen.Scheme == Uri.UriSchemeHttps;
        if (!isEncrypted && !settings.Listen.IsLoopback)
            throw new Refusal($"'{settings.Listen}' would carry passwords over the network in the open: use https, or http on 127.0.0.1 behind a balancer on this machine.");
        builder.WebHost.UseKestrelCore().UseUrls(settings.Listen.OriginalString).ConfigureKestrel(static options =>
        {
            options.AddServerHeader = false;
            options.Limits.MaxRequestBodySize = LongestBody;
        });
        if (isEncrypted)
            Encrypt(builder.WebHost, settings);
        builder.Services.AddRouting()
            .AddRequestDecompression(static options => options.DecompressionProviders.Remove(Brotli))
            .AddResponseCompression(static options => options.EnableForHttps = true)
            .AddRateLimiter(options => RateLimits.Configure(options, settings));
        builder.Services.AddSingleton<RequestLog>().AddSingleton<OwnOrigin>().AddSingleton<Threshold>().AddSingleton<HomeTurns>();
    }

    public static void Open(WebApplication app, ServerSettings settings)
    {
        app.UseMiddleware<RequestLog>();
        if (settings.TrustedProxies.Length > 0)
            app.UseForwardedHeaders(Trusting(settings.TrustedProxies));
        app.UseMiddleware<OwnOrigin>();
        app.UseRouting();
        app.UseRateLimiter();
        app.UseAuthentication();
        app.UseMiddleware<Threshold>();
        // Nothing else is long, and what proves who somebody is must not be guessed from its length.
        app.UseWhen(HomeTurns.IsMeant, static homes => homes.UseResponseCompression());
        app.UseMiddleware<HomeTurns>();
        app.UseRequestDecompression();
        foreach (var paths in typeof(IPaths).Assembly.GetTypes().Where(static type => type.IsClass && type.IsAssignableTo(typeof(IPaths))))
            ((IPaths)Activator.CreateInstance(paths)!).Map(app);
    }

    /// <summary>What players must be told about a certificate that only this server vouches for. Behind a balancer they see that one's.</summary>
    public static string? OwnFingerprint(ServerSettings settings) =>
        settings is { Certificate: null, TrustedProxies: [], Listen.Scheme: "https" } ? Own(settings).GetCertHashString(HashAlgorithmName.SHA256) : null;

    private static void Encrypt(IWebHostBuilder host, ServerSettings settings)
    {
        try
        {
            var named = settings.Certificate is { } file ? new NamedCertificate(file, settings.CertificateKey) : null;
            var certificate = named?.Current.TargetCertificate ?? Own(settings);
            host.UseKestrelHttpsConfiguration().ConfigureKestrel(options => options.ConfigureHttpsDefaults(https =>
            {
                https.ServerCertificate = certificate;
                if (named is null)
                    return;
                var log = options.ApplicationServices.GetRequiredService<ILogger<NamedCertificate>>();
                https.OnAuthenticate = (_, connection) => connection.ServerCertificateContext = named.Renew(log);
            }));
        }
        catch (Exception failure) when (failure is CryptographicException or IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new Refusal($"The certificate can't be used: {failure.Message}");
        }
    }

    private static X509Certificate2 Own(ServerSettings settings) => OwnCertificate.At(Path.Combine(settings.Folder, "certificate.pfx"));

    private static ForwardedHeadersOptions Trusting(string[] proxies)
    {
        var options = new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.All, ForwardLimit = null };
        options.KnownProxies.Clear();
        options.KnownIPNetworks.Clear();
        foreach (var proxy in proxies)
        {
            if (IPAddress.TryParse(proxy, out var address))
                options.KnownProxies.Add(address);
            else if (IPNetwork.TryParse(proxy, out var network))
                options.KnownIPNetworks.Add(network);
            else
                throw new Refusal($"'{proxy}' among the trusted proxies is neither an address nor a network such as 10.0.0.0/8.");
        }
        return options;
    }
}
