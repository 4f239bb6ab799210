namespace Marivel.Game.Online;

public sealed class CloudSaveOkPop : ModalWithClosePopup;
