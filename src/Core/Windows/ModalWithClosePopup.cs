namespace Marivel.Core;

/// <summary>A window that can also be closed without accepting.</summary>
public class ModalWithClosePopup : ModalPopup
{
    private readonly TapGuard guard = new();
    private Action? onClose;

    public Button? CloseButton { get; init; }

    /// <summary>Sets what each press of the close button does.</summary>
    public void SetonClose(Action? onClose) => this.onClose = onClose;

    public virtual void OnCloseButton()
    {
        if (guard.Accepts())
            onClose?.Invoke();
    }

    protected override void OnFirstFrame()
    {
        CloseButton?.Clicked.Add(OnCloseButton);
        base.OnFirstFrame();
    }
}
