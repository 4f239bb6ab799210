namespace Marivel.Look.Drawing;

/// <summary>A finished picture; Anchor is the pixel of the footprint's front corner, Body leaves out the glow of lamps.</summary>
public sealed record Painting(SKImage Image, SKPoint Anchor, SKRect Body)
{
    private const int Fine = 2;
    private const int FineForLeaves = 4;

    public static Painting Of(Model piece, View view, Portion portion = Portion.Whole, IReadOnlySet<Part>? only = null)
    {
        var sprite = Bake(Painter.Bounds(piece, view), canvas => Painter.Draw(canvas, piece, view, portion, only), piece.Parts.Any(part => part.Sheet) ? FineForLeaves : Fine);
        var body = SKMatrix.CreateScale(Iso.PixelsPerUnit, Iso.PixelsPerUnit).MapRect(Painter.Bounds(piece, view, withGlow: false));
        body.Offset(sprite.Anchor);
        return sprite with { Body = body };
    }

    /// <summary>The same picture, to lie so many pixels away from its place.</summary>
    public Painting Moved(SKPoint by) => this with { Anchor = Anchor - by };

    /// <summary>Only what lies below a line on the screen, which is given in units from the anchor.</summary>
    public Painting Below(SKPoint left, SKPoint right)
    {
        var (from, to) = (Anchor + Scaled(left), Anchor + Scaled(right));
        var slope = (to.Y - from.Y) / (to.X - from.X);
        var height = Image.Height;
        using var below = Shapes.Build(
            path => path.AddPoly([new(0, from.Y - slope * from.X), new(Image.Width, from.Y + slope * (Image.Width - from.X)), new(Image.Width, height * 2), new(0, height * 2)]));
        return this with
        {
            Image = Paper.Draw(Image.Width, height, canvas =>
            {
                canvas.ClipPath(below, antialias: true);
                canvas.DrawImage(Image, 0, 0, SKSamplingOptions.Default);
            }),
        };

        static SKPoint Scaled(SKPoint units) => new(units.X * Iso.PixelsPerUnit, units.Y * Iso.PixelsPerUnit);
    }

    /// <summary>Draws the picture with its shadow as large as fits into a frame, but not above the given scale.</summary>
    public void DrawInto(SKCanvas canvas, SKRect frame, Painting shadow, float largest)
    {
        var scale = Math.Min(largest, Math.Min(frame.Width / Body.Width, frame.Height / Body.Height));
        var anchor = new SKPoint(frame.MidX + (Anchor.X - Body.MidX) * scale, frame.MidY + (Anchor.Y - Body.MidY) * scale);
        shadow.DrawAt(canvas, anchor, scale * Iso.PixelsPerUnit);
        DrawAt(canvas, anchor, scale * Iso.PixelsPerUnit);
    }

    public void DrawAt(SKCanvas canvas, SKPoint anchor, float pixelsPerUnit)
    {
        var scale = pixelsPerUnit / Iso.PixelsPerUnit;
        canvas.Save();
        canvas.Translate(anchor);
        canvas.Scale(scale);
        canvas.DrawImage(Image, -Anchor.X, -Anchor.Y, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.Restore();
    }

    public static Painting Bake(SKRect units, Action<SKCanvas> draw, int fine = 1)
    {
        var left = (int)MathF.Floor(units.Left * Iso.PixelsPerUnit);
        var top = (int)MathF.Floor(units.Top * Iso.PixelsPerUnit);
        var width = (int)MathF.Ceiling(units.Right * Iso.PixelsPerUnit) - left;
        var height = (int)MathF.Ceiling(units.Bottom * Iso.PixelsPerUnit) - top;
        using var large = SKSurface.Create(new SKImageInfo(width * fine, height * fine));
        large.Canvas.Scale(fine);
        large.Canvas.Translate(-left, -top);
        large.Canvas.Scale(Iso.PixelsPerUnit);
        draw(large.Canvas);
        using var image = large.Snapshot();
        using var small = SKSurface.Create(new SKImageInfo(width, height));
        small.Canvas.DrawImage(image, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return new(small.Snapshot(), new(-left, -top), SKRect.Create(width, height));
    }
}
