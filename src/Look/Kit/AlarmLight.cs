using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>Reddens the edges of the screen while something is about to go wrong. Its opacity says how soon.</summary>
public sealed class AlarmLight : Image
{
    private const int Wide = 192, High = 108;

    public AlarmLight()
        : base(Pictures.Painted("alarm", static _ => new Picture("alarm", new SKSizeI(Wide, High), static () => Paper.Draw(Wide, High, Paint))), "Alarm") =>
        (Fit, Place, Opacity, BlocksTouches) = (Fit.Stretch, Place.Fill, 0, false);

    private static void Paint(SKCanvas canvas)
    {
        canvas.Clear(Palette.Coral.Rich(0.3f));
        using var middle = canvas.Together(SKBlendMode.DstOut);
        canvas.Soft(Shapes.Box(SKRect.Create(20, 16, Wide - 40, High - 32), 24), SKColors.Black, 11);
    }
}
