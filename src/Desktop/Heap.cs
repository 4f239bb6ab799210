using System.Runtime.InteropServices;

namespace Marivel.Desktop;

/// <summary>How the C library hands out memory. With OpenGL in software all pictures lie in it.</summary>
internal static partial class Heap
{
    private const int MapThreshold = -3, Arenas = -8;

    /// <summary>Pictures get memory of their own that goes back to the system with them, instead of leaving holes in a heap that only grows.</summary>
    public static void GiveBack()
    {
        try
        {
            Set(MapThreshold, 256 << 10);
            Set(Arenas, 2);
        }
        catch (Exception failure) when (failure is EntryPointNotFoundException or DllNotFoundException)
        {
            // Other C libraries do so by themselves.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Set(int option, int value);
}
