namespace Marivel.Look.Art;

/// <summary>Small and without what lies within shapes: painted on only to learn how much room something takes.</summary>
internal sealed class Silhouette : SKCanvas
{
    private const float Small = 0.25f;

    private Silhouette(SKBitmap sheet)
        : base(sheet)
    {
    }

    /// <summary>What is covered around the origin; null if nothing is.</summary>
    /// <param name="paint">Paints it.</param>
    /// <param name="reach">How far it may reach to each side.</param>
    public static SKRectI? Room(Action<SKCanvas> paint, int reach)
    {
        var size = (int)(2 * reach * Small);
        using var sheet = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        sheet.Erase(SKColors.Empty);
        using (var canvas = new Silhouette(sheet))
        {
            canvas.Scale(Small);
            canvas.Translate(reach, reach);
            paint(canvas);
        }
        using var pixels = sheet.PeekPixels();
        if (Paper.Used(pixels) is not { } used)
            return null;
        return new SKRectI(Whole(used.Left - 1), Whole(used.Top - 1), Whole(used.Right + 1), Whole(used.Bottom + 1));

        int Whole(int seen) => (int)(seen / Small) - reach;
    }
}
