using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Marivel.Desktop;

/// <summary>Where logging out ends the screen before its programs, X ends them too, without asking. This is the last moment to save.</summary>
internal static unsafe partial class LostScreen
{
    private static Action save = static () => { };

    public static void Before(Action lastAct)
    {
        save = lastAct;
        if (NativeLibrary.TryLoad("libX11.so.6", out _))
            XSetIOErrorHandler(&End);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int End(nint display)
    {
        Host.Guard.Call(save);
        // X would tidy up first, which crashes if the desktop asks the game to end in the same moment.
        DesktopWatch._exit(0);
        return 0;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);
}
