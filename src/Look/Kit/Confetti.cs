using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>Paper snow that falls over great news.</summary>
public sealed class Confetti : Control
{
    private const int Count = 90;
    private const float Slowest = 260, Fastest = 520, Sway = 30, Largest = 17;

    private static readonly SKColor[] colours = [Palette.Sunny, Palette.Teal, Palette.Coral, Palette.Ivory, Palette.Leaf, Palette.Azure];

    private double began = double.PositiveInfinity;

    public Confetti()
    {
        Place = Place.Fill;
        BlocksTouches = false;
    }

    /// <summary>Lets the first ones come in from above.</summary>
    public void Play() => began = Time.Seconds;

    protected override void Draw(Pen pen)
    {
        if (Time.Seconds < began)
            return;
        pen.ShowsMotion = true;
        for (var i = 0; i < Count; i++)
            Draw(pen, i, (float)(Time.Seconds - began));
    }

    private void Draw(Pen pen, int piece, float time)
    {
        // Multiples of these three never come close to each other.
        var (across, down, pace) = (piece * 0.618034f % 1, piece * 0.754878f % 1, piece * 0.569840f % 1);
        var way = Size.Y + 2 * Largest;
        var y = time * float.Lerp(Slowest, Fastest, pace) - down * way;
        if (y < 0)
            return;
        var (canvas, size) = (pen.Canvas, Largest * (0.6f + 0.4f * pace));
        canvas.Save();
        canvas.Translate(across * Size.X + Sway * MathF.Sin(2 * time + piece), y % way - Largest);
        if (piece % 3 == 0)
        {
            canvas.DrawCircle(0, 0, size / 2, pen.Brush(colours[piece % colours.Length]));
        }
        else
        {
            canvas.RotateDegrees(piece * 47 + time * 140 * (across - 0.5f));
            // They turn over as they fall.
            var high = size * (0.25f + 0.6f * MathF.Abs(MathF.Sin(3 * time + piece)));
            canvas.DrawRoundRect(SKRect.Create(-size, -high / 2, 2 * size, high), 3, 3, pen.Brush(colours[piece % colours.Length]));
        }
        canvas.Restore();
    }
}
