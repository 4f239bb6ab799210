namespace Marivel.Game.Online;

/// <summary>Has a letter sent with which a new password can be set. Where nobody can mail it, the letter opens right here.</summary>
public sealed class CloudSaveForgotPasswordController : AccountForm
{
    public const string Name = "CloudForgotPasswordPopup";
    private bool isMailed;

    private CloudSaveForgotPasswordController()
        : base("Cloud_ForgottenTitle", "Cloud_SendLetter", hasPassword: false)
    {
    }

    internal static Control Make() => new CloudSaveForgotPasswordController().Screen();

    protected override async Task<AuthError> Ask(string address, string password, CancellationToken stop)
    {
        (var error, isMailed) = await FirebaseManager.ChangePass(address);
        return error;
    }

    protected override void Succeed()
    {
        CloudSaveOkPop.Present(isMailed ? CloudSaveOkPop.OkTypeMessage.Mailbox : WebService.IsOwn ? CloudSaveOkPop.OkTypeMessage.Letter : CloudSaveOkPop.OkTypeMessage.Outbox);
        if (!isMailed && WebService.IsOwn && Letter() is { } letter)
            Device.Current.Desktop.Open(new Uri(letter.FullName));
    }

    /// <summary>The one that was written just now.</summary>
    private static FileInfo? Letter()
    {
        var outbox = new DirectoryInfo(Path.Combine(Device.Current.DataFolder, "Server", "outbox"));
        return outbox.Exists ? outbox.EnumerateFiles("*.html").MaxBy(static file => file.LastWriteTimeUtc) : null;
    }
}

internal sealed class CloudForgotPasswordWindow() : NamedPopup(CloudPopups.Folder + CloudSaveForgotPasswordController.Name, CloudSaveForgotPasswordController.Make);
