using Marivel.Look;
using Marivel.Look.Drawing;

namespace Marivel.Studio.Bake;

/// <summary>Something to bake into a folder: its pictures are painted only when the fingerprint is new.</summary>
public sealed record Job(string Name, string Folder, Func<string> Fingerprint, Func<IEnumerable<Shot>> Paint)
{
    /// <summary>The piece of furniture, if it is one.</summary>
    public Model? Piece { get; init; }

    /// <summary>Where it stands for good, if it does.</summary>
    public float[]? At { get; init; }
}

/// <summary>A painted picture on its way into a file; soft ones need fewer pixels.</summary>
public sealed record Shot(string Name, Painting Picture, float Scale = 1, float PixelsPerUnit = Iso.PixelsPerUnit)
{
    /// <summary>Where hips rest, as drawn: down from the pivot.</summary>
    public IReadOnlyList<SKPoint>? Seats { get; init; }

    /// <summary>Keeps the clear border, as tiles and framed pictures need.</summary>
    public bool IsWhole { get; init; }
}

/// <summary>Bakes furniture, surfaces and scenery into WebP files on a few cores.</summary>
public static class Baker
{
    private const int Quality = 90;
    private const int Workers = 4;

    public static void Run(string folder, IReadOnlyList<string> words)
    {
        var index = Path.Combine(folder, "index.json");
        var known = PictureIndex.Read(index).ToDictionary(thing => thing.Name);
        var jobs = Jobs.All().ToList();
        var (done, painted) = (0, 0);
        var things = jobs.AsParallel().WithDegreeOfParallelism(Workers).WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(job =>
        {
            var before = known.GetValueOrDefault(job.Name);
            var thing = words.Count == 0 || words.Any(job.Name.Contains) ? Bake(folder, job, before, ref painted) : before;
            if (Interlocked.Increment(ref done) % 25 == 0)
                Console.WriteLine($"{done} of {jobs.Count}");
            return thing;
        }).OfType<BakedThing>().ToList();
        PictureIndex.Write(index, things);
        var wanted = things.SelectMany(thing => thing.Pictures.Select(picture => FileOf(folder, thing.Folder, picture.Name))).ToHashSet();
        foreach (var old in Directory.GetFiles(folder, "*.webp", SearchOption.AllDirectories).Where(file => !wanted.Contains(file)))
            File.Delete(old);
        Console.WriteLine($"{painted} of {jobs.Count} things painted, {wanted.Count} pictures in all.");
    }

    private static string FileOf(string root, string folder, string name) => Path.Combine(root, folder, name + ".webp");

    private static BakedThing Bake(string folder, Job job, BakedThing? before, ref int painted)
    {
        var fingerprint = job.Fingerprint();
        if (before?.Fingerprint == fingerprint && before.Pictures.All(picture => File.Exists(FileOf(folder, before.Folder, picture.Name))))
            return Describe(before);
        Interlocked.Increment(ref painted);
        Directory.CreateDirectory(Path.Combine(folder, job.Folder));
        return Describe(new(job.Name, job.Folder, fingerprint, null, [.. job.Paint().Select(shot => Save(folder, job, shot))]));

        BakedThing Describe(BakedThing thing) => job.Piece is not { } piece ? thing with { At = job.At } : thing with
        {
            Cells = [Cells.Of(piece).X, Cells.Of(piece).Y],
            Stand = piece.Stand,
            Pictures = [.. thing.Pictures.Select(picture => picture with { Lamps = Lamps(piece, picture.Name) })],
        };
    }

    private static float[][]? Lamps(Model piece, string picture)
    {
        var view = Enumerable.Range(0, Cells.Views).FirstOrDefault(view => picture == $"{piece.Name}-{view}", -1);
        if (view < 0 || piece.Lamps.Count == 0)
            return null;
        var anchor = Iso.Project(Cells.Anchor(piece, view));
        return [.. Painter.Lamps(piece, Cells.ViewOf(view)).Select(lamp => Rounded(3, lamp.At.X + anchor.X, -lamp.At.Y - anchor.Y, lamp.Radius))];
    }

    private static BakedPicture Save(string folder, Job job, Shot shot)
    {
        using var whole = Shrink(shot.Picture.Image, shot.Scale);
        var used = shot.IsWhole ? whole.Info.Rect : Paper.Used(whole) ?? SKRectI.Create(1, 1);
        using var image = whole.Subset(used);
        using var data = image.Encode(SKEncodedImageFormat.Webp, Quality);
        using var stream = File.Create(FileOf(folder, job.Folder, shot.Name));
        data.SaveTo(stream);
        return new(shot.Name, [used.Width, used.Height], Rounded(1, shot.Picture.Anchor.X * shot.Scale - used.Left, shot.Picture.Anchor.Y * shot.Scale - used.Top))
        {
            PixelsPerUnit = shot.PixelsPerUnit * shot.Scale,
            Seats = shot.Seats?.Select(seat => Rounded(3, seat.X, -seat.Y)).ToArray(),
        };
    }

    private static SKImage Shrink(SKImage image, float scale) => scale == 1 ? image :
        Paper.Draw((int)MathF.Ceiling(image.Width * scale), (int)MathF.Ceiling(image.Height * scale), canvas =>
        {
            canvas.Scale(scale);
            canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        });

    private static float[] Rounded(int digits, params float[] numbers) => [.. numbers.Select(number => MathF.Round(number, digits))];
}
