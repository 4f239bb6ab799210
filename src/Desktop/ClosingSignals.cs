using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>A logout, a shutdown and Ctrl+C close the window like the player does, so that everything is saved.</summary>
internal sealed unsafe class ClosingSignals : IDisposable
{
    private readonly PosixSignalRegistration[] signals =
        [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGINT }.Select(static signal => PosixSignalRegistration.Create(signal, Close))];

    public void Dispose()
    {
        foreach (var signal in signals)
            signal.Dispose();
    }

    private static void Close(PosixSignalContext context)
    {
        context.Cancel = true;
        var closed = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&closed);
    }
}
