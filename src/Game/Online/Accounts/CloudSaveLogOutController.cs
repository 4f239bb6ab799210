using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>Asks before the player logs out. What they did last goes up first.</summary>
public sealed class CloudSaveLogOutController : ModalWithClosePopup
{
    public const string Name = "CloudLogOutPopup";

    public required CloudButton Yes { get; init; }

    internal static Control Make()
    {
        var (yes, no) = (new CloudButton("Cloud_LogOut", height: 96, size: 36), new PushButton("Cloud_Stay", Style.Plain));
        var (title, text) = PopupScreen.Words("CloudLogOut");
        text.Key = WebService.Wording("CloudLogOut_Text");
        return PopupScreen.Of(PopupScreen.Note(title, text, no, yes), new CloudSaveLogOutController { Yes = yes, CloseButton = no });
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        Yes.Clicked.Add(OnClickLogOut);
        CloudPopups.GoesWithAccount(this);
    }

    private async void OnClickLogOut()
    {
        Yes.IsWorking = true;
        var isSaved = await CloudManager.Instance.UploadLocalSave();
        // Who chose to stay meanwhile stays.
        if (IsClosed)
            return;
        FirebaseManager.SignOut();
        OnCloseButton();
        if (!isSaved)
            Toasts.Tell(WebService.Wording("CloudLogOut_Unsaved"), "warning");
    }
}

internal sealed class CloudLogOutWindow() : NamedPopup(CloudPopups.Folder + CloudSaveLogOutController.Name, CloudSaveLogOutController.Make);
