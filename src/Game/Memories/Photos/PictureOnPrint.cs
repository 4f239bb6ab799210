using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>Shows a memory's picture as soon as there is one, no larger than it is seen.</summary>
internal sealed class PictureOnPrint(Memory memory, Print print) : Component
{
    /// <summary>Whole pictures take far more memory than they are shown with.</summary>
    private const int MostAtOnce = 3;

    private const float LetterSize = 0.085f, TextWidth = 0.8f;

    private static readonly PerRun<HashSet<PictureOnPrint>> inView = new(static () => []), reading = new(static () => []);

    private readonly string file = SystemPicture.ReadTextureFile(memory.File);
    private readonly double start = Time.Seconds;
    private SKSizeI shown;

    /// <summary>How long blank paper is seen before the picture develops; null if it is simply there.</summary>
    public float? DevelopsAfter { get; init; }

    private bool IsDue => shown != print.Pixels;

    /// <summary>How far it is from the middle of the window.</summary>
    private float Distance => Vector2.Distance(new(print.OnScreen.MidX, print.OnScreen.MidY), Screen.Size / 2);

    protected override void OnEnable()
    {
        SystemPicture.Written.Add(OnWritten);
        inView.Value.Add(this);
        // It may have been written while another window hid the print.
        if (print.IsBlank)
            shown = default;
    }

    protected override void OnDisable()
    {
        SystemPicture.Written.Remove(OnWritten);
        inView.Value.Remove(this);
    }

    /// <summary>What one looks at comes first. To ask where it lies may bring others into view.</summary>
    protected override void OnFrame()
    {
        if (!IsDue || reading.Value.Count >= MostAtOnce)
            return;
        var due = inView.Value.ToArray().Where(static each => each.IsDue);
        if (due.MinBy(static each => each.Distance) == this && reading.Value.Add(this))
            Read(print.Pixels);
    }

    protected override void OnDestroy() => print.Show(null);

    private void Read(SKSizeI size)
    {
        shown = size;
        Background.Run(() => IsAlive ? Read(file, size) : null, image =>
        {
            reading.Value.Remove(this);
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

    /// <summary>Blank paper alone would look like a fault.</summary>
    private Label Explanation() => new(style: Letters.Note(MathF.Round(print.Height!.Value * LetterSize)))
    {
        Key = "Cloud_Photos",
        Width = print.Width * TextWidth,
        TextAlign = Align.Middle,
        Place = Place.Middle(),
    };

    private void Show(SKImage? image)
    {
        if (image is null)
        {
            if (!memory.Restore() && print.Find<Label>() is null)
                print.Add(Explanation());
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
