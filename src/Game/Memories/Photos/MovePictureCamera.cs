using Marivel.Look.Art;

namespace Marivel.Game.Memories;

/// <summary>The frame of the finder: dragged about, and sized with the wheel or with W and S. All around it is dim.</summary>
public sealed class MovePictureCamera : Control, IDragHandler, IWheelHandler
{
    private const float Least = 256, Usual = 864, Free = 24, WheelStep = 64, KeySpeed = 300;
    private const float Round = 40, Corner = 112, Thick = 14, Far = 4000;
    private static readonly SKColor dim = Palette.Plum.Rich(0.25f).Fade(0.62f);
    private static readonly SKColor line = Palette.Ivory;

    public MovePictureCamera()
        : base("Finder")
    {
        Place = Place.Middle();
        Width = Height = Usual;
    }

    private static float Most => Math.Min(Screen.Size.X, Screen.Size.Y) - 2 * Free;

    /// <summary>Makes the frame larger or smaller by so much.</summary>
    public void Resize(float value)
    {
        var side = Math.Clamp(Width!.Value + value, Least, Math.Max(Least, Most));
        if (side != Width)
            Width = Height = side;
        Drag(Vector2.Zero);
    }

    /// <summary>Sizes the frame while a key is held, and keeps it inside the window, which may have changed.</summary>
    public void FollowKeys() => Resize(((Pointer.IsHeld(Key.W) ? 1 : 0) - (Pointer.IsHeld(Key.S) ? 1 : 0)) * KeySpeed * Time.Delta);

    public void OnBeginDrag(PointerEvent touch)
    {
    }

    public void OnDrag(PointerEvent touch) => Drag(touch.Delta);

    public void OnEndDrag(PointerEvent touch)
    {
    }

    public void OnWheel(PointerEvent touch) => Resize(touch.Wheel.Y * WheelStep);

    protected override bool Covers(Vector2 point) => IsInside(point);

    protected override void Draw(Pen pen)
    {
        var side = Size.X;
        using var around = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        around.AddRect(new SKRect(-Far, -Far, side + Far, side + Far));
        around.AddRoundRect(SKRect.Create(side, side), Round, Round);
        using (var path = around.Detach())
            pen.Canvas.DrawPath(path, pen.Brush(dim));
        for (var third = 1; third < 3; third++)
        {
            var at = side * third / 3;
            pen.Canvas.DrawLine(at, 24, at, side - 24, pen.Brush(line.Fade(0.4f), 2));
            pen.Canvas.DrawLine(24, at, side - 24, at, pen.Brush(line.Fade(0.4f), 2));
        }
        foreach (var (x, y, turn) in new[] { (0f, 0f, 0f), (side, 0, 90), (side, side, 180), (0, side, 270) })
        {
            pen.Canvas.Save();
            pen.Canvas.Translate(x, y);
            pen.Canvas.RotateDegrees(turn);
            pen.Canvas.DrawLine(Round, 0, Corner, 0, pen.Brush(line, Thick));
            pen.Canvas.DrawLine(0, Round, 0, Corner, pen.Brush(line, Thick));
            pen.Canvas.DrawArc(SKRect.Create(2 * Round, 2 * Round), 180, 90, false, pen.Brush(line, Thick));
            pen.Canvas.Restore();
        }
    }

    /// <summary>It stays on the screen, and follows at once when the pointer comes back from beyond.</summary>
    private void Drag(Vector2 way)
    {
        var most = Vector2.Max((Screen.Size - new Vector2(Width!.Value)) / 2 - new Vector2(Free), Vector2.Zero);
        Position = Vector2.Clamp(Position + way, -most, most);
    }
}

/// <summary>Lies over the house while it is only looked at: nobody can be tapped, but the view still moves.</summary>
internal sealed class Pane : Visual
{
    public Pane()
        : base("Pane") => Order = int.MaxValue;

    protected override void Draw(Pen pen)
    {
    }

    protected override bool Covers(Vector2 point) => true;
}
