namespace Marivel.Core;

/// <summary>Enter presses this button while its window is in front and no other control has the keys.</summary>
public sealed class PressedByEnter : Component
{
    protected override void OnFrame()
    {
        if (Pointer.WasHit(Key.Enter) && Screen.Focus is null && Owner is Button { IsInteractable: true } button && Zell.PopUp.Top is { Owner: var window } && button.IsBelow(window))
            button.Clicked.Raise();
    }
}
