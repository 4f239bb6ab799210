using System.IO.Compression;
using System.Text;

namespace Marivel.Server.Homes;

/// <summary>Long texts, as the database keeps them.</summary>
internal static class Packed
{
    /// <summary>A home is long enough to be in memory once.</summary>
    private const int Piece = 32_000;

    public static byte[] Pack(string text)
    {
        using var packed = new MemoryStream();
        using (var packing = new StreamWriter(new BrotliStream(packed, CompressionLevel.Fastest), bufferSize: Piece))
            packing.Write(text);
        return packed.ToArray();
    }

    public static string Unpack(byte[] packed)
    {
        using var text = Read(packed);
        return text.ReadToEnd();
    }

    public static StreamReader Read(byte[] packed) =>
        new(new BrotliStream(new MemoryStream(packed), CompressionMode.Decompress), Encoding.UTF8, detectEncodingFromByteOrderMarks: false, bufferSize: Piece);
}
