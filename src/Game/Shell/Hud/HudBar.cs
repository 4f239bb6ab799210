using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>What both bars of the house view have in common: they open windows.</summary>
public abstract class HudBar : Component
{
    protected const string Store = "IAP_Container_Popup";
    private static readonly PersistentVariable<bool> hasOpenedWindow = PersistentVariable.Of("User", "HasOpenedWindowFromBars", false);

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

    private sealed class Variables() : SaveFamily(static () => [new("User", "HasOpenedWindowFromBars", PersistentTypeData.TypeData.Bool)]);
}
