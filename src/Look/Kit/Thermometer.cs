using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>Shows heat on a tube with a cold, a good and a hot part.</summary>
public sealed class Thermometer : Control
{
    private const float Middle = 60, Top = 36, Bottom = 124;

    private readonly Skin tube;

    /// <param name="goodFrom">Where the good part begins, 0 to 1.</param>
    /// <param name="goodTo">Where it ends.</param>
    public Thermometer(float goodFrom, float goodTo)
    {
        tube = new BoardSkin((board, rect, _) => board.Thermometer(rect, goodFrom, goodTo)) { Around = 40 };
        Width = 168;
        Height = 872;
        BlocksTouches = false;
        RightToLeft = false;
    }

    /// <summary>0 to 1.</summary>
    public float Heat { get; set; }

    protected override void Draw(Pen pen)
    {
        tube.Paint(pen, Size, default);
        var y = float.Lerp(Size.Y - Bottom, Top, Heat);
        pen.Canvas.DrawRoundRect(new SKRect(Middle - 10, y, Middle + 10, Size.Y - 100), 10, 10, pen.Brush(Palette.Coral.Rich(0.15f)));
        pen.Canvas.DrawRoundRect(SKRect.Create(Middle - 36, y - 12, 72, 32), 14, 14, pen.Brush(Palette.Blush.Mix(Palette.Mauve, 0.4f)));
        pen.Canvas.DrawRoundRect(SKRect.Create(Middle - 36, y - 16, 72, 30), 14, 14, pen.Brush(Palette.Ivory));
    }
}
