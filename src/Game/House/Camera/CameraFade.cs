namespace Marivel.Game.House;

/// <summary>Covers the view for a moment and gives it back.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class CameraFade : Component
{
    public void Fade() => Zell.Transitions.FadeIn(3, static () => Zell.Transitions.FadeOut(0.5f, null));
}
