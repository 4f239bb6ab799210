namespace Marivel.Core;

/// <summary>Music by name.</summary>
public sealed class MusicCollection : BaseAudioCollection
{
    public Dictionary<string, SoundClip> Music { get; } = [];

    public SoundClip? GetMusicByName(string name) => Music.GetValueOrDefault(name);
}
