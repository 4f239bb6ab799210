using Marivel.Game.Online;

namespace Marivel.Game.Debug;

/// <summary>Accounts and the cloud without any of the game's windows, for whoever looks for a fault there.</summary>
public sealed class AuthViewController : CheatsUISection
{
    private readonly LoginView signInView;
    private readonly RegisterView registerView;
    private readonly CloudDataView cloudDataView = new() { Active = false };

    public AuthViewController()
        : base("Cloud")
    {
        signInView = new LoginView(SwitchToSignUpScreen) { Active = false };
        registerView = new RegisterView(SwitchToSignInScreen);
    }

    public void SwitchToCloudDataView() => Show(cloudDataView);

    public void SwitchToSignUpScreen() => Show(registerView);

    public void SwitchToSignInScreen() => Show(signInView);

    protected override Control Build() => Tool.Page(
        new Row { Children = { Tool.Key("Who is signed in?", CheckLogged) } },
        new Stack { Children = { signInView, registerView, cloudDataView } });

    protected override void OnEnable()
    {
        FirebaseManager.AuthOnSignIn.Add(SwitchToCloudDataView);
        FirebaseManager.AuthOnSignOut.Add(SwitchToSignUpScreen);
        CheckLogged();
    }

    protected override void OnDisable()
    {
        FirebaseManager.AuthOnSignIn.Remove(SwitchToCloudDataView);
        FirebaseManager.AuthOnSignOut.Remove(SwitchToSignUpScreen);
    }

    private void CheckLogged() => Show(CloudUtils.IsUserAlreadyLogged ? cloudDataView : registerView);

    private void Show(Control shown)
    {
        foreach (var view in new Control[] { signInView, registerView, cloudDataView })
            view.Active = view == shown;
    }
}
