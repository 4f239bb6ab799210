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

    private static readonly SKColor Leaves = new(0x86, 0xCC, 0x70);

    public static Ground Floor { get; } = new(new(Size.Width / 2 + TreeX, 890), 160);

    public static void Draw(SKCanvas canvas)
    {
        Sky.Draw(canvas, Size.Width, Horizon);
        Garden.DrawLawn(canvas, SeasonLook.Spring, Size.Width, Size.Height, Horizon);
        // The great tree is the usual one from nearby.
        new Ground(Floor.Corner, 325).Furnish(canvas, new Standing(Outdoors.Tree(Leaves, Palette.Coral, 1.1f, 3), 0, 0));
        Floor.Furnish(canvas,
            new(Outdoors.Tree(new(0xF9, 0xB4, 0xC0), SKColors.White, 1, 4), -4.4f, 5.1f),
            new(Outdoors.Bush(new(0x74, 0xC4, 0x86), SKColors.White, 2), 1.9f, -1.7f),
            new(Outdoors.Flowers(Palette.Coral, 2), -5.9f, 3.1f),
            new(Outdoors.Flowers(Palette.Sunny, 4), 1.1f, -3.6f),
            new(Outdoors.Flowers(Palette.Violet, 3), 2.4f, -5.7f),
            new(Outdoors.Flowers(Palette.Coral, 5), 4.8f, -6.8f));
    }
}
