using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Marivel.Server.Safety;
using Microsoft.AspNetCore.DataProtection;
using Microsoft.AspNetCore.DataProtection.KeyManagement;

namespace Marivel.Server.Storage;

/// <summary>Servers that can't read each other's keys would sign out everybody who comes from the other.</summary>
internal static class SharedKeys
{
    /// <summary>The certificate that keeps them from whoever steals the database.</summary>
    public static X509Certificate2 Wrapping(ServerSettings settings)
    {
        var file = settings.KeysCertificate ?? Path.Combine(settings.Folder, "keys.pfx");
        try
        {
            var certificate = OwnCertificate.At(file);
            using var key = certificate.GetRSAPrivateKey();
            return key is null ? throw new CryptographicException("It has no private RSA key.") : certificate;
        }
        catch (Exception failure) when (failure is CryptographicException or IOException or UnauthorizedAccessException)
        {
            throw new Refusal($"'{file}' can't wrap the keys, for which a PKCS #12 file without a password is needed: {failure.Message}");
        }
    }

    /// <summary>Unless there are some.</summary>
    public static void MakeFirst(IServiceProvider services) => services.GetDataProtector("first").Protect([]);

    public static void Check(IServiceProvider services)
    {
        try
        {
            foreach (var key in services.GetRequiredService<IKeyManager>().GetAllKeys())
                _ = key.CreateEncryptor();
        }
        catch (CryptographicException)
        {
            throw new Refusal("The keys in this database were wrapped with another certificate. Copy the first server's keys.pfx here, or name it as KeysCertificate.");
        }
    }
}
