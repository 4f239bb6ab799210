namespace Marivel.Game.People;

/// <summary>Shows its object on some pages of the creation only.</summary>
public sealed class ShownOn(params IReadOnlyList<CharacterSelectionState> states) : CharacterSelectionControllerBase
{
    public override void OnStateChange(CharacterSelectionState state)
    {
        base.OnStateChange(state);
        Owner.Active = states.Contains(state);
    }
}
