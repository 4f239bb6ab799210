namespace Marivel.Core;

/// <summary>A message that wants to be accepted.</summary>
public class AlertPopup : NavigationItem
{
    private Action? onAccept;

    public Button? AcceptButton { get; init; }

    public Label? Title { get; init; }

    public Label? Message { get; init; }

    public Label? AcceptTitle { get; init; }

    public void SetOnAccept(Action? onAccept) => this.onAccept = onAccept;

    public void OnAcceptButton() => onAccept?.Invoke();

    protected override void OnFirstFrame()
    {
        if (AcceptButton is null)
            Log.Warning($"No Accept button attached to {Owner.Name}");
        else
            AcceptButton.Clicked.Add(OnAcceptButton);
    }
}
