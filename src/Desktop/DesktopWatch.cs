using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>
/// When a Wayland desktop ends, the libraries between it and the game can wait for it for ever, deaf to all else.
/// Then this saves and ends the game in their place.
/// </summary>
internal sealed unsafe partial class DesktopWatch
{
    private const int Patience = 2000;
    private const short Gone = 0x8 | 0x10 | 0x20;

    /// <summary>Held by the game, except while it is in the hands of those libraries.</summary>
    private readonly Lock game = new();
    private volatile int returns;

    public DesktopWatch() => game.Enter();

    public void Start(Action save)
    {
        var display = SDL_GetPointerProperty(SDL_GetGlobalProperties(), SDL_PROP_GLOBAL_VIDEO_WAYLAND_WL_DISPLAY_POINTER, 0);
        if (display != 0)
            new Thread(() => Watch(wl_display_get_fd(display), save)) { IsBackground = true, Name = "Desktop" }.Start();
    }

    /// <summary>Before each call that may never come back.</summary>
    public void Leave() => game.Exit();

    public void Return()
    {
        game.Enter();
        returns++;
    }

    private void Watch(int connection, Action save)
    {
        var end = new Poll { File = connection };
        while (poll(&end, 1, -1) < 0 || (end.Found & Gone) == 0)
        {
        }
        while (true)
        {
            var before = returns;
            Thread.Sleep(Patience);
            if (before != returns || !game.TryEnter())
                continue;
            save();
            _exit(0);
        }
    }

    [LibraryImport("libwayland-client.so.0")]
    private static partial int wl_display_get_fd(nint display);

    [LibraryImport("libc")]
    private static partial int poll(Poll* files, nuint count, int milliseconds);

    [LibraryImport("libc")]
    internal static partial void _exit(int code);

    private struct Poll
    {
        public int File;
        public short Wanted;
        public short Found;
    }
}
