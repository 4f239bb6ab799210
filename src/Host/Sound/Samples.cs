namespace Marivel.Host;

/// <summary>Decoded sound, filled from one thread while another already plays its beginning.</summary>
internal sealed class Samples(int channels, int rate, int frames)
{
    private readonly short[] data = new short[channels * frames];
    private int filled;

    public int Rate { get; } = rate;

    public int Frames { get; } = frames;

    /// <summary>How many frames can be played by now.</summary>
    public int Ready => Volatile.Read(ref filled) / channels;

    public void Add(ReadOnlySpan<short> more)
    {
        var count = Math.Min(more.Length, data.Length - filled);
        more[..count].CopyTo(data.AsSpan(filled));
        Volatile.Write(ref filled, filled + count);
    }

    public void Finish() => Volatile.Write(ref filled, data.Length);

    public (float Left, float Right) At(int frame)
    {
        const float scale = 1f / 32768;
        return channels == 1 ? (data[frame] * scale, data[frame] * scale) : (data[2 * frame] * scale, data[2 * frame + 1] * scale);
    }
}
