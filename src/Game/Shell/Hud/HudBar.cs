using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>What both bars of the house view have in common: they open windows.</summary>
public abstract class HudBar : Component
{
    protected const string Store = "IAP_Container_Popup";
    private const float DoubleClickSeconds = 0.5f;
    private const float SamePlace = 24;
    private static readonly PersistentVariable<bool> hasOpenedWindow = PersistentVariable.Of("User", "HasOpenedWindowFromBars", false);
    private Routine? settling;

    protected static PopupNavigationController Popups => Zell.PopUp;

    protected static bool TutorialFinished => TutorialManager.Finished(TutorialKeys.TutorialEnded);

    protected Control Bar => (Control)Owner;

    /// <summary>There is one shop: whoever asks for it while it is open is shown another tab.</summary>
    protected static ModalWithClosePopup? OpenStore(int tab) => Popups.Open(Store, prepare: popup => (popup as IHasTabs)?.ShowMenu(tab));

    /// <summary>Whether the player has found out since the first day that the bars lead somewhere.</summary>
    protected static bool HasOpenedWindow => hasOpenedWindow.Value;

    protected static Control Alert() => new Badge { Active = false };

    /// <summary>Whether a tap counts: the buttons of both bars share one guard.</summary>
    protected static bool Accepts()
    {
        if (!MarivelGameManager.WaitToUIControllers.Accepts())
            return false;
        NoteWindow();
        return true;
    }

    protected static void NoteWindow()
    {
        if (TutorialFinished && !HasOpenedWindow)
            hasOpenedWindow.Value = true;
    }

    /// <summary>Shows a button if the player knows it. One that they have only just come to know draws attention.</summary>
    protected static void Offer(Control button, bool isWanted = true)
    {
        var isKnown = isWanted && OpenedButtons.Has(button);
        if (isKnown && !button.Active && OpenedButtons.AreNew)
            button.Punch();
        button.Active = isKnown;
    }

    /// <summary>Lets the bar be used, or not. One that a click brought back lets the second half of a double click pass; every other click counts.</summary>
    protected void Settle(bool touchable)
    {
        settling?.Stop();
        var isClicking = Pointer.IsDown && Owner.IsActive;
        Bar.Interactable = touchable && !isClicking;
        if (touchable && isClicking)
            settling = Start(Wait());

        IEnumerator<Wait> Wait()
        {
            var (place, end) = (Pointer.Position, Time.Seconds + DoubleClickSeconds);
            yield return Host.Wait.Until(() => Time.Seconds >= end || Vector2.Distance(place, Pointer.Position) > SamePlace);
            Bar.Interactable = true;
        }
    }

    private sealed class Variables() : SaveFamily(static () => [new("User", "HasOpenedWindowFromBars", PersistentTypeData.TypeData.Bool)]);
}
