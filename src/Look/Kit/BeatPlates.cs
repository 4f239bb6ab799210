using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>What notes run along, and the notes: hearts for the left hand, stars for the right.</summary>
public static class BeatPlates
{
    /// <summary>How large one unit of the track is, in units of the interface.</summary>
    public const float Zoom = 108;

    private const int NoteSize = 116, RingSize = 320;

    /// <summary>Five lines from side to side.</summary>
    public static Skin Staff { get; } = new BoardSkin(static (board, rect, _) =>
    {
        const int lines = 5;
        board.Canvas.Shadow(rect, 0, 16, 10, 0.5f);
        board.Canvas.Blend(rect, 0, new(0xFF, 0xF8, 0xEE), new(0xFB, 0xE3, 0xD3));
        for (var line = 0; line < lines; line++)
            board.Canvas.Fill(SKRect.Create(rect.Left, rect.MidY + (line - lines / 2) * 26 - 2, rect.Width, 4), 0, Palette.Mauve.Pale(0.6f));
    })
    { Ends = 8, Around = 24 };

    public static Picture Heart { get; } = Note("heart", Palette.Coral);

    public static Picture Star { get; } = Note("rating", Palette.Violet);

    /// <summary>Where notes are hit.</summary>
    public static Picture Ring { get; } = Painted("beat-ring", RingSize, static canvas =>
    {
        const float middle = RingSize / 2f;
        canvas.Glow(middle, middle, 150, Palette.Sunny);
        canvas.Line(Shapes.Disc(middle, middle, 72), Palette.Plum, 14);
        canvas.Line(Shapes.Disc(middle, middle, 72), Palette.Sunny, 6);
    });

    /// <summary>Flies from a note that was hit; in white, to be tinted.</summary>
    public static Picture Spark { get; } = Painted("beat-spark", 40, static canvas => canvas.Fill(Shapes.Star(20, 20, 36, 4, 0.4f, 3), SKColors.White));

    private static Picture Note(string icon, SKColor colour) => Painted($"note-{icon}", NoteSize, canvas =>
    {
        const float middle = NoteSize / 2f;
        canvas.Puff(Shapes.Disc(middle, middle, 50), colour, 3);
        canvas.Paint(Icons.Get(icon), SKRect.Create(middle - 33, middle - 33, 66, 66), sticker: true);
    });

    private static Picture Painted(string name, int size, Action<SKCanvas> draw) => new(
        name,
        new SKSizeI(size, size),
        scale => Paper.Draw((int)MathF.Ceiling(size * scale), (int)MathF.Ceiling(size * scale), canvas =>
        {
            canvas.Scale(scale);
            draw(canvas);
        }),
        new(size / 2f, size / 2f),
        Zoom)
    { IsNeededAtOnce = true };
}
