namespace Marivel.Core;

/// <summary>A window with a title, a message, a button to accept, and sounds of its own.</summary>
public class ModalPopup : NavigationItem
{
    private Action? onAccept;

    public Button? AcceptButton { get; init; }

    public Label? Title { get; init; }

    public Label? Message { get; init; }

    public string OpenSFX { get; init; } = "MENU_OPEN";

    public string CloseSFX { get; init; } = "MENU_CLOSE";

    /// <summary>Sets what each press of the accept button does.</summary>
    public void SetOnAccept(Action? onAccept) => this.onAccept = onAccept;

    public virtual void OnAcceptButton() => onAccept?.Invoke();

    protected override void OnEnable()
    {
        base.OnEnable();
        PlaySound(OpenSFX);
    }

    protected override void OnFirstFrame()
    {
        AcceptButton?.Clicked.Add(OnAcceptButton);
        base.OnFirstFrame();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        PlaySound(CloseSFX);
    }

    /// <summary>Closing the game takes the service root away first.</summary>
    private static void PlaySound(string name)
    {
        if (name.Length > 0 && Zell.Instance is not null)
            Zell.AudioManager.PlaySoundOneShotByName(name);
    }
}
