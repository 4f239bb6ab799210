using Marivel.Host;
using SkiaSharp;

namespace Marivel.Desktop;

/// <summary>Under Wayland many desktops know a window's icon, and the window that a click on a reminder leads to, only from a file of its name.</summary>
/// <param name="play">What starts the game. Once that is gone, desktops take no notice of the file.</param>
/// <param name="data">The folder that the platform has for the game's data. The icon is kept there.</param>
internal sealed class DesktopEntry(string play, string data)
{
    /// <summary>Of windows, reminders and the file.</summary>
    public const string Name = "Marivel";

    public void Write(SKImage icon)
    {
        var (picture, entry) = (Path.Combine(data, "icon.png"), Path.Combine(data, "..", "applications", Name + ".desktop"));
        var text = $"""
            [Desktop Entry]
            Type=Application
            Name={Name}
            Icon={picture}
            TryExec={play}
            Exec="{play}"
            NoDisplay=true
            SingleMainWindow=true

            """;
        try
        {
            // By one that isn't hidden, the player has put the game among their programs.
            if (File.Exists(entry) && File.ReadAllText(entry) is var last && (!last.Contains("NoDisplay=true") || (last == text && File.Exists(picture))))
                return;
            using var drawn = icon.Encode(SKEncodedImageFormat.Png, 100);
            SafeFile.Write(picture, drawn.AsSpan());
            Directory.CreateDirectory(Path.GetDirectoryName(entry)!);
            SafeFile.Write(entry, text);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // One plays as well with any other icon.
        }
    }
}
