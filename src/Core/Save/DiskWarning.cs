namespace Marivel.Core;

/// <summary>Tells the player in words that nothing can be saved, once each time that it begins.</summary>
internal sealed class DiskWarning : Component
{
    public const string Popup = "DiskFullPopup";

    private bool isTold;

    protected override void OnFrame()
    {
        isTold &= Device.Current.Preferences.IsFailing;
        if (isTold || !Device.Current.Preferences.IsFailing || Zell.PopUp.IsInTheWay)
            return;
        isTold = true;
        Zell.PopUp.Open(Popup);
    }
}

internal sealed class DiskWarningPart() : ScenePart(static () => new SceneObject("Disk").With(new DiskWarning()));

internal sealed class DiskWarningWindow() : NamedPopup(DiskWarning.Popup, static () => PopupScreen.Message("Disk", "Soon_Button"));
