using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Marivel.Tests.RealWindow;

/// <summary>What other programs on a screen do to all its windows.</summary>
internal static unsafe partial class OtherProgram
{
    private const nint Nobody = 0x7FFFFF, Primary = 1, Text = 31;

    /// <summary>Windows may go while they are asked, which would end all tests.</summary>
    static OtherProgram() => XSetErrorHandler(&Ignore);

    private enum Event
    {
        FocusIn = 9,
        SelectionRequest = 30,
    }

    /// <summary>Asks for the clipboard in the name of a window that doesn't exist, as who is gone before the answer.</summary>
    public static void AskAndVanish(string screen) =>
        ForWindows(screen, static (display, window) => Send(display, window, Event.SelectionRequest, Nobody, Primary, Text, Text));

    /// <summary>As a desktop does when somebody clicks on a window behind another one.</summary>
    public static void FocusAndClick(string screen, int x, int y) => ForWindows(screen, (display, window) =>
    {
        _ = XWarpPointer(display, 0, window, 0, 0, 0, 0, x, y);
        Send(display, window, Event.FocusIn);
        _ = XTestFakeButtonEvent(display, 1, 1, 0);
        _ = XTestFakeButtonEvent(display, 1, 0, 0);
    });

    /// <summary>As a touchpad does for a double tap: until the second one is over, the first may still become a drag.</summary>
    public static void TapTwice(string screen, int x, int y) => ForWindows(screen, (display, window) =>
    {
        _ = XWarpPointer(display, 0, window, 0, 0, 0, 0, x, y);
        for (var tap = 0; tap < 2; tap++)
        {
            _ = XTestFakeButtonEvent(display, 1, 1, 0);
            _ = XFlush(display);
            Thread.Sleep(400);
            _ = XTestFakeButtonEvent(display, 1, 0, 0);
        }
    });

    /// <summary>As somebody does who waits with both keys down until the window fills the screen.</summary>
    public static void HoldAltAndEnter(string screen, TimeSpan time)
    {
        const uint alt = 0xFFE9, enter = 0xFF0D;
        var display = Open(screen);
        var keys = new[] { XKeysymToKeycode(display, alt), XKeysymToKeycode(display, enter) };
        foreach (var key in keys)
            _ = XTestFakeKeyEvent(display, key, 1, 0);
        _ = XFlush(display);
        Thread.Sleep(time);
        foreach (var key in keys)
            _ = XTestFakeKeyEvent(display, key, 0, 0);
        _ = XCloseDisplay(display);
    }

    /// <summary>As a desktop does when somebody minimises them.</summary>
    public static void Minimise(string screen) => ForWindows(screen, static (display, window) => _ = XUnmapWindow(display, window));

    public static void Restore(string screen) => ForWindows(screen, static (display, window) => _ = XMapWindow(display, window));

    /// <summary>As a desktop tells it that it has done so.</summary>
    public static void Maximise(string screen) => ForWindows(screen, static (display, window) =>
    {
        const nint atom = 4;
        var states = stackalloc[] { XInternAtom(display, "_NET_WM_STATE_MAXIMIZED_VERT", 0), XInternAtom(display, "_NET_WM_STATE_MAXIMIZED_HORZ", 0) };
        _ = XChangeProperty(display, window, XInternAtom(display, "_NET_WM_STATE", 0), atom, 32, 0, states, 2);
    });

    public static void Resize(string screen, uint width, uint height) => ForWindows(screen, (display, window) => _ = XResizeWindow(display, window, width, height));

    /// <summary>Lets a screen go dark after a second without a touch, and waits for it.</summary>
    public static bool SeesItGoDark(string screen)
    {
        var display = Open(screen);
        _ = XSetScreenSaver(display, seconds: 1, interval: 0, blanks: 1, exposes: 1);
        var isDark = SpinWait.SpinUntil(() => XScreenSaverQueryInfo(display, XDefaultRootWindow(display), out var saver) != 0 && saver.IsOn == 1, TimeSpan.FromSeconds(5));
        _ = XCloseDisplay(display);
        return isDark;
    }

    /// <summary>Whether a window wants something of the desktop, whatever it says of it.</summary>
    public static bool SeesWish(string screen, string name)
    {
        var isThere = false;
        ForWindows(screen, (display, window) =>
        {
            var wishes = XListProperties(display, window, out var count);
            if (wishes is null)
                return;
            isThere |= new ReadOnlySpan<nint>(wishes, count).Contains(XInternAtom(display, name, 0));
            _ = XFree(wishes);
        });
        return isThere;
    }

    /// <summary>A screen takes only so many programs at once.</summary>
    private static nint Open(string screen)
    {
        nint display = 0;
        Assert.True(SpinWait.SpinUntil(() => (display = XOpenDisplay(screen)) != 0, TimeSpan.FromMinutes(1)));
        return display;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ignore(nint display, nint error) => 0;

    private static void ForWindows(string screen, Action<nint, nint> act)
    {
        var display = Open(screen);
        nint* windows = null;
        _ = XQueryTree(display, XDefaultRootWindow(display), out _, out _, &windows, out var count);
        for (var i = 0; i < count; i++)
            act(display, windows[i]);
        _ = XFree(windows);
        _ = XCloseDisplay(display);
    }

    private static void Send(nint display, nint window, Event kind, params ReadOnlySpan<nint> details)
    {
        var sent = stackalloc nint[24];
        sent[0] = (nint)kind;
        sent[4] = window;
        details.CopyTo(new Span<nint>(sent + 5, 19));
        _ = XSendEvent(display, window, 0, 0, sent);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryTree(nint display, nint window, out nint root, out nint parent, nint** children, out uint count);

    [LibraryImport("libX11.so.6")]
    private static partial int XWarpPointer(nint display, nint from, nint to, int left, int top, uint width, uint height, int x, int y);

    [LibraryImport("libX11.so.6")]
    private static partial int XUnmapWindow(nint display, nint window);

    [LibraryImport("libX11.so.6")]
    private static partial int XMapWindow(nint display, nint window);

    [LibraryImport("libX11.so.6")]
    private static partial int XSendEvent(nint display, nint window, int propagates, nint mask, nint* what);

    [LibraryImport("libX11.so.6")]
    private static partial int XSetScreenSaver(nint display, int seconds, int interval, int blanks, int exposes);

    [LibraryImport("libX11.so.6")]
    private static partial nint* XListProperties(nint display, nint window, out int count);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfKnown);

    [LibraryImport("libX11.so.6")]
    private static partial int XChangeProperty(nint display, nint window, nint name, nint kind, int bits, int mode, nint* content, int count);

    [LibraryImport("libXss.so.1")]
    private static partial int XScreenSaverQueryInfo(nint display, nint window, out Saver saver);

    [LibraryImport("libX11.so.6")]
    private static partial int XFree(nint* memory);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XResizeWindow(nint display, nint window, uint width, uint height);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeButtonEvent(nint display, uint button, int isPress, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeKeyEvent(nint display, uint key, int isPress, nuint delay);

    [LibraryImport("libX11.so.6")]
    private static partial byte XKeysymToKeycode(nint display, nuint symbol);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    private struct Saver
    {
        public nint Window;
        public int IsOn;
        public int Kind;
        public nint Left;
        public nint Idle;
        public nint Events;
    }
}
