using System.Runtime.InteropServices;
using Marivel.Host;
using SDL;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>Plays through the desktop's sound server, from a thread of its own. When the server or its last device goes, it waits until there is one again.</summary>
/// <remarks>SDL, which plays everywhere else, crashes when the last device of this server goes.</remarks>
internal sealed unsafe partial class SoundServer : IDisposable
{
    private const string Library = "libpulse-simple.so.0";
    private const int Channels = 2;

    /// <summary>In samples of each channel: what is mixed at once, and how much the server keeps ahead. Less has gaps where the machine is busy.</summary>
    private const int Step = 512, Ahead = 3072;

    /// <summary>After so many silent samples the sound card may sleep, and a phone have the headphones.</summary>
    private const int Enough = 2 * Mixer.SampleRate;

    /// <summary>Seconds of lag that are believed, and how much of a change is taken over at once: it is never told quite the same.</summary>
    private const float MostLag = 0.4f, Smoothness = 0.05f;

    private static readonly TimeSpan untilNextTry = TimeSpan.FromSeconds(3), patience = TimeSpan.FromSeconds(1), betweenLooks = TimeSpan.FromSeconds(0.1);
    private readonly Mixer mixer;
    private readonly LogBook log;
    private readonly ManualResetEventSlim ending = new();
    private readonly Thread thread;
    private volatile bool isMissing;
    private string? said;

    public SoundServer(Mixer mixer, LogBook log)
    {
        this.mixer = mixer;
        this.log = log;
        thread = new Thread(Work) { IsBackground = true, Name = "Sound" };
        thread.Start();
    }

    private enum Fault
    {
        NoDevice = 5,
    }

    public static bool IsInstalled { get; } = OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Library, out _);

    /// <summary>No such server runs. One that has no device for now isn't missing.</summary>
    public bool IsMissing => isMissing;

    public void Dispose()
    {
        ending.Set();
        // A server that no longer answers must not hold the game.
        if (thread.Join(patience))
            ending.Dispose();
    }

    private void Work()
    {
        SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_TIME_CRITICAL);
        while (!ending.IsSet)
        {
            var stream = Open(out var fault);
            isMissing = stream == 0 && fault != Fault.NoDevice;
            if (stream == 0)
            {
                Tell($"The sound server plays nothing: {Marshal.PtrToStringUTF8(pa_strerror(fault))}. It is asked again and again.");
                ending.Wait(untilNextTry);
                continue;
            }
            Tell("Sound comes through the sound server.");
            Feed(stream);
            mixer.IsHeard = false;
            pa_simple_free(stream);
            while (mixer.IsAtRest && !ending.Wait(betweenLooks))
            {
                // The window is minimised.
            }
        }
    }

    private void Feed(nint stream)
    {
        var samples = stackalloc float[Step * Channels];
        var silent = 0;
        do
        {
            mixer.Fill(new Span<float>(samples, Step * Channels));
            silent = mixer.IsAtRest ? silent + Step : 0;
            if (pa_simple_get_latency(stream, out _) is not ulong.MaxValue and var lag)
                mixer.Lag += (Math.Min(lag / 1e6f, MostLag) - mixer.Lag) * Smoothness;
        }
        while (pa_simple_write(stream, samples, Step * Channels * sizeof(float), out _) >= 0 && !ending.IsSet && silent < Enough);
    }

    private void Tell(string news)
    {
        if (said == news)
            return;
        said = news;
        log.Write(LogLevel.Info, news);
    }

    private static nint Open(out Fault fault)
    {
        const int floats = 5, playback = 1;
        const uint usual = uint.MaxValue;
        const uint sample = Channels * sizeof(float);
        var format = new Format { Kind = floats, Rate = Mixer.SampleRate, Channels = Channels };
        var buffer = new Buffer { Most = usual, Ahead = Ahead * sample, BeforeStart = Step * sample, LeastAsked = Step * sample, Recorded = usual };
        return pa_simple_new(null, "Marivel", playback, null, "Marivel", &format, 0, &buffer, out fault);
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint pa_simple_new(
        string? server,
        string name,
        int direction,
        string? device,
        string stream,
        Format* format,
        nint places,
        Buffer* buffer,
        out Fault fault);

    [LibraryImport(Library)]
    private static partial int pa_simple_write(nint stream, void* data, nuint bytes, out Fault fault);

    /// <returns>In millionths of a second; the highest number if nobody knows.</returns>
    [LibraryImport(Library)]
    private static partial ulong pa_simple_get_latency(nint stream, out Fault fault);

    [LibraryImport(Library)]
    private static partial void pa_simple_free(nint stream);

    [LibraryImport("libpulse.so.0")]
    private static partial nint pa_strerror(Fault fault);

    private struct Format
    {
        public int Kind;
        public uint Rate;
        public byte Channels;
    }

    /// <summary>All in bytes.</summary>
    private struct Buffer
    {
        public uint Most;
        public uint Ahead;
        public uint BeforeStart;
        public uint LeastAsked;
        public uint Recorded;
    }
}
