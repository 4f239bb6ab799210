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
        using var sheet = new SKBitmap(new SKImageInfo(size, size, SKColorType.Alpha8, SKAlphaType.Premul), size);
        sheet.Erase(SKColors.Empty);
        using (var canvas = new Silhouette(sheet))
        {
            canvas.Scale(Small);
            canvas.Translate(reach, reach);
            paint(canvas);
        }
        var (left, top, right, bottom) = (size, size, -1, -1);
        for (var y = 0; y < size; y++)
        {
            var row = sheet.GetPixelSpan().Slice(y * size, size);
            if (row.IndexOfAnyExcept((byte)0) is not (>= 0 and var first))
                continue;
            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept((byte)0)));
            (top, bottom) = (Math.Min(top, y), y);
        }
        return right < 0 ? null : new SKRectI(Whole(left - 1), Whole(top - 1), Whole(right + 2), Whole(bottom + 2));

        int Whole(int seen) => (int)(seen / Small) - reach;
    }
}
