namespace Marivel.Game.Online;

/// <summary>Creates an account for the home on this machine. If that belongs to one already, the new account begins with a new home.</summary>
public sealed class CloudSaveSignUpController : AccountForm
{
    public const string Name = "CloudSignUpPopup";

    private CloudSaveSignUpController()
        : base("Cloud_Create", "Cloud_CreateAccount", hasPassword: true)
    {
    }

    internal static Control Make() => new CloudSaveSignUpController().Screen();

    protected override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        if (CloudData.HomeOf != "")
            CloudWarningPopup.Present(CloudWarningPopup.WarningType.Signin, NewHome.Begin, OnCloseButton);
    }

    protected override Task<AuthError> Ask(string address, string password, CancellationToken stop) =>
        EmailAuthenticationManager.CreateUserWithEmailAndPasswordAsync(address, password, address, stop);

    protected override void Succeed() => CloudSaveOkPop.Present(CloudSaveOkPop.OkTypeMessage.Created);
}

internal sealed class CloudSignUpWindow() : NamedPopup(CloudPopups.Folder + CloudSaveSignUpController.Name, CloudSaveSignUpController.Make);
