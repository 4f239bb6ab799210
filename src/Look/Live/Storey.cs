using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>The storey below an upper floor, with its roof. Its place is that of the lowest floor's front corner.</summary>
public sealed class Storey : SceneObject
{
    public const float Height = 1.9f;

    public Storey(int order, Outside outside)
    {
        var roof = new Sprite(Pictures.Find("house-plinth"), "Roof") { Position = new(0, Height - House.Raised * Drawing.Iso.Rise), Order = order, Touchable = false };
        var walls = new StoreyWalls { Order = order + 1 };
        Add(roof);
        Add(walls);
        outside.Lit.Add(Show);
        Show();

        void Show() => (roof.Color, walls.Light) = (outside.Shade, outside.Daylight);
    }
}

/// <summary>The two sides that are seen.</summary>
internal sealed class StoreyWalls : Visual
{
    private const float Side = 14;
    private const float Height = Storey.Height;
    private const int Windows = 5;

    private static readonly SKColor lit = Palette.Cream, shaded = Palette.Cream.Mix(Palette.Lilac, 0.4f), frame = Palette.Ivory, glass = Palette.Sky, lamp = Palette.Sunny.Pale(0.3f);

    public StoreyWalls() => Touchable = false;

    public Daylight Light { get; set; }

    protected override void Draw(Pen pen)
    {
        Face(pen, -1, lit);
        Face(pen, 1, shaded);
    }

    /// <summary>A side, drawn as if looked at from straight before it.</summary>
    private void Face(Pen pen, int side, SKColor wall)
    {
        var canvas = pen.Canvas;
        canvas.Save();
        canvas.Concat(new Matrix3x2(side * 0.5f, 0.25f, 0, 1, 0, 0));
        canvas.DrawRect(SKRect.Create(0, 0, Side, Height), Paint(wall));
        canvas.DrawRect(SKRect.Create(0, 0, Side, 0.16f), Paint(wall.Rich(0.25f)));
        canvas.DrawRect(SKRect.Create(0, Height - 0.14f, Side, 0.14f), Paint(frame.Mix(wall, 0.3f)));
        for (var i = 0; i < Windows; i++)
        {
            var window = SKRect.Create((i + 0.5f) * Side / Windows - 0.75f, 0.5f, 1.5f, 1.05f);
            canvas.DrawRoundRect(SKRect.Inflate(window, 0.12f, 0.12f), 0.16f, 0.16f, Paint(frame));
            canvas.DrawRoundRect(window, 0.08f, 0.08f, Paint(glass.Mix(wall, side > 0 ? 0.25f : 0)));
            // At night somebody is still up behind most of them.
            if ((i + side) % 3 != 0)
                canvas.DrawRoundRect(window, 0.08f, 0.08f, pen.Brush(lamp.WithAlpha((byte)(255 * Light.Stars))));
            canvas.DrawRect(SKRect.Create(window.MidX - 0.04f, window.Top, 0.08f, window.Height), Paint(frame));
            canvas.DrawRect(SKRect.Create(window.Left - 0.2f, window.Top - 0.2f, window.Width + 0.4f, 0.12f), Paint(Palette.Coral.Pale(0.2f)));
        }
        canvas.Restore();

        SKPaint Paint(SKColor colour) => pen.Brush(Light.On(colour));
    }
}
