namespace Marivel.Core;

/// <summary>Tells the player in words that nothing can be saved, once each time that it begins.</summary>
internal sealed class DiskWarning : Component
{
    public const string Popup = "DiskFullPopup";

    /// <summary>It comes by itself, and whoever is clicking about at home just then closes it in less. Then it comes once more.</summary>
    private const double SecondsToRead = 1.5;

    private bool isTold, wasMissed;

    protected override void OnFrame()
    {
        isTold &= Device.Current.Preferences.IsFailing;
        if (isTold || !Device.Current.Preferences.IsFailing || Zell.PopUp.IsInTheWay)
            return;
        isTold = true;
        var shown = Time.Looked;
        Zell.PopUp.Open(Popup)?.SetOpenCloseCallbacks(null, () =>
        {
            wasMissed = !wasMissed && Time.Looked - shown < SecondsToRead;
            isTold = !wasMissed;
        });
    }
}

internal sealed class DiskWarningPart() : ScenePart(static () => new SceneObject("Disk").With(new DiskWarning()));

internal sealed class DiskWarningWindow() : NamedPopup(DiskWarning.Popup, static () => PopupScreen.Message("Disk", "Soon_Button"));
