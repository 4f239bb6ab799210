using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>Darkens its whole screen except for some places, each with a ring around it. Only there touches go through.</summary>
public sealed class Spotlight : Control, IPressHandler
{
    private const float Round = 44, Near = 4, Far = 18, Swelling = 22, SwellSeconds = 0.6f, FlashSeconds = 0.35f;

    private static readonly SKColor dark = Palette.Plum.Rich(0.3f).Fade(0.66f);
    private SKPath? shade;

    public Spotlight()
        : base("Spotlight") => Place = Place.Fill;

    /// <summary>On the screen.</summary>
    public IReadOnlyList<SKRect> Openings
    {
        get;
        set
        {
            if (field.SequenceEqual(value))
                return;
            field = value;
            shade = null;
        }
    } = [];

    /// <summary>False leaves everything bright and within reach, with nothing but the rings.</summary>
    public bool IsDark { get; set; } = true;

    /// <summary>Raised by presses that don't go through.</summary>
    public Signal Missed { get; } = new();

    private float Swell { get; set; }

    private float Light { get; set; }

    /// <summary>The rings grow once, for those who hesitate.</summary>
    public void SwellOnce() => this.Count(0, 1, SwellSeconds, part => Swell = MathF.Sin(part * MathF.PI)).Ease(Ease.Linear);

    void IPressHandler.OnPress(PointerEvent touch)
    {
        this.Count(1, 0, FlashSeconds, part => Light = part).Ease(Ease.Linear);
        Missed.Raise();
    }

    void IPressHandler.OnRelease(PointerEvent touch)
    {
    }

    protected override bool Covers(Vector2 point) => IsDark && IsInside(point) && !Openings.Any(opening => opening.Contains(point.X, point.Y));

    protected override void Arrange()
    {
        base.Arrange();
        shade = null;
    }

    protected override void Draw(Pen pen)
    {
        if (IsDark)
            pen.Canvas.DrawPath(shade ??= Shade(), pen.Brush(dark));
        foreach (var opening in Openings)
        {
            Ring(opening, Near + Swelling * Swell, 8 + 6 * Light, Palette.Sunny.Mix(Palette.Ivory, Light));
            Ring(opening, Far + 1.6f * Swelling * Swell, 4 + 6 * Light, Palette.Sunny.Mix(Palette.Ivory, Light).Fade(0.5f + 0.5f * Light));
        }

        void Ring(SKRect around, float distance, float width, SKColor colour) =>
            pen.Canvas.DrawRoundRect(SKRect.Inflate(around, distance, distance), RoundOf(around) + distance, RoundOf(around) + distance, pen.Brush(colour, width));
    }

    private static float RoundOf(SKRect opening) => Math.Min(Round, Math.Min(opening.Width, opening.Height) / 2);

    private SKPath Shade()
    {
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        path.AddRect(SKRect.Create(Size.X, Size.Y));
        foreach (var opening in Openings)
            path.AddRoundRect(new SKRoundRect(opening, RoundOf(opening)));
        return path.Detach();
    }
}
