namespace Marivel.Core;

/// <summary>Asks what may be done with what is known about the player.</summary>
public sealed partial class PopupNavigationController
{
    public void GetGDPRPopup() => AskForConsent("GDPR_OptOut", PopNavigationItem, PopNavigationItem);

    public void GetCCPAPopup() => AskForConsent("CCPA_OptOut", PopNavigationItem, PopNavigationItem);

    public void GetIOS14Popup() => AskForConsent("IOS14PopUp", AcceptIOS14Prompt, DenyIOS14Prompt);

    public void AcceptIOS14Prompt()
    {
        PopNavigationItem();
        Preferences.Set("HasiOS14PopupSent", 1);
        TLAnalyticsAdapter.SendEvent("iOS14_PopUp_0_AUTHORIZED");
    }

    public void DenyIOS14Prompt()
    {
        PopNavigationItem();
        TLAnalyticsAdapter.SendEvent("iOS14_PopUp–0_Denied");
        Preferences.Set("AppTrackingAskAgain", DateText.Of(Device.Current.Clock.Now));
    }

    private void AskForConsent(string name, Action accept, Action cancel)
    {
        var goesOn = stack.Exists(static item => !item.CanBeLeft);
        if (goesOn)
            PopPresentedNavigationItem();
        else
            CloseAll();
        if (GetPopup<ConfirmationPopup>(name) is not { } popup)
            return;
        popup.SetOnAccept(accept);
        popup.SetOnCancel(cancel);
        if (goesOn)
            PresentNavigationItem(popup);
        else
            PushNavigationItem(popup);
    }
}
