namespace Marivel.Core;

/// <summary>Opens a window by its name, for buttons.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class CallModalWithClosePopupWithName : Component
{
    public void OpenPopupWithName(string popupName) => Zell.PopUp.Open(popupName);
}

/// <summary>Opens the plainest of all windows, for buttons.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class CallBasicPopup : Component
{
    public void ShowBasicPopup() => Zell.PopUp.Open("BasicPopup");
}
