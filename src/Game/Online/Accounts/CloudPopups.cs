namespace Marivel.Game.Online;

/// <summary>Opens the windows about accounts and the cloud, one over the other.</summary>
internal static class CloudPopups
{
    public const string Folder = "CloudPopups/";
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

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

    /// <summary>Waits for an upload while a window can't be left, so not for long. A slower one goes on behind the game, and is tried again if it fails.</summary>
    /// <returns>Whether it has arrived; null if that isn't known yet.</returns>
    public static async Task<bool?> WaitFor(Task<bool> upload) => await Task.WhenAny(upload, Task.Delay(patience)) == upload ? await upload : null;

    /// <summary>Tells what came of an upload. Another device may have been faster, and then there is something to choose.</summary>
    /// <param name="isSaved">Null while it is still under way.</param>
    /// <param name="failed">The key for when there was no answer.</param>
    public static async Task TellOfUpload(bool? isSaved, string failed)
    {
        if (isSaved == false)
        {
            // A new account may have got its first home only now.
            isSaved = await CloudManager.Instance.Look() && await CloudManager.Instance.UploadLocalSave();
        }
        if (isSaved == true)
            Toasts.Tell(WebService.Wording("Cloud_SavedNow"));
        else if (CloudManager.Instance is { Question: null, IsMoving: false } && FirebaseManager.IsLoggedIn)
            Toasts.Tell(WebService.Wording(failed), "warning");
    }

    /// <summary>A window about the account goes with it, such as when the service ends the session.</summary>
    public static void GoesWithAccount(ModalWithClosePopup window) => window.Owner.Add(new Follow<bool>(
        () => !FirebaseManager.IsLoggedIn && Zell.PopUp.Top == window && window is { Animating: false, CanBeLeft: true },
        goes =>
        {
            if (goes)
                Zell.PopUp.PopPresentedNavigationItem();
        }));
}
