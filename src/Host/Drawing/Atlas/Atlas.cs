using System.Collections.Concurrent;

namespace Marivel.Host;

/// <summary>Loads pictures when they are first drawn and keeps them on shared pages, so that hundreds can be drawn in one go.</summary>
/// <remarks>Lives as long as the device. Pictures that nobody has seen for a while leave it, and are loaded again when needed.</remarks>
internal sealed class Atlas
{
    private const int LoadersAtOnce = 3;

    // Up to so many pixels nothing leaves; from so many on, a while is shorter, and then a moment. In software each takes 5 bytes of memory.
    private const long Few = 12 << 20, Many = 16 << 20, TooMany = 18 << 20;

    // In seconds of drawing: what a minimised window hides is not forgotten.
    private const double While = 60, ShortWhile = 5, Moment = 0.5, BetweenLooks = 0.25, LongestFrame = 0.25;

    /// <summary>How much of a page must be idle to be worth making room there, and how much is filled for certain before something doesn't fit.</summary>
    private const float WorthClearing = 0.25f, WellFilled = 0.8f;

    private readonly Dictionary<Picture, Shot?> shots = new(ReferenceEqualityComparer.Instance);
    private readonly List<AtlasPage> pages = [];
    private readonly Keepsakes keepsakes = new();
    private readonly ConcurrentQueue<(Picture Picture, LoadedPicture? Image)> loaded = [];
    private readonly SemaphoreSlim loaders = new(LoadersAtOnce);
    private GRRecordingContext? gpu;
    private double now, lastFrame, nextLook, nextMove;

    /// <summary>Loads pictures while the caller waits, for tests and once the game quits.</summary>
    public bool LoadsAtOnce { get; set; }

    /// <summary>How many pictures are still on their way.</summary>
    public int Awaited { get; private set; }

    public int PageCount => pages.Count;

    /// <summary>The picture as it can be drawn. While it is loaded a small copy if it was here before, or else null.</summary>
    public Shot? Find(Picture picture)
    {
        if (shots.TryGetValue(picture, out var shot))
        {
            shot?.LastUse = now;
            return shot ?? keepsakes.Find(picture);
        }
        shots[picture] = null;
        Awaited++;
        var keepsake = keepsakes.Find(picture);
        if (LoadsAtOnce || (picture.IsNeededAtOnce && keepsake is null))
        {
            // Shown by itself in this frame: a page that is drawn on while the frame still needs it would be copied each time.
            var fresh = Load(picture);
            loaded.Enqueue((picture, fresh));
            return shots[picture] = fresh?.Alone;
        }
        _ = LoadBehind(picture);
        return keepsake;
    }

    /// <summary>Puts what was loaded meanwhile in its place. Called before each frame is drawn, with the GPU that draws it.</summary>
    public void Settle(GRRecordingContext? drawsOn)
    {
        gpu ??= drawsOn;
        now += Math.Min(Time.Seconds - lastFrame, LongestFrame);
        lastFrame = Time.Seconds;
        if (now >= nextLook)
            Tidy();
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
        while (loaded.TryDequeue(out var each))
        {
            Awaited--;
            if (each.Image is null)
                continue;
            shots.GetValueOrDefault(each.Picture)?.Dispose();
            shots[each.Picture] = Keep(each.Picture, each.Image);
        }
        foreach (var page in pages)
            page.Refresh();
        keepsakes.Refresh();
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
            return new LoadedPicture(Device.Current.Image(picture.Key, picture.Load));
        }
        catch (Exception failure)
        {
            Log.Error($"The picture '{picture.Name}' cannot be shown: {failure.Message}");
            return null;
        }
    }

    private Shot Keep(Picture picture, LoadedPicture loaded)
    {
        using var image = loaded.Image;
        var shot = Put(picture, image, image.Info.Rect, loaded.Alpha);
        shot.LastUse = now;
        return shot;
    }

    private Shot Put(Picture picture, SKImage from, SKRect part, AlphaMap alpha)
    {
        var size = part.Size.ToSizeI();
        if (!AtlasPage.IsLarge(size))
        {
            foreach (var page in pages)
            {
                if (page.IsShared && page.Add(picture, from, part, alpha) is { } shot)
                    return shot;
            }
        }
        pages.Add(AtlasPage.For(size, gpu));
        return pages[^1].Add(picture, from, part, alpha)!;
    }

    private void Tidy()
    {
        nextLook = now + BetweenLooks;
        var pixels = pages.Sum(static page => page.Pixels);
        var moment = pixels <= Few ? double.MinValue : now - (pixels <= Many ? While : pixels <= TooMany ? ShortWhile : Moment);
        if (pages.Where(page => IsSpare(page, moment)).MinBy(page => page.UsedSince(moment)) is { } spare)
        {
            // Pages that nobody needs go one after the other, one a frame.
            if (pixels > Many && spare.UsedSince(moment) == 0)
                nextLook = now;
            GiveBack(spare, moment);
        }
        else if (pages.Where(static page => page.IsShared).MaxBy(page => page.IdleSince(moment)) is { } idle && idle.IdleSince(moment) > idle.Pixels * WorthClearing)
        {
            Clear(idle, moment);
        }
    }

    /// <summary>Whether nothing on a page was seen since a moment, or the others have room for what was.</summary>
    private bool IsSpare(AtlasPage page, double moment)
    {
        var used = page.UsedSince(moment);
        return used == 0 || (page.IsShared && now >= nextMove
            && used < pages.Where(each => each.IsShared && each != page).Sum(static each => each.Pixels * WellFilled - each.UsedSince(double.MinValue)));
    }

    private void GiveBack(AtlasPage page, double moment)
    {
        var before = pages.Count;
        Clear(page, moment);
        page.Refresh();
        pages.Remove(page);
        foreach (var (picture, shot) in page.Content.OrderByDescending(static each => each.Shot.Area.Height))
            (shots[picture] = Put(picture, shot.Image, shot.Area, shot.Alpha)).LastUse = shot.LastUse;
        page.Dispose();
        // There was no room after all.
        if (pages.Count == before)
            nextMove = now + While;
    }

    /// <summary>Lets the pictures of a page leave that nobody has seen since a moment.</summary>
    private void Clear(AtlasPage page, double moment)
    {
        foreach (var (picture, shot) in page.Content)
        {
            if (shot.LastUse >= moment)
                continue;
            shots.Remove(picture);
            keepsakes.Add(picture, shot, gpu);
        }
        page.Clear(moment);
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
