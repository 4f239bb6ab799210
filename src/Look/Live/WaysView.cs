using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>Street, pavement, the path to the door and the stripes of the lawn, drawn sharp at any distance.</summary>
internal sealed class WaysView : Visual
{
    /// <summary>Below the front corner of the house.</summary>
    private const float LandEnds = 4.6f;

    private SKPicture? drawn;

    public WaysView()
        : base("Ways")
    {
        Touchable = false;
        Position = new Vector2(0, -House.Raised * Drawing.Iso.Rise);
    }

    /// <summary>Draws them anew for another light, with the lawn going on below the picture of the land.</summary>
    public void Show(Daylight light, SKColor grass)
    {
        drawn?.Dispose();
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(-60, -40, 120, 80));
        canvas.Fill(SKRect.Create(-60, LandEnds, 120, 40), 0, light.On(grass));
        Garden.DrawWays(canvas, light.On);
        drawn = recorder.EndRecording();
    }

    protected override void Draw(Pen pen)
    {
        if (drawn is null)
            return;
        pen.Canvas.Scale(1, -1);
        pen.Canvas.DrawPicture(drawn);
    }
}
