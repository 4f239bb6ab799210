using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>A hand whose fingertip is its pivot. Unturned it points to the upper left.</summary>
public sealed class PointingHand : Control
{
    private const float Length = 208;

    private static readonly Skin skin =
        new BoardSkin(static (board, rect, _) => board.Hand(rect.Left + rect.Width * 0.1f, rect.Top + rect.Height * 0.06f, rect.Width)) { Around = 32 };

    public PointingHand()
        : base("Hand")
    {
        Width = Height = Length;
        Place = Place.TopLeft();
        Pivot = new Vector2(0.1f, 0.06f);
        RightToLeft = false;
        BlocksTouches = false;
    }

    /// <summary>What it covers when it points at a place.</summary>
    /// <param name="degrees">A quarter of a turn or several.</param>
    public static SKRect Covering(Vector2 tip, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var middle = tip + new Vector2(cos - sin, sin + cos) * Length / 2;
        return SKRect.Create(middle.X - Length / 2, middle.Y - Length / 2, Length, Length);
    }

    protected override void Draw(Pen pen) => skin.Paint(pen, Size, default);
}
