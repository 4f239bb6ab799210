namespace Marivel.Host;

/// <summary>What visuals draw with: the canvas, already in the object's own space, and what their parents add.</summary>
public sealed class Pen
{
    private const float MostBlownUp = 2;
    internal static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    // Not smoothed at its edges, or pictures that are drawn in parts would show a seam.
    private readonly SKPaint paint = new();
    private readonly SKPaint brush = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
    private readonly SKPaint wallpaper = new();
    private readonly Atlas atlas;
    private SKColorFilter? filterNow;

    internal Pen(Atlas atlas) => this.atlas = atlas;

    public Sheet Canvas { get; internal set; } = null!;

    /// <summary>The opacity of all groups around, 0 to 1.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>The light of all groups around, which falls on whatever is drawn.</summary>
    public SKColor Light { get; set; } = SKColors.White;

    /// <summary>Whether pictures are good enough as they were shown last, at whatever scale.</summary>
    internal bool IsRough { get; set; }

    /// <summary>How many pictures were drawn so far.</summary>
    internal int Drawn { get; private set; }

    /// <summary>How many of them are still being painted as sharp as they should be.</summary>
    internal int Blurred { get; private set; }

    /// <summary>How many left their place empty, as they are still being loaded.</summary>
    internal int Missing { get; private set; }

    /// <summary>Set by what looks different in each frame without being told so.</summary>
    public bool ShowsMotion { get; set; }

    /// <summary>For shapes and letters of one colour, the opacity and light around being in it already. Good until the next call.</summary>
    /// <param name="stroke">The width of an outline, or 0 to fill.</param>
    public SKPaint Brush(SKColor colour, float stroke = 0)
    {
        brush.Color = Tints.Lit(colour, Light).WithAlpha((byte)(colour.Alpha * Opacity + 0.5f));
        brush.IsStroke = stroke > 0;
        brush.StrokeWidth = stroke;
        return brush;
    }

    /// <summary>Draws a picture, or a part of it, into a rectangle. One that is still being loaded leaves its place empty.</summary>
    public void Draw(Picture picture, SKRect into, SKColor? tint = null, SKRect? part = null, SKColorFilter? filter = null, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        var version = Sharp(picture, into.Width / (part?.Width ?? picture.Size.Width));
        var found = atlas.Find(version);
        Drawn++;
        if (picture.IsBlurred || found is not { Scale: 1 })
            Blurred++;
        if (found is not { } shot)
        {
            Missing++;
            return;
        }
        var colour = Tints.Lit(tint ?? SKColors.White, Light);
        colour = colour.WithAlpha((byte)(colour.Alpha * Opacity + 0.5f));
        var scale = version.Scale * shot.Scale;
        var piece = part ?? SKRect.Create(picture.Size.Width, picture.Size.Height);
        var from = SKRect.Create(shot.Area.Left + piece.Left * scale, shot.Area.Top + piece.Top * scale, piece.Width * scale, piece.Height * scale);
        if (shot.Page is not null && part is null && filter is null && !IsBlownUp(from, into))
        {
            Canvas.DrawQuad(shot, from, shot.IsExact ? Canvas.OnPixels(into) : into, colour, blend);
            return;
        }
        paint.Color = SKColors.White.WithAlpha(colour.Alpha);
        filter ??= Tints.Of(colour);
        if (filter != filterNow)
            paint.ColorFilter = filterNow = filter;
        // Parts that lie side by side would let the ground through where two smoothed edges meet.
        paint.IsAntialias = part is null;
        paint.BlendMode = blend;
        Canvas.Draw(shot, from, into, paint);
    }

    /// <summary>Whether a picture can be drawn; if not, it is being loaded from now on.</summary>
    public bool IsReady(Picture picture) => atlas.Find(Sharp(picture, 1)) is not null;

    /// <summary>Whether nothing can be seen through a picture as it was drawn last.</summary>
    internal bool IsSolid(Picture picture) => atlas.Find(picture.LastShown ?? picture) is { Alpha.IsSolid: true };

    /// <summary>Whether a picture can be drawn as sharp as it should be; if not, it is being painted from now on.</summary>
    internal bool IsSharp(Picture picture) => atlas.Find(Sharp(picture, 1)) is { Scale: 1 } && !picture.IsBlurred;

    /// <summary>Fills a rectangle with copies of a picture, one copy being <paramref name="tile"/>.</summary>
    public void Tile(Picture picture, SKRect into, SKRect tile, SKColor? tint = null)
    {
        if (atlas.Find(Sharp(picture, tile.Width / picture.Size.Width)) is not { } shot)
            return;
        var colour = tint ?? SKColors.White;
        var (pattern, size) = shot.Pattern(atlas, new SKSize(tile.Width * Screen.PixelsPerUnit, tile.Height * Screen.PixelsPerUnit));
        var (x, y) = (tile.Width / size.Width, tile.Height / size.Height);
        wallpaper.Shader = pattern;
        wallpaper.Color = SKColors.White.WithAlpha((byte)(colour.Alpha * Opacity + 0.5f));
        wallpaper.ColorFilter = Tints.Of(colour);
        Canvas.Save();
        Canvas.Translate(tile.Left, tile.Top);
        Canvas.Scale(x, y);
        Canvas.DrawRect((into.Left - tile.Left) / x, (into.Top - tile.Top) / y, into.Width / x, into.Height / y, wallpaper);
        Canvas.Restore();
        // Held on to, it would stay on the GPU when its picture leaves.
        wallpaper.Shader = null;
    }

    /// <summary>Tells that nothing can be seen through a large part of what was just drawn. Then nothing that changes behind it is painted.</summary>
    public void Hide(SKRect area)
    {
        if (Opacity >= 1)
            Canvas.Hide(area);
    }

    /// <summary>Whether its pixels are seen so large that the smoothed edge of a quad would look blurred.</summary>
    private bool IsBlownUp(SKRect from, SKRect into)
    {
        var place = Canvas.Place;
        var (x, y) = (into.Width / from.Width, into.Height / from.Height);
        return Math.Max(x * x * (place.M11 * place.M11 + place.M12 * place.M12), y * y * (place.M21 * place.M21 + place.M22 * place.M22)) > MostBlownUp * MostBlownUp;
    }

    private Picture Sharp(Picture picture, float scale)
    {
        if (!picture.IsPainted)
            return picture;
        if (IsRough && picture.LastShown is { } any)
            return any;
        var place = Canvas.Place;
        return picture.Version(scale * MathF.Sqrt(place.M11 * place.M11 + place.M12 * place.M12), atlas);
    }
}
