using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>A printed photograph on its white paper, with room for a caption below. Blank until it has a picture.</summary>
public sealed class Photo : Panel
{
    private const float Edge = 0.06f, Foot = 0.22f, LetterSize = 0.105f, SmallLetterSize = 0.08f;
    private const int LettersInLine = 20;
    // Opaque: letters that overlap, as Arabic ones do, would show through each other.
    private static readonly SKColor hintInk = Palette.Plum.Mix(Palette.Ivory, 0.5f);
    private static readonly SKColor[] tapes = [Palette.Sunny, Palette.Teal, Palette.Violet, Palette.Pink];

    /// <param name="shape">The picture's width, measured by its height.</param>
    /// <param name="height">Of the picture; the paper around it is larger.</param>
    public Photo(float shape, float height)
    {
        var edge = MathF.Round(height * Edge);
        Skin = Plates.Photo;
        Padding = (edge, edge, edge, MathF.Round(height * Foot));
        Width = PaperWidth(shape, height);
        Height = PaperHeight(height);
        Print = new Print { Width = MathF.Round(height * shape), Height = height, Place = Place.TopLeft() };
        Caption = new Label(style: Letters.Heading(MathF.Round(height * LetterSize)))
        {
            IsLiteral = true,
            TextAlign = Align.Middle,
            Place = Place.AlongBottom(-MathF.Round(height * Foot) + 4),
            Height = MathF.Round(height * Foot) - 8,
        };
        Add(Print);
        Add(Caption);
    }

    public Print Print { get; }

    public Label Caption { get; }

    /// <summary>What stands there in pale ink as long as nothing is written.</summary>
    public string Hint { get; init; } = "";

    /// <summary>The width of the paper around a picture of this shape and height.</summary>
    public static float PaperWidth(float shape, float height) => MathF.Round(height * shape) + 2 * MathF.Round(height * Edge);

    /// <summary>The height of the paper around a picture of this height.</summary>
    public static float PaperHeight(float height) => height + MathF.Round(height * Edge) + MathF.Round(height * Foot);

    /// <summary>Writes below the picture, the way the caption's own letters run.</summary>
    public void Write(string caption)
    {
        var ink = caption != "" ? Palette.Plum : hintInk;
        if (caption == "")
            caption = Hint;
        Caption.RightToLeft = caption.FirstOrDefault(char.IsLetter) is >= '\u0590' and <= '\u08FF';
        var size = caption.Length > LettersInLine * Print.Width / Print.Height ? SmallLetterSize : LetterSize;
        Caption.Style = Letters.Heading(MathF.Round(Print.Height!.Value * size), ink);
        Caption.Text = caption;
    }

    /// <summary>Sticks it down a little askew. The same number always gives the same tilt and tape.</summary>
    public Photo Taped(uint number)
    {
        Angle = (number % 11 - 5f) / 2;
        var strip = new Panel
        {
            Skin = Plates.Tape(tapes[number / 11 % tapes.Length]),
            Width = 128,
            Height = 36,
            Place = Place.On(0.5f, 0, 0, -Padding!.Value.Top),
            Angle = Angle,
            BlocksTouches = false,
        };
        Add(strip);
        return this;
    }
}

/// <summary>The picture on a <see cref="Photo"/>. It develops: pale at first, then its colours come, then its contrast.</summary>
public sealed class Print : Control
{
    private const float DevelopSeconds = 1.2f, Unseen = 0.04f;
    private const float Round = 6;
    private static readonly SKColor blank = Palette.Cream.Rich(0.06f);
    private readonly SKPaint ink = new() { IsAntialias = true };
    private SKImage? image;

    public Print()
        : base("Print")
    {
        BlocksTouches = false;
    }

    /// <summary>Its size in pixels of the window; its picture needn't have more.</summary>
    public SKSizeI Pixels => new((int)MathF.Ceiling((Width ?? Size.X) * Screen.PixelsPerUnit), (int)MathF.Ceiling((Height ?? Size.Y) * Screen.PixelsPerUnit));

    public bool IsBlank => image is null;

    /// <summary>Shows a picture, which belongs to the print from now on; null leaves blank paper.</summary>
    public void Show(SKImage? picture)
    {
        image?.Dispose();
        image = picture;
    }

    /// <summary>Lets the picture appear slowly.</summary>
    public void Develop(float after = 0)
    {
        Bathe(0);
        this.Count(0, 1, DevelopSeconds, Bathe).Ease(Ease.Linear).After(after).Unscaled();
    }

    protected override void Draw(Pen pen)
    {
        var area = SKRect.Create(Size.X, Size.Y);
        pen.Canvas.DrawRoundRect(area, Round, Round, pen.Brush(blank));
        if (image is null)
            return;
        ink.Color = SKColors.White.WithAlpha((byte)(255 * pen.Opacity + 0.5f));
        pen.Canvas.DrawImage(image, SKRect.Create(image.Width, image.Height), area, new SKSamplingOptions(SKFilterMode.Linear), ink);
    }

    private void Bathe(float part)
    {
        ink.ColorFilter?.Dispose();
        ink.ColorFilter = part < 1 ? Filter(Ease.InOutQuad(Math.Clamp(part * 1.6f - 0.2f, 0, 1)), Unseen + (1 - Unseen) * Ease.InOutQuad(part)) : null;
    }

    /// <param name="colour">How much of its colours is there.</param>
    /// <param name="depth">How far it is from white.</param>
    private static SKColorFilter Filter(float colour, float depth)
    {
        var grey = (1 - colour) * depth;
        var (red, green, blue, own, light) = (0.3f * grey, 0.59f * grey, 0.11f * grey, colour * depth, 1 - depth);
        return SKColorFilter.CreateColorMatrix(
        [
            red + own, green, blue, 0, light,
            red, green + own, blue, 0, light,
            red, green, blue + own, 0, light * 0.95f,
            0, 0, 0, 1, 0,
        ]);
    }
}
