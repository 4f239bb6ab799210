using Marivel.Host;

namespace Marivel.Look;

/// <summary>Street, pavement, the path to the door and the stripes of the lawn, drawn sharp at any distance.</summary>
internal sealed class WaysView : Visual
{
    private SKPicture? drawn;

    public WaysView()
        : base("Ways")
    {
        Touchable = false;
        Position = new Vector2(0, -Scenery.House.Raised * Drawing.Iso.Rise);
    }

    public Daylight Light
    {
        get;
        set
        {
            field = value;
            drawn?.Dispose();
            using var recorder = new SKPictureRecorder();
            Scenery.Garden.DrawWays(recorder.BeginRecording(SKRect.Create(-60, -40, 120, 80)), value.On);
            drawn = recorder.EndRecording();
        }
    }

    protected override void Draw(Pen pen)
    {
        pen.Canvas.Scale(1, -1);
        pen.Canvas.DrawPicture(drawn);
    }
}
