using Marivel.Look;
using Marivel.Look.Drawing;

namespace Marivel.Studio.Sheets;

/// <summary>A close look at a few pieces from all four sides.</summary>
public static class TrialSheet
{
    private const int Gap = 20;

    public static void Paint(IReadOnlyList<Model> pieces)
    {
        var views = Enum.GetValues<View>();
        var pictures = pieces.AsParallel()
            .AsOrdered()
            .SelectMany(piece => views.Select(view => (Shadow: Furniture.Shade(piece, view), Picture: Furniture.Paint(piece, view))))
            .ToList();
        var (width, height) = (pictures.Max(p => p.Picture.Body.Width) + Gap, pictures.Max(p => p.Picture.Body.Height) + Gap);
        using var sheet = new Sheet("try", (int)(width * views.Length), (int)(height * pieces.Count));
        for (var i = 0; i < pictures.Count; i++)
        {
            var frame = SKRect.Create(i % views.Length * width + Gap / 2f, i / views.Length * height + Gap / 2f, width - Gap, height - Gap);
            pictures[i].Picture.DrawInto(sheet.Canvas, frame, pictures[i].Shadow, 1);
        }
    }
}
