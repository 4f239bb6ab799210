namespace Marivel.Game.House;

/// <summary>Puts its object at a part of the window's width, however wide that is.</summary>
public sealed class SetXPositionAspectRatioDependant : Component
{
    /// <summary>Percent from the left edge.</summary>
    public int ScreenRange { get; init; }

    /// <summary>Whether a stage takes the object's size as it is.</summary>
    public bool UseAbsoluteScale { get; init; }

    protected override void OnCreate() =>
        Owner.WorldPosition = Owner.WorldPosition with { X = Camera.Main.HousePoint(new Vector2(Screen.Size.X * ScreenRange / 100, 0)).X };
}
