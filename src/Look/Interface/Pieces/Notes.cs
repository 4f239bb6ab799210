using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Interface;

public sealed partial class Board
{
    /// <summary>A short message that comes and goes by itself.</summary>
    public void Toast(float x, float y, string icon, string text)
    {
        var style = new TypeStyle(Face.Heading, 32, Palette.Cream);
        var width = Measure(text, style) + 152;
        var plate = SKRect.Create(x - width / 2, y - 44, width, 88);
        ToastPlate(plate);
        canvas.Fill(Disc(plate.Left + 48, y, 34), Palette.Ivory);
        canvas.Paint(Icons.Get(icon), SKRect.Create(plate.Left + 22, y - 26, 52, 52));
        Write(text, plate.Left + 104, y, style, SKTextAlign.Left);
    }

    public void ToastPlate(SKRect plate)
    {
        canvas.Shadow(plate, 44, 14, 10, 0.4f);
        canvas.Blend(plate, 44, Palette.Plum.Pale(0.08f), Palette.Plum);
    }

    /// <summary>A plain message in the manner of the system, for things outside the game.</summary>
    public void Notice(SKRect rect, string title, string text, string no, string yes)
    {
        const float foot = 96;
        canvas.Shadow(rect, 32, 30, 18, 0.4f);
        canvas.Fill(rect, 32, Palette.Ivory);
        Write(title, rect.MidX, rect.Top + 64, TypeStyle.Heading(40), room: rect.Width - 64);
        WriteLines(text, new SKRect(rect.Left + 48, rect.Top + 104, rect.Right - 48, rect.Bottom - foot - 16), TypeStyle.Note(30), SKTextAlign.Center, centred: true);
        var line = Groove.Pale(0.3f);
        canvas.Fill(SKRect.Create(rect.Left, rect.Bottom - foot, rect.Width, 3), 0, line);
        canvas.Fill(SKRect.Create(rect.MidX - 1.5f, rect.Bottom - foot, 3, foot), 0, line);
        foreach (var (answer, left, colour) in new[] { (no, rect.Left, Palette.Mauve), (yes, rect.MidX, Palette.Coral.Rich(0.35f)) })
        {
            var area = SKRect.Create(left, rect.Bottom - foot, rect.Width / 2, foot);
            Write(answer, area.MidX, area.MidY, new TypeStyle(Face.Heading, 36, colour), room: area.Width - 32);
            Touch(answer, area);
        }
    }
}
