namespace Marivel.Game.Online;

/// <summary>Deletes the account with the home in the cloud. The one on this machine stays.</summary>
public sealed class CloudSaveDeleteAccountController : TickedQuestion
{
    public const string Name = "CloudDeleteAccountPopup";

    private CloudSaveDeleteAccountController()
        : base("CloudDelete") =>
        Message!.Add(new Follow<CloudHome?>(static () => CloudManager.Instance.Question, _ => Message.Source = AboutDeletion));

    internal static Control Make() => new CloudSaveDeleteAccountController().Screen();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        CloudPopups.GoesWithAccount(this);
    }

    /// <summary>What the account keeps may be another home than the one that stands here.</summary>
    private static string AboutDeletion() => CloudManager.Instance.Question is { IsReadable: true, IsMissing: false } other
        ? CloudSaveDownloadClousSaveController.AboutLosing(other.Data, "CloudSelect_ThereGoes")
        : L(WebService.Wording("CloudDelete_Text"));

    /// <summary>Until the server has told what an account keeps whose home isn't the one here, nobody has read that it goes.</summary>
    protected override Task<AuthError> Agree() => CloudManager.Instance.Question is null && FirebaseManager.User?.Uid != CloudData.HomeOf
        ? Task.FromResult(AuthError.NoAnswer)
        : CloudManager.Instance.DeleteUser();
}

internal sealed class CloudDeleteAccountWindow() : NamedPopup(CloudPopups.Folder + CloudSaveDeleteAccountController.Name, CloudSaveDeleteAccountController.Make);
