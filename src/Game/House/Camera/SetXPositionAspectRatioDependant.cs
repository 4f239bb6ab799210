namespace Marivel.Game.House;

/// <summary>Puts its object at a part of the window's width, however wide that is, as the story's camera sees it at rest.</summary>
public sealed class SetXPositionAspectRatioDependant : Component
{
    private Vector2 window;

    /// <summary>Percent from the left edge.</summary>
    public int ScreenRange { get; init; }

    protected override void OnEnable() => Fit();

    protected override void OnFrame()
    {
        if (window != Screen.Size)
            Fit();
    }

    private void Fit()
    {
        window = Screen.Size;
        var size = Zell.CameraDrag?.Settings is { } scene ? scene.SizeAt(scene.FOV) : Camera.Main.Size;
        Owner.Position = Owner.Position with { X = (ScreenRange / 50f - 1) * size * window.X / window.Y };
    }
}
