using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>What an audience throws to those who played well.</summary>
public static class ThrownFlowers
{
    private const int BeforePeople = 999;

    private static readonly SKColor[] colours = [Palette.Sunny, Palette.Leaf.Pale(0.2f), Palette.Pink, Palette.Teal.Pale(0.2f), Palette.Sky];

    /// <summary>Flowers fly in from below and stay where they land.</summary>
    public static void ThrowFlowers(this SceneObject stage, int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Multiples of these never come close to each other.
            var (across, deep) = (i * 0.618034f % 1 - 0.5f, i * 0.754878f % 1);
            var colour = colours[i % colours.Length];
            var flower = TheatreStage.Painted($"theatre-flower-{i % colours.Length}", 96, 130, canvas => Theatre.DrawFlower(canvas, colour), new(48, 60));
            var (from, to) = (new Vector2(across * 6, -2), new Vector2(across * 3.8f, -0.02f - 0.2f * deep));
            flower.Position = from;
            flower.Order = BeforePeople;
            flower.Scale = new Vector2(0.9f);
            stage.Add(flower);
            flower.Count(0, 1, 0.7f + 0.3f * deep, part =>
            {
                flower.Position = Vector2.Lerp(from, to, part) + new Vector2(0, 6 * part * (1 - part));
                flower.Angle = (across * 900 + 200) * (1 - part) + 80 + across * 60;
            }).Ease(Ease.Linear).After(i * 0.09f);
        }
    }
}
