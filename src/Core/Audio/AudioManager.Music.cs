namespace Marivel.Core;

/// <content>Music: one at a time, faded in and out in steps.</content>
public sealed partial class AudioManager
{
    private readonly List<AudioPoolItem> musicSources = [];

    /// <summary>Fades music in and, unless it comes on top, all other music out. Music on its way out comes back.</summary>
    /// <param name="decrement">How far each step of a fade goes.</param>
    /// <param name="delay">Seconds between two steps.</param>
    public ulong PlayMusicWithLoop(
        string audioGroup, SoundClip? music, Vector2 audioPosition, float volume, float spatialBlend, bool forceAdditive, float decrement, float delay, float audioStartTime)
    {
        if (!tracks.TryGetValue(audioGroup, out var track) || music is null || music.Seconds < audioStartTime)
            return 0;
        var running = forceAdditive ? null : musicSources.Find(item => item.Playing && item.Source.IsPlaying && item.Source.Clip == music);
        if (running is { FadingOut: false })
        {
            Log.Error("Not playing a new track since it's the same as the one running");
            return 0;
        }
        if (!forceAdditive)
            FadeOutMusic(decrement, delay, except: running);
        if (running is not null)
        {
            FadeIn(running, decrement, delay);
            return running.ID;
        }
        if (Free(musicSources) is not { } item)
            return 0;
        var id = Begin(item, track.Group, music, 0, spatialBlend);
        item.Source.Owner.WorldPosition = audioPosition;
        item.Source.Loops = true;
        item.Source.Play();
        item.Source.Seconds = audioStartTime;
        FadeIn(item, decrement, delay);
        return id;
    }

    public void StopMusic() => FadeOutMusic(0.1f, 0.1f);

    /// <summary>Lists the id of each source of music.</summary>
    public void ShowTracks() => musicSources.ForEach(static item => Log.Error($"{item.ID}"));

    public SoundSource? GetAudioSourceOfCurrentAudioPlayingByName(string name)
    {
        if (AudioDatabase.GetAudioByAudioName(name) is not { } audio)
            return null;
        var source = SourceOf(audio);
        if (source is null)
            Log.Error($"NO MUSIC NAMED {name} IS NOT PLAYING");
        return source;
    }

    public float GetCurrentTimeOfMusic(string name) =>
        AudioDatabase.GetAudioByAudioName(name) is { } audio ? (float)(SourceOf(audio)?.Seconds ?? 0) : 0;

    public float GetCurrentTimeOfMusic(ulong id) => (float)(musicSources.Find(item => item.ID == id)?.Source.Seconds ?? 0);

    public void ResetAudioSourceWithAudioProperties(string name)
    {
        if (GetAudioSourceOfCurrentAudioPlayingByName(name) is not { } source)
            return;
        var audio = AudioDatabase.GetAudioByAudioName(name)!;
        source.Volume = audio.Volume;
        source.Spatial = audio.SpatialBlend;
        source.Pitch = audio.Pitch;
        source.Loops = audio.IsLoop;
        source.Priority = audio.Priority;
    }

    /// <summary>Upward it starts the source from silence, downward it stops it at the target.</summary>
    public IEnumerator<Wait> ChangeVolumeByTime(bool isUpward, SoundSource source, float volumeTarget, float fadeTime)
    {
        if (isUpward)
        {
            source.Volume = 0;
            source.Play();
            while (source.Volume < volumeTarget)
            {
                source.Volume += 0.3f * Time.Delta / fadeTime;
                yield return Wait.NextFrame;
            }
            yield break;
        }
        var rate = source.Volume;
        while (source.Volume > volumeTarget)
        {
            source.Volume -= rate * Time.Delta / fadeTime;
            yield return Wait.NextFrame;
        }
        source.Stop();
        source.Volume = 0;
    }

    /// <summary>Fades one music out and lets another follow on the same source.</summary>
    public IEnumerator<Wait> ChangeAudioWithInterpolation(string currentMusic, string newMusic, float fadeTime)
    {
        if (GetAudioSourceOfCurrentAudioPlayingByName(currentMusic) is not { } source)
            yield break;
        yield return Start(ChangeVolumeByTime(false, source, 0, fadeTime));
        if (AudioDatabase.GetAudioByAudioName(newMusic) is not { } audio)
            yield break;
        source.Clip = audio.AudioClip;
        yield return Start(ChangeVolumeByTime(true, source, 1, fadeTime));
    }

    private SoundSource? SourceOf(AudioPropertiesSO audio) => musicSources.Find(item => item.Source.Clip is { } clip && clip == audio.AudioClip)?.Source;

    private void FadeIn(AudioPoolItem item, float increment, float step)
    {
        item.FadingOut = false;
        item.Fade?.Stop();
        item.Fade = Start(Steps());

        IEnumerator<Wait> Steps()
        {
            while (item.Source.Volume < 1)
            {
                item.Source.Volume += increment;
                yield return Wait.RealSeconds(step);
            }
        }
    }

    private void FadeOutMusic(float decrement, float step, AudioPoolItem? except = null)
    {
        foreach (var item in musicSources)
        {
            if (!item.Playing || item == except)
                continue;
            item.FadingOut = true;
            item.Fade?.Stop();
            item.Fade = Start(Steps(item));
        }

        IEnumerator<Wait> Steps(AudioPoolItem item)
        {
            while (item.Source.Volume > 0)
            {
                item.Source.Volume -= decrement;
                yield return Wait.RealSeconds(step);
            }
            item.Source.Stop();
            item.Playing = false;
        }
    }
}
