using System.Runtime.InteropServices;

namespace Marivel.Host;

/// <summary>
/// Notices what is deleted on the GPU by another thread than the one that draws, such as the garbage collector's.
/// Nothing happens there, and the memory stays taken for ever.
/// </summary>
/// <param name="log">Takes the warnings.</param>
public sealed unsafe class GpuWatch(LogBook log)
{
    private readonly Thread drawing = Thread.CurrentThread;

    /// <summary>OpenGL knows them only by their address.</summary>
    private readonly List<Delete> watched = [];

    private delegate void Delete(int count, uint* names);

    /// <summary>The function to call in place of one of OpenGL's.</summary>
    public nint Over(string name, nint function)
    {
        if (function == 0 || name is not ("glDeleteTextures" or "glDeleteFramebuffers" or "glDeleteRenderbuffers" or "glDeleteBuffers"))
            return function;
        var delete = (delegate* unmanaged<int, uint*, void>)function;
        watched.Add((count, names) =>
        {
            if (Thread.CurrentThread != drawing)
                log.Write(LogLevel.Warning, $"{name} was called on a thread that doesn't draw: whoever made this should dispose of it.");
            delete(count, names);
        });
        return Marshal.GetFunctionPointerForDelegate(watched[^1]);
    }
}
