using System.Buffers.Binary;
using System.Runtime.InteropServices;
using NVorbis;

namespace Marivel.Host;

/// <summary>An Ogg Vorbis or WAV file: its measures at once, its samples on demand.</summary>
internal sealed record SoundFile(string Path, int Channels, int Rate, int Frames, int DataStart)
{
    /// <exception cref="InvalidDataException">It is neither of the two.</exception>
    public static SoundFile Open(string path)
    {
        ReadOnlySpan<byte> bytes = File.ReadAllBytes(path);
        var file = bytes.StartsWith("OggS"u8) ? OpenOgg(path, bytes) : OpenWav(path, bytes);
        return file is { Channels: 1 or 2, Rate: > 0, Frames: > 0 } ? file : throw new InvalidDataException("Only sounds with one or two channels can be played.");
    }

    /// <summary>Begins to decode in the background.</summary>
    public Samples Decode()
    {
        var samples = new Samples(Channels, Rate, Frames);
        Task.Run(() =>
        {
            Guard.Call(DataStart > 0 ? CopyWav : DecodeOgg, samples);
            // What a damaged file left out is silent, and whoever waits for it goes on.
            samples.Finish();
        });
        return samples;
    }

    private static SoundFile OpenOgg(string path, ReadOnlySpan<byte> bytes)
    {
        var header = bytes.IndexOf("\u0001vorbis"u8);
        if (header < 0 || header + 16 > bytes.Length)
            throw new InvalidDataException("This is not Ogg Vorbis.");
        // The last page says how many samples there are up to its end.
        var end = BinaryPrimitives.ReadInt64LittleEndian(bytes[(bytes.LastIndexOf("OggS"u8) + 6)..]);
        return new SoundFile(path, bytes[header + 11], BinaryPrimitives.ReadInt32LittleEndian(bytes[(header + 12)..]), (int)end, 0);
    }

    private static SoundFile OpenWav(string path, ReadOnlySpan<byte> bytes)
    {
        var (channels, rate) = (0, 0);
        for (var at = 12; bytes.StartsWith("RIFF"u8) && at + 8 <= bytes.Length;)
        {
            var chunk = bytes[at..];
            var size = BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]);
            if (chunk.StartsWith("data"u8) && channels > 0)
                return new SoundFile(path, channels, rate, Math.Min(size, chunk.Length - 8) / 2 / channels, at + 8);
            if (chunk.StartsWith("fmt "u8) && chunk.Length >= 24 && chunk[8] == 1 && chunk[22] == 16)
            {
                channels = chunk[10];
                rate = BinaryPrimitives.ReadInt32LittleEndian(chunk[12..]);
            }
            at += 8 + Math.Max(0, size) + (size & 1);
        }
        throw new InvalidDataException("Only Ogg Vorbis and WAV with 16 bits can be played.");
    }

    private void CopyWav(Samples samples) => samples.Add(MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(Path).AsSpan(DataStart)));

    private void DecodeOgg(Samples samples)
    {
        using var reader = new VorbisReader(Path);
        var read = new float[8192];
        var converted = new short[read.Length];
        while (reader.ReadSamples(read, 0, read.Length) is var count and > 0)
        {
            for (var i = 0; i < count; i++)
                converted[i] = (short)Math.Clamp(read[i] * 32767, short.MinValue, short.MaxValue);
            samples.Add(converted.AsSpan(0, count));
        }
    }
}
