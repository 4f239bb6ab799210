namespace Marivel.Core;

/// <summary>A question with two answers.</summary>
public class ConfirmationPopup : AlertPopup
{
    private Action? onCancel;

    public Button? CancelButton { get; init; }

    public Label? CancelTitle { get; init; }

    public void SetOnCancel(Action? onCancel) => this.onCancel = onCancel;

    public void OnCancelButton() => onCancel?.Invoke();

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        CancelButton?.Clicked.Add(OnCancelButton);
    }
}
