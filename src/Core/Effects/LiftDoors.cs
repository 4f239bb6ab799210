/*
 * Paints one lift door with its seal, framed window and lower panel. The base class draws it twice
 * per frame, the second time mirrored. The door keeps its size and slides as a whole, so its parts
 * are placed as if it were shut.
 */
using Marivel.Look.Art;

namespace Marivel.Core;

/// <summary>The doors of the lift, seen from inside.</summary>
public sealed class LiftDoors : SlidingCover
{
    private static readonly SKColor[] metal = [Palette.Silver.Pale(), Palette.Silver];
    private static readonly SKColor[] glass = [Palette.Sky.Pale(0.8f), Palette.Sky, Palette.Azure.Pale(0.2f)];
    private static readonly SKColor[] seal = [Palette.Mauve.Mix(Palette.Silver, 0.4f), Palette.Mauve];
    private static readonly SKColor rim = Palette.Mauve.Mix(Palette.Silver, 0.6f);

    protected override void PaintHalf(Sheet canvas, Vector2 size)
    {
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Save();
        // At 0 the door lies one full width to the left, at 1 in place: 400 wide and 0.75 closed,
        // it is shifted by -100. Restore undoes this before the mirrored half is painted.
        canvas.Translate(size.X * (Closed - 1), 0);
        Fill(SKRect.Create(0, 0, size.X, size.Y), 0, metal);
        Fill(SKRect.Create(size.X - 12, 0, 12, size.Y), 0, seal);
        var window = SKRect.Create(size.X * 0.28f, size.Y * 0.14f, size.X * 0.44f, size.Y * 0.5f);
        Fill(window, 48, glass);
        Frame(window, 48, 12);
        // The door's colours in reverse order set the panel off from the metal.
        Fill(SKRect.Create(window.Left, size.Y * 0.72f, window.Width, size.Y * 0.16f), 32, [metal[1], metal[0]]);
        Frame(SKRect.Create(window.Left, size.Y * 0.72f, window.Width, size.Y * 0.16f), 32, 6);
        canvas.Restore();

        void Fill(SKRect area, float round, SKColor[] colors)
        {
            using var shader = SKShader.CreateLinearGradient(new(0, area.Top), new(0, area.Bottom), colors, SKShaderTileMode.Clamp);
            paint.Style = SKPaintStyle.Fill;
            paint.Shader = shader;
            canvas.DrawRoundRect(area, round, round, paint);
            // The shader is disposed on return while the paint lives on, and a shader left in
            // place would override the colour that Frame sets.
            paint.Shader = null;
        }

        void Frame(SKRect area, float round, float width)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.Color = rim;
            paint.StrokeWidth = width;
            canvas.DrawRoundRect(area, round, round, paint);
        }
    }
}
