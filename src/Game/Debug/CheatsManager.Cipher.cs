using System.Security.Cryptography;
using System.Text;

namespace Marivel.Game.Debug;

/// <summary>Short texts that only this device can read.</summary>
public sealed partial class CheatsManager
{
    public static string Encrypt(string input)
    {
        using var key = DeviceKey();
        return Convert.ToBase64String(key.Encrypt(Encoding.UTF8.GetBytes(input), RSAEncryptionPadding.OaepSHA256));
    }

    public static string Decrypt(string input)
    {
        using var key = DeviceKey();
        return Encoding.UTF8.GetString(key.Decrypt(Convert.FromBase64String(input), RSAEncryptionPadding.OaepSHA256));
    }

    /// <summary>Made on first use.</summary>
    private static RSA DeviceKey()
    {
        var file = Path.Combine(Device.Current.DataFolder, $"{Device.Current.Id}.key");
        var key = RSA.Create(2048);
        if (File.Exists(file))
        {
            key.ImportFromPem(File.ReadAllText(file));
            return key;
        }
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var writer = new StreamWriter(file, options);
        writer.Write(key.ExportPkcs8PrivateKeyPem());
        return key;
    }
}
