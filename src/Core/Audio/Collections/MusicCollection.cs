namespace Marivel.Core;

/// <summary>Music by name.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class MusicCollection : BaseAudioCollection
{
    public Dictionary<string, SoundClip> Music { get; } = [];

    public SoundClip? GetMusicByName(string name) => Music.GetValueOrDefault(name);
}
