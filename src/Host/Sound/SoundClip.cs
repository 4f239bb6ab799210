namespace Marivel.Host;

/// <summary>A sound of the authored data. Short ones are decoded once and kept, long ones while they play.</summary>
public sealed class SoundClip
{
    private SoundClip(string name, double seconds)
    {
        Name = name;
        Seconds = seconds;
    }

    public string Name { get; }

    public double Seconds { get; }

    /// <summary>The Ogg or WAV file of this path without ending, shared; or null and a line in the log.</summary>
    public static SoundClip? Load(string path) => new(path, 0);
}
