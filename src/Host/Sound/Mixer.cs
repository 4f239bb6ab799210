namespace Marivel.Host;

/// <summary>Adds up all that sounds. The sound device asks it for samples from a thread of its own.</summary>
public sealed class Mixer
{
    public const int SampleRate = 44100;

    /// <summary>The groups by name, each with its level in decibels.</summary>
    public IReadOnlyDictionary<string, float> Groups => new Dictionary<string, float>();

    public void SetLevel(string group, float decibels)
    {
    }

    /// <summary>Fills a buffer with stereo samples, left and right in turn.</summary>
    public void Fill(Span<float> samples) => samples.Clear();
}
