namespace Marivel.Game.Online;

/// <summary>
/// Creates an account for the home on this machine. If that belongs to one already, an account with another address begins with a new home;
/// the same address is free only if that account is gone, and takes the home along.
/// </summary>
public sealed class CloudSaveSignUpController : AccountForm
{
    public const string Name = "CloudSignUpPopup";

    private CloudSaveSignUpController()
        : base("Cloud_Create", "Cloud_CreateAccount", hasPassword: true)
    {
    }

    internal static Control Make() => new CloudSaveSignUpController().Screen();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        // What a warning says of the home there is known before the form is filled in.
        _ = CloudLink.AskAfterOwner();
    }

    protected override bool Warns(Action goOn)
    {
        if (CloudLink.IsHomeOf(Address))
            return false;
        CloudWarningPopup.Present(CloudWarningPopup.WarningType.Signin, () => NewHome.Begin(Address), () => EmailAuthenticationManager.IsFree(Address, Password));
        return true;
    }

    protected override async Task<AuthError> Ask(string address, string password, CancellationToken stop)
    {
        var error = await EmailAuthenticationManager.CreateUserWithEmailAndPasswordAsync(address, password, address, stop);
        // No home is called safe before it has arrived.
        if (error == AuthError.None)
            await CloudManager.Instance.Look();
        return error;
    }

    protected override void Succeed() => CloudSaveOkPop.Present(CloudManager.Instance.IsSent ? CloudSaveOkPop.OkTypeMessage.Created : CloudSaveOkPop.OkTypeMessage.Later);
}

internal sealed class CloudSignUpWindow() : NamedPopup(CloudPopups.Folder + CloudSaveSignUpController.Name, CloudSaveSignUpController.Make);
