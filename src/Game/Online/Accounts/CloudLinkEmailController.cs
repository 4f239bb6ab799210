namespace Marivel.Game.Online;

/// <summary>Gives an account from elsewhere an address and a password, so that its player can come in with these, too.</summary>
public sealed class CloudLinkEmailController : AccountForm
{
    public const string Name = "CloudLinkEmailPopup";

    private CloudLinkEmailController()
        : base("Cloud_LinkTitle", "Cloud_LinkEmail", hasPassword: true)
    {
    }

    internal static Control Make() => new CloudLinkEmailController().Screen();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        CloudPopups.GoesWithAccount(this);
    }

    protected override Task<AuthError> Ask(string address, string password, CancellationToken stop) =>
        EmailAuthenticationManager.LinkWithEmailAndPassword(address, password);

    protected override void Succeed() => Toasts.Tell("Cloud_Linked");
}

internal sealed class CloudLinkEmailWindow() : NamedPopup(CloudPopups.Folder + CloudLinkEmailController.Name, CloudLinkEmailController.Make);
