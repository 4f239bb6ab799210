namespace Marivel.Host;

/// <summary>What lies behind things that always move, such as the room around somebody who breathes. It is painted once and copied from then on.</summary>
internal sealed class StillGrounds : IDisposable
{
    /// <summary>So many frames something has to stay as it is before it is kept.</summary>
    private const int FramesToWait = 8;

    /// <summary>A ground before which nothing has moved for so many frames is given up.</summary>
    private const int FramesToKeep = 60;

    /// <summary>After so many frames a ground is looked for anew: what moved behind it once may have come to rest.</summary>
    private const int FramesToLive = 900;

    /// <summary>In pixels. What moves needs room, or it would need another ground soon.</summary>
    private const int Room = 24;

    /// <summary>The largest is so many times smaller than the target: in a larger one there is always something that moves far behind.</summary>
    private const int LargestPart = 4;

    /// <summary>In a ground that is so many times larger than what moves, other things may move farther behind.</summary>
    private const int MostWaste = 3;

    /// <summary>A ground pays if about so many things lie over each other on it.</summary>
    private const float LeastLayers = 0.9f;

    private static readonly SKPaint copy = new() { BlendMode = SKBlendMode.Src };
    private readonly List<Still> all = [];

    /// <summary>Finds out which of them are still true.</summary>
    public void Check(Traces traces)
    {
        foreach (var each in all)
            each.Check(traces);
        all.RemoveAll(static each => each.IsOver);
    }

    /// <summary>Copies what lies behind the first thing that moves in a part of the target.</summary>
    /// <param name="paint">Paints the part of the target that lies behind a place.</param>
    /// <returns>The place from which on all is still to be painted.</returns>
    public int Copy(SKCanvas on, SKRectI part, Traces traces, Action<SKCanvas, SKRectI, int> paint)
    {
        var area = part;
        area.Inflate(Room, Room);
        area.Intersect(traces.Target);
        var closest = all.Where(each => each.Area.Contains(part)).MinBy(static each => Size(each.Area));
        var room = Size(traces.Target);
        // All of them together take no more pixels than the target.
        var isNeeded = closest is null || Size(closest.Area) > MostWaste * Size(area);
        if (isNeeded && Size(area) <= room / LargestPart && Size(area) + all.Sum(static each => Size(each.Area)) <= room)
            all.Add(new Still(area, traces));
        return closest?.Copy(on, paint) ?? 0;
    }

    public void Dispose()
    {
        all.ForEach(static each => each.End());
        all.Clear();
    }

    private static long Size(SKRectI area) => (long)area.Width * area.Height;

    private sealed class Still(SKRectI area, Traces traces)
    {
        private SKSurface? surface;
        private Visual? mover = traces.At(traces.FirstChange(area));
        private int place;
        private ulong look;
        private float layers;
        private int quiet, idle, age;

        public SKRectI Area => area;

        public bool IsOver { get; private set; }

        public void Check(Traces traces)
        {
            var before = traces.Find(mover);
            place = Math.Min(before, traces.FirstChange(area));
            if (place < before)
                mover = traces.At(place);
            var (now, pixels) = traces.Behind(place, area);
            layers = pixels / ((float)area.Width * area.Height);
            quiet++;
            if (now != look)
                Forget();
            look = now;
            if (++idle > FramesToKeep || ++age > FramesToLive)
                End();
        }

        public int Copy(SKCanvas on, Action<SKCanvas, SKRectI, int> paint)
        {
            idle = 0;
            if (quiet < FramesToWait || layers < LeastLayers)
                return 0;
            if (surface is null)
            {
                var info = new SKImageInfo(area.Width, area.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
                surface = on.Context is null ? SKSurface.Create(info) : SKSurface.Create(on.Context, false, info);
                surface.Canvas.Translate(-area.Left, -area.Top);
                paint(surface.Canvas, area, place);
            }
            surface.Draw(on, area.Left, area.Top, copy);
            return place;
        }

        public void End()
        {
            IsOver = true;
            Forget();
        }

        private void Forget()
        {
            quiet = 0;
            surface?.Dispose();
            surface = null;
        }
    }
}
