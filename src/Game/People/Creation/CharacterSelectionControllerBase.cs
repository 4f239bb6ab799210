namespace Marivel.Game.People;

/// <summary>Something on the pages of the creation that follows which of them is open.</summary>
public abstract class CharacterSelectionControllerBase : Component
{
    protected TutorialUIPopup? OwnerPopup { get; private set; }

    protected CharacterSelectionState CurrentState { get; private set; }

    public virtual void Config(TutorialUIPopup owner) => OwnerPopup = owner;

    public virtual void OnStateChange(CharacterSelectionState state) => CurrentState = state;
}
