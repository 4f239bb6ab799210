using Marivel.Host;
using SDL;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>A window begins as the last one was left.</summary>
internal sealed unsafe partial class Window
{
    private const string LastSize = "WindowSize", LastFilling = "FullScreen";
    private const SDL_WindowFlags Filling = SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;

    /// <summary>Notes for the next one whether it fills the screen. Minimised, it has forgotten.</summary>
    public void KeepFilling(Preferences preferences)
    {
        if (!IsMinimised)
            preferences.Set(LastFilling, (int)(SDL_GetWindowFlags(window) & Filling));
    }

    /// <summary>Notes how large it is, unless it fills the screen.</summary>
    public void KeepSize(Preferences preferences)
    {
        int width, height;
        if (FirstFilling(preferences) == 0 && SDL_GetWindowSize(window, &width, &height))
            preferences.Set(LastSize, $"{width}x{height}");
    }

    /// <summary>After the first picture: maximised from its beginning, a window stays as small as before under GNOME, in a corner of its frame.</summary>
    public void Unfold()
    {
        if (wasMaximised)
            SDL_MaximizeWindow(window);
    }

    private static SDL_WindowFlags FirstFilling(Preferences last) => (SDL_WindowFlags)last.GetInt(LastFilling) & Filling;

    /// <summary>Without a last one that this screen has room for 16:9 and most of it, so that the house is seen well at once.</summary>
    private static (int Width, int Height) FirstSize(Preferences last)
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free))
            return (1280, 720);
        if (Options.Measure(last.GetText(LastSize)) is { } left && left.Width <= free.w && left.Height <= free.h)
            return left;
        var height = Math.Min(free.h, free.w * 9 / 16) * 9 / 10;
        return (height * 16 / 9, height);
    }
}
