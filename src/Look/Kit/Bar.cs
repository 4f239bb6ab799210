using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>Shows how far something has come.</summary>
public sealed class Bar : Control
{
    private readonly Skin meter;
    private readonly Skin paleMeter;

    public Bar(SKColor? accent = null, float height = 40)
    {
        var colour = accent ?? Palette.Azure;
        meter = Plates.Meter(colour, height);
        paleMeter = Plates.Meter(colour.Pale(0.3f), height);
        Height = height;
        BlocksTouches = false;
        Label = new Label(style: Letters.Number(height * 0.7f)) { OneLine = true, TextAlign = Align.Middle };
        Add(Label);
    }

    /// <summary>0 to 1.</summary>
    public float Value { get; set; }

    public Label Label { get; }

    protected override void Draw(Pen pen)
    {
        const float edge = 4;
        Plates.Groove.Paint(pen, Size, default);
        if (Value <= 0)
            return;
        var height = Size.Y - 2 * edge;
        var width = Math.Max(height, (Size.X - 2 * edge) * Math.Min(1, Value));
        var left = IsMirrored ? Size.X - edge - width : edge;
        pen.Canvas.Translate(left, edge);
        // Numbers are easier to read on a paler ground.
        (Label.Text == "" ? meter : paleMeter).Paint(pen, new Vector2(width, height), default);
        pen.Canvas.Translate(-left, -edge);
    }
}
