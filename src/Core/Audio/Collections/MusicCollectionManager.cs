namespace Marivel.Core;

/// <summary>Holds a scene's own music by name.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class MusicCollectionManager : Component
{
    public Dictionary<string, SoundClip> Music { get; } = [];

    public SoundClip? GetMusicByName(string name) => Music.GetValueOrDefault(name);
}
