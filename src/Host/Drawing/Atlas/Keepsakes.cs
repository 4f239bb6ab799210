namespace Marivel.Host;

/// <summary>Small copies of pictures that have left the atlas. They are shown until the pictures are back, so that nothing is ever missing.</summary>
internal sealed class Keepsakes
{
    private const float Scale = 0.2f;
    private static readonly SKSizeI size = new(1024, 1024);
    private readonly Dictionary<Picture, Shot> shots = new(ReferenceEqualityComparer.Instance);
    private AtlasPage? page;

    public Shot? Find(Picture picture) => shots.GetValueOrDefault(picture);

    public void Add(Picture picture, Shot shot, GRRecordingContext? gpu)
    {
        if (shots.ContainsKey(picture))
            return;
        page ??= new AtlasPage(size, gpu);
        if (page.Add(picture, shot.Image, shot.Area, shot.Alpha, Scale) is { } copy)
        {
            shots[picture] = copy;
            return;
        }
        // Full: begins anew with those that leave now.
        page.Dispose();
        page = null;
        shots.Clear();
    }

    public void Refresh() => page?.Refresh();
}
