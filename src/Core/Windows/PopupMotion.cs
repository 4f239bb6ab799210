namespace Marivel.Core;

/// <summary>How windows come and go. All take the same time, so that one that closes is gone before the next has come.</summary>
public static class PopupMotion
{
    private const float OpenSeconds = 0.3f;
    private const float CloseSeconds = 0.25f;

    /// <summary>Lets a screen that moves by itself come and go softly.</summary>
    /// <param name="also">Whatever else comes and goes with it, such as what stands behind it.</param>
    public static Animator Fading(Control screen, Action<float>? also = null)
    {
        return new Animator
        {
            AsSeen = true,
            Clips = [new Clip("hidden", 0, _ => Show(0)), new Clip("open", OpenSeconds, Show), new Clip("close", CloseSeconds, t => Show(1 - t))],
        };

        void Show(float opacity)
        {
            screen.Opacity = opacity;
            also?.Invoke(opacity);
        }
    }

    /// <summary>Lets a window spring up in front of its darkened background, and shrink away again.</summary>
    public static Animator For(Control window, Control? background = null)
    {
        return new Animator
        {
            AsSeen = true,
            Clips =
            [
                new Clip("hidden", 0, _ => Show(0, 1)),
                new Clip("open", OpenSeconds, t => Show(Math.Min(1, t * 2), 0.8f + 0.2f * Ease.OutBack(t))),
                new Clip("close", CloseSeconds, t => Show(1 - t, 1 - 0.12f * Ease.InQuad(t))),
            ],
        };

        void Show(float opacity, float scale)
        {
            window.Opacity = opacity;
            window.Scale = new Vector2(scale);
            background?.Opacity = opacity;
        }
    }
}
