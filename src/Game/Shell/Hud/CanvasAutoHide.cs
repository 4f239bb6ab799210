using Marivel.Game.House;
using Marivel.Game.Narrative;

namespace Marivel.Game.Shell;

/// <summary>Fades the controls out when the player only watches, and back in with the next touch, or as soon as a window opens by itself.</summary>
public sealed class CanvasAutoHide : Component
{
    private const float FadesASecond = 3, Seen = 0.2f;

    public float TimeToHide { get; init; } = 5;

    public required Control CanvasToHide { get; init; }

    private static bool IsHouseWatched =>
        TutorialManager.Finished(TutorialKeys.TutorialEnded) && !Zell.PopUp.IsInTheWay;

    protected override void OnFrame()
    {
        // A mouse that moves is about to touch something, and keys reach the controls, too.
        var isLeftAlone = Pointer.IdleSeconds >= TimeToHide;
        // Behind the curtain of a full hour nobody needs them.
        if (isLeftAlone && MarivelGameManager.Curtain is { Owner.Active: true })
            return;
        var isWatching = isLeftAlone && IsHouseWatched;
        if (CanvasToHide.Opacity != (isWatching ? 0 : 1))
            ShowCanvas(!isWatching);
    }

    /// <summary>Goes on with the fade. Whoever comes back with a quick hand needn't wait for its end.</summary>
    private void ShowCanvas(bool status)
    {
        CanvasToHide.Opacity = Math.Clamp(CanvasToHide.Opacity + (status ? 1 : -1) * Time.Delta * FadesASecond, 0, 1);
        CanvasToHide.Interactable = status && CanvasToHide.Opacity >= Seen;
    }
}
