using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Marivel.Host;
using SDL;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>Feeds the sound device from the mixer. Without a device the game plays on in silence.</summary>
internal sealed unsafe class Loudspeaker(Mixer mixer) : IDisposable
{
    private GCHandle source;
    private SDL_AudioStream* stream;

    public void Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            Log.Info($"There is no sound: {SDL_GetError()}");
            return;
        }
        source = GCHandle.Alloc(mixer);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.SampleRate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(source));
        if (stream is null)
            Log.Info($"There is no sound: {SDL_GetError()}");
        else
            SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose()
    {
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
}
