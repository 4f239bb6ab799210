using System.Collections.Concurrent;

namespace Marivel.Host;

/// <summary>A skin that is costly to paint: painted once for each size and state, then shown from its picture.</summary>
public abstract class PaintedSkin : Skin
{
    private readonly ConcurrentDictionary<Key, Picture> pictures = [];

    /// <summary>Room that shadows and the like take around the piece.</summary>
    public float Around { get; init; } = 16;

    /// <summary>How much of its left and right end must not be stretched. Between them it is alike all along, so that one picture serves all widths.</summary>
    public float? Ends { get; init; }

    public sealed override void Paint(Pen pen, Vector2 size, in PieceState state)
    {
        if (size.X <= 0 || size.Y <= 0)
            return;
        // On its way from one state to another, the one it leaves is seen below the one it enters.
        var from = Rounded(state, 0);
        var to = Rounded(state, 1);
        Show(pen, size, from, 1);
        if (from != to)
            Show(pen, size, to, Progress(state));
    }

    /// <summary>Paints from (0, 0) to the size; each part of the state is either 0 or 1.</summary>
    protected abstract void Paint(SKCanvas canvas, Vector2 size, in PieceState state);

    private static PieceState Rounded(in PieceState state, int partly)
    {
        return new(Part(state.Hover), Part(state.Pressed), Part(state.Disabled), Part(state.Selected), Part(state.Focused), state.IsMirrored);

        float Part(float part) => part is 0 or 1 ? part : partly;
    }

    private static float Progress(in PieceState state)
    {
        return Math.Max(Part(state.Hover), Math.Max(Part(state.Pressed), Math.Max(Part(state.Disabled), Math.Max(Part(state.Selected), Part(state.Focused)))));

        static float Part(float part) => part < 1 ? part : 0;
    }

    private void Show(Pen pen, Vector2 size, in PieceState state, float opacity)
    {
        // In small windows, too, something is left between the ends.
        var width = Ends * 2 + Math.Max(2, 3 / Screen.PixelsPerUnit) is { } least && least < size.X ? least : size.X;
        var key = new Key(MathF.Ceiling(width), MathF.Ceiling(size.Y), state, Screen.PixelsPerUnit);
        var picture = pictures.GetOrAdd(key, static (key, skin) => skin.Picture(key), this);
        var tint = SKColors.White.WithAlpha((byte)(255 * opacity));
        var area = new SKRect(-Around, -Around, size.X + Around, size.Y + Around);
        if (width == size.X)
        {
            pen.Draw(picture, area, tint);
            return;
        }
        var end = Ends!.Value + Around;
        var (cut, high) = (MathF.Round(end * key.Scale), picture.Size.Height);
        pen.Draw(picture, area with { Right = area.Left + end }, tint, SKRect.Create(cut, high));
        pen.Draw(picture, area with { Left = area.Left + end, Right = area.Right - end }, tint, new SKRect(cut, 0, picture.Size.Width - cut, high));
        pen.Draw(picture, area with { Left = area.Right - end }, tint, new SKRect(picture.Size.Width - cut, 0, picture.Size.Width, high));
    }

    private Picture Picture(Key key)
    {
        var pixels = new SKSizeI((int)MathF.Ceiling((key.Width + 2 * Around) * key.Scale), (int)MathF.Ceiling((key.Height + 2 * Around) * key.Scale));
        return new Picture(GetType().Name, pixels, Load) { Key = (this, key), IsNeededAtOnce = true };

        SKImage Load()
        {
            using var surface = SKSurface.Create(new SKImageInfo(pixels.Width, pixels.Height));
            surface.Canvas.Scale(pixels.Width / (key.Width + 2 * Around), pixels.Height / (key.Height + 2 * Around));
            surface.Canvas.Translate(Around, Around);
            Paint(surface.Canvas, new Vector2(key.Width, key.Height), key.State);
            return surface.Snapshot();
        }
    }

    private readonly record struct Key(float Width, float Height, PieceState State, float Scale);
}
