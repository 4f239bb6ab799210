using System.Collections.Concurrent;

namespace Marivel.Host;

/// <summary>A skin that is costly to paint: painted once for each size and state, then shown from its picture.</summary>
public abstract class PaintedSkin : Skin
{
    private const int Kept = 64;
    private readonly ConcurrentDictionary<Key, SKImage> pictures = [];

    /// <summary>Room that shadows and the like take around the piece.</summary>
    public Edges Around { get; init; } = 16;

    public sealed override void Paint(Pen pen, Vector2 size, in PieceState state)
    {
        if (size.X <= 0 || size.Y <= 0)
            return;
        // On its way from one state to another, the one it leaves is seen below the one it enters.
        var from = Rounded(state, 0);
        var to = Rounded(state, 1);
        Show(pen, size, from, pen.Opacity);
        if (from == to)
            return;
        var part = Math.Max(Math.Max(Between(state.Hover), Between(state.Pressed)), Math.Max(Between(state.Disabled), Math.Max(Between(state.Selected), Between(state.Focused))));
        Show(pen, size, to, pen.Opacity * part);
    }

    /// <summary>Paints from (0, 0) to the size; each part of the state is either 0 or 1.</summary>
    protected abstract void Paint(SKCanvas canvas, Vector2 size, in PieceState state);

    private static float Between(float part) => part < 1 ? part : 0;

    private static PieceState Rounded(in PieceState state, int partly)
    {
        return new(Part(state.Hover), Part(state.Pressed), Part(state.Disabled), Part(state.Selected), Part(state.Focused));

        float Part(float part) => part is 0 or 1 ? part : partly;
    }

    private void Show(Pen pen, Vector2 size, in PieceState state, float opacity)
    {
        var key = new Key(MathF.Ceiling(size.X), MathF.Ceiling(size.Y), state, pen.PixelsPerUnit);
        if (!pictures.TryGetValue(key, out var picture))
        {
            if (pictures.Count >= Kept)
                pictures.Clear();
            picture = pictures[key] = Picture(key);
        }
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * opacity)) };
        var place = SKRect.Create(-Around.Left, -Around.Top, picture.Width / key.Scale, picture.Height / key.Scale);
        pen.Canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    private SKImage Picture(Key key)
    {
        var pixels = new Vector2(key.Width + Around.Width, key.Height + Around.Height) * key.Scale;
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(pixels.X), (int)MathF.Ceiling(pixels.Y)));
        surface.Canvas.Scale(key.Scale);
        surface.Canvas.Translate(Around.Left, Around.Top);
        Paint(surface.Canvas, new Vector2(key.Width, key.Height), key.State);
        return surface.Snapshot();
    }

    private readonly record struct Key(float Width, float Height, PieceState State, float Scale);
}
