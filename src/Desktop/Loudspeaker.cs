using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Marivel.Host;
using SDL;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>Lets the mixer be heard: through the desktop's sound server, or else by the device itself. Without either the game plays on in silence until there is one.</summary>
internal sealed unsafe partial class Loudspeaker(Mixer mixer, LogBook log) : IDisposable
{
    private const string Devices = "libasound.so.2";

    /// <summary>Until the mixer is silent and the device has played what it was given before.</summary>
    private static readonly TimeSpan fading = TimeSpan.FromSeconds(0.15);

    private SoundServer? server;
    private GCHandle source;
    private SDL_AudioStream* stream;
    private bool wasTried;

    public void Open()
    {
        if (NativeLibrary.TryLoad(Devices, out _))
            _ = snd_lib_error_set_handler(&Ignore);
        // Who chose another way to play keeps it.
        if (SDL_GetHint(SDL_HINT_AUDIO_DRIVER) is null or "" && SoundServer.IsInstalled)
        {
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pipewire,alsa");
            server = new SoundServer(mixer, log);
        }
        // Smaller portions have gaps where the machine is busy.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048");
    }

    /// <summary>Takes a device where no server plays. To be called again and again; it does something only after the start and after a <see cref="DeviceAdded"/>.</summary>
    public void Tend()
    {
        if (wasTried || stream is not null || server is { IsMissing: false })
            return;
        wasTried = true;
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            log.Write(LogLevel.Info, $"There is no sound device: {SDL_GetError()}");
            return;
        }
        if (!source.IsAllocated)
            source = GCHandle.Alloc(mixer);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.SampleRate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(source));
        if (stream is null)
        {
            log.Write(LogLevel.Info, $"There is no sound device: {SDL_GetError()}");
            return;
        }
        server?.Dispose();
        server = null;
        SDL_ResumeAudioStreamDevice(stream);
        log.Write(LogLevel.Info, $"Sound comes from the device itself ({SDL_GetCurrentAudioDriver()}).");
    }

    public void DeviceAdded() => wasTried = false;

    public void Dispose()
    {
        // Cut off in the middle of a wave, sound ends with a click.
        if (mixer.IsHeard)
            Thread.Sleep(fading);
        server?.Dispose();
        if (stream is not null)
            SDL_DestroyAudioStream(stream);
        mixer.IsHeard = false;
        if (source.IsAllocated)
            source.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(IntPtr source, SDL_AudioStream* stream, int wanted, int total)
    {
        const int most = 2048;
        var samples = stackalloc float[most];
        var mixer = (Mixer)GCHandle.FromIntPtr(source).Target!;
        for (var left = (wanted + 7) / 8 * 2; left > 0; left -= most)
        {
            var count = Math.Min(left, most);
            mixer.Fill(new Span<float>(samples, count));
            SDL_PutAudioStreamData(stream, (IntPtr)samples, count * sizeof(float));
        }
    }

    /// <summary>On a machine without sound it would fill the terminal. The log has in one line what became of it.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* complaint)
    {
    }

    [LibraryImport(Devices)]
    private static partial int snd_lib_error_set_handler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);
}
