using Marivel.Look.Drawing;

namespace Marivel.Look.Scenery;

/// <summary>Hills and lawn behind the house, without the sky.</summary>
public static class Land
{
    public const int Width = 1920;

    private const int Height = 1480, Horizon = 520, Clear = 300;

    /// <summary>Those of the far cottages, on the picture.</summary>
    public static IEnumerable<SKRect> Windows => Sky.WindowsOfCottages(Horizon);

    /// <summary>Its anchor is the front corner of the house. It goes on to both sides with its mirror image.</summary>
    public static Painting Paint(SeasonLook season)
    {
        var picture = Paper.Draw(Width, Height - Clear, canvas =>
        {
            canvas.Translate(0, -Clear);
            Sky.DrawLand(canvas, season, Width, Horizon);
            Garden.DrawLawn(canvas, season, Width, Height, Horizon);
        });
        return new(picture, new(House.Floor.Corner.X, House.Floor.Corner.Y - Clear), picture.Info.Rect);
    }
}
