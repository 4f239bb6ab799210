using Marivel.Host;
using Marivel.Look.Art;

namespace Marivel.Look.Kit;

/// <summary>The little corner of a sheet that points at what it speaks of; upwards, unless it is turned.</summary>
public sealed class SpeechTip : Control
{
    public const float Tall = 32;

    private const float Wide = 76;

    private static readonly SKPath shape = Shapes.Poly(8, new(0, Tall + 4), new(Wide / 2, -4), new(Wide, Tall + 4));

    public SpeechTip()
        : base("Tip")
    {
        Width = Wide;
        Height = Tall;
        BlocksTouches = false;
        Active = false;
    }

    protected override void Draw(Pen pen) => pen.Canvas.DrawPath(shape, pen.Brush(Palette.Ivory));
}
