using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>Shows how fast the man walks: green is safe, in the yellow the tower sways, in the red it will fall.</summary>
internal sealed class PaceBar : Panel
{
    private const float Left = 124, Right = 40, Thick = 40;

    private readonly float warning, danger;

    public PaceBar(AmazingBoxData data)
    {
        warning = data.WarningSpeedThreshold / data.MaxSpeed;
        danger = data.DangerSpeedThreshold / data.MaxSpeed;
        Fastest = data.MaxSpeed;
        Skin = Plates.Pill;
        Width = 560;
        Height = 96;
        BlocksTouches = false;
        Add(new Icon("shoes", 72) { Place = Place.Left() });
    }

    /// <summary>Units a second at its end.</summary>
    public float Fastest { get; }

    /// <summary>0 to 1.</summary>
    public float Part { get; set; }

    protected override void Draw(Pen pen)
    {
        base.Draw(pen);
        var y = Size.Y / 2 - 4;
        Zone(0, 0.3f, Palette.Leaf, isRound: true);
        Zone(0.9f, 1, Palette.Coral, isRound: true);
        Zone(0.04f, warning, Palette.Leaf);
        Zone(warning, danger, Palette.Sunny);
        Zone(danger, 0.96f, Palette.Coral);
        var knob = At(Part);
        pen.Canvas.DrawRoundRect(knob - 20, y - 30, 40, 68, 20, 20, pen.Brush(Palette.Plum.Fade(0.3f)));
        pen.Canvas.DrawRoundRect(knob - 20, y - 34, 40, 68, 20, 20, pen.Brush(Palette.Ivory));
        pen.Canvas.DrawRoundRect(knob - 20, y - 34, 40, 68, 20, 20, pen.Brush(Palette.Wood.Pale(0.5f), 3));

        void Zone(float from, float to, SKColor colour, bool isRound = false)
        {
            var (a, b) = (Math.Min(At(from), At(to)), Math.Max(At(from), At(to)));
            var round = isRound ? Thick / 2 : 0;
            pen.Canvas.DrawRoundRect(a, y - Thick / 2, b - a, Thick, round, round, pen.Brush(colour));
        }
    }

    private float At(float part)
    {
        var x = Left + part * (Size.X - Left - Right);
        return IsMirrored ? Size.X - x : x;
    }
}
