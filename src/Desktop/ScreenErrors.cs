using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Marivel.Host;

namespace Marivel.Desktop;

/// <summary>X ends a program for any request that fails, be it only that who asked for the clipboard is gone. None of them is worth the game.</summary>
internal static unsafe partial class ScreenErrors
{
    private static readonly HashSet<(byte, byte, byte)> known = [];
    private static LogBook? book;

    /// <summary>From now on they are logged, once for each kind.</summary>
    public static void Outlive(LogBook log)
    {
        book = log;
        if (NativeLibrary.TryLoad("libX11.so.6", out _))
            XSetErrorHandler(&Note);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Note(nint display, XError* error)
    {
        lock (known)
        {
            if (!known.Add((error->Code, error->Request, error->Minor)))
                return 0;
        }
        book?.Write(LogLevel.Warning, $"X refused the request {error->Request}.{error->Minor} with error {error->Code}. The game goes on.");
        return 0;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, XError*, int> handler);

    [StructLayout(LayoutKind.Sequential)]
    private readonly struct XError
    {
        public readonly int Type;
        public readonly nint Display;
        public readonly nuint Resource;
        public readonly nuint Serial;
        public readonly byte Code;
        public readonly byte Request;
        public readonly byte Minor;
    }
}
