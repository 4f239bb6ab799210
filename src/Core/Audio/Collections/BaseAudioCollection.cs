namespace Marivel.Core;

/// <summary>Clips that share their settings.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public class BaseAudioCollection
{
    public ACollectionGroup AudioGroup { get; init; } = ACollectionGroup.MUSIC;

    public float Volume { get; init; } = 1;

    public float SpatialBlend { get; init; } = 1;

    public int Priority { get; init; } = 128;

    public IReadOnlyList<SoundClip> AudioClips { get; init; } = [];

    /// <summary>Any of them.</summary>
    public SoundClip? AudioClip => this[Device.Current.Random.Next(AudioClips.Count)];

    public SoundClip? this[int index] => AudioClips.ElementAtOrDefault(index);

    public SoundClip? ClipByName(string value) => AudioClips.FirstOrDefault(clip => clip.Name == value);
}
