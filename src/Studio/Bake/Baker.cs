using Marivel.Look.Drawing;

namespace Marivel.Studio.Bake;

/// <summary>Something to bake: its pictures are painted only when the fingerprint is new.</summary>
public sealed record Job(string Name, Func<string> Fingerprint, Func<IEnumerable<Shot>> Paint);

/// <summary>A painted picture on its way into a file; soft ones need fewer pixels.</summary>
public sealed record Shot(string Name, Painting Picture, float[]? Footprint = null, IEnumerable<SKPoint>? Spots = null, float Scale = 1);

/// <summary>Bakes furniture, surfaces and scenery into WebP files on all cores.</summary>
public static class Baker
{
    private const int Quality = 90;

    public static void Run(string folder, IReadOnlyList<string> words)
    {
        Directory.CreateDirectory(folder);
        var index = Path.Combine(folder, "index.json");
        var known = Index.Read(index);
        var jobs = Jobs.All().ToList();
        var (done, painted) = (0, 0);
        var items = jobs.AsParallel().WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(job =>
        {
            var item = words.Count == 0 || words.Any(job.Name.Contains) ? Bake(folder, job, known.GetValueOrDefault(job.Name), ref painted) : known.GetValueOrDefault(job.Name);
            Console.Write($"\r{Interlocked.Increment(ref done)} / {jobs.Count}  {job.Name,-32}");
            return item;
        }).OfType<Item>().ToList();
        Index.Write(index, items);
        foreach (var old in Directory.GetFiles(folder, "*.webp").Select(Path.GetFileName).Except(items.SelectMany(item => item.Pictures).Select(picture => picture.File)))
        {
            File.Delete(Path.Combine(folder, old!));
        }
        Console.WriteLine($"\r{painted} of {jobs.Count} things painted, {items.Sum(item => item.Pictures.Count)} pictures in all.");
    }

    private static Item Bake(string folder, Job job, Item? before, ref int painted)
    {
        var fingerprint = job.Fingerprint();
        if (before?.Fingerprint == fingerprint && before.Pictures.All(picture => File.Exists(Path.Combine(folder, picture.File))))
        {
            return before;
        }
        Interlocked.Increment(ref painted);
        return new(job.Name, fingerprint, [.. job.Paint().Select(shot => Save(folder, shot))]);
    }

    /// <summary>Keeps only the used part of a picture.</summary>
    private static Entry Save(string folder, Shot shot)
    {
        using var whole = Shrink(shot.Picture.Image, shot.Scale);
        var used = Paper.Used(whole) ?? SKRectI.Create(1, 1);
        using var image = whole.Subset(used);
        using var data = image.Encode(SKEncodedImageFormat.Webp, Quality);
        var file = shot.Name + ".webp";
        using var stream = File.Create(Path.Combine(folder, file));
        data.SaveTo(stream);
        return new(file, [used.Width, used.Height], Point(shot.Picture.Anchor.X * shot.Scale - used.Left, shot.Picture.Anchor.Y * shot.Scale - used.Top))
        {
            Scale = shot.Scale == 1 ? null : shot.Scale,
            Footprint = shot.Footprint,
            Spots = shot.Spots?.Select(spot => Point(spot.X, spot.Y)).ToArray(),
        };
    }

    private static SKImage Shrink(SKImage image, float scale) => scale == 1 ? image :
        Paper.Draw((int)MathF.Ceiling(image.Width * scale), (int)MathF.Ceiling(image.Height * scale), canvas =>
        {
            canvas.Scale(scale);
            canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        });

    private static float[] Point(float x, float y) => [MathF.Round(x, 1), MathF.Round(y, 1)];
}
