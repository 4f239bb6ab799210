namespace Marivel.Host;

/// <summary>An image that is loaded or painted when first drawn. Its size is known before.</summary>
/// <param name="name">For the log.</param>
/// <param name="size">In pixels.</param>
/// <param name="load">Makes the image, on any thread.</param>
/// <param name="pivot">The pixel that lies on the object's place, from the top left.</param>
/// <param name="pixelsPerUnit">Pixels for one unit of the space it is shown in.</param>
public sealed class Picture(string name, SKSizeI size, Func<SKImage> load, SKPoint pivot = default, float pixelsPerUnit = 216)
{
    /// <summary>Versions differ by this factor in size, so that none is shrunk enough to turn soft.</summary>
    private const float StepsPerDoubling = 4;

    /// <summary>How small a loaded picture has to be seen for a copy of half its width and height to look the same.</summary>
    private const float SeenSmall = 0.35f;

    private readonly Func<float, SKImage>? paint;
    private readonly Dictionary<float, Picture> versions = [];
    private Picture? lastShown;
    private Picture? small;

    /// <summary>A picture that is painted anew for each scale at which it is seen, and so always sharp.</summary>
    /// <param name="name">For the log.</param>
    /// <param name="size">At scale 1.</param>
    /// <param name="paint">Paints it at a scale, on any thread; the image may end in a pixel that is only partly needed.</param>
    /// <param name="pivot">The pixel at scale 1 that lies on the object's place, from the top left.</param>
    /// <param name="pixelsPerUnit">Pixels at scale 1 for one unit of the space it is shown in.</param>
    public Picture(string name, SKSizeI size, Func<float, SKImage> paint, SKPoint pivot = default, float pixelsPerUnit = 216)
        : this(name, size, () => paint(1), pivot, pixelsPerUnit) => this.paint = paint;

    public string Name { get; } = name;

    public SKSizeI Size { get; } = size;

    public SKPoint Pivot { get; } = pivot;

    public float PixelsPerUnit { get; } = pixelsPerUnit;

    /// <summary>What it covers around the object's place, in units, y up.</summary>
    internal SKRect Bounds { get; } = new(-pivot.X / pixelsPerUnit, (pivot.Y - size.Height) / pixelsPerUnit, (size.Width - pivot.X) / pixelsPerUnit, pivot.Y / pixelsPerUnit);

    /// <summary>All that the image depends on, where that is known: pictures with equal keys look the same.</summary>
    public object? Key { get; set; }

    /// <summary>Whether the frame that first shows it waits for it, instead of leaving its place empty.</summary>
    public bool IsNeededAtOnce { get; set; }

    internal Func<SKImage> Load { get; } = load;

    /// <summary>The version that was seen last.</summary>
    internal Picture? LastShown => lastShown;

    /// <summary>Whether the version asked for last is still being painted.</summary>
    internal bool IsBlurred { get; private set; }

    /// <summary>Whether it is sharp at any size.</summary>
    public bool IsPainted => paint is not null;

    /// <summary>
    /// Whether it is painted for exactly the scale at which it is seen, and put on whole pixels.
    /// That is drawn fastest, and worth it for what fills the window and always moves.
    /// </summary>
    public bool IsExact { get; init; }

    /// <summary>For versions: how much larger they are than the picture they belong to.</summary>
    internal float Scale { get; private init; } = 1;

    public override string ToString() => Name;

    /// <summary>A picture that is made from this one when it is first drawn.</summary>
    public Picture Remade(SKSizeI size, SKPoint pivot, Func<SKImage, SKImage> remake) => new(Name, size, () =>
    {
        using var image = Load();
        return remake(image);
    }, pivot, PixelsPerUnit);

    /// <summary>The picture to draw at a scale of the window's pixels: what is seen much smaller than it is needn't lie in memory as a whole.</summary>
    public Picture For(float scale) => IsPainted || scale > SeenSmall ? this : small ??= Remade(new SKSizeI((Size.Width + 1) / 2, (Size.Height + 1) / 2), default, Halved);

    /// <summary>The scale at which a painted picture is painted when it is seen at another.</summary>
    public static float SharpScale(float seen) => ScaleOf(StepFor(seen));

    /// <summary>The version for a scale of the target; while that is painted, the last one shown.</summary>
    internal Picture Version(float scale, Atlas atlas)
    {
        var exact = IsExact ? MathF.Round(scale, 4) : SharpScale(scale);
        if (!versions.TryGetValue(exact, out var version))
        {
            var pixels = new SKSizeI((int)MathF.Ceiling(Size.Width * exact), (int)MathF.Ceiling(Size.Height * exact));
            versions[exact] = version = new Picture(Name, pixels, () => paint!(exact))
            {
                Key = Key is null ? null : (Key, exact),
                Scale = exact,
                IsExact = IsExact,
                IsNeededAtOnce = IsNeededAtOnce || lastShown is null,
            };
        }
        IsBlurred = lastShown is not null && lastShown != version && atlas.Find(version) is not { Scale: 1 };
        if (IsBlurred)
            return lastShown!;
        // From now on it stands for the picture: should it leave memory, its place must not stay empty.
        version.IsNeededAtOnce = true;
        return lastShown = version;
    }

    /// <summary>How solid a pixel is, 0 to 255; solid while nothing is known of it.</summary>
    internal byte AlphaAt(int x, int y, Atlas atlas)
    {
        var shown = IsPainted ? lastShown : this;
        if (shown is null || atlas.Find(shown) is not { } shot)
            return 255;
        return shot.AlphaAt(Math.Clamp((int)(x * shown.Scale), 0, shown.Size.Width - 1), Math.Clamp((int)(y * shown.Scale), 0, shown.Size.Height - 1));
    }

    private static SKImage Halved(SKImage image)
    {
        using var surface = SKSurface.Create(new SKImageInfo((image.Width + 1) / 2, (image.Height + 1) / 2, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.DrawImage(image, SKRect.Create(image.Width / 2f, image.Height / 2f), Pen.Smooth);
        return surface.Snapshot();
    }

    private static int StepFor(float scale) => (int)MathF.Ceiling(MathF.Log2(Math.Clamp(scale, 1 / 16f, 8)) * StepsPerDoubling - 0.1f);

    private static float ScaleOf(int step) => MathF.Pow(2, step / StepsPerDoubling);
}
