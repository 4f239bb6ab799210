namespace Marivel.Core;

/// <summary>Holds a scene's own collections by kind and by name.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class AudioCollectionManager : Component
{
    public Dictionary<ACollectionType, AudioCollection> Kinds { get; } = [];

    public Dictionary<string, AudioCollection> Named { get; } = [];

    public AudioCollection? GetCollectionByName(ACollectionType type) => Kinds.GetValueOrDefault(type);

    public AudioCollection? GetAudioFromCollection(string key) => Named.GetValueOrDefault(key);
}
