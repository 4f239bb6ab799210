using System.Text.Json.Serialization;

namespace Marivel.Core;

/// <summary>One sound as the game knows it: a name, a clip and how to play it.</summary>
public sealed class AudioPropertiesSO
{
    private SoundClip? clip;

    public int ID { get; init; }

    public int LocalID { get; init; }

    public string? UniqueID { get; init; }

    public string? DataName { get; init; }

    public float Volume { get; init; } = 1;

    public float FadeTime { get; init; }

    public float Duration { get; init; }

    /// <summary>The file in the folder of sounds, without ending; the sound's own name where nothing else is said.</summary>
    public string? File { get; init; }

    [JsonIgnore]
    public SoundClip? AudioClip
    {
        get => clip ??= (File ?? DataName) is { } file ? SoundClip.Load("sounds/" + file) : null;
        set => clip = value;
    }

    public Vector3 AudioPosition { get; init; }

    /// <summary>0 is heard alike everywhere, 1 from its place.</summary>
    public float SpatialBlend { get; init; }

    public float Pitch { get; init; } = 1;

    /// <summary>How much higher or lower it may be each time, as a part of its pitch: what is heard often is never quite the same.</summary>
    public float PitchSpread { get; init; }

    public float Decrement { get; init; } = 0.1f;

    /// <summary>Seconds between two steps of a fade from or to this music.</summary>
    public float Delay { get; init; }

    public float StartTime { get; init; }

    public bool IsLoop { get; init; }

    public int Priority { get; init; } = 128;

    /// <summary>Whether an adaptive sound fades out when another takes over.</summary>
    public bool FadeExit { get; init; }

    public ACollectionGroup CollectionGroup { get; init; }

    [JsonIgnore]
    public AudioFoldersSO? ParentFolder { get; internal set; }
}
