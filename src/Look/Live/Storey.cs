using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>The storey below an upper floor, with its roof. Its place is that of the lowest floor's front corner.</summary>
public sealed class Storey : Group
{
    public const float Height = 1.9f;

    public Storey(Outside outside)
    {
        var roof = new Sprite(Pictures.Find("house-plinth"), "Roof") { Position = new(0, Height - House.Raised * Drawing.Iso.Rise), Touchable = false };
        var walls = new StoreyWalls { Order = 1 };
        Add(roof);
        Add(walls);
        outside.Lit.Add(Show);
        Show();

        void Show() => (roof.Color, walls.Light, walls.Season) = (outside.Shade, outside.Daylight, outside.Season);
    }
}

/// <summary>The two sides that are seen.</summary>
internal sealed class StoreyWalls : Visual
{
    private const float Side = 14, Height = Storey.Height, WindowTop = 0.06f;
    private const int Windows = 5;

    // From hundredths of a cell to the wall, on which a cell of height is shorter than one of width.
    private const float Across = 0.01f, Down = 0.01f * Drawing.Iso.Rise;

    /// <summary>Lamps burn before the night is dark.</summary>
    private const float Eager = 2;

    private static readonly SKColor wall = Palette.Cream, cornice = Palette.Ivory.Mix(wall, 0.3f), shade = SKColors.White.Mix(Palette.Lilac, 0.4f);

    private readonly Picture[] windows = Paint("street window", StreetWindow.Paint), lights = Paint("street window's light", StreetWindow.PaintLamplight);
    private Picture[] fronts = [];

    public StoreyWalls() => Touchable = false;

    public Daylight Light { get; set; }

    public SeasonLook Season
    {
        set => fronts = Paint(("street window's front", value), (canvas, kind) => StreetWindow.PaintFront(canvas, kind, value));
    }

    protected override void Draw(Pen pen)
    {
        Face(pen, -1, Light.Light);
        Face(pen, 1, Light.On(shade));
    }

    /// <summary>A side, drawn as if looked at from straight before it, from its upper corner.</summary>
    private void Face(Pen pen, int side, SKColor light)
    {
        var canvas = pen.Canvas;
        canvas.Save();
        canvas.Concat(new Matrix3x2(side * 0.5f, 0.25f, 0, -1, 0, Height));
        canvas.DrawRect(SKRect.Create(0, 0, Side, Height), Lit(wall));
        canvas.DrawRect(SKRect.Create(0, Height - 0.16f, Side, 0.16f), Lit(wall.Rich(0.25f)));
        canvas.DrawRect(SKRect.Create(0, 0, Side, 0.14f), Lit(cornice));
        for (var i = 0; i < Windows; i++)
        {
            var kind = (i + side + StreetWindow.Kinds) % StreetWindow.Kinds;
            var place = SKRect.Create((i + 0.5f) * Side / Windows - StreetWindow.Width * Across / 2, WindowTop, StreetWindow.Width * Across, StreetWindow.Height * Down);
            pen.Draw(windows[kind], place, light);
            // At night somebody is still up behind most of them.
            if (Light.Stars > 0 && (i + side) % 4 != 0)
                pen.Draw(lights[kind], place, SKColors.White.Fade(Math.Min(1, Light.Stars * Eager)));
            pen.Draw(fronts[kind], place, light);
        }
        canvas.Restore();

        SKPaint Lit(SKColor colour) => pen.Brush(Tints.Lit(colour, light));
    }

    /// <summary>One of each kind.</summary>
    private static Picture[] Paint(object key, Action<SKCanvas, int> paint) =>
    [
        .. Enumerable.Range(0, StreetWindow.Kinds).Select(kind => Pictures.Painted((key, kind), _ =>
            new Picture("street window", new SKSizeI(StreetWindow.Width, StreetWindow.Height), scale => Paper.Draw(Scaled(StreetWindow.Width, scale), Scaled(StreetWindow.Height, scale), canvas =>
            {
                canvas.Scale(scale);
                paint(canvas, kind);
            })))!),
    ];

    private static int Scaled(int length, float scale) => (int)MathF.Ceiling(length * scale);
}
