using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Marivel.Look.Art;

/// <summary>
/// Shade, rim and light on a shape, reckoned for each pixel from how much of it the shape covers.
/// It looks as if they were painted one over the other, which takes twice as long.
/// </summary>
internal sealed class Relief : IDisposable
{
    private const float Washed = 0.36f, Lit = 38 / 255f, Rimmed = 190 / 255f, Gleaming = 80 / 255f;

    private const SKColorType Colours = SKColorType.Bgra8888;

    private readonly SKPath shape;
    private readonly SKMatrix matrix;
    private readonly SKRectI box;
    private readonly SKSizeI size;
    private readonly SKBitmap mask;

    /// <param name="shape">Its outline.</param>
    /// <param name="matrix">From there to the pixels of the canvas that it is painted on.</param>
    public Relief(SKPath shape, SKMatrix matrix)
    {
        this.shape = shape;
        this.matrix = matrix;
        box = SKRectI.Ceiling(matrix.MapRect(shape.Bounds), true);
        size = new SKSizeI(Math.Max(1, box.Width), Math.Max(1, box.Height));
        mask = Mask(canvas => canvas.Fill(shape, SKColors.Black));
    }

    public void Dispose() => mask.Dispose();

    /// <summary>Covers the shape with one colour.</summary>
    public void Fill(SKCanvas canvas, SKColor colour) => Fill(canvas, mask.GetPixelSpan(), colour);

    /// <summary>Gives volume to what was painted on the shape.</summary>
    public void Shade(SKCanvas canvas, Ink ink, float depth, float rim, Seam? seam)
    {
        using var shade = new SKBitmap(new SKImageInfo(size.Width, size.Height, Colours, SKAlphaType.Premul));
        var lights = ArrayPool<byte>.Shared.Rent(size.Width * size.Height);
        Reckon(ink, depth, rim, seam, MemoryMarshal.Cast<byte, uint>(shade.GetPixelSpan()), lights);
        using var multiply = new SKPaint { BlendMode = SKBlendMode.Multiply };
        Lay(canvas, shade, multiply);
        Fill(canvas, lights, ink.Glow);
        ArrayPool<byte>.Shared.Return(lights);
    }

    private SKBitmap Mask(Action<SKCanvas> paint)
    {
        var result = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Alpha8, SKAlphaType.Premul), size.Width);
        using var canvas = new SKCanvas(result);
        canvas.Translate(-box.Left, -box.Top);
        canvas.Concat(matrix);
        paint(canvas);
        return result;
    }

    /// <summary>Lays a colour as strong as each pixel tells.</summary>
    private void Fill(SKCanvas canvas, ReadOnlySpan<byte> strengths, SKColor colour)
    {
        Span<uint> tones = stackalloc uint[256];
        for (var i = 0; i < tones.Length; i++)
            tones[i] = Pixel(new Vector4(Tone.ToVector(colour), 1) * (i * colour.Alpha / (255f * 255)));
        using var pixels = new SKBitmap(new SKImageInfo(size.Width, size.Height, Colours, SKAlphaType.Premul));
        var filled = MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan());
        for (var i = 0; i < filled.Length; i++)
            filled[i] = tones[strengths[i]];
        Lay(canvas, pixels, null);
    }

    /// <summary>Puts pixels where they belong, however the canvas is turned.</summary>
    private void Lay(SKCanvas canvas, SKBitmap pixels, SKPaint? paint)
    {
        pixels.SetImmutable();
        using var place = new Scope(canvas);
        canvas.ResetMatrix();
        canvas.DrawBitmap(pixels, box.Left, box.Top, SKSamplingOptions.Default, paint);
    }

    private void Reckon(Ink ink, float depth, float rim, Seam? seam, Span<uint> shades, Span<byte> lights)
    {
        var scale = MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        using var line = Mask(canvas =>
        {
            if (rim > 0)
                canvas.Line(shape, SKColors.Black, rim * 2);
        });
        var covered = mask.GetPixelSpan();
        var lined = line.GetPixelSpan();
        using var upper = new Softness(covered, size, matrix.MapVector(-depth * 0.7f, -depth * 0.7f), depth * 0.8f * scale);
        using var lower = new Softness(covered, size, matrix.MapVector(depth * 0.3f, depth * 0.35f), depth * 0.35f * scale);

        // The last number is how much is seen of what lies below: multiplied layers multiply it, too.
        var clear = Vector4.One;
        var white = new Vector4(1, 1, 1, 0);
        var shadow = new Vector4(Tone.ToVector(ink.Shadow), 0);
        var edge = shadow * shadow;
        var shaded = depth > 0 ? (seam is null ? 120 : 95) / 255f : 0;
        var gleaming = depth > 0 ? Gleaming : 0;
        var rimSeam = seam is { Covered: true } ? seam with { Bottom = null } : seam;
        var bounds = shape.Bounds;
        var diagonal = new Vector2(bounds.Width, bounds.Height) / (bounds.Width * bounds.Width + bounds.Height * bounds.Height);
        var back = matrix.Invert();
        var step = new Vector2(back.ScaleX, back.SkewY);
        for (var y = 0; y < size.Height; y++)
        {
            var notShaded = upper.Row(y);
            var notGleaming = lower.Row(y);
            var start = (Vector2)back.MapPoint(box.Left + 0.5f, box.Top + y + 0.5f);
            for (var x = 0; x < size.Width; x++)
            {
                var i = y * size.Width + x;
                if (covered[i] == 0)
                {
                    lights[i] = 0;
                    continue;
                }
                var inside = covered[i] / 255f;
                var at = start + x * step;
                var ground = clear;
                var dark = (1 - notShaded[x]) * shaded;
                var bright = (1 - notGleaming[x]) * gleaming;
                var rimmed = inside * lined[i] * (Rimmed / 255);
                if (seam is null)
                {
                    var way = Vector2.Dot(at - new Vector2(bounds.Left, bounds.Top), diagonal);
                    ground = Vector4.Lerp(white, shadow, Washed * Rise((way - 0.4f) / 0.6f));
                    bright = 1 - (1 - bright) * (1 - Lit * (1 - Rise(way)));
                }
                else
                {
                    var strength = seam.At(at.Y);
                    dark *= strength;
                    bright *= strength;
                    rimmed *= rimSeam!.At(at.Y);
                }
                var seen = Vector4.Lerp(clear, Vector4.Lerp(ground, shadow, dark), inside) * Vector4.Lerp(clear, edge, rimmed);
                shades[i] = Pixel(seen - new Vector4(seen.W, seen.W, seen.W, 2 * seen.W - 1));
                lights[i] = (byte)(bright * covered[i] + 0.5f);
            }
        }
    }

    /// <summary>Slow in the first half of the way, faster in the second.</summary>
    private static float Rise(float way)
    {
        way = Math.Clamp(way, 0, 1);
        return way < 0.5f ? 0.6f * way : 1.4f * way - 0.4f;
    }

    /// <summary>Four numbers from 0 to 1 as <see cref="Colours"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Pixel(Vector4 colour)
    {
        var numbers = Vector128.ConvertToInt32((new Vector4(colour.Z, colour.Y, colour.X, colour.W) * 255 + new Vector4(0.5f)).AsVector128());
        var halves = Vector128.Narrow(numbers, numbers);
        return Vector128.Narrow(halves, halves).AsUInt32()[0];
    }
}
