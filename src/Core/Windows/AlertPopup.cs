namespace Marivel.Core;

/// <summary>A message that wants to be accepted.</summary>
public class AlertPopup : ModalPopup
{
    public Label? AcceptTitle { get; init; }

    protected override void OnFirstFrame()
    {
        if (AcceptButton is null)
            Log.Warning($"No Accept button attached to {Owner.Name}");
        base.OnFirstFrame();
    }
}
