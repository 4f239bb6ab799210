using Marivel.Game.Progression;

namespace Marivel.Game.Shell;

/// <summary>A window that can be opened at one of its tabs.</summary>
public interface IHasTabs
{
    void ShowMenu(int tab);
}

/// <summary>What both bars of the house view have in common: they can be touched only a moment after they came, and open windows.</summary>
public abstract class HudBar : Component
{
    private const float Settling = 1;
    private Routine? settling;

    protected static PopupNavigationController Popups => Zell.PopUp;

    protected static TopLayoutController TopBar => MarivelGameManager.TopController;

    protected static BottomLayoutController BottomBar => MarivelGameManager.BottomController;

    protected static bool TutorialFinished => TutorialManager.Finished(TutorialKeys.TutorialEnded);

    protected Control Bar => (Control)Owner;

    /// <summary>Opens a window that closes with either of its buttons. Null if there is no such window.</summary>
    protected static ModalWithClosePopup? Open(string popupName, Action? close = null, Action<ModalWithClosePopup>? prepare = null) =>
        Open<ModalWithClosePopup>(popupName, close, prepare);

    /// <inheritdoc cref="Open"/>
    protected static T? Open<T>(string popupName, Action? close = null, Action<T>? prepare = null)
        where T : ModalWithClosePopup
    {
        if (Popups.GetPopup<T>(popupName) is not { } popup)
            return null;
        popup.SetOnAccept(close ?? Popups.PopNavigationItem);
        popup.SetonClose(close ?? Popups.PopNavigationItem);
        prepare?.Invoke(popup);
        Popups.PushNavigationItem(popup);
        return popup;
    }

    /// <summary>Opens the store in place of the house; of the bars only the currencies stay.</summary>
    protected static void OpenStore(int tab) => Open("IAP_Container_Popup", TopBar.OnIAPClose, store =>
    {
        MarivelGameManager.ToggleHouse(false, 0);
        TopBar.ShowTopBar(false, true);
        BottomBar.ShowBottomBar(false);
        (store as IHasTabs)?.ShowMenu(tab);
    });

    /// <summary>Whether a tap counts: the buttons of both bars share one guard.</summary>
    protected static bool Accepts() => MarivelGameManager.WaitToUIControllers.Accepts();

    protected static void Show(SceneObject? each, bool show)
    {
        if (each is not null)
            each.Active = show;
    }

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
