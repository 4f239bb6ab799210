using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>How the C library reads letters. As .NET leaves it, Xlib hangs or crashes at the first accent that an input method composes.</summary>
internal static partial class Locale
{
    private const int CharacterTypes = 0;

    /// <summary>From now on it reads UTF-8. False if it can't.</summary>
    public static bool ReadUtf8()
    {
        // Input methods write as the environment says, which may name something older, or nothing.
        if (Marshal.PtrToStringUTF8(Set(CharacterTypes, ""))?.Contains("UTF", StringComparison.OrdinalIgnoreCase) != true)
            SDL_setenv_unsafe("LC_ALL", "C.UTF-8", 1);
        return Set(CharacterTypes, "C.UTF-8") != 0;
    }

    [LibraryImport("libc", EntryPoint = "setlocale", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Set(int category, string locale);
}
