using System.Text.RegularExpressions;

namespace Marivel.Game.Memories;

/// <summary>The pictures of all memories, as files in a folder of their own.</summary>
public static partial class SystemPicture
{
    public const string PictureKeyPrefix = "SYSTEM_PICTURE_";

    private static readonly PerRun<Signal<string>> written = new(static () => new Signal<string>());

    /// <summary>Raised with the key of a picture that can be shown from now on.</summary>
    public static Signal<string> Written => written.Value;

    public static string GetTextureFileDirectory() => Path.Combine(Device.Current.DataFolder, "SystemPictures");

    public static string GetTextureFileSavePath(string key) => Path.Combine(GetTextureFileDirectory(), Unfit().Replace(key, "_") + ".png");

    /// <summary>The picture's file. What older games kept among the preferences moves there first.</summary>
    public static string ReadTextureFile(string key)
    {
        var (file, preferences) = (GetTextureFileSavePath(key), Device.Current.Preferences);
        if (!preferences.Has(key) || File.Exists(file))
            return file;
        var content = new byte[preferences.GetText(key).Length];
        if (Convert.TryFromBase64String(preferences.GetText(key), content, out var length) && TryWrite(file, path => SafeFile.Write(path, content.AsSpan(0, length))))
            preferences.Delete(key);
        return file;
    }

    /// <summary>Writes a picture behind the game's back; the image may be gone when this returns.</summary>
    /// <param name="done">Told whether it is on disk.</param>
    public static void WriteTextureFile(string key, SKImage image, Action<bool>? done = null)
    {
        var (file, copy) = (GetTextureFileSavePath(key), SKBitmap.FromImage(image));
        Background.Run(() => TryWrite(file, path => Write(path, copy)), isWritten =>
        {
            if (isWritten)
                Written.Raise(key);
            done?.Invoke(isWritten);
        });
    }

    private static void Write(string file, SKBitmap picture)
    {
        using var bitmap = picture;
        using var image = SKImage.FromBitmap(bitmap);
        PictureFile.Write(file, image);
    }

    private static bool TryWrite(string file, Action<string> write)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            write(file);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The picture '{file}' was not written: {failure.Message}");
            return false;
        }
    }

    [GeneratedRegex(@"[?:\-.\s/\\]")]
    private static partial Regex Unfit();
}
