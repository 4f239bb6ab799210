using Marivel.Game.Narrative;

namespace Marivel.Game.Minigames;

/// <summary>The machine on the lawn: it nods under a press, and opens the arcade.</summary>
/// <param name="machine">Nods alone: its balloon would slip away from under the pointer.</param>
internal sealed class ArcadeMachineInteractionController(SceneObject machine) : Component, IPressHandler, IClickHandler, IHoverHandler
{
    private const float NodSeconds = 0.12f;

    private bool isPressed;

    public void OnPress(PointerEvent touch)
    {
        isPressed = true;
        Nod(true);
    }

    public void OnRelease(PointerEvent touch)
    {
        isPressed = false;
        Nod(false);
    }

    public void OnEnter(PointerEvent touch) => Nod(isPressed);

    public void OnLeave(PointerEvent touch) => Nod(false);

    public void OnClick(PointerEvent touch)
    {
        if (!touch.IsTap || !Announcements.AreOver || Zell.PopUp.IsInTheWay)
            return;
        FirebaseManager.SendEvents("ActivityInteraction", ("Name", Owner.Name));
        Zell.AudioManager.PlaySoundOneShotByName("Tap");
        Zell.PopUp.Open(MinigamesLauncherPopup.Name);
    }

    protected override void OnDisable()
    {
        machine.Scale = Vector2.One;
        isPressed = false;
    }

    private void Nod(bool down) => machine.ScaleTo(down ? new Vector2(1.03f, 0.94f) : Vector2.One, NodSeconds).Ease(Ease.OutQuad);
}
