namespace Marivel.Core;

/// <summary>Has something to tell the player when the game begins. The walk finds it in the scene by its step.</summary>
public interface IAnnouncement
{
    StartState Step { get; }

    /// <summary>Whether there is anything to tell today.</summary>
    bool IsDue();

    /// <summary>Its turn has come; its window opens as soon as no other is in the way. The minigames' tutorial begins here.</summary>
    void Prepare();

    void Fill(ModalWithClosePopup popup)
    {
    }
}
