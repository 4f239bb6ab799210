using System.Collections.Concurrent;
using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look;

/// <summary>All pictures by name. Baked ones come from files; icons are painted when first seen and are sharp at any size.</summary>
public static class Pictures
{
    private static readonly PerDevice<Shelf> shelf = new(() => new Shelf());

    /// <summary>A baked picture, or null and a line in the log. A piece of furniture by its own name is its picture for stores.</summary>
    public static Picture? Find(string name)
    {
        if (shelf.Value.Baked.TryGetValue(name, out var found))
            return found.Picture;
        Log.Warning($"There is no picture '{name}'.");
        return null;
    }

    public static bool Has(string name) => shelf.Value.Baked.ContainsKey(name);

    /// <summary>How many cells a piece of furniture takes to the upper right and to the upper left in its first view.</summary>
    public static (int X, int Y)? CellsOf(string name) => Thing(name)?.Cells is [var x, var y] ? (x, y) : null;

    /// <summary>An icon, 96 units wide by itself. The ink colours plain signs.</summary>
    public static Picture Icon(string name, SKColor? ink = null) => Painted((name, ink), static key =>
    {
        var (name, ink) = ((string, SKColor?))key;
        return new Picture(name, new SKSizeI(96, 96), scale => Icons.Paint(name, (int)MathF.Ceiling(96 * scale), ink), pixelsPerUnit: 96);
    })!;

    /// <summary>A picture that code paints, kept under a key that says all that it depends on.</summary>
    internal static Picture? Painted(object key, Func<object, Picture?> make) => shelf.Value.Painted.GetOrAdd(key, static (key, make) =>
    {
        var picture = make(key);
        picture?.Key ??= key;
        return picture;
    }, make);

    internal static BakedThing? Thing(string name) => shelf.Value.Things.GetValueOrDefault(name);

    /// <summary>All things whose names begin so, by name.</summary>
    internal static IEnumerable<BakedThing> Things(string beginning) =>
        shelf.Value.Things.Values.Where(thing => thing.Name.StartsWith(beginning, StringComparison.Ordinal)).OrderBy(static thing => thing.Name, StringComparer.Ordinal);

    internal static BakedPicture Details(string name) => shelf.Value.Baked[name].Details;

    private sealed class Shelf
    {
        public Shelf()
        {
            var folder = Assets.File("pictures");
            var index = Path.Combine(folder, "index.json");
            foreach (var thing in Device.Current.Once((nameof(PictureIndex), index), () => PictureIndex.Read(index)))
            {
                Things[thing.Name] = thing;
                foreach (var picture in thing.Pictures)
                    Baked[picture.Name] = (Load(Path.Combine(folder, thing.Folder, picture.Name + ".webp"), picture), picture);
            }
        }

        public Dictionary<string, BakedThing> Things { get; } = [];

        public Dictionary<string, (Picture Picture, BakedPicture Details)> Baked { get; } = [];

        public ConcurrentDictionary<object, Picture?> Painted { get; } = [];

        private static Picture Load(string file, BakedPicture picture) => new(
            picture.Name, new SKSizeI(picture.Size[0], picture.Size[1]), () => Read(file), new SKPoint(picture.Pivot[0], picture.Pivot[1]), picture.PixelsPerUnit)
        {
            Key = file,
        };

        private static SKImage Read(string file)
        {
            using var bitmap = SKBitmap.Decode(file) ?? throw new InvalidDataException($"{file} is missing or damaged.");
            bitmap.SetImmutable();
            return SKImage.FromBitmap(bitmap);
        }
    }
}
