namespace Marivel.Game.Memories;

/// <summary>How photos come and go.</summary>
internal static class MemoryMotion
{
    private const float SlideSeconds = 0.45f, LeaveSeconds = 0.25f;
    private const float FromBelow = 1100, Askew = 9;

    /// <summary>The photo slides in from below, and everything else fades in with it.</summary>
    public static Animator SlideIn(MemoryStage stage)
    {
        return new Animator
        {
            Unscaled = true,
            Clips =
            [
                new Clip("hidden", 0, _ => stage.Opacity = 0),
                new Clip("open", SlideSeconds, t =>
                {
                    stage.Opacity = Math.Min(1, t * 2);
                    Move(Ease.OutBack(t));
                }),
                new Clip("close", LeaveSeconds, t => stage.Opacity = 1 - t),
            ],
        };

        void Move(float part)
        {
            stage.Frame.Position = new Vector2(0, FromBelow * (1 - part));
            stage.Frame.Angle = Askew * (1 - part);
        }
    }
}
