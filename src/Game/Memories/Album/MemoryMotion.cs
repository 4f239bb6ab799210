namespace Marivel.Game.Memories;

/// <summary>How new memories come and go.</summary>
internal static class MemoryMotion
{
    private const float SlideSeconds = 0.45f, LeaveSeconds = 0.4f;
    private const float Far = 1100, Askew = 9, Tiny = 0.08f;

    /// <summary>A moment slides in from below, and a picture that was taken drops out of the camera. Closed, it flies to the menu that leads to the album.</summary>
    public static Animator Of(MemoryStage stage) => new()
    {
        Unscaled = true,
        Clips =
        [
            new Clip("hidden", 0, _ => stage.Opacity = 0),
            new Clip("open", SlideSeconds, t =>
            {
                stage.Opacity = Math.Min(1, t * 2);
                Surround(stage, 1);
                var left = 1 - Ease.OutQuint(t);
                stage.Frame.Position = new Vector2(0, stage.Memory is PhotoMemory ? -Far : Far) * left;
                stage.Frame.Angle = Askew * left;
                // It may have flown away for a window that has closed since.
                stage.Frame.Scale = Vector2.One;
            }),
            new Clip("close", LeaveSeconds, t =>
            {
                // The menu comes back with its bar, and has its place a frame later.
                var way = stage.Frame.Position + WayToMenu(stage);
                // What belongs to the photo goes first; the photo itself is seen until it lands.
                Surround(stage, 1 - 4 * t);
                stage.Opacity = 1 - MathF.Pow(t, 8);
                stage.Frame.Position = way * Ease.InQuad(t);
                stage.Frame.Scale = new Vector2(float.Lerp(1, Tiny, Ease.InQuad(t)));
            }),
        ],
    };

    private static void Surround(MemoryStage stage, float opacity)
    {
        foreach (var each in stage.Children.OfType<Control>().Where(each => each != stage.Frame))
            each.Opacity = Math.Clamp(opacity, 0, 1);
    }

    private static Vector2 WayToMenu(MemoryStage stage) =>
        Zell.ParticleController.PlaceOf(ParticleController.EParticleTarget.Menu) is { } menu ? stage.WayTo(Camera.Main.ScreenPoint(menu.WorldPosition)) : Vector2.Zero;
}
