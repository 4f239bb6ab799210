using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Marivel.Look;
using Marivel.Look.Drawing;

namespace Marivel.Studio.Bake;

/// <summary>Tells whether a piece would look different from last time: by its solids, its stuffs and the way we paint.</summary>
public static class Fingerprint
{
    private const int Sample = 96;

    /// <summary>A small piece with every kind of solid; its picture changes when light, colour or shading do.</summary>
    private static readonly Lazy<byte[]> Probe = new(() =>
    {
        var piece = new Model("probe", 1, 1)
            .Box(0, 0, 0, 1, 0.5f, 0.4f, Palette.Timber(Palette.Wood)).Soft(0.1f, 0.5f, 0, 0.5f, 0.5f, 0.3f, Palette.Cloth(Palette.Coral))
            .Ball(0.8f, 0.7f, 0, 0.2f, Palette.Enamel(Palette.Teal)).Bowl(Outline.Ellipse(0.4f, 0.4f), 0.3f, 0.25f, 0.4f, 0.3f, 0.05f, 0.2f, Palette.China)
            .Leaves(new Mesh().Leaf(default, 1, 0.5f, 0.1f, 1, 1), 0.8f, 0.2f, 0.4f, 0.2f, 0.3f, Palette.Paint(Palette.Leaf)).Glow(0.5f, 0.5f, 0.5f, 0.4f);
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var picture in new[] { Furniture.Paint(piece), Furniture.Shade(piece) })
        {
            using var pixels = picture.Image.PeekPixels();
            hash.AppendData(pixels.GetPixelSpan());
        }
        return hash.GetHashAndReset();
    });

    public static string Of(SKImage drawing)
    {
        using var pixels = drawing.PeekPixels();
        return Convert.ToHexStringLower(SHA256.HashData(pixels.GetPixelSpan()).AsSpan(0, 8));
    }

    public static string Of(Model piece)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Probe.Value);
        foreach (var part in piece.Parts)
        {
            hash.AppendData(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(part.Mesh.Vertices)));
            Add((part.Place, part.Mesh.Triangles.Count, part.Sheet, part.Over));
            if (part.Under)
                Add(part.Under);
            foreach (var material in new[] { part.Stuff, part.Filling }.OfType<Stuff>())
            {
                Add(((uint)material.Colour, material.Gloss, material.Sharpness, material.Glow, material.Lay, material.Rim));
                if (material.Pattern is { } pattern)
                {
                    hash.AppendData(Tile(pattern));
                }
            }
        }
        Add((piece.Width, piece.Depth, piece.Stand));
        if (piece.Stand == Stand.Wall)
        {
            Add(Cells.Anchor(piece, 0));
        }
        piece.Lamps.ToList().ForEach(Add);
        piece.Spots.ToList().ForEach(Add);
        return Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 8));

        void Add<T>(T value) where T : struct => hash.AppendData(System.Text.Encoding.UTF8.GetBytes(value.ToString()!));
    }

    private static byte[] Tile(Pattern pattern)
    {
        using var bitmap = new SKBitmap(Sample, Sample, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { Shader = pattern.Shader };
        var corner = pattern.Texel(new(pattern.Width / 2, -pattern.Height / 2));
        canvas.Scale(Sample / corner.X, Sample / corner.Y);
        canvas.DrawRect(0, 0, corner.X, corner.Y, paint);
        return bitmap.Bytes;
    }
}
