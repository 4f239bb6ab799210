using System.Runtime.InteropServices;

namespace Marivel.Desktop;

/// <summary>How the C library hands out memory. With OpenGL in software all pictures lie in it.</summary>
internal static partial class Heap
{
    private const int MapThreshold = -3, Arenas = -8;
    private static readonly TimeSpan betweenTrims = TimeSpan.FromSeconds(2);

    /// <summary>Until disposed of, memory that is no longer used goes back to the system. Null where the C library does so by itself.</summary>
    public static IDisposable? KeepSmall()
    {
        try
        {
            // Pictures get memory of their own, which goes with them.
            Set(MapThreshold, 256 << 10);
            Set(Arenas, 2);
            // Shaders come and go in small pieces, and leave holes.
            Trim(0);
            return new Timer(static _ => Trim(0), null, betweenTrims, betweenTrims);
        }
        catch (Exception failure) when (failure is EntryPointNotFoundException or DllNotFoundException)
        {
            return null;
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Set(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint left);
}
