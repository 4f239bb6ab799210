namespace Marivel.Core;

/// <content>Adaptive sounds, which take over from one another.</content>
public sealed partial class AudioManager
{
    private readonly List<AudioPoolItem> adaptiveSources = [];
    private readonly Dictionary<ulong, AudioPoolItem> activeAdaptiveSources = [];

    /// <param name="idToChange">The sound to take over from, or 0.</param>
    public ulong PlayAdaptiveSound(string track, SoundClip? clip, float volume, float spatialBlend, bool fadeExit, float startTime, bool loop, ulong idToChange)
    {
        if (!tracks.TryGetValue(track, out var found) || clip is null || volume == 0)
            return 0;
        if (activeAdaptiveSources.TryGetValue(idToChange, out var before) && before is { Playing: true, FadeExit: true })
            Start(FadeAditiveSound(idToChange, 0.01f));
        if (Free(adaptiveSources) is not { } item)
            return 0;
        var id = Begin(item, found.Group, clip, volume, spatialBlend);
        item.FadeExit = fadeExit;
        item.Source.Loops = loop;
        item.Source.Play();
        item.Source.Seconds = startTime;
        activeAdaptiveSources[id] = item;
        return id;
    }

    public Delay StopAdativeSound(ulong id, float duration) => After(duration, () => activeAdaptiveSources.GetValueOrDefault(id)?.Source.Stop());

    /// <param name="step">How much quieter it gets in a frame of the rate that the game asks for.</param>
    public IEnumerator<Wait> FadeAditiveSound(ulong id, float step)
    {
        if (!activeAdaptiveSources.TryGetValue(id, out var item))
            yield break;
        while (item.Source.Volume > 0)
        {
            item.Source.Volume -= step * Time.TargetFrameRate * Time.Delta;
            yield return Wait.NextFrame;
        }
        item.Playing = false;
    }

    public float GetCurrentTimeOfItem(ulong id) => (float)(activeAdaptiveSources.GetValueOrDefault(id)?.Source.Seconds ?? 0);
}
