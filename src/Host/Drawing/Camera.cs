namespace Marivel.Host;

/// <summary>Looks at the house from where it stands.</summary>
public sealed class Camera(string? name = null) : SceneObject(name)
{
    /// <summary>The camera that the window shows and that the interface travels with.</summary>
    public static Camera Main
    {
        get => Renderer.Main;
        set => Renderer.Main = value;
    }

    /// <summary>Half the height that it sees, in units of the house.</summary>
    public float Size { get; set; } = 5;

    /// <summary>The layers that it sees; all if null.</summary>
    public IReadOnlySet<SortingLayer>? Layers { get; set; }

    /// <summary>Reference units of the screen for one unit of the house.</summary>
    public float Zoom => Screen.Size.Y / (2 * Size);

    /// <summary>From the house to the screen.</summary>
    public Matrix3x2 ToScreen => View(Screen.Size);

    private static Renderer Renderer => Run.Current.Stage.Systems.Renderer;

    public Vector2 ScreenPoint(Vector2 house) => Vector2.Transform(house, ToScreen);

    public Vector2 HousePoint(Vector2 screen) => Matrix3x2.Invert(ToScreen, out var back) ? Vector2.Transform(screen, back) : default;

    /// <summary>Takes a picture of what the camera sees, without the interface.</summary>
    public SKImage Photograph(SKSizeI pixels)
    {
        using var surface = SKSurface.Create(new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Renderer.Photograph(surface.Canvas, this, new Vector2(pixels.Width, pixels.Height));
        return surface.Snapshot();
    }

    internal bool Sees(SortingLayer layer) => Layers is null || Layers.Contains(layer);

    internal Matrix3x2 View(Vector2 size)
    {
        var zoom = size.Y / (2 * Size);
        return Matrix3x2.CreateTranslation(-WorldPosition) * Matrix3x2.CreateScale(zoom, -zoom) * Matrix3x2.CreateTranslation(size / 2);
    }
}
