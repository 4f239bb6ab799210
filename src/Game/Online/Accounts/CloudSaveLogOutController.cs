using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>Asks before the player logs out. What they did last goes up first.</summary>
public sealed class CloudSaveLogOutController : ModalWithClosePopup
{
    public const string Name = "CloudLogOutPopup";

    internal CloudSaveLogOutController()
    {
        (Title, Message) = PopupScreen.Words("CloudLogOut");
        Message.Source = static () => CloudLink.IsHomeOfAnother ? L("CloudLogOut_Another", CloudWarningPopup.HomesOwner) : L(WebService.Wording("CloudLogOut_Text"));
        CloseButton = new PushButton("Cloud_Stay", Style.Plain);
        PopupScreen.Of(PopupScreen.Note(Title, Message, CloseButton, Yes), this);
    }

    public CloudButton Yes { get; } = new("Cloud_LogOut", height: 96, size: 36) { TakesEnter = true };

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
        var isLacking = !isSaved && CloudLink.IsUnsent && !CloudLink.IsHomeOfAnother;
        FirebaseManager.SignOut();
        OnCloseButton();
        if (isLacking)
            Toasts.Tell(WebService.Wording("CloudLogOut_Unsaved"), "warning");
    }
}

internal sealed class CloudLogOutWindow() : NamedPopup(CloudPopups.Folder + CloudSaveLogOutController.Name, static () => new CloudSaveLogOutController().Owner);
