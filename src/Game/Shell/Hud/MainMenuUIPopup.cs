namespace Marivel.Game.Shell;

/// <summary>A menu whose buttons open other windows above it.</summary>
public sealed class MainMenuUIPopup : ModalWithClosePopup
{
    public void OpenStore() => OpenPopupWithName("StoreUIPopup");

    public void OpenPopupWithName(string name) => Zell.PopUp.Open(name);
}
