namespace Marivel.Host;

/// <summary>A rounded shape of one colour, for tests and tools and until the game brings its own.</summary>
public sealed class PlainSkin(SKColor color) : Skin
{
    public float Radius { get; init; } = 16;

    public override void Paint(Pen pen, Vector2 size, in PieceState state)
    {
        var shown = Mix(color, SKColors.White, state.Hover * 0.25f);
        shown = Mix(shown, SKColors.Black, state.Pressed * 0.15f);
        shown = Mix(shown, new SKColor(0x2F, 0xBD, 0xB0), state.Selected);
        shown = Mix(shown, SKColors.LightGray, state.Disabled);
        var radius = Math.Min(Radius, Math.Min(size.X, size.Y) / 2);
        using var paint = new SKPaint { Color = shown.WithAlpha((byte)(shown.Alpha * pen.Opacity)), IsAntialias = true };
        pen.Canvas.DrawRoundRect(0, 0, size.X, size.Y, radius, radius, paint);
        if (state.Focused == 0)
            return;
        paint.Color = new SKColor(0x2F, 0xBD, 0xB0).WithAlpha((byte)(255 * state.Focused * pen.Opacity));
        paint.IsStroke = true;
        paint.StrokeWidth = 4;
        pen.Canvas.DrawRoundRect(2, 2, size.X - 4, size.Y - 4, radius - 2, radius - 2, paint);
    }

    private static SKColor Mix(SKColor from, SKColor to, float part)
    {
        return new SKColor(Part(from.Red, to.Red), Part(from.Green, to.Green), Part(from.Blue, to.Blue), from.Alpha);

        byte Part(byte a, byte b) => (byte)(a + (b - a) * part);
    }
}
