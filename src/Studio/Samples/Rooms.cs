using Marivel.Look.Drawing;
using Marivel.Look.Recipes;
using Marivel.Look.Scenery;

namespace Marivel.Studio.Samples;

/// <summary>Furnished example rooms.</summary>
public static class Rooms
{
    public static Room Parlour() => new(Surfaces.Planks, Surfaces.Meadow, WallKind.Low, WallKind.Low,
    [
        new(Honey.Rug(), 1.5f, 1.7f),
        new(Honey.Sofa(), 0.5f, 5.6f),
        new(Honey.CoffeeTable(), 2.3f, 3.2f),
        new(Honey.Television(), 5.7f, 4.7f, View.FrontMirrored),
        new(Honey.Armchair(), 0.5f, 2.7f, View.BackMirrored),
        new(Honey.FloorLamp(), 5.7f, 0.2f),
        new(Honey.CatBed(), 4.4f, 0.5f),
        new(Honey.Cactus(), 5.7f, 1.3f),
    ], []);

    public static Room Bedroom() => new(Surfaces.Carpet, Surfaces.Candy, WallKind.Full, WallKind.Full,
    [
        new(Sorbet.Rug(), 2.6f, 0.6f),
        new(Sorbet.Bed(), 2.0f, 3.9f),
        new(Sorbet.Lamp(), 5.2f, 5.9f),
        new(Sorbet.Wardrobe(), 5.9f, 3.4f, View.FrontMirrored),
        new(Sorbet.Vanity(), 5.9f, 1.0f, View.FrontMirrored),
        new(Sorbet.CatTower(), 0.4f, 5.8f),
        new(Sorbet.Plant(), 6, 0),
        new(Sorbet.Armchair(), 0.5f, 2.4f, View.Front),
    ],
    [
        new(Walls.ArchWindow(), true, 0.6f, 1.5f),
        new(Walls.Bunting(), true, 3.4f, 2.9f),
        new(Walls.Rainbow(), false, 5.5f, 2.3f),
    ]);

    public static Room Kitchen() => new(Surfaces.Checks, Surfaces.Orchard, WallKind.Full, WallKind.Low,
    [
        new(Honey.Fridge(), 0.2f, 5.9f),
        new(Honey.Counter(), 1.3f, 5.9f),
        new(Honey.Stove(), 3.3f, 5.9f),
        new(Honey.Table(), 2.6f, 1.9f),
        new(Honey.Chair(), 3.1f, 3.9f),
        new(Honey.Chair(), 4.7f, 2.4f, View.FrontMirrored),
        new(Honey.Chair(), 1.5f, 2.4f, View.BackMirrored),
        new(Honey.DogBed(), 4.6f, 5.9f),
        new(Honey.Plant(), 0.1f, 0.2f),
    ],
    [
        new(Walls.Window(), true, 1.3f, 1.6f),
        new(Walls.Shelf(), true, 3.9f, 2.2f),
    ]);

    public static Room Bathroom() => new(Surfaces.Petals, Surfaces.Tiled, WallKind.Low, WallKind.Full,
    [
        new(Honey.RoundRug(), 1.7f, 1.8f),
        new(Honey.Bathtub(), 4.8f, 3.8f, View.FrontMirrored),
        new(Honey.Washbasin(), 5.9f, 1.1f, View.FrontMirrored),
        new(Honey.Toilet(), 5.9f, 0.05f, View.FrontMirrored),
        new(Honey.Towels(), 5.9f, 2.1f, View.FrontMirrored),
        new(Honey.Plant(), 0.1f, 5.7f),
    ],
    [
        new(Walls.ArchWindow(), false, 4.0f, 1.6f),
        new(Walls.Mirror(), false, 1.1f, 1.95f),
    ]);
}
