/*
 * Paints one curtain half in layers that share a single paint: folded cloth, a shade that deepens
 * downwards, the cord along the inner edge and the shadow it casts into the gap.
 */
using SkiaSharp;

namespace Marivel.Game.Shell;

/// <summary>A stage curtain whose folds spread as it is drawn.</summary>
public sealed class Drapes : SlidingCover
{
    private const int Folds = 7;
    /// <summary>
    /// Begins and ends with the same colour, so that the repeated folds join without a seam.
    /// </summary>
    private static readonly SKColor[] cloth = [new(0xC9, 0x4F, 0x5C), new(0xF0, 0x6B, 0x64), new(0xFF, 0x8F, 0x7C), new(0xF5, 0x73, 0x68), new(0xC9, 0x4F, 0x5C)];
    private static readonly SKColor[] cord = [new(0xE8, 0x9A, 0x2C), new(0xFF, 0xE3, 0x9C), new(0xE8, 0x9A, 0x2C)];

    protected override void PaintHalf(SKCanvas canvas, Vector2 size)
    {
        // The cords meet in the middle, so that nothing shows between the halves.
        var width = size.X * Closed;
        // The pattern repeats every seventh of the width: at a size of 700, folds are 50 wide half
        // closed and 100 wide when shut.
        using var folds = SKShader.CreateLinearGradient(default, new(width / Folds, 0), cloth, [0, 0.25f, 0.5f, 0.8f, 1], SKShaderTileMode.Repeat);
        using var shade = SKShader.CreateLinearGradient(default, new(0, size.Y), [new(0x5B, 0x3A, 0x6B, 0), new(0x5B, 0x3A, 0x6B, 0x60)], SKShaderTileMode.Clamp);
        using var edge = SKShader.CreateLinearGradient(new(width - 14, 0), new(width, 0), cord, SKShaderTileMode.Clamp);
        using var dark = SKShader.CreateLinearGradient(new(width, 0), new(width + 28, 0), [new(0x3A, 0x20, 0x48, 0x50), SKColors.Transparent], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsDither = true, Shader = folds };
        canvas.DrawRect(0, 0, width, size.Y, paint);
        paint.Shader = shade;
        canvas.DrawRect(0, 0, width, size.Y, paint);
        paint.Shader = edge;
        canvas.DrawRect(width - 14, 0, 14, size.Y, paint);
        paint.Shader = dark;
        // Narrows from 28 to nothing as the halves meet.
        canvas.DrawRect(width, 0, 28 * (1 - Closed), size.Y, paint);
    }
}
