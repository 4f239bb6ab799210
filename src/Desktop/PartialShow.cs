using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>Brings parts of a finished picture into the window. The canvas still holds all of it afterwards, which isn't so once it was swapped.</summary>
internal sealed unsafe class PartialShow
{
    private const string Extension = "GLX_MESA_copy_sub_buffer";
    private readonly nint display = ((delegate* unmanaged<nint>)SDL_GL_GetProcAddress("glXGetCurrentDisplay"))();
    private readonly nint drawable = ((delegate* unmanaged<nint>)SDL_GL_GetProcAddress("glXGetCurrentDrawable"))();
    private readonly delegate* unmanaged<nint, nint, int, int, int, int, void> copy =
        (delegate* unmanaged<nint, nint, int, int, int, int, void>)SDL_GL_GetProcAddress("glXCopySubBufferMESA");

    private PartialShow()
    {
    }

    /// <summary>For the context that was just made; null where the desktop doesn't offer it.</summary>
    public static PartialShow? Find(SDL_Window* window)
    {
        if (SDL_GetCurrentVideoDriver() != "x11" || SDL_GL_GetProcAddress("glXGetCurrentDisplay") == 0)
            return null;
        var found = new PartialShow();
        // Wherever EGL made the context, there is none for GLX.
        if (found.display == 0 || found.drawable == 0)
            return null;
        var screen = (int)SDL_GetNumberProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_X11_SCREEN_NUMBER, 0);
        var tell = (delegate* unmanaged<nint, int, nint>)SDL_GL_GetProcAddress("glXQueryExtensionsString");
        var offered = Marshal.PtrToStringUTF8(tell(found.display, screen)) ?? "";
        return offered.Split(' ').Contains(Extension) ? found : null;
    }

    /// <param name="height">How high the window is; OpenGL counts from below.</param>
    public void Show(SKRectI part, int height) => copy(display, drawable, part.Left, height - part.Bottom, part.Width, part.Height);
}
