using Marivel.Look.Drawing;
using Marivel.Look.Recipes;
using Marivel.Look.Scenery;

namespace Marivel.Studio.Samples;

/// <summary>Furnished example rooms.</summary>
public static class Rooms
{
    public static Room Living(WallKind left, WallKind right) => new(Surfaces.Planks, Surfaces.Meadow, left, right,
    [
        new(Honey.Rug(), 1.7f, 1.5f),
        new(Honey.Sofa(), 2.2f, 5.7f),
        new(Honey.CoffeeTable(), 2.3f, 3.3f),
        new(Honey.Fireplace(), 6, 2.5f, View.FrontMirrored),
        new(Honey.Bookcase(), 4.6f, 6),
        new(Honey.FloorLamp(), 1.1f, 5.8f),
        new(Honey.Plant(), 0.1f, 5.9f),
        new(Honey.CatBed(), 4.6f, 0.7f),
        new(Honey.Cactus(), 6, 4.7f),
        new(Honey.Piano(), 6, 0.2f, View.FrontMirrored),
        new(Honey.Armchair(), 0.6f, 2.3f, View.BackMirrored),
        new(Honey.PetBowls(), 3.3f, 0.2f),
    ],
    [
        new(Walls.Window(), true, 2.2f, 1.45f),
        new(Walls.Clock(), true, 0.7f, 2.3f),
        new(Walls.Garland(), false, 3.9f, 2.75f),
        new(Walls.CatPortrait(), false, 4.85f, 1.75f),
        new(Walls.Landscape(), false, 0.5f, 2.35f),
    ]);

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

    /// <summary>The living room with space on its rug.</summary>
    public static Room Lounge()
    {
        var room = Living(WallKind.Full, WallKind.Full);
        return room with { Furniture = [.. room.Furniture.Where(item => item.Model.Name is not ("honey-coffee-table" or "honey-armchair"))] };
    }

    public static Room Study() => new(Surfaces.Herringbone, Surfaces.Clouds, WallKind.Full, WallKind.Full,
    [
        new(Honey.RoundRug(), 2, 1.8f),
        new(Honey.Bookcase(), 0.3f, 6),
        new(Honey.Desk(), 3, 6),
        new(Honey.Chair(), 3.4f, 4.9f, View.Back),
        new(Honey.Plant(), 5.9f, 5.9f),
        new(Honey.Piano(), 6, 1.6f, View.FrontMirrored),
        new(Honey.Armchair(), 2.2f, 2.6f),
        new(Honey.FloorLamp(), 1, 2.8f),
    ],
    [
        new(Walls.Landscape(), true, 3.4f, 2.2f),
        new(Walls.Window(), false, 4, 1.5f),
    ]);
}
