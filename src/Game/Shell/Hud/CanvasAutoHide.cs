using Marivel.Game.Narrative;

namespace Marivel.Game.Shell;

/// <summary>Fades the controls out when the player only watches, and back in with the next touch, or as soon as a window opens by itself.</summary>
public sealed class CanvasAutoHide : Component
{
    private const float FadesASecond = 3;

    public float TimeToHide { get; init; } = 5;

    public required Control CanvasToHide { get; init; }

    private static bool IsHouseWatched =>
        TutorialManager.Finished(TutorialKeys.TutorialEnded) && !Zell.PopUp.IsInTheWay;

    protected override void OnFrame()
    {
        // A mouse that moves is about to touch something, and keys reach the controls, too.
        var isWatching = Pointer.IdleSeconds >= TimeToHide && IsHouseWatched;
        if (!isWatching && CanvasToHide.Opacity <= 0)
            Fade(true);
        else if (isWatching && CanvasToHide.Opacity >= 1)
            Fade(false);
    }

    private void Fade(bool status)
    {
        StopRoutines();
        Start(ShowCanvas(status));
    }

    private IEnumerator<Wait> ShowCanvas(bool status)
    {
        CanvasToHide.Interactable = false;
        for (var progress = status ? 0f : 1; status ? progress < 1 : progress > 0;)
        {
            progress = Math.Clamp(progress + (status ? 1 : -1) * Time.Delta * FadesASecond, 0, 1);
            CanvasToHide.Opacity = progress;
            yield return Wait.EndOfFrame;
        }
        CanvasToHide.Interactable = status;
    }
}
