namespace Marivel.Core;

/// <summary>Plays the sounds: a fixed number of sources for effects, for music and for adaptive sounds, and the levels of their tracks.</summary>
/// <remarks>Each sound started gets an id; 0 means that nothing was played.</remarks>
public sealed partial class AudioManager : Component
{
    private const float HushSeconds = 0.1f, ReturnSeconds = 0.6f;

    /// <summary>In decibels. Where sounds are turned down as far as this, nobody would know why the music stops.</summary>
    private const float Faint = -40;

    private readonly Dictionary<string, Track> tracks = [];
    private readonly List<AudioPoolItem> pool = [];
    private readonly Dictionary<ulong, AudioPoolItem> activePool = [];
    private ulong idGiver = 1;

    public Mixer? Mixer { get; init; }

    public int MaxSounds { get; init; } = 10;

    public int MaxAdaptiveSounds { get; init; } = 4;

    public void InitializeAudioManagement()
    {
        if (Mixer is null || tracks.Count > 0)
            return;
        foreach (var name in Enum.GetNames<ACollectionGroup>())
            tracks[name] = new Track(Mixer.Group(name));
        AddSources(pool, MaxSounds, "ZellAudioPoolItem");
        AddSources(musicSources, 5, "ZellMusicItem");
        AddSources(adaptiveSources, MaxAdaptiveSounds, "AdaptiveMusicItem");
    }

    /// <summary>Sets a track's level in decibels, at once or over seconds that run while the game is held.</summary>
    public void SetTrackVolume(string track, float volume, float fadeTime)
    {
        if (!tracks.TryGetValue(track, out var found))
            return;
        found.Fader?.Stop();
        if (fadeTime == 0)
            found.Group.Decibels = volume;
        else
            found.Fader = Start(FadeTrack(found.Group, volume, fadeTime));
    }

    public float GetTrackVolume(string track) => tracks.TryGetValue(track, out var found) ? found.Group.Decibels : float.MinValue;

    public MixerGroup? GetAudioGroupFromTrackName(string track) => tracks.GetValueOrDefault(track)?.Group;

    /// <summary>Plays a sound once, or until <see cref="StopSound"/> when it loops. Dropped when every source is busy.</summary>
    /// <param name="finishedCallback">Called when the clip is over, not when it is stopped before.</param>
    /// <param name="pitch">Half is an octave lower, and takes twice as long.</param>
    public ulong PlayOneShotSound(
        string track, SoundClip? clip, Vector2 position, float volume, float spatialBlend, int priority = 128, bool loop = false, Action? finishedCallback = null, float pitch = 1)
    {
        if (!tracks.TryGetValue(track, out var found) || clip is null || volume == 0 || Free(pool) is not { } item)
            return 0;
        var id = Begin(item, found.Group, clip, volume, spatialBlend);
        item.Source.Owner.WorldPosition = position;
        item.Source.Priority = priority;
        item.Source.Loops = loop;
        item.Source.Pitch = pitch;
        item.Source.Play();
        activePool[id] = item;
        if (!loop)
            After((float)clip.Seconds / pitch, () => End(id, finishedCallback));
        return id;
    }

    public Delay PlayOneShotSoundDelayed(
        string track, SoundClip? clip, Vector2 position, float volume, float spatialBlend, float duration, int priority = 128) =>
        After(duration, () => PlayOneShotSound(track, clip, position, volume, spatialBlend, priority));

    /// <summary>Ends a one-shot sound after seconds.</summary>
    public void StopSound(ulong id, float duration) => After(duration, () => End(id, null));

    /// <summary>Whether the music is silent for now.</summary>
    public bool IsHushed { get; set; }

    /// <summary>Lets the music fall silent while a one-shot sound is heard, and also another one that did the same.</summary>
    public void HushMusic(ulong id)
    {
        if (!activePool.TryGetValue(id, out var item))
            return;
        foreach (var before in pool.Where(static each => each.HushesMusic))
        {
            before.Source.Stop();
            before.HushesMusic = false;
        }
        item.HushesMusic = true;
    }

    protected override void OnFrame()
    {
        if (GetAudioGroupFromTrackName(nameof(ACollectionGroup.MUSIC)) is not { } music)
            return;
        var isHushed = IsHushed || pool.Exists(static item => item is { Playing: true, HushesMusic: true, Source.Group.Decibels: > Faint });
        music.Presence = Math.Clamp(music.Presence + Time.UnscaledDelta / (isHushed ? -HushSeconds : ReturnSeconds), 0, 1);
    }

    private static AudioPoolItem? Free(List<AudioPoolItem> items) => items.Find(static item => !item.Playing);

    private static IEnumerator<Wait> FadeTrack(MixerGroup group, float volume, float fadeTime)
    {
        var start = group.Decibels;
        for (var timer = 0f; timer < fadeTime;)
        {
            timer += Time.UnscaledDelta;
            group.Decibels = float.Lerp(start, volume, Math.Min(1, timer / fadeTime));
            yield return Wait.NextFrame;
        }
        group.Decibels = volume;
    }

    private ulong Begin(AudioPoolItem item, MixerGroup group, SoundClip clip, float volume, float spatialBlend)
    {
        item.ID = ++idGiver;
        item.Playing = true;
        item.FadingOut = item.HushesMusic = false;
        item.Source.Group = group;
        item.Source.Clip = clip;
        item.Source.Volume = volume;
        item.Source.Spatial = spatialBlend;
        return item.ID;
    }

    private void End(ulong id, Action? callback)
    {
        if (!activePool.Remove(id, out var item))
            return;
        item.Source.Stop();
        item.Playing = false;
        callback?.Invoke();
    }

    private void AddSources(List<AudioPoolItem> items, int count, string name)
    {
        for (var i = 0; i < count; i++)
        {
            var source = new SoundSource();
            Owner.Add(new SceneObject(name).With(source));
            items.Add(new AudioPoolItem(source));
        }
    }

    private sealed class Track(MixerGroup group)
    {
        public MixerGroup Group { get; } = group;

        public Routine? Fader { get; set; }
    }
}
