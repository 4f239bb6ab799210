using Marivel.Look.Scenery;

namespace Marivel.Game.Minigames;

/// <summary>Pancakes: each side is to be turned when it is done, neither sooner nor later.</summary>
public sealed class FlipPancakesData : BaseMinigameData
{
    private const float CoverZoom = 66;

    public override string Name => "FlipPancakes";

    /// <summary>Seconds in which a side of the first pancake burns.</summary>
    public float MaxCookingDuration { get; init; }

    /// <summary>The same for the last one.</summary>
    public float MinCookingDuration { get; init; }

    /// <summary>From this heat on a side is done.</summary>
    public float MinCookedValue { get; init; }

    /// <summary>Above it a side is burnt.</summary>
    public float MaxCookedValue { get; init; }

    public int TotalPancakes { get; init; }

    public int MinPancakesToWin { get; init; }

    /// <summary>How many times as fast everything goes around the last pancake.</summary>
    public float MaxAnimationSpeedFactor { get; init; }

    public override Control MakeCover()
    {
        var plate = new PancakeStack();
        for (var i = 0; i < TotalPancakes; i++)
            plate.Add(PancakeStatus.Cooked);
        plate.AddButter();
        return new Diorama(new Sprite(Breakfast.Plate), plate) { Place = Place.Fill, Zoom = CoverZoom, Look = new Vector2(0, 0.1f), BlocksTouches = false };
    }

    public override SceneObject MakeGame()
    {
        var (eye, stove, plate) = (new Camera(), new Stove { Position = At(Kitchen.Hob) }, new PancakeStack { Position = At(Kitchen.Side) });
        var room = Breakfast.MakeRoom();
        room.Position = At(default);
        return new SceneObject("Pancakes")
        {
            Children = { eye, room, new Sprite(Breakfast.Plate) { Position = plate.Position }, stove, plate },
        }.With(new FlipPancakesMinigame { MinigameCamera = eye, Stove = stove, Plate = plate });
    }

    public override Control MakeInterface() => (Control)new FlipPancakesUIController(this).Owner;

    /// <summary>The kitchen is drawn like a screen, from its top left; the field has its origin in the middle.</summary>
    private static Vector2 At(SKPoint screen) => new Vector2(screen.X - Screen.Reference.X / 2, Screen.Reference.Y / 2 - screen.Y) / Breakfast.Zoom;
}
