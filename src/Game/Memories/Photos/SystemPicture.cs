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

    /// <summary>Writes a picture behind the game's back; the image may be gone when this returns.</summary>
    /// <param name="done">Told whether it is on disk.</param>
    public static void WriteTextureFile(string key, SKImage image, Action<bool>? done = null)
    {
        var (file, copy) = (GetTextureFileSavePath(key), SKBitmap.FromImage(image));
        Background.Run(() => TryWrite(file, copy), isWritten =>
        {
            if (isWritten)
                Written.Raise(key);
            done?.Invoke(isWritten);
        });
    }

    private static bool TryWrite(string file, SKBitmap picture)
    {
        using var bitmap = picture;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            using var image = SKImage.FromBitmap(bitmap);
            PictureFile.Write(file, image);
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
