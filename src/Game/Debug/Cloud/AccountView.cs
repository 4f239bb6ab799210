using Marivel.Game.Online;

namespace Marivel.Game.Debug;

/// <summary>Fields for an account, and one line for all that there is to say.</summary>
internal abstract class AccountView : Column
{
    private readonly Label errorMessage = Tool.Say();

    protected AccountView()
    {
        Spacing = 16;
        Items = Align.Start;
        Add(EmailField);
        Add(PasswordField);
        Add(errorMessage);
        Add(new Connection(this));
    }

    protected TextField EmailField { get; } = Tool.Field("E-mail", width: 640);

    protected TextField PasswordField { get; } = Tool.Field("Password", TextKind.Password, 640);

    protected void Say(string? key) => errorMessage.Text = key is null ? "" : L(key);

    /// <summary>Sends what was typed, unless something is missing.</summary>
    protected void Send(Func<Task<AuthError>> ask, bool needsPassword = true) => Ask(async () =>
        EmailField.Text == "" ? AuthError.MissingAddress
        : !CloudUtils.IsValidEmail(EmailField.Text) ? AuthError.InvalidAddress
        : needsPassword && PasswordField.Text == "" ? AuthError.MissingPassword
        : await ask());

    /// <summary>Says what came of it.</summary>
    protected async void Ask(Func<Task<AuthError>> ask)
    {
        Say(null);
        if (await ask() is var error and not AuthError.None)
            Say(FirebaseErrorHandler.KeyOf(error));
    }

    /// <summary>Says at once if nobody can be reached.</summary>
    private sealed class Connection(AccountView view) : Component
    {
        protected override async void OnEnable()
        {
            if (!CloudUtils.InternetAvailable)
                view.Say("internet_connection_error");
            else if (!await CloudUtils.ServerAvailable())
                view.Say("server_unavailable");
        }
    }
}

internal sealed class LoginView : AccountView
{
    public LoginView(Action register)
    {
        var google = Tool.Key("With Google", () => Ask(static () => GoogleAuthenticationManager.SignInWithGoogle(default)));
        google.Active = GoogleAuthenticationManager.IsOffered;
        Add(new Row
        {
            Spacing = 16,
            Children =
            {
                Tool.Key("Log in", () => Send(() => EmailAuthenticationManager.SignInWithEmailAndPasswordAsync(EmailField.Text, PasswordField.Text))),
                google,
                Tool.Key("As a guest", () => Ask(FirebaseManager.SignInAnonymously)),
                Tool.Key("Send a letter", () => Send(async () => (await FirebaseManager.ChangePass(EmailField.Text)).Error, needsPassword: false)),
                Tool.Key("Register", register),
            },
        });
    }
}

internal sealed class RegisterView : AccountView
{
    public RegisterView(Action logIn)
    {
        var displayNameField = Tool.Field("Name", width: 640);
        Insert(0, displayNameField);
        Add(new Row
        {
            Spacing = 16,
            Children =
            {
                Tool.Key(
                    "Create account",
                    () => Send(() => EmailAuthenticationManager.CreateUserWithEmailAndPasswordAsync(EmailField.Text, PasswordField.Text, displayNameField.Text))),
                Tool.Key("Log in instead", logIn),
            },
        });
    }
}
