namespace Marivel.Look.Interface;

public sealed partial class Board
{
    /// <summary>A plain floating plate.</summary>
    public void Pill(SKRect rect)
    {
        var round = Math.Min(rect.Width, rect.Height) / 2;
        canvas.Shadow(rect, round, 8, 6, 0.3f);
        canvas.Fill(rect, round, Rim);
        canvas.Blend(new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 5), round, Palette.Ivory, Palette.Cream);
    }

    /// <summary>The experience star with the level, and the way to the next one.</summary>
    public void Level(SKRect rect, int level, float progress, string text)
    {
        Pill(rect);
        var side = rect.Height + 40;
        var star = SKRect.Create(rect.Left - 4, rect.MidY - side / 2 - 4, side, side);
        canvas.Paint(Icons.Get("star"), star, shadow: true);
        Write(level.ToString(), star.MidX, star.MidY + 6, new TypeStyle(Face.Title, 44, Palette.Ivory, Palette.Azure.Rich(0.9f), 8));
        Progress(new SKRect(star.Right + 4, rect.MidY - 20, rect.Right - 24, rect.MidY + 16), progress, Palette.Azure, text);
        Touch("level", rect);
    }

    /// <summary>Somebody's face in a round frame.</summary>
    public void Avatar(SKRect rect, string person, SKColor tint, bool chosen)
    {
        var round = rect.Width / 2;
        canvas.Shadow(rect, round, 7, 5, 0.3f);
        canvas.Fill(rect, round, chosen ? Palette.Teal : Rim);
        canvas.Fill(rect.Grown(-5), round - 5, Palette.Ivory);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(rect.Grown(-9), round - 9), antialias: true);
        canvas.Blend(rect, 0, tint.Pale(0.7f), tint.Pale(0.25f));
        Show(person + "-bust", new SKRect(rect.Left - rect.Width * 0.1f, rect.Top + rect.Height * 0.1f, rect.Right + rect.Width * 0.1f, rect.Bottom + rect.Height * 0.22f));
        canvas.Restore();
        Touch(person, rect);
    }
}
