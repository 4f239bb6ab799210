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

    /// <summary>Half the height that it sees, in units of the house. What was asked for comes back as soon as there is room for it.</summary>
    public float Size
    {
        get => Math.Min(field, LargestSize);
        set;
    }
    = 5;

    /// <summary>It never sees more than this, whatever size it is given.</summary>
    public float LargestSize { get; set; } = float.MaxValue;

    /// <summary>What is seen where nothing is.</summary>
    public SKColor Background { get; set; } = new(0x9F, 0xD8, 0xF2);

    /// <summary>The layers that it sees; all of the game if null.</summary>
    public IReadOnlySet<SortingLayer>? Layers { get; set; }

    /// <summary>Reference units of the screen for one unit of the house.</summary>
    public float Zoom => Screen.Size.Y / (2 * Size);

    /// <summary>From the house to the screen.</summary>
    public Matrix3x2 ToScreen => View(Screen.Size);

    private static Renderer Renderer => Run.Current.Stage.Systems.Renderer;

    public Vector2 ScreenPoint(Vector2 house) => Vector2.Transform(house, ToScreen);

    public Vector2 HousePoint(Vector2 screen) => Matrix3x2.Invert(ToScreen, out var back) ? Vector2.Transform(screen, back) : default;

    /// <summary>Whether any of a sprite lies in the camera's view, whatever may cover it.</summary>
    public bool Sees(Sprite sprite) => sprite.IsActive && Screen.Size.Holds(sprite.Bounds, sprite.World * ToScreen);

    /// <summary>Changes its size smoothly.</summary>
    public Tween ZoomTo(float size, float seconds) => this.Count(Size, size, seconds, now => Size = now);

    /// <summary>Takes a picture of what the camera sees, without the interface.</summary>
    public SKImage Photograph(SKSizeI pixels) => Renderer.Photograph(this, pixels);

    /// <summary>Whether it could take a picture without waiting. What is missing is being loaded from now on.</summary>
    public bool IsReady(SKSizeI pixels) => Renderer.IsReady(this, pixels);

    /// <summary>Takes a quick picture for grounds that are out of focus: nothing is painted for it, and it doesn't wait for what is being loaded.</summary>
    /// <param name="isWhole">Whether nothing was left out.</param>
    public SKImage Glimpse(SKSizeI pixels, out bool isWhole) => Renderer.Glimpse(this, pixels, out isWhole);

    internal bool Sees(SortingLayer layer) => Layers?.Contains(layer) ?? layer != SortingLayer.Stage;

    internal Matrix3x2 View(Vector2 size)
    {
        var zoom = size.Y / (2 * Size);
        return Matrix3x2.CreateTranslation(-WorldPosition) * Matrix3x2.CreateScale(zoom, -zoom) * Matrix3x2.CreateTranslation(size / 2);
    }
}

internal static class Views
{
    /// <summary>The upright rectangle around one that was put in its place.</summary>
    public static SKRect Around(SKRect bounds, in Matrix3x2 place)
    {
        var middle = Vector2.Transform(new Vector2(bounds.MidX, bounds.MidY), place);
        var half = new Vector2(bounds.Width, bounds.Height) / 2;
        var x = Math.Abs(place.M11) * half.X + Math.Abs(place.M21) * half.Y;
        var y = Math.Abs(place.M12) * half.X + Math.Abs(place.M22) * half.Y;
        return new SKRect(middle.X - x, middle.Y - y, middle.X + x, middle.Y + y);
    }

    /// <summary>Whether any of a rectangle, put in its place, lies in a window of this size.</summary>
    public static bool Holds(this Vector2 window, SKRect bounds, in Matrix3x2 place) =>
        Around(bounds, place).IntersectsWith(SKRect.Create(window.X, window.Y));
}
