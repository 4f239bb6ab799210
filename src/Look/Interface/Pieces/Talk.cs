using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Interface;

public sealed partial class Board
{
    /// <summary>What somebody says, with the name on a tag and an arrow while there is more to read.</summary>
    public void Speech(SKRect rect, string name, string text, SKColor accent, float textLeft = 48, bool more = true, SKColor? seam = null)
    {
        canvas.Shadow(rect, 44, 18, 14, 0.4f);
        canvas.Fill(rect, 44, Rim);
        canvas.Blend(new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 8), 44, Palette.Ivory, Palette.Cream);
        canvas.Line(Box(new SKRect(rect.Left + 14, rect.Top + 14, rect.Right - 14, rect.Bottom - 22), 32), seam ?? Palette.Blush, 3, 12, 10);
        var area = new SKRect(rect.Left + textLeft, rect.Top + 64, rect.Right - 96, rect.Bottom - 32);
        WriteLines(text, area, new TypeStyle(Face.Body, 40, Palette.Plum));
        if (name.Length > 0)
        {
            var style = new TypeStyle(Face.Heading, 36, Palette.Ivory, accent.Rich(0.85f), 6);
            var plate = SKRect.Create(rect.Left + textLeft - 16, rect.Top - 36, Measure(name, style) + 64, 72);
            var face = Cushion(plate, 28, accent, lip: 6);
            Write(name, face.MidX, face.MidY, style);
        }
        if (more)
        {
            canvas.Paint(Icons.Get("down"), SKRect.Create(rect.Right - 88, rect.Bottom - 80, 48, 48), Palette.Coral);
        }
    }

    /// <summary>A row of a list: a picture in a well, a heading and a line below. Returns the free area at the right.</summary>
    public SKRect Row(SKRect rect, string icon, SKColor tint, string heading, string? line = null)
    {
        var face = Card(rect);
        var side = face.Height - 24;
        var well = SKRect.Create(face.Left + 12, face.Top + 12, side, side);
        Well(well, tint);
        canvas.Paint(Icons.Get(icon), well.Grown(-side * 0.12f));
        var left = well.Right + 24;
        Write(heading, left, line is null ? face.MidY : face.Top + face.Height * 0.32f, new TypeStyle(Face.Heading, 32, Palette.Plum), SKTextAlign.Left);
        if (line is not null)
        {
            Write(line, left, face.Top + face.Height * 0.68f, new TypeStyle(Face.Body, 26, Palette.Mauve), SKTextAlign.Left);
        }
        return new SKRect(left, face.Top, face.Right - 16, face.Bottom);
    }
}
