/*
 * Paints one half of a cloth curtain in four layers: folds, shade towards the hem, cord, and
 * shadow beyond the cord. The base class calls this twice per frame, the second time mirrored, and
 * not at all while Closed is 0, so the cloth has some width here.
 */
using Marivel.Look.Art;

namespace Marivel.Core;

/// <summary>A stage curtain whose folds spread as it is drawn.</summary>
public sealed class Drapes : SlidingCover
{
    private const int Folds = 7;
    private static readonly SKColor[] cloth = [Palette.Coral.Rich(0.55f), Palette.Coral.Rich(0.15f), Palette.Coral.Pale(0.15f), Palette.Coral, Palette.Coral.Rich(0.55f)];
    private static readonly SKColor[] cord = [Palette.Orange, Palette.Butter, Palette.Orange];

    protected override void PaintHalf(Sheet canvas, Vector2 size)
    {
        // The cords meet in the middle, so that nothing shows between the halves.
        var width = size.X * Closed;
        // The gradient repeats every seventh of the current width, so the folds widen with the
        // cloth; its first and last colours are equal, which hides the seams.
        using var folds = SKShader.CreateLinearGradient(default, new(width / Folds, 0), cloth, [0, 0.25f, 0.5f, 0.8f, 1], SKShaderTileMode.Repeat);
        using var shade = SKShader.CreateLinearGradient(default, new(0, size.Y), [Palette.Plum.Fade(0), Palette.Plum.Fade(0.4f)], SKShaderTileMode.Clamp);
        using var edge = SKShader.CreateLinearGradient(new(width - 14, 0), new(width, 0), cord, SKShaderTileMode.Clamp);
        using var dark = SKShader.CreateLinearGradient(new(width, 0), new(width + 28, 0), [Palette.Plum.Fade(0.4f), Palette.Plum.Fade(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsDither = true, Shader = folds };
        canvas.DrawRect(0, 0, width, size.Y, paint);
        paint.Shader = shade;
        canvas.DrawRect(0, 0, width, size.Y, paint);
        paint.Shader = edge;
        canvas.DrawRect(width - 14, 0, 14, size.Y, paint);
        paint.Shader = dark;
        // Narrows from 28 to nothing as the halves meet, or the half painted second would darken
        // the first.
        canvas.DrawRect(width, 0, 28 * (1 - Closed), size.Y, paint);
    }
}
