using System.Runtime.InteropServices;
using Marivel.Host;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>
/// Brings only what has changed into the window, where the desktop lets it.
/// The canvas still holds all of the picture afterwards, which isn't so once it was swapped.
/// </summary>
internal sealed unsafe class PartialShow
{
    private const string Extension = "GLX_MESA_copy_sub_buffer";

    /// <summary>Many small parts take longer than the whole window.</summary>
    private const int MostParts = 16;

    /// <summary>For so many milliseconds after the window's size has changed, OpenGL may go on with a canvas of the old one, and then loses what is on it.</summary>
    private const int Settling = 500;

    private readonly Window window;
    private readonly nint display;
    private readonly nint drawable;
    private readonly delegate* unmanaged<nint, nint, int, int, int, int, void> copy;
    private SKSurface? surface;
    private bool isAnew;
    private long settled;

    public PartialShow(Window window)
    {
        this.window = window;
        // A graphics card copies in no time, and only a swap waits until nothing tears.
        if (!window.IsInSoftware || SDL_GetCurrentVideoDriver() != "x11" || SDL_GL_GetProcAddress("glXGetCurrentDisplay") == 0)
            return;
        display = ((delegate* unmanaged<nint>)SDL_GL_GetProcAddress("glXGetCurrentDisplay"))();
        drawable = ((delegate* unmanaged<nint>)SDL_GL_GetProcAddress("glXGetCurrentDrawable"))();
        // Wherever EGL made the context, there is none for GLX.
        if (display != 0 && drawable != 0 && Extensions().Contains(Extension))
            copy = (delegate* unmanaged<nint, nint, int, int, int, int, void>)SDL_GL_GetProcAddress("glXCopySubBufferMESA");
    }

    /// <summary>What is seen of the game already.</summary>
    public Shown Shown { get; } = new();

    /// <summary>What the next picture is drawn on.</summary>
    public SKSurface Surface
    {
        get
        {
            if (surface != window.Surface)
                settled = Environment.TickCount64 + Settling;
            if (Environment.TickCount64 < settled)
                Renew();
            return surface = window.Surface;
        }
    }

    /// <summary>The desktop may have lost what the window showed.</summary>
    public void Renew()
    {
        isAnew = true;
        Shown.Forget();
    }

    public void Show() => window.Show(Bring);

    private void Bring()
    {
        if (Shown.Parts.Count == 0)
            return;
        // The desktop learns only from a swap that a new size is drawn.
        Shown.IsHeld = copy is not null && !isAnew;
        isAnew = false;
        if (!Shown.IsHeld)
        {
            SDL_GL_SwapWindow(SDL_GL_GetCurrentWindow());
            return;
        }
        // OpenGL counts from below.
        IReadOnlyList<SKRectI> parts = Shown.Parts.Count > MostParts ? [SKRectI.Create(window.Pixels)] : Shown.Parts;
        foreach (var part in parts)
            copy(display, drawable, part.Left, window.Pixels.Height - part.Bottom, part.Width, part.Height);
    }

    private string[] Extensions()
    {
        var screen = (int)SDL_GetNumberProperty(SDL_GetWindowProperties(SDL_GL_GetCurrentWindow()), SDL_PROP_WINDOW_X11_SCREEN_NUMBER, 0);
        var tell = (delegate* unmanaged<nint, int, nint>)SDL_GL_GetProcAddress("glXQueryExtensionsString");
        return (Marshal.PtrToStringUTF8(tell(display, screen)) ?? "").Split(' ');
    }
}
