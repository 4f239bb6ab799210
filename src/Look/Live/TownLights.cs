using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>The lit windows of the cottages far behind the house.</summary>
internal sealed class TownLights : Visual
{
    private static readonly SKColor warm = new(0xFF, 0xD9, 0x78);

    public TownLights()
        : base("TownLights") => Touchable = false;

    /// <summary>How dark it is, 0 to 1.</summary>
    public float Night { get; set; }

    protected override void Draw(Pen pen)
    {
        if (Night == 0)
            return;
        var canvas = pen.Canvas;
        var light = pen.Light;
        pen.Light = SKColors.White;
        // From the picture of the land, which goes on to both sides with its mirror image.
        canvas.Scale(1 / House.Floor.Scale, -1 / House.Floor.Scale);
        canvas.Translate(-House.Floor.Corner.X, -House.Floor.Corner.Y);
        foreach (var window in Land.Windows)
        {
            Light(window);
            Light(window with { Left = -window.Right, Right = -window.Left });
            Light(window with { Left = 2 * Land.Width - window.Right, Right = 2 * Land.Width - window.Left });
        }
        pen.Light = light;

        void Light(SKRect window)
        {
            canvas.DrawRoundRect(SKRect.Inflate(window, 3, 3), 5, 5, pen.Brush(warm.WithAlpha((byte)(70 * Night))));
            canvas.DrawRoundRect(window, 2, 2, pen.Brush(warm.WithAlpha((byte)(255 * Night))));
        }
    }
}
