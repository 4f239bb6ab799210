using Marivel.Game.Progression;

namespace Marivel.Game.Shell;

/// <summary>A window that can be opened at one of its tabs.</summary>
public interface IHasTabs
{
    void ShowMenu(int tab);
}

/// <summary>A store that can lead back to a date.</summary>
public interface ILeadsBackToDate
{
    void SetFromEventRoom();
}

/// <summary>Part of a window that gathers anew what it shows before the window opens.</summary>
public interface IHasContent
{
    void Configure();
}

/// <summary>What both bars of the house view have in common: they can be touched only a moment after they came, and open windows.</summary>
public abstract class HudBar : Component
{
    protected const string Store = "IAP_Container_Popup";
    private const float Settling = 1;
    private Routine? settling;

    protected static PopupNavigationController Popups => Zell.PopUp;

    protected static TopLayoutController TopBar => MarivelGameManager.TopController;

    protected static BottomLayoutController BottomBar => MarivelGameManager.BottomController;

    protected static bool TutorialFinished => TutorialManager.Finished(TutorialKeys.TutorialEnded);

    protected static ITutorialHand? Hand => MarivelGameManager.Hand;

    protected Control Bar => (Control)Owner;

    /// <summary>Opens the store in place of the house. One that is still to come leaves everything as it is.</summary>
    protected static void OpenStore(int tab, Action close) => Popups.Open(Store, close, popup =>
    {
        if (popup is not IHasTabs window)
            return;
        MarivelGameManager.HideHouse(keepCurrenciesVisible: true);
        window.ShowMenu(tab);
    });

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
