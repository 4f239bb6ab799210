namespace Marivel.Host;

/// <summary>A rounded shape of one colour, for tests and tools and until the game brings its own.</summary>
public sealed class PlainSkin(SKColor color) : Skin
{
    private static readonly SKColor accent = new(0xFF2FBDB0);

    public float Radius { get; init; } = 20;

    /// <summary>How far it stands out; it sinks by as much when pressed.</summary>
    public float Lip { get; init; }

    /// <summary>Shows a knob at the side that says whether it is on.</summary>
    public bool HasKnob { get; init; }

    /// <summary>Shows at its end that it opens.</summary>
    public bool HasArrow { get; init; }

    public override Vector2 Shift(in PieceState state) => new(0, Lip * (state.Pressed - 0.5f));

    public override void Paint(Pen pen, Vector2 size, in PieceState state)
    {
        var shown = Mix(color, SKColors.White, state.Hover * 0.2f);
        shown = Mix(shown, accent, state.Selected);
        shown = Mix(shown, SKColors.LightGray, state.Disabled * 0.8f);
        if (Lip > 0)
            Shape(0, Lip * state.Pressed, size.X, size.Y - Lip * state.Pressed, Mix(shown, SKColors.Black, 0.2f));
        Shape(0, Lip * state.Pressed, size.X, size.Y - Lip, shown);
        if (HasKnob)
        {
            var side = size.Y - 12;
            Shape(6 + (size.X - size.Y) * (state.IsMirrored ? 1 - state.Selected : state.Selected), 6, side, side, SKColors.White);
        }
        if (HasArrow)
        {
            var tip = new SKPoint(state.IsMirrored ? size.Y / 2 : size.X - size.Y / 2, size.Y / 2 + 4);
            pen.Canvas.DrawLine(tip.X - 10, tip.Y - 10, tip.X, tip.Y, pen.Brush(accent, 4));
            pen.Canvas.DrawLine(tip.X, tip.Y, tip.X + 10, tip.Y - 10, pen.Brush(accent, 4));
        }
        if (state.Focused > 0)
            Shape(2, 2, size.X - 4, size.Y - 4, accent.WithAlpha((byte)(255 * state.Focused)), 4);

        void Shape(float x, float y, float width, float height, SKColor color, float stroke = 0)
        {
            var radius = Math.Min(Radius, Math.Min(width, height) / 2);
            pen.Canvas.DrawRoundRect(x, y, width, height, radius, radius, pen.Brush(color, stroke));
        }
    }

    private static SKColor Mix(SKColor from, SKColor to, float part)
    {
        return new SKColor(Part(from.Red, to.Red), Part(from.Green, to.Green), Part(from.Blue, to.Blue), from.Alpha);

        byte Part(byte a, byte b) => (byte)(a + (b - a) * part);
    }
}
