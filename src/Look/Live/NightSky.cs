using Marivel.Host;

namespace Marivel.Look;

/// <summary>The moon and the brightest stars, some of which twinkle.</summary>
internal sealed class NightSky : Group
{
    private const int MoonSize = 420;
    private const float MoonRadius = 62;

    private static readonly SKColor moonlight = new(0xFF, 0xF3, 0xCE), craters = new(0xEF, 0xD9, 0xA4);

    private static readonly (float X, float Y, float Size)[] stars =
    [
        (-3.5f, 9.5f, 0.2f), (-0.9f, 9.6f, 0.17f), (3.3f, 8.1f, 0.2f), (8.4f, 7.7f, 0.22f), (9.4f, 8.1f, 0.17f), (-9.4f, 8f, 0.2f), (-3.8f, 7.8f, 0.14f), (-12f, 9.4f, 0.22f),
        (-6f, 10.6f, 0.2f), (5.6f, 10.4f, 0.2f), (1.8f, 11.2f, 0.16f), (12.6f, 9.6f, 0.2f), (-15f, 8f, 0.18f),
    ];

    private readonly Sprite moon = new(Pictures.Painted("moon", static _ => new Picture("moon", new SKSizeI(MoonSize, MoonSize), PaintMoon, new SKPoint(MoonSize / 2, MoonSize / 2), 100)), "Moon")
    {
        Position = new(MoonX, 8.8f),
        Touchable = false,
    };

    private readonly Sprite[] sparkles;

    public NightSky()
        : base("NightSky")
    {
        Shines = true;
        var sparkle = Pictures.Icon("sparkle", moonlight);
        sparkles = [.. stars.Select(star => new Sprite(sparkle, "Star") { Position = new(star.X - star.Size / 2, star.Y + star.Size / 2), Scale = new(star.Size), Touchable = false })];
        foreach (var star in sparkles)
            Add(star.With(new Stirring(9, 1.4f, part => star.Opacity = Clearness * (1 - 0.8f * MathF.Sin(part * MathF.PI)))));
        Moon.Add(moon);
    }

    /// <summary>A part of its own, as no cloud passes before it: in the dark one would only see that a piece is missing.</summary>
    public Group Moon { get; } = new("Moonlight") { Shines = true };

    public float MoonHeight { set => moon.Position = new(MoonX, value); }

    /// <summary>Where the bars leave room for it.</summary>
    private static float MoonX => Screen.RightToLeft ? 2.3f : -2.3f;

    /// <summary>How much of them is seen, 0 to 1.</summary>
    public float Clearness
    {
        get;
        set
        {
            field = moon.Opacity = value;
            foreach (var star in sparkles)
                star.Opacity = value;
            Active = Moon.Active = value > 0;
        }
    }

    private static SKImage PaintMoon(float scale) => Paper.Draw((int)MathF.Ceiling(MoonSize * scale), (int)MathF.Ceiling(MoonSize * scale), canvas =>
    {
        canvas.Scale(scale);
        using var middle = canvas.At(MoonSize / 2, MoonSize / 2);
        canvas.Glow(0, 0, MoonSize / 2, moonlight.Fade(0.32f));
        using var disc = Shapes.Disc(0, 0, MoonRadius);
        canvas.Fill(disc, moonlight.Pale(0.4f), moonlight);
        using var inside = canvas.Inside(disc);
        foreach (var (x, y, radius) in new[] { (-24f, -22f, 15f), (22f, -34f, 8f), (28f, 4f, 17f), (-8f, 20f, 9f), (-40f, 14f, 7f), (10f, 44f, 12f), (-2f, -46f, 6f) })
            canvas.Fill(Shapes.Disc(x, y, radius), craters.Fade(0.75f));
    });
}
