using System.Runtime.InteropServices;
using Marivel.Host;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>The game's window and the surface on the GPU that is drawn on.</summary>
internal sealed unsafe partial class Window : IDisposable
{
    /// <summary>For how many milliseconds the GPU keeps what nothing was drawn with.</summary>
    private const long KeepsUnused = 100;

    /// <summary>How many bytes of main memory may hold pictures on their way to their page, and layers.</summary>
    private const long MostInSoftware = 16 << 20;

    /// <summary>Each shader takes half a megabyte where OpenGL runs in software.</summary>
    private const int MostShaders = 80;

    /// <summary>More passes than OpenGL in software ever has room for, and how many milliseconds go by until all rooms are used again.</summary>
    private const int Passes = 65, BetweenRounds = 2000;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* gl;
    private readonly GRContext gpu;
    private readonly Dictionary<PointerShape, nint> cursors = [];
    private readonly List<SKSurface> passes = [];
    private readonly GpuWatch? watch;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;
    private readonly bool wasMaximised;
    private PointerShape shape;
    private long nextRound;

    /// <param name="last">What the last window has left.</param>
    /// <param name="size">Whatever the last one was like.</param>
    /// <param name="watch">Asked for in a debug game, where it costs nothing that matters.</param>
    public Window(string title, Preferences last, (int Width, int Height)? size = null, GpuWatch? watch = null)
    {
        this.watch = watch;
        // Fingers come as fingers, not as a second mouse, and a pen as the mouse alone.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0");
        // The click that leads back to the window is meant for what it hits, too.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        SDL_SetHint(SDL_HINT_APP_ID, DesktopEntry.Name);
        // Fields show what is being composed, in the midst of their text.
        if (!OperatingSystem.IsLinux() || Locale.ReadUtf8())
            SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        // Whoever closes the window may be asked something first.
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0");
        // Whoever leaves the game open finds their screen dark and locked, as ever.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        // Some desktops would do without shadows and transparent windows for as long as the game is open.
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
        // Wayland can't be there without this folder, and looking for it would put complaints before ours.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is null or "")
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new Refusal($"Marivel needs a screen and found none ({SDL_GetError()}).");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var (width, height) = size ?? FirstSize(last);
        var filling = size is null ? FirstFilling(last) : 0;
        window = SDL_CreateWindow(title, width, height, flags | (filling & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));
        wasMaximised = (filling & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0;
        gl = window is null ? null : SDL_GL_CreateContext(window);
        using var functions = gl is null ? null : GRGlInterface.Create(FindFunction);
        gpu = (functions is null ? null : GRContext.CreateGl(functions, new GRContextOptions { RuntimeProgramCacheSize = MostShaders }))
            ?? throw new Refusal($"Marivel draws with OpenGL, which this machine does not offer ({SDL_GetError()}); a graphics driver, or Mesa's libgl1-mesa-dri, brings it.");
        IsInSoftware = Driver().Contains("llvmpipe", StringComparison.Ordinal);
        if (IsInSoftware)
            gpu.SetResourceCacheLimit(MostInSoftware);
        SDL_SetWindowMinimumSize(window, 640, 400);
        // Nothing tears under Wayland, and who waits there for the next picture waits for ever once the desktop is gone.
        WaitsForDisplay = SDL_GetCurrentVideoDriver() != "wayland";
        SDL_GL_SetSwapInterval(WaitsForDisplay ? 1 : 0);
    }

    /// <summary>The drawable area.</summary>
    public SKSizeI Pixels
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new SKSizeI(width, height);
        }
    }

    /// <summary>The largest drawable area that its screen has room for.</summary>
    public SKSizeI Room
    {
        get
        {
            SDL_Rect free;
            int top, left, bottom, right;
            if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &free))
                return Pixels;
            if (!SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right))
                top = left = bottom = right = 0;
            return new SKSizeI((int)((free.w - left - right) * Density), (int)((free.h - top - bottom) * Density));
        }
    }

    /// <summary>Pixels for one unit of the window's own coordinates.</summary>
    public float Density => SDL_GetWindowPixelDensity(window) is > 0 and var density ? density : 1;

    /// <summary>How often a second the display shows a new picture.</summary>
    public float DisplayRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return mode is not null && mode->refresh_rate > 1 ? mode->refresh_rate : 60;
        }
    }

    /// <summary>Nobody sees it. Wayland says so in another way.</summary>
    public bool IsMinimised => (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) != 0;

    /// <summary>Whether showing a picture waits until the display is ready for it.</summary>
    public bool WaitsForDisplay { get; }

    /// <summary>Whether OpenGL runs without a graphics card.</summary>
    public bool IsInSoftware { get; }

    /// <summary>The player or the game wants to leave.</summary>
    public bool IsClosing { get; set; }

    /// <summary>Whether what the player types goes into a field.</summary>
    public bool TakesText => SDL_TextInputActive(window);

    /// <summary>What an input method is still composing.</summary>
    public string Composed { get; set; } = "";

    /// <summary>The surface of the next picture, as large as the window is now.</summary>
    public SKSurface Surface
    {
        get
        {
            var size = Pixels;
            if (surface is not null && target!.Size == size)
                return surface;
            surface?.Dispose();
            target?.Dispose();
            const uint rgba8 = 0x8058;
            target = new GRBackendRenderTarget(Math.Max(1, size.Width), Math.Max(1, size.Height), 0, 8, new GRGlFramebufferInfo(0, rgba8));
            return surface = SKSurface.Create(gpu, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
                ?? throw new Refusal("Marivel can't draw with this machine's OpenGL; a newer graphics driver may help.");
        }
    }

    /// <summary>Shows what was drawn on the surface.</summary>
    /// <param name="bring">Brings it into the window; all of it unless given.</param>
    public void Show(Action? bring = null)
    {
        gpu.Flush();
        gpu.PurgeUnusedResources(KeepsUnused);
        if (bring is null)
            SDL_GL_SwapWindow(window);
        else
            bring();
        if (IsInSoftware && Environment.TickCount64 >= nextRound)
            FreeRooms();
    }

    public void Hide() => SDL_HideWindow(window);

    public void ToggleFullScreen() => SDL_SetWindowFullscreen(window, (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);

    /// <summary>Gives the drawable area another size, if the desktop lets it.</summary>
    public void Resize(SKSizeI pixels)
    {
        SDL_SetWindowFullscreen(window, false);
        SDL_RestoreWindow(window);
        SDL_SetWindowSize(window, (int)Math.Round(pixels.Width / Density), (int)Math.Round(pixels.Height / Density));
        SDL_SyncWindow(window);
    }

    /// <summary>Changes what the mouse pointer looks like.</summary>
    public void Show(PointerShape wanted)
    {
        if (shape == wanted)
            return;
        shape = wanted;
        if (!cursors.TryGetValue(wanted, out var cursor))
        {
            cursors[wanted] = cursor = (nint)SDL_CreateSystemCursor(wanted switch
            {
                PointerShape.Hand => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
                PointerShape.Caret => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
                _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
            });
        }
        SDL_SetCursor((SDL_Cursor*)cursor);
    }

    public void SetIcon(SKImage icon)
    {
        using var pixels = new SKBitmap(new SKImageInfo(icon.Width, icon.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        icon.ReadPixels(pixels.Info, pixels.GetPixels());
        var picture = SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, SDL_PIXELFORMAT_RGBA32, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(window, picture);
        SDL_DestroySurface(picture);
    }

    /// <summary>Takes text from the keyboard, or no more. The place is where the system may show its suggestions.</summary>
    public void TakeText(SKRectI? field)
    {
        if (field is not { } place)
        {
            Composed = "";
            SDL_StopTextInput(window);
            return;
        }
        var density = Density;
        var area = new SDL_Rect { x = (int)(place.Left / density), y = (int)(place.Top / density), w = (int)(place.Width / density), h = (int)(place.Height / density) };
        SDL_SetTextInputArea(window, &area, 0);
        SDL_StartTextInput(window);
    }

    /// <summary>Makes an input method hand over what it composes.</summary>
    public void RestartText()
    {
        if (Composed == "")
            return;
        SDL_StopTextInput(window);
        SDL_StartTextInput(window);
    }

    public void Dispose()
    {
        passes.ForEach(static each => each.Dispose());
        surface?.Dispose();
        target?.Dispose();
        gpu.Dispose();
        SDL_GL_DestroyContext(gl);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    private nint FindFunction(string name)
    {
        // GLX answers with a stub for any name, and calling that of an EGL function crashes.
        var found = name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name);
        return watch?.Over(name, found) ?? found;
    }

    private static string Driver()
    {
        const uint renderer = 0x1F01;
        var tell = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        return Marshal.PtrToStringUTF8(tell(renderer)) ?? "";
    }

    /// <summary>Draws many small passes that nobody sees.</summary>
    /// <remarks>
    /// OpenGL in software keeps what a pass was drawn with until another one takes its room.
    /// After a busy frame those that follow need fewer, and pictures that are long gone would stay.
    /// </remarks>
    private void FreeRooms()
    {
        nextRound = Environment.TickCount64 + BetweenRounds;
        if (passes.Count == 0)
        {
            passes.Add(SKSurface.Create(gpu, false, new SKImageInfo(512, 512)));
            while (passes.Count < Passes)
                passes.Add(SKSurface.Create(gpu, false, new SKImageInfo(1, 1)));
        }
        // While the first and slowest is being drawn, each of the others has to take another room.
        using var veil = new SKPaint { Color = SKColors.White.WithAlpha(1) };
        for (var layer = 0; layer < 8; layer++)
            passes[0].Canvas.DrawRect(0, 0, 512, 512 - layer, veil);
        gpu.Flush();
        foreach (var pass in passes.Skip(1))
            pass.Canvas.Clear(SKColors.White);
        gpu.Flush();
    }
}
