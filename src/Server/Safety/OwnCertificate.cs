using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Marivel.Server.Safety;

/// <summary>Certificates that nobody has signed but the server itself.</summary>
internal static class OwnCertificate
{
    private const int Years = 30;

    /// <summary>Reads the one in the file, or makes it.</summary>
    public static X509Certificate2 At(string file)
    {
        if (!File.Exists(file))
            Make(file);
        return X509CertificateLoader.LoadPkcs12FromFile(file, password: null);
    }

    private static void Make(string file)
    {
        using var key = RSA.Create(2048);
        var request = new CertificateRequest("CN=Marivel", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        using var made = request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddYears(Years));
        var aside = $"{file}.{Guid.NewGuid():N}";
        using (var written = File.Create(aside))
        {
            written.Write(made.Export(X509ContentType.Pkcs12));
            // Without it no server starts in this folder, so half of it would be worse than none.
            written.Flush(flushToDisk: true);
        }
        try
        {
            File.Move(aside, file);
        }
        catch (IOException) when (File.Exists(file))
        {
            // Another server in this folder was faster.
            File.Delete(aside);
        }
    }
}
