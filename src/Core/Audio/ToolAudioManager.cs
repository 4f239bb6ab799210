namespace Marivel.Core;

/// <summary>The one entry through which the game makes sound, by the names of the <see cref="AudioDatabase"/>.</summary>
public sealed partial class ToolAudioManager : ZellToolManager
{
    private const float Step = 0.1f;

    /// <summary>The same sound begun again within so many seconds would only be louder.</summary>
    private const double OneSound = 0.05;

    private readonly Dictionary<string, double> begun = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Not the game's own, whose draws must not depend on what is heard.</summary>
    private readonly Random chance = new();

    public AudioManager? Engine { get; init; }

    private Vector2 Place => Owner.WorldPosition;

    /// <summary>Sets up the sources and brings both levels to what the player chose.</summary>
    public override void Init()
    {
        if (Engine is null)
            return;
        Engine.InitializeAudioManagement();
        foreach (var group in (ACollectionGroup[])[ACollectionGroup.MUSIC, ACollectionGroup.SFX])
            SetVolumeLevelForTrack(group, DecibelsOf(GetVolumeLevelForTrack(group)), 0);
        foreach (var audio in AudioDatabase.GetAllAudios())
        {
            if (audio.CollectionGroup == ACollectionGroup.SFX)
                audio.AudioClip?.Prepare();
        }
    }

    /// <summary>Plays a sound once, also where many ask for it in the same moment.</summary>
    public void PlaySoundOneShotByName(string name) => PlaySoundOneShotByName(name, 1);

    /// <inheritdoc cref="PlaySoundOneShotByName(string)"/>
    /// <param name="pitch">1 leaves it as it is, 2 is an octave higher.</param>
    public void PlaySoundOneShotByName(string name, float pitch)
    {
        if (begun.TryGetValue(name, out var before) && Time.Seconds - before < OneSound)
            return;
        begun[name] = Time.Seconds;
        PlayOnce(name, 1, null, pitch);
    }

    /// <summary>Starts music, which takes over from the music that plays unless it is additive.</summary>
    /// <param name="startTime">How far into it to begin, if not where it usually does.</param>
    public ulong PlaySoundWithLoopByName(string name, bool forceAdditive = false, float? startTime = null)
    {
        if (Engine is null || AudioDatabase.GetAudioByAudioName(name) is not { } audio)
            return 0;
        return Engine.PlayMusicWithLoop(
            audio.CollectionGroup.ToString(), audio.AudioClip, Place, audio.Volume, audio.SpatialBlend, forceAdditive, Step, audio.Delay, startTime ?? audio.StartTime);
    }

    public void StopMusic() => Engine?.StopMusic();

    /// <param name="callback">Called when the sound is over.</param>
    public ulong PlaySoundWithCallback(string name, Action callback) =>
        AudioDatabase.GetAudioByAudioName(name) is { } audio ? PlayOnce(name, GetVolumeLevelForTrack(audio.CollectionGroup), callback) : 0;

    public ulong PlayAudioClip(SoundClip? clip) => Engine?.PlayOneShotSound(nameof(ACollectionGroup.SFX), clip, Place, 0.6f, 1) ?? 0;

    public ulong PlayAdaptiveSound(string name, ulong audioToReplace)
    {
        if (Engine is null || AudioDatabase.GetAudioByAudioName(name) is not { } audio)
            return 0;
        var level = GetVolumeLevelForTrack(audio.CollectionGroup);
        return Engine.PlayAdaptiveSound(
            audio.CollectionGroup.ToString(), audio.AudioClip, level, audio.SpatialBlend, audio.FadeExit, audio.StartTime, audio.IsLoop, audioToReplace);
    }

    public float GetCurrentTimeForAdaptiveAudio(ulong id) => Engine?.GetCurrentTimeOfItem(id) ?? 0;

    public void StopAdaptiveSound(ulong id, float duration) => Engine?.StopSound(id, duration);

    /// <param name="volume">In decibels.</param>
    public void SetVolumeLevelForTrack(ACollectionGroup group, float volume, float fadeTime) => Engine?.SetTrackVolume(group.ToString(), volume, fadeTime);

    /// <summary>What the player chose, from 0 to 1.</summary>
    public static Preference<float> LevelOf(ACollectionGroup group) => new(group.ToString(), 1);

    public float GetVolumeLevelForTrack(ACollectionGroup group) => LevelOf(group).Value;

    /// <summary>What is heard of a level. Who silenced the music finds it silent after the next start, too.</summary>
    internal static float DecibelsOf(float level) => float.Lerp(MixerGroup.Silence, 0, Math.Clamp(level, 0, 1));

    /// <summary>What the mixer makes of it, in decibels.</summary>
    public float GetVolumeForTrack(ACollectionGroup group) => Engine?.GetTrackVolume(group.ToString()) ?? float.MinValue;

    public float GetCurrentTimeForMusic(string name) => Engine?.GetCurrentTimeOfMusic(name) ?? 0;

    public SoundSource? GetAudioSourceOfAudioPlayingByName(string name) => Engine?.GetAudioSourceOfCurrentAudioPlayingByName(name);

    public void StopCurrentAudioPlaying(string name)
    {
        if (GetAudioSourceOfAudioPlayingByName(name) is not { } source)
            return;
        source.Stop();
        source.Clip = null;
    }

    public void ChangeVolumeOfCurrentAudioPlaying(string name, bool isUpward, float volume, float fadeTime)
    {
        if (GetAudioSourceOfAudioPlayingByName(name) is { } source)
            Start(Engine!.ChangeVolumeByTime(isUpward, source, volume, fadeTime));
    }

    public void ResetAudioSourceWithAudioProperties(string name) => Engine?.ResetAudioSourceWithAudioProperties(name);

    public void ChangeMusicWithInterpolation(string currentMusic, string newMusic, float fadeTime)
    {
        if (Engine is not null)
            Start(Engine.ChangeAudioWithInterpolation(currentMusic, newMusic, fadeTime));
    }

    private ulong PlayOnce(string name, float level, Action? callback, float pitch = 1)
    {
        if (Engine is null || AudioDatabase.GetAudioByAudioName(name) is not { } audio)
            return 0;
        pitch *= 1 + audio.PitchSpread * (2 * chance.NextSingle() - 1);
        var id = Engine.PlayOneShotSound(
            audio.CollectionGroup.ToString(), audio.AudioClip, Place, level * audio.Volume, audio.SpatialBlend, finishedCallback: callback, pitch: pitch);
        if (audio.ParentFolder is { HushesMusic: true })
            Engine.HushMusic(id);
        return id;
    }
}
