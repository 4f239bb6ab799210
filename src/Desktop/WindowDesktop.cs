using System.ComponentModel;
using System.Diagnostics;
using SkiaSharp;
using SDL;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>The desktop around the window, as the game may ask for it.</summary>
internal sealed unsafe partial class WindowDesktop(Window window) : Host.Desktop
{
    /// <summary>The folder for what the player shares.</summary>
    public string Shared { get; init; } = "";

    public override SKSizeI Pixels => window.Pixels;

    public override void Proportion(SKSizeI like) => window.Resize(Largest(like, window.Room));

    public override float RefreshRate => window.DisplayRate;

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override IReadOnlyList<string> Languages { get; } = [.. Preferred(static locale => PtrToStringUTF8(locale.language))];

    public override string Country { get; } = Preferred(static locale => PtrToStringUTF8(locale.country)).FirstOrDefault() ?? "";

    public override bool IsMinimised => window.IsMinimised;

    public override void Open(Uri address)
    {
        if (address.Scheme is not ("https" or "http" or "mailto") && address.LocalPath != Shared)
            throw new ArgumentException($"'{address.Scheme}' is no kind of address that may be opened.", nameof(address));
        if (!SDL_OpenURL(address.AbsoluteUri))
            Host.Log.Warning($"The address could not be opened: {SDL_GetError()}");
    }

    public override string? Share(string name, ReadOnlySpan<byte> content)
    {
        try
        {
            Directory.CreateDirectory(Shared);
            var (file, number) = (Path.Combine(Shared, name), 1);
            while (File.Exists(file))
                file = Path.Combine(Shared, $"{Path.GetFileNameWithoutExtension(name)} {++number}{Path.GetExtension(name)}");
            Host.SafeFile.Write(file, content);
            return Shared;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Host.Log.Error($"Nothing could be shared: {failure.Message}");
            return null;
        }
    }

    public override void Notify(string title, string text)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            // By its name alone, one that anybody has put where the game was started would come first.
            var program = $"{Environment.GetEnvironmentVariable("PATH")}".Split(':').Select(static folder => Path.Combine(folder, "notify-send")).First(File.Exists);
            using var note = Process.Start(program, ["--app-name=" + DesktopEntry.Name, "--", title, text]);
        }
        catch (Exception failure) when (failure is Win32Exception or InvalidOperationException)
        {
            Host.Log.Info("This desktop shows no notes.");
        }
    }

    public override void Typing(SKRectI? field) => window.TakeText(field);

    public override void Close() => window.IsClosing = true;

    /// <summary>What the player has set for the whole system, the most wanted first.</summary>
    private static List<string> Preferred(Func<SDL_Locale, string?> ask)
    {
        using var locales = SDL_GetPreferredLocales();
        var answers = new List<string>();
        for (var i = 0; i < locales?.Count; i++)
            answers.Add(ask(locales[i]) ?? "");
        return answers;
    }
}
