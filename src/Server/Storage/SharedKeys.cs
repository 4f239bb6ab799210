using Microsoft.AspNetCore.DataProtection.KeyManagement;

namespace Marivel.Server.Storage;

/// <summary>Servers that can't read each other's keys would sign out everybody who comes from the other.</summary>
internal static class SharedKeys
{
    public static void Check(IServiceProvider services)
    {
        try
        {
            foreach (var key in services.GetRequiredService<IKeyManager>().GetAllKeys())
                _ = key.CreateEncryptor();
        }
        catch (Exception)
        {
            throw new Refusal("The keys in this database were wrapped with another certificate. Copy the first server's keys.pfx here, or name it as KeysCertificate.");
        }
    }
}
