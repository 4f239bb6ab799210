using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>Signs in to an account that exists. Who is somebody else than the one whose home stands here is warned once.</summary>
public sealed class CloudSaveLogInController : AccountForm
{
    public const string Name = "CloudLogInPopup";
    private bool isWarned;

    private CloudSaveLogInController(PushButton forgotten)
        : base("Cloud_WelcomeBack", "Cloud_LogIn", hasPassword: true, forgotten) => forgotten.Clicked.Add(() =>
            CloudPopups.Present<CloudSaveForgotPasswordController>(CloudSaveForgotPasswordController.Name, form => form.Address = Address));

    internal static Control Make() => new CloudSaveLogInController(new PushButton("Cloud_Forgotten", Style.Plain) { Height = 88 }).Screen();

    protected override bool Warns(Action goOn)
    {
        if (isWarned || CloudLink.Address == "" || CloudLink.IsHomeOf(Address))
            return false;
        CloudWarningPopup.Present(CloudWarningPopup.WarningType.Login, () =>
        {
            isWarned = true;
            goOn();
        });
        return true;
    }

    protected override Task<AuthError> Ask(string address, string password, CancellationToken stop) =>
        EmailAuthenticationManager.SignInWithEmailAndPasswordAsync(address, password, stop);

    protected override void Succeed() => CloudSaveOkPop.Present(CloudSaveOkPop.OkTypeMessage.Login);
}

internal sealed class CloudLogInWindow() : NamedPopup(CloudPopups.Folder + CloudSaveLogInController.Name, CloudSaveLogInController.Make);
