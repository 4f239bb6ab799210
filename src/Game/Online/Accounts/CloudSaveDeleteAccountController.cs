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

    /// <summary>Only the home goes of which the player has read: another machine may have played on in it, or nobody has told yet what the account keeps.</summary>
    protected override async Task<AuthError> Agree()
    {
        var cloud = CloudManager.Instance;
        var read = cloud.Question?.Revision;
        return !await cloud.Look() ? AuthError.NoAnswer
            : cloud.IsMoving || cloud.Question?.Revision != read ? AuthError.OtherHome
            : await cloud.DeleteUser();
    }
}

internal sealed class CloudDeleteAccountWindow() : NamedPopup(CloudPopups.Folder + CloudSaveDeleteAccountController.Name, CloudSaveDeleteAccountController.Make);
