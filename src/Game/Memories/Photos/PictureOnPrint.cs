using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>Shows a memory's picture as soon as there is one, no larger than it is seen.</summary>
internal sealed class PictureOnPrint(Memory memory, Print print) : Component
{
    private readonly string file = SystemPicture.ReadTextureFile(memory.File);
    private readonly double start = Time.Seconds;
    private SKSizeI shown;
    private bool isReading;

    /// <summary>How long blank paper is seen before the picture develops; null if it is simply there.</summary>
    public float? DevelopsAfter { get; init; }

    protected override void OnEnable() => SystemPicture.Written.Add(OnWritten);

    protected override void OnDisable() => SystemPicture.Written.Remove(OnWritten);

    protected override void OnFrame()
    {
        if (!isReading && shown != print.Pixels)
            Read(print.Pixels);
    }

    protected override void OnDestroy() => print.Show(null);

    private void Read(SKSizeI size)
    {
        (isReading, shown) = (true, size);
        Background.Run(() => IsAlive ? Read(file, size) : null, image =>
        {
            isReading = false;
            if (IsAlive)
                Show(image);
            else
                image?.Dispose();
        });
    }

    private static SKImage? Read(string file, SKSizeI size)
    {
        using var whole = PictureFile.Read(file);
        return whole?.Shrink(size);
    }

    private void Show(SKImage? image)
    {
        if (image is null)
        {
            memory.Restore();
            return;
        }
        var isNew = print.IsBlank;
        print.Show(image);
        if (isNew && DevelopsAfter is { } seconds)
            print.Develop(Math.Max(0, seconds - (float)(Time.Seconds - start)));
    }

    private void OnWritten(string key)
    {
        if (key == memory.File)
            shown = default;
    }
}
