using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Online;

/// <summary>A window with an address to fill in, and mostly a password. Enter leads on, and what is wrong stands below the field it is about.</summary>
public abstract class AccountForm : ModalWithClosePopup
{
    private const float Wide = 752;
    private readonly CancellationTokenSource leaving = new();
    private readonly FormField email = new("Cloud_Address");
    private readonly FormField? password;
    private readonly CloudButton send;
    private readonly Column column = new() { Spacing = 20, Margin = (8, 0) };
    private readonly ShowAvatarInCloudPopup couple = new(Wide);

    private protected AccountForm(string titleKey, string sendKey, bool hasPassword, params ReadOnlySpan<Control> below)
    {
        password = hasPassword ? new FormField("Cloud_Password", TextKind.Password) : null;
        send = new CloudButton(sendKey) { Margin = (0, 12, 0, 0) };
        column.Add(email);
        if (password is not null)
            column.Add(password);
        column.Add(send);
        if (hasPassword && !FirebaseManager.IsLoggedIn && GoogleAuthenticationManager.IsOffered)
            column.Add(new PushButton("Cloud_Google", Style.Plain) { Height = 88, OnClick = () => Send(GoogleAuthenticationManager.SignInWithGoogle) });
        foreach (var each in below)
            column.Add(each);
        Window = new Window(titleKey, Palette.Azure, Wide, 0) { Height = null, Content = column };
        CloseButton = Window.CloseButton;
    }

    /// <summary>What was typed as the address.</summary>
    public string Address
    {
        get => email.Text.Trim();
        set => email.Input.Text = value;
    }

    private protected Window Window { get; }

    private protected string Password => password?.Text ?? "";

    public override void Close()
    {
        leaving.Cancel();
        base.Close();
    }

    /// <summary>Checks the form and sends it.</summary>
    public void Submit()
    {
        if (send.IsWorking)
            return;
        var error = Address == "" ? AuthError.MissingAddress
            : !CloudUtils.IsValidEmail(Address) ? AuthError.InvalidAddress
            : password?.Text == "" ? AuthError.MissingPassword
            : AuthError.None;
        Refuse(error);
        if (error == AuthError.None && !Warns(SendForm))
            SendForm();
    }

    private protected Control Screen()
    {
        var screen = PopupScreen.Of(Window, this);
        couple.StandBehind(screen);
        return screen;
    }

    /// <summary>Whether the player is asked something first. Whose account it is that others keep is only known afterwards, so of those nobody is warned.</summary>
    /// <param name="goOn">For when they say yes.</param>
    protected virtual bool Warns(Action goOn) => false;

    protected abstract Task<AuthError> Ask(string address, string password, CancellationToken stop);

    /// <summary>It worked, and the form has gone.</summary>
    protected abstract void Succeed();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        send.Clicked.Add(Submit);
        if (password is null)
            email.Input.Entered.Add(Submit);
        else
        {
            email.Input.Entered.Add(password.Input.Focus);
            password.Input.Entered.Add(Submit);
        }
        Owner.Add(new Follow<bool>(() => Zell.PopUp.Top == this, isUppermost =>
        {
            if (isUppermost && !send.IsWorking)
                (Address == "" || password is null ? email : password).Input.Focus();
        }));
        // A server of the game's own begins to run while the player types.
        CloudUtils.ServerAvailable();
    }

    protected override void OnDisable()
    {
        leaving.Cancel();
        base.OnDisable();
    }

    private void SendForm() => Send(stop => Ask(Address, Password, stop));

    private async void Send(Func<CancellationToken, Task<AuthError>> ask)
    {
        // Only the way out stays open.
        send.IsWorking = true;
        column.Interactable = false;
        couple.Pose = Poses.Parcel;
        var error = await FirebaseErrorHandler.Of(() => ask(leaving.Token));
        if (IsClosed || leaving.IsCancellationRequested)
            return;
        send.IsWorking = false;
        column.Interactable = true;
        couple.Pose = Poses.Stand;
        Refuse(error);
        if (error != AuthError.None)
            return;
        OnCloseButton();
        Succeed();
    }

    private void Refuse(AuthError error)
    {
        var key = error == AuthError.None ? null : FirebaseErrorHandler.KeyOf(error);
        var isAboutAddress = password is null || FirebaseErrorHandler.IsAboutAddress(error);
        email.Refuse(isAboutAddress ? key : null);
        password?.Refuse(isAboutAddress ? null : key);
        if (error != AuthError.None)
            (isAboutAddress ? email : password!).Input.Focus();
    }
}
