using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>Names the home that goes before it does.</summary>
public sealed class CloudSaveDownloadClousSaveController : ModalWithClosePopup
{
    public const string Name = "CloudSelectDataPopup";
    private CloudHome? cloud;
    private bool keepsCloud;

    internal CloudSaveDownloadClousSaveController()
    {
        (Title, Message) = PopupScreen.Words("CloudSelect");
        CloseButton = new PushButton("Cloud_Cancel", Style.Plain);
        var note = PopupScreen.Note(Title, Message, CloseButton, Yes);
        // Addresses are long.
        note.Width = 880;
        PopupScreen.Of(note, this);
    }

    /// <summary>What is under way can't be taken back.</summary>
    public override bool CanBeLeft => !Yes.IsWorking;

    public CloudButton Yes { get; } = new("CloudSelect_Yes", height: 96, size: 36);

    /// <param name="cloud">The home in the cloud.</param>
    /// <param name="goes">The home that the player gives up.</param>
    public static void Present(CloudHome cloud, bool keepsCloud, CloudData goes) => CloudPopups.Present<CloudSaveDownloadClousSaveController>(Name, popup =>
    {
        popup.cloud = cloud;
        popup.keepsCloud = keepsCloud;
        popup.Message!.Source = keepsCloud && CloudLink.IsHomeOfAnother ? CloudWarningPopup.AboutLeaving : () =>
            AboutLosing(goes, keepsCloud ? "CloudSelect_HereGoes" : "CloudSelect_ThereGoes")
            + (keepsCloud && CloudData.HomeOf == "" ? "\n" + L("CloudSelect_OnlyHere") : "")
            + (CloudLink.IsHomeOfAnother ? "\n" + L("CloudSelect_TakesOver", CloudWarningPopup.HomesOwner) : "");
    });

    internal static string AboutLosing(CloudData home, string key) =>
        L(WebService.Wording(key), $"{home.Number(LocalData.Level)}", Wording.Amount(home.Number(LocalData.Coins)), DayText.WithTime(home.Moment));

    public override void OnCloseButton()
    {
        if (CanBeLeft)
            base.OnCloseButton();
    }

    public override void OnBackKey() => OnCloseButton();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        Yes.Clicked.Add(Keep);
        CloudPopups.GoesWithAccount(this);
    }

    private async void Keep()
    {
        if (cloud is null)
            return;
        Yes.IsWorking = true;
        CloseButton!.Interactable = false;
        var error = keepsCloud ? await FirebaseErrorHandler.Of(CloudLink.AskBeforeLeaving) : AuthError.None;
        var isSaved = keepsCloud ? null : await CloudPopups.WaitFor(CloudManager.Instance.KeepLocalData(cloud));
        if (IsClosed)
            return;
        if (error != AuthError.None)
        {
            Yes.IsWorking = false;
            CloseButton.Interactable = true;
            Toasts.Tell(FirebaseErrorHandler.KeyOf(error), "warning");
            return;
        }
        // This window, and the choice below it.
        Controller!.PopPresentedNavigationItem();
        Controller.PopPresentedNavigationItem();
        if (keepsCloud)
            CloudManager.Instance.KeepCloudData(cloud);
        else
            await CloudPopups.TellOfUpload(isSaved, "Cloud_SavedLater");
    }
}

internal sealed class CloudSelectDataWindow() : NamedPopup(
    CloudPopups.Folder + CloudSaveDownloadClousSaveController.Name, static () => new CloudSaveDownloadClousSaveController().Owner);
