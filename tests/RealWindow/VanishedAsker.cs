using System.Runtime.InteropServices;

namespace Marivel.Tests.RealWindow;

/// <summary>Asks every window of a screen for the clipboard in the name of one that doesn't exist, as who is gone before the answer.</summary>
internal static unsafe partial class VanishedAsker
{
    private const int SelectionRequest = 30, Requestor = 5, Selection = 6, Target = 7, Property = 8;
    private const nint Nobody = 0x7FFFFF, Primary = 1, Text = 31;

    public static void Ask(string screen)
    {
        var display = XOpenDisplay(screen);
        nint* windows;
        _ = XQueryTree(display, XDefaultRootWindow(display), out _, out _, &windows, out var count);
        var request = stackalloc nint[24];
        for (var i = 0; i < count; i++)
        {
            request[0] = SelectionRequest;
            request[4] = windows[i];
            request[Requestor] = Nobody;
            request[Selection] = Primary;
            request[Target] = Text;
            request[Property] = Text;
            _ = XSendEvent(display, windows[i], 0, 0, request);
        }
        _ = XFree(windows);
        _ = XCloseDisplay(display);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryTree(nint display, nint window, out nint root, out nint parent, nint** children, out uint count);

    [LibraryImport("libX11.so.6")]
    private static partial int XSendEvent(nint display, nint window, int propagates, nint mask, nint* what);

    [LibraryImport("libX11.so.6")]
    private static partial int XFree(nint* memory);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
