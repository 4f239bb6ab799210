namespace Marivel.Core;

/// <summary>A window with a title and a message that can be accepted, with sounds of its own.</summary>
public class ModalPopup : NavigationItem
{
    private Action? onAccept;

    public string OpenSFX { get; init; } = "MENU_OPEN";

    public string CloseSFX { get; init; } = "MENU_CLOSE";

    public Button? AcceptButton { get; init; }

    public Label? Title { get; init; }

    public Label? Message { get; init; }

    /// <summary>Sets what each press of the accept button does.</summary>
    public void SetOnAccept(Action? onAccept) => this.onAccept = onAccept;

    public virtual void OnAcceptButton() => onAccept?.Invoke();

    protected override void OnFirstFrame()
    {
        AcceptButton?.Clicked.Add(OnAcceptButton);
        base.OnFirstFrame();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        PlaySound(OpenSFX);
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
