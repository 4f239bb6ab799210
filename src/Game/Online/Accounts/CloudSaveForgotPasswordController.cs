namespace Marivel.Game.Online;

/// <summary>Has a letter sent with which a new password can be set. Where nobody can mail it, the letter opens right here.</summary>
public sealed class CloudSaveForgotPasswordController : AccountForm
{
    public const string Name = "CloudForgotPasswordPopup";
    private bool isMailed;
    private Uri? letter;

    private CloudSaveForgotPasswordController()
        : base("Cloud_ForgottenTitle", "Cloud_SendLetter", hasPassword: false)
    {
    }

    internal static Control Make() => new CloudSaveForgotPasswordController().Screen();

    protected override async Task<AuthError> Ask(string address, string password, CancellationToken stop)
    {
        (var error, isMailed) = await FirebaseManager.ChangePass(address);
        letter = error == AuthError.None && !isMailed ? await WebService.FindLetter(address) : null;
        return error;
    }

    protected override void Succeed()
    {
        CloudSaveOkPop.Present(isMailed ? CloudSaveOkPop.OkTypeMessage.Mailbox : letter is not null ? CloudSaveOkPop.OkTypeMessage.Letter : CloudSaveOkPop.OkTypeMessage.Outbox);
        if (letter is not null)
            Device.Current.Desktop.Open(letter);
    }
}

internal sealed class CloudForgotPasswordWindow() : NamedPopup(CloudPopups.Folder + CloudSaveForgotPasswordController.Name, CloudSaveForgotPasswordController.Make);
