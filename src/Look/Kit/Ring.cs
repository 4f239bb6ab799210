using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>A round window whose frame fills like a clock, the same way round in every language.</summary>
public sealed class Ring : Control
{
    private const float Frame = 52, Groove = 26;

    private readonly Icon paw = new("paw", 64);
    private readonly SKColor colour;

    public Ring(SKColor colour, float size)
        : base("Ring")
    {
        this.colour = colour;
        Width = Height = size;
        BlocksTouches = false;
        RightToLeft = false;
        Add(paw);
        Value = 0;
    }

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            var (sin, cos) = MathF.SinCos(field * MathF.Tau);
            var radius = Width!.Value / 2 - Frame / 2;
            paw.Place = Place.On(0.5f, 0.5f, sin * radius, -cos * radius);
        }
    }

    protected override void Draw(Pen pen)
    {
        var (middle, radius) = (new SKPoint(Size.X / 2, Size.Y / 2), Size.X / 2 - Frame / 2);
        pen.Canvas.DrawCircle(middle, radius, pen.Brush(Palette.Ivory, Frame));
        pen.Canvas.DrawCircle(middle, radius, pen.Brush(Board.Groove, Groove));
        pen.Canvas.DrawArc(SKRect.Create(middle.X - radius, middle.Y - radius, 2 * radius, 2 * radius), -90, 360 * Value, useCenter: false, pen.Brush(colour, Groove));
        // The paw lies on a disc of its own.
        var (sin, cos) = MathF.SinCos(Value * MathF.Tau);
        pen.Canvas.DrawCircle(middle.X + sin * radius, middle.Y - cos * radius, 40, pen.Brush(Palette.Ivory));
    }
}
