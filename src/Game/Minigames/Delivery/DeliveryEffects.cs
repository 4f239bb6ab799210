using Marivel.Look.Art;

namespace Marivel.Game.Minigames;

/// <summary>Two strokes beside the tower that say which way it is about to go.</summary>
internal sealed class WarningSign : Visual
{
    private const float Side = 3.7f, Middle = 4.2f, ShakesASecond = 5;

    public WarningSign()
        : base("WarningSign")
    {
        Active = false;
        Order = 2;
    }

    public void Show(bool shows, bool toTheRight)
    {
        Active = shows;
        Scale = new Vector2(toTheRight ? 1 : -1, 1);
    }

    protected override void Draw(Pen pen)
    {
        pen.ShowsMotion = true;
        var shake = 0.08f * MathF.Sin((float)(Time.Game * ShakesASecond % 1) * MathF.Tau);
        for (var stroke = 0; stroke < 2; stroke++)
        {
            var radius = 1.1f + 0.42f * stroke;
            pen.Canvas.DrawArc(SKRect.Create(Side - 1.3f + shake - radius, Middle - radius, 2 * radius, 2 * radius), -42, 84, useCenter: false, pen.Brush(Palette.Coral, 0.1f));
        }
    }
}

/// <summary>Air that is left behind.</summary>
internal sealed class SpeedLines(DeliveryGuy guy) : Visual("SpeedLines")
{
    private const float From = 2.4f, Full = 5, Behind = 1.6f, Length = 1.3f, GoneAfter = 1.7f;

    protected override void Draw(Pen pen)
    {
        var effort = Math.Clamp((Math.Abs(guy.Pace.Speed) - From) / (Full - From), 0, 1);
        if (effort == 0)
            return;
        var side = -MathF.Sign(guy.Pace.Speed);
        for (var line = 0; line < 4; line++)
        {
            // Each goes back with the street, and comes again.
            var part = (Math.Abs(guy.X) / 3 + line * 0.37f) % 1;
            var (x, y) = (side * (Behind + part * GoneAfter), 0.7f + line * 0.95f);
            pen.Canvas.DrawLine(x, y, x + side * Length * effort, y, pen.Brush(Palette.Ivory.Fade(0.85f * effort * MathF.Sin(part * MathF.PI)), 0.09f));
        }
    }
}
