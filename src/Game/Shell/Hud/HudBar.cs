using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Shell;

/// <summary>What both bars of the house view have in common: they can be touched only a moment after they came, and open windows.</summary>
public abstract class HudBar : Component
{
    protected const string Store = "IAP_Container_Popup";
    private const float Settling = 1;
    private Routine? settling;

    protected static PopupNavigationController Popups => Zell.PopUp;

    protected static bool TutorialFinished => TutorialManager.Finished(TutorialKeys.TutorialEnded);

    protected Control Bar => (Control)Owner;

    protected static ModalWithClosePopup? OpenStore(int tab) => Popups.Open(Store, prepare: popup => (popup as IHasTabs)?.ShowMenu(tab));

    /// <summary>Whether a tap counts: the buttons of both bars share one guard.</summary>
    protected static bool Accepts() => MarivelGameManager.WaitToUIControllers.Accepts();

    /// <summary>Takes no touches for a moment, and then only if it should.</summary>
    protected void Settle(bool touchable, Action? then = null)
    {
        settling?.Stop();
        if (Owner.IsActive)
            settling = Start(Wait());

        IEnumerator<Wait> Wait()
        {
            Bar.Interactable = false;
            yield return Host.Wait.Seconds(Settling);
            Bar.Interactable = touchable;
            then?.Invoke();
        }
    }
}
