namespace Marivel.Host;

/// <summary>Small copies of pictures that have left the atlas. They are shown until the pictures are back, so that nothing is ever missing.</summary>
internal sealed class Keepsakes
{
    private const float Scale = 0.2f;
    private static readonly SKSizeI size = new(1024, 1024);

    /// <summary>Those that left before the newest page was begun.</summary>
    private Page? older;
    private Page? newest;

    public Shot? Find(Picture picture) => newest?.Shots.GetValueOrDefault(picture) ?? older?.Shots.GetValueOrDefault(picture);

    public void Add(Picture picture, Shot shot, GRRecordingContext? gpu)
    {
        newest ??= new Page(gpu);
        if (newest.Takes(picture, shot))
            return;
        older?.Dispose();
        (older, newest) = (newest, new Page(gpu));
        newest.Takes(picture, shot);
    }

    public void Refresh()
    {
        older?.Refresh();
        newest?.Refresh();
    }

    private sealed class Page(GRRecordingContext? gpu) : IDisposable
    {
        private readonly AtlasPage page = new(size, gpu);

        public Dictionary<Picture, Shot> Shots { get; } = new(ReferenceEqualityComparer.Instance);

        public bool Takes(Picture picture, Shot shot)
        {
            if (Shots.ContainsKey(picture))
                return true;
            if (page.Add(picture, shot.Image, shot.Area, shot.Alpha, Scale) is not { } copy)
                return false;
            Shots[picture] = copy;
            return true;
        }

        public void Refresh() => page.Refresh();

        public void Dispose() => page.Dispose();
    }
}
