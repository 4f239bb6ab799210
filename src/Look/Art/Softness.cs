using System.Buffers;
using System.Runtime.InteropServices;

namespace Marivel.Look.Art;

/// <summary>A mask that was moved and blurred, as numbers from 0 to 1.</summary>
internal readonly ref struct Softness : IDisposable
{
    private static readonly int Lane = Vector<float>.Count;

    private readonly float[] values;
    private readonly int width, stride;

    /// <param name="mask">Numbers from 0 to 255, a row after the other.</param>
    /// <param name="size">Of the mask.</param>
    /// <param name="shift">How far it is moved.</param>
    /// <param name="sigma">How far it is blurred.</param>
    public Softness(ReadOnlySpan<byte> mask, SKSizeI size, SKPoint shift, float sigma)
    {
        width = size.Width;
        stride = (width + Lane - 1) / Lane * Lane;
        values = ArrayPool<float>.Shared.Rent(stride * size.Height);
        var source = ArrayPool<float>.Shared.Rent(stride * size.Height);
        for (var y = 0; y < size.Height; y++)
        {
            var row = source.AsSpan(y * stride, stride);
            for (var x = 0; x < width; x++)
                row[x] = mask[y * width + x];
            row[width..].Clear();
        }
        var (top, down) = Bell(shift.Y, sigma, 1 / 255f);
        var (left, across) = Bell(shift.X, sigma, 1);
        // Free ground on both sides, so that the blur can reach beyond the mask.
        var free = Math.Abs(left) + across.Length;
        var line = ArrayPool<float>.Shared.Rent(stride + 2 * free);
        line.AsSpan(0, stride + 2 * free).Clear();
        for (var y = 0; y < size.Height; y++)
        {
            var middle = line.AsSpan(free, stride);
            middle.Clear();
            for (var i = Math.Max(0, y - top - size.Height + 1); i < down.Length && i <= y - top; i++)
                Add(source.AsSpan((y - top - i) * stride, stride), down[i], middle);
            var row = values.AsSpan(y * stride, stride);
            row.Clear();
            for (var i = 0; i < across.Length; i++)
                Add(line.AsSpan(free - left - i, stride), across[i], row);
        }
        ArrayPool<float>.Shared.Return(line);
        ArrayPool<float>.Shared.Return(source);
    }

    public ReadOnlySpan<float> Row(int y) => values.AsSpan(y * stride, width);

    public void Dispose() => ArrayPool<float>.Shared.Return(values);

    /// <summary>The weights of a blur around a place, and where they begin.</summary>
    private static (int First, float[] Weights) Bell(float middle, float sigma, float sum)
    {
        // A narrower one would fall between the pixels.
        sigma = Math.Max(sigma, 0.4f);
        var first = (int)MathF.Floor(middle - 2.6f * sigma);
        var weights = new float[(int)MathF.Ceiling(middle + 2.6f * sigma) - first + 1];
        for (var i = 0; i < weights.Length; i++)
        {
            var away = (first + i - middle) / sigma;
            weights[i] = MathF.Exp(-away * away / 2);
        }
        sum /= weights.Sum();
        for (var i = 0; i < weights.Length; i++)
            weights[i] *= sum;
        return (first, weights);
    }

    private static void Add(ReadOnlySpan<float> from, float weight, Span<float> to)
    {
        var some = MemoryMarshal.Cast<float, Vector<float>>(from);
        var all = MemoryMarshal.Cast<float, Vector<float>>(to);
        var much = new Vector<float>(weight);
        for (var i = 0; i < all.Length; i++)
            all[i] += some[i] * much;
    }
}
