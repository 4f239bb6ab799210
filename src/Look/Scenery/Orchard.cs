using Marivel.Look.Recipes;

namespace Marivel.Look.Scenery;

/// <summary>A meadow with one great apple tree, against which a ladder leans.</summary>
public static class Orchard
{
    /// <summary>Wider than the window, so that wide ones are filled too.</summary>
    public static readonly SKSizeI Size = new(2560, 1080);

    /// <summary>The foot of the tree, seen from the middle of the picture.</summary>
    public const float TreeX = -110;

    private const float Horizon = 600;

    public static Ground Floor { get; } = new(new(Size.Width / 2 + TreeX, 890), 160);

    /// <summary>The name of its picture in a season. That of the spring is the one on photos.</summary>
    public static string PictureIn(SeasonLook season) => season == SeasonLook.Spring ? "orchard" : $"orchard-{season.Name}";

    public static void Draw(SKCanvas canvas, SeasonLook season)
    {
        Sky.Draw(canvas, season, Size.Width, Horizon);
        Garden.DrawLawn(canvas, season, Size.Width, Size.Height, Horizon);
        // The great tree is the usual one from nearby.
        new Ground(Floor.Corner, 325).Furnish(canvas, new Standing(Outdoors.Tree(season.Crown, season.Fruit, 1.1f, 3), 0, 0));
        Floor.Furnish(canvas, season.Grown(
            new(Outdoors.Tree(season.Blossom, SKColors.White, 1, 4), -4.4f, 5.1f),
            new(Outdoors.Bush(season.OtherCrown, SKColors.White, 2), 1.9f, -1.7f),
            new(Outdoors.Flowers(Palette.Coral, 2), -5.9f, 3.1f),
            new(Outdoors.Flowers(Palette.Sunny, 4), 1.1f, -3.6f),
            new(Outdoors.Flowers(Palette.Violet, 3), 2.4f, -5.7f),
            new(Outdoors.Flowers(Palette.Coral, 5), 4.8f, -6.8f)));
    }
}
