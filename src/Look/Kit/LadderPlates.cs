using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>The parts of a wooden ladder that narrows towards its top.</summary>
public static class LadderPlates
{
    public const float Width = 600, Height = 960;

    private const float Stile = 40, Aside = 64, Top = 20, Foot = 24, NarrowBy = 64;

    public static Skin Rung { get; } = Board(Palette.Wood.Pale(0.45f));

    /// <summary>The one that is reached next.</summary>
    public static Skin NextRung { get; } = Board(Palette.Sunny);

    /// <summary>Both sides, on <see cref="Width"/> × <see cref="Height"/>. They lie over the ends of the rungs.</summary>
    public static Picture Stiles => Stages.Paint("ladder", SKRect.Create(Width, Height), static canvas =>
    {
        foreach (var side in new[] { -1, 1 })
        {
            var (foot, top) = (Width / 2 + side * (Width / 2 - Aside), Width / 2 + side * (Width / 2 - Aside - NarrowBy));
            canvas.Shadow(SKRect.Create(foot - 40, Height - Foot - 10, 80, 16), 8, 8, 0, 0.4f);
            canvas.Puff(
                Shapes.Poly(Stile / 2, new(top - Stile / 2, Top), new(top + Stile / 2, Top), new(foot + Stile / 2, Height - Foot), new(foot - Stile / 2, Height - Foot)),
                Palette.Wood.Rich(0.06f), 2);
        }
    });

    /// <summary>How long a rung must be to reach both sides.</summary>
    /// <param name="y">From the ladder's top.</param>
    public static float RungAt(float y) => Width - 2 * Aside - 2 * NarrowBy * (1 - (y - Top) / (Height - Top - Foot));

    private static BoardSkin Board(SKColor colour) => new((board, rect, _) => board.Canvas.Puff(Shapes.Box(rect, 8), colour, 1.4f))
    { Around = 16 };
}
