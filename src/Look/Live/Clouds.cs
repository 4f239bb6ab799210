using Marivel.Host;

namespace Marivel.Look;

/// <summary>Clouds that drift across the sky, one small step after the other so that little has to be drawn in a frame.</summary>
internal sealed class Clouds : SceneObject
{
    private const float Left = -40, Right = 40, UnitsPerSecond = 0.05f, Step = 0.02f;
    private const int OnClearDays = 5;

    private static readonly (float X, float Y, float Size)[] places =
    [
        (-7.1f, 8f, 2.6f), (-4f, 9.2f, 1.7f), (4.6f, 9f, 2.3f), (7.8f, 7.6f, 2.9f), (-8.9f, 6.6f, 1.5f), (-13.5f, 8.6f, 2.4f), (12.4f, 8.8f, 2f), (0.6f, 10.6f, 2.1f),
        (16f, 7.4f, 2.6f), (-17f, 7.2f, 2.8f),
    ];

    private static readonly SKColor dark = new(0xC0, 0xB6, 0xC6);

    private readonly Sprite[] clouds;

    public Clouds(int order)
        : base("Clouds")
    {
        var picture = Pictures.Painted("cloud", static _ => new Picture("cloud", new SKSizeI(340, 240), Paint, new SKPoint(170, 120), 300));
        clouds = [.. places.Select(place => new Sprite(picture, "Cloud") { Order = order, Position = new(place.X, place.Y), Scale = new(place.Size), Touchable = false })];
        foreach (var cloud in clouds)
            Add(cloud);
        Add(new Drift(clouds));
    }

    /// <param name="cover">How covered the sky is, 0 to 1.</param>
    /// <param name="night">How dark it is, 0 to 1. Nothing then shines on them from below.</param>
    public void Show(float cover, float night)
    {
        // On clear days half of them stay, so that the sky is never empty.
        var shown = OnClearDays + (int)(cover * (clouds.Length - OnClearDays));
        for (var i = 0; i < clouds.Length; i++)
        {
            clouds[i].Active = i < shown || i % 2 != 0;
            clouds[i].Color = SKColors.White.Mix(dark, night);
        }
    }

    private static SKImage Paint(float scale) => Paper.Draw((int)MathF.Ceiling(340 * scale), (int)MathF.Ceiling(240 * scale), canvas =>
    {
        canvas.Scale(scale);
        canvas.Fill(Shapes.Cloud(170, 120, 300), SKColors.White, new(0xE6, 0xF2, 0xFB));
    });

    private sealed class Drift(Sprite[] clouds) : Component
    {
        protected override void OnFrame()
        {
            for (var i = 0; i < clouds.Length; i++)
            {
                // Each takes its step while the others wait.
                var steps = Math.Floor(Time.Game * UnitsPerSecond / Step + (double)i / clouds.Length);
                var x = Left + (places[i].X - Left + (float)(steps * Step % (Right - Left))) % (Right - Left);
                if (clouds[i].Position.X != x)
                    clouds[i].Position = new(x, places[i].Y);
            }
        }
    }
}
