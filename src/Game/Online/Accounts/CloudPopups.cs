namespace Marivel.Game.Online;

/// <summary>Opens the windows about accounts and the cloud, one over the other.</summary>
internal static class CloudPopups
{
    public const string Folder = "CloudPopups/";

    public static ModalWithClosePopup? Present(string name) => Present<ModalWithClosePopup>(name);

    /// <summary>The one below stays as it is and goes on listening.</summary>
    public static T? Present<T>(string name, Action<T>? prepare = null)
        where T : ModalWithClosePopup
    {
        if (Zell.PopUp.GetPopup<T>(Folder + name) is not { } popup)
            return null;
        popup.SetOnAccept(Zell.PopUp.PopPresentedNavigationItem);
        popup.SetonClose(Zell.PopUp.PopPresentedNavigationItem);
        prepare?.Invoke(popup);
        Zell.PopUp.PresentNavigationItem(popup);
        return popup;
    }
}
