using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Marivel.Server.Safety;

/// <summary>The certificate that whoever runs the server has named. A renewed one counts from the next connection on.</summary>
internal sealed class NamedCertificate
{
    private readonly string file;
    private readonly string keyFile;
    private readonly Lock gate = new();
    private (string Certificate, string Key) read;

    public NamedCertificate(string file, string? keyFile)
    {
        this.file = file;
        this.keyFile = keyFile ?? file;
        read = Read();
        Current = Make();
    }

    public SslStreamCertificateContext Current { get; private set; }

    /// <summary>Looks into the files, since links and copies may bring a new one with an old date. While one of them is half written, the certificate before goes on.</summary>
    public SslStreamCertificateContext Renew(ILogger log)
    {
        lock (gate)
        {
            try
            {
                var now = Read();
                if (now == read)
                    return Current;
                read = now;
                Current = Make();
                log.LogInformation("The certificate in '{File}' was renewed.", file);
            }
            catch (Exception failure) when (failure is CryptographicException or IOException or UnauthorizedAccessException or ArgumentException)
            {
                log.LogError("What is new in '{File}' can't be used: {Failure}", file, failure.Kind);
            }
            return Current;
        }
    }

    private (string Certificate, string Key) Read() => (File.ReadAllText(file), File.ReadAllText(keyFile));

    private SslStreamCertificateContext Make()
    {
        var between = new X509Certificate2Collection();
        between.ImportFromPem(read.Certificate);
        return SslStreamCertificateContext.Create(X509Certificate2.CreateFromPem(read.Certificate, read.Key), between);
    }
}
