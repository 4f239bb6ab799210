using Marivel.Host;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look;

/// <summary>A folding board before the house that says what is played today.</summary>
public sealed class PosterBoard : Group
{
    private const int Width = 190, Height = 180;

    public PosterBoard()
        : base("PosterBoard")
    {
        var board = TheatreStage.Painted("poster-board", Width, Height, Draw, new(Width / 2f, Height - 24), Drawing.Iso.PixelsPerUnit);
        board.Touchable = true;
        Add(board);
    }

    private static void Draw(SKCanvas canvas)
    {
        canvas.Soft(Oval(102, 154, 74, 15), Palette.Plum.Fade(0.35f), 7);
        canvas.Puff(Poly(4, new(112, 20), new(124, 20), new(168, 146), new(154, 150)), Palette.DarkWood, 1.5f);
        canvas.Puff(Poly(8, new(48, 14), new(130, 22), new(142, 160), new(26, 150)), Palette.Wood, 2);
        canvas.Puff(Poly(6, new(56, 24), new(121, 30), new(130, 142), new(40, 134)), Palette.Cream, 1.2f);
        // Two drapes, and between them a star.
        canvas.Puff(Svg("M56 24 L86 27 C84 66 68 88 48 92 L52 48 Z"), Palette.Coral, 1.4f);
        canvas.Puff(Svg("M121 30 L92 27 C94 66 106 90 126 98 L123 52 Z"), Palette.Coral, 1.4f);
        canvas.Puff(Star(88, 86, 40, round: 3), Palette.Sunny, 1.3f);
        canvas.Line(Svg("M54 116 L116 121"), Palette.Mauve, 5);
        canvas.Line(Svg("M62 128 L106 131"), Palette.Mauve.Fade(0.6f), 4);
    }
}
