using System.Collections.Concurrent;

namespace Marivel.Host;

/// <summary>A picture that is ready to be drawn: an image and the part of it that shows the picture.</summary>
internal sealed record Shot(SKImage Image, SKRect Area, AlphaMap Alpha, AtlasPage? Page)
{
    private SKShader? pattern;

    /// <summary>The image that holds the picture now; a page is taken anew whenever it grows.</summary>
    public SKImage Image { get; set; } = Image;

    public byte AlphaAt(int x, int y) => Alpha.At(x, y);

    /// <summary>Covers everything with copies of the picture.</summary>
    public SKShader Pattern(Atlas atlas)
    {
        if (pattern is not null)
            return pattern;
        if (Page is null)
            return pattern = Image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, Pen.Smooth);
        using var surface = atlas.NewSurface(new SKImageInfo((int)Area.Width, (int)Area.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.DrawImage(Image, Area, SKRect.Create(Area.Width, Area.Height), SKSamplingOptions.Default);
        using var alone = surface.Snapshot();
        return pattern = alone.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, Pen.Smooth);
    }
}

/// <summary>Loads pictures when they are first drawn and keeps them on shared pages, so that hundreds can be drawn in one go.</summary>
/// <remarks>Lives as long as the device. When there are too many pages, the one not drawn for longest goes; its pictures are loaded again when needed.</remarks>
internal sealed class Atlas
{
    private const int MostPages = 14;
    private const int LoadersAtOnce = 3;
    private readonly Dictionary<Picture, Shot?> shots = new(ReferenceEqualityComparer.Instance);
    private readonly List<AtlasPage> pages = [];
    private readonly ConcurrentQueue<(Picture Picture, LoadedPicture? Image)> loaded = [];
    private readonly SemaphoreSlim loaders = new(LoadersAtOnce);
    private GRRecordingContext? gpu;
    private int now;

    /// <summary>Loads pictures while the caller waits, for tests.</summary>
    public bool LoadsAtOnce { get; set; }

    /// <summary>How many pictures are still on their way.</summary>
    public int Awaited { get; private set; }

    public int PageCount => pages.Count;

    /// <summary>The picture as it can be drawn, or null while it is loaded.</summary>
    public Shot? Find(Picture picture)
    {
        if (shots.TryGetValue(picture, out var shot))
        {
            if (shot?.Page is { } page)
                page.LastUse = now;
            return shot;
        }
        shots[picture] = null;
        Awaited++;
        if (LoadsAtOnce || picture.IsNeededAtOnce)
        {
            // Shown by itself in this frame: a page that is drawn on while the frame still needs it would be copied each time.
            var fresh = Load(picture);
            loaded.Enqueue((picture, fresh));
            return shots[picture] = fresh?.Alone;
        }
        _ = LoadBehind(picture);
        return null;
    }

    /// <summary>Puts what was loaded meanwhile in its place. Called before each frame is drawn, with the GPU that draws it.</summary>
    public void Settle(GRRecordingContext? drawsOn)
    {
        gpu ??= drawsOn;
        Settle();
    }

    /// <summary>Until the result is disposed of, nothing is left out because it is still being loaded.</summary>
    public Waiting Wait()
    {
        while (Awaited > 0)
        {
            Thread.Sleep(1);
            Settle();
        }
        return new Waiting(this);
    }

    /// <summary>Something to draw on that takes the same images as the window.</summary>
    public SKSurface NewSurface(SKImageInfo info) => gpu is null ? SKSurface.Create(info) : SKSurface.Create(gpu, false, info, 0, GRSurfaceOrigin.TopLeft, null, true);

    private void Settle()
    {
        now++;
        while (loaded.TryDequeue(out var each))
        {
            Awaited--;
            if (each.Image is not null)
                shots[each.Picture] = Keep(each.Picture, each.Image);
        }
        foreach (var page in pages)
            page.Refresh();
    }

    private async Task LoadBehind(Picture picture)
    {
        await loaders.WaitAsync().ConfigureAwait(false);
        try
        {
            loaded.Enqueue((picture, await Task.Run(() => Load(picture)).ConfigureAwait(false)));
        }
        finally
        {
            loaders.Release();
        }
    }

    private static LoadedPicture? Load(Picture picture)
    {
        try
        {
            return new LoadedPicture(picture.Load());
        }
        catch (Exception failure)
        {
            Log.Error($"The picture '{picture.Name}' cannot be shown: {failure.Message}");
            return null;
        }
    }

    private Shot Keep(Picture picture, LoadedPicture loaded)
    {
        var image = loaded.Image;
        if (image.Width > AtlasPage.LargestPicture || image.Height > AtlasPage.LargestPicture)
            return loaded.Alone;
        using (image)
        {
            foreach (var page in pages)
            {
                if (page.Add(picture, loaded) is { } shot)
                    return shot;
            }
            if (pages.Count >= MostPages)
                Drop(pages.MinBy(static page => page.LastUse)!);
            var added = new AtlasPage(gpu) { LastUse = now };
            pages.Add(added);
            return added.Add(picture, loaded)!;
        }
    }

    private void Drop(AtlasPage page)
    {
        pages.Remove(page);
        foreach (var picture in page.Pictures)
            shots.Remove(picture);
        page.Dispose();
    }

    public readonly struct Waiting : IDisposable
    {
        private readonly Atlas atlas;
        private readonly bool before;

        internal Waiting(Atlas atlas)
        {
            this.atlas = atlas;
            before = atlas.LoadsAtOnce;
            atlas.LoadsAtOnce = true;
        }

        public void Dispose() => atlas.LoadsAtOnce = before;
    }
}
