namespace Marivel.Core;

/// <summary>A window with a title and a message that can be accepted.</summary>
public abstract class AcceptPopup : NavigationItem
{
    private Action? onAccept;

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
}
