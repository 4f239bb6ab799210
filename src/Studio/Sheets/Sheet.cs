namespace Marivel.Studio.Sheets;

/// <summary>One labelled picture being painted; it is saved on disposal.</summary>
public sealed class Sheet : IDisposable
{
    private readonly SKSurface surface;
    private readonly string name;

    public Sheet(string name, int width, int height, SKColor? ground = null)
    {
        this.name = name;
        surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(ground ?? Palette.Cream);
    }

    public SKCanvas Canvas => surface.Canvas;

    /// <summary>One line that stands on y.</summary>
    public void Label(string text, float x, float y, float size = 24, SKTextAlign align = SKTextAlign.Center, Face face = Face.Heading) =>
        Data.Lettering.Write(Canvas, text, x, y - size * 0.35f, new(face, size, Palette.Plum), align);

    public static float Measure(string text, float size) => Data.Lettering.Measure(text, TypeStyle.Heading(size));

    /// <summary>Running text broken into lines.</summary>
    public void Text(string text, float x, float y, float width, float size) =>
        Data.Lettering.WriteLines(Canvas, text, SKRect.Create(x, y - size, width, 0), TypeStyle.Body(size));

    /// <summary>A soft rounded card; what is drawn until disposal is clipped to it.</summary>
    public Scope Card(float x, float y, float width, float height, string top = "#FFFDF9", string bottom = "#FFEBDD")
    {
        var card = Shapes.Box(x, y, width, height, 26);
        Canvas.Soft(card.Move(0, 6), Palette.Plum.WithAlpha(45), 7);
        Canvas.Fill(card, SKColor.Parse(top), SKColor.Parse(bottom));
        return Canvas.Inside(card);
    }

    public void Dispose()
    {
        using var image = surface.Snapshot();
        Output.Save(name, image);
        surface.Dispose();
    }
}
