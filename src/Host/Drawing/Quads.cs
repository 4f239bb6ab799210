namespace Marivel.Host;

/// <summary>Pictures of one atlas page that lie over each other, drawn in one go.</summary>
internal sealed class Quads
{
    private const int Most = 1024;
    private readonly SKPaint paint = new();

    // Whole arrays are drawn, so there are sets of many sizes; what is left over in one covers nothing.
    private readonly Dictionary<int, Arrays> sizes = [];
    private readonly Arrays all = new(Most);
    private SKShader? page;
    private int count;

    public Quads() => sizes[Most] = all;

    public bool IsEmpty => count == 0;

    /// <summary>Whether a picture can be drawn together with those that are here already.</summary>
    public bool Takes(SKShader from, SKBlendMode blend) => count == 0 || (page == from && paint.BlendMode == blend && count < Most);

    public bool HasRoomFor(int more) => count + more <= Most;

    /// <summary>Adds one of any shape whose colours run into each other.</summary>
    /// <param name="from">In the target's pixels.</param>
    public void Add(SKShader from, SKBlendMode blend, ReadOnlySpan<SKPoint> corners, ReadOnlySpan<SKColor> colours)
    {
        Begin(from, blend);
        corners.CopyTo(all.Corners.AsSpan(count * 4));
        corners.CopyTo(all.Texels.AsSpan(count * 4));
        colours.CopyTo(all.Colours.AsSpan(count * 4));
        count++;
    }

    /// <param name="from">The page.</param>
    /// <param name="texture">The part of the page.</param>
    /// <param name="into">Where it goes, in a space of its own.</param>
    /// <param name="place">From that space to the target's pixels.</param>
    public void Add(SKShader from, SKBlendMode blend, SKRect texture, SKRect into, in Matrix3x2 place, SKColor colour)
    {
        Begin(from, blend);
        var corners = all.Corners.AsSpan(count * 4, 4);
        corners[0] = To(into.Left, into.Top, place);
        corners[1] = To(into.Right, into.Top, place);
        corners[2] = To(into.Right, into.Bottom, place);
        corners[3] = To(into.Left, into.Bottom, place);
        var texels = all.Texels.AsSpan(count * 4, 4);
        texels[0] = new(texture.Left, texture.Top);
        texels[1] = new(texture.Right, texture.Top);
        texels[2] = new(texture.Right, texture.Bottom);
        texels[3] = new(texture.Left, texture.Bottom);
        all.Colours.AsSpan(count * 4, 4).Fill(colour);
        count++;
    }

    /// <summary>Draws on a canvas whose space is its pixels.</summary>
    public void Draw(SKCanvas canvas)
    {
        var size = SizeFor(count);
        if (!sizes.TryGetValue(size, out var arrays))
            sizes[size] = arrays = new Arrays(size);
        var used = count * 4;
        if (arrays != all)
        {
            all.Corners.AsSpan(0, used).CopyTo(arrays.Corners);
            all.Texels.AsSpan(0, used).CopyTo(arrays.Texels);
            all.Colours.AsSpan(0, used).CopyTo(arrays.Colours);
        }
        arrays.Corners.AsSpan(used).Fill(arrays.Corners[used - 1]);
        paint.Shader = page;
        using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, arrays.Corners, arrays.Texels, arrays.Colours, arrays.Triangles);
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
        // Held on to, it would have the page copied as soon as it is drawn on.
        paint.Shader = null;
        count = 0;
        page = null;
    }

    private void Begin(SKShader from, SKBlendMode blend)
    {
        if (count > 0)
            return;
        page = from;
        paint.BlendMode = blend;
    }

    /// <summary>Four sizes for each doubling, so that never more than a quarter of them is left over.</summary>
    private static int SizeFor(int count)
    {
        var step = Math.Max(1, (int)BitOperations.RoundUpToPowerOf2((uint)count) / 8);
        return (count + step - 1) / step * step;
    }

    private static SKPoint To(float x, float y, in Matrix3x2 place) =>
        new(x * place.M11 + y * place.M21 + place.M31, x * place.M12 + y * place.M22 + place.M32);

    private sealed class Arrays(int quads)
    {
        public SKPoint[] Corners { get; } = new SKPoint[quads * 4];

        public SKPoint[] Texels { get; } = new SKPoint[quads * 4];

        public SKColor[] Colours { get; } = new SKColor[quads * 4];

        public ushort[] Triangles { get; } =
            [.. Enumerable.Range(0, quads).SelectMany(static i => new[] { 0, 1, 2, 0, 2, 3 }.Select(corner => (ushort)(i * 4 + corner)))];
    }
}
