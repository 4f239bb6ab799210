namespace Marivel.Game.Online;

/// <summary>Deletes the account with the home in the cloud. The one on this machine stays.</summary>
public sealed class CloudSaveDeleteAccountController : TickedQuestion
{
    public const string Name = "CloudDeleteAccountPopup";

    private CloudSaveDeleteAccountController()
        : base("CloudDelete") => Message!.Key = WebService.Wording("CloudDelete_Text");

    internal static Control Make() => new CloudSaveDeleteAccountController().Screen();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        CloudPopups.GoesWithAccount(this);
    }

    protected override Task<AuthError> Agree() => CloudManager.Instance.DeleteUser();
}

internal sealed class CloudDeleteAccountWindow() : NamedPopup(CloudPopups.Folder + CloudSaveDeleteAccountController.Name, CloudSaveDeleteAccountController.Make);
