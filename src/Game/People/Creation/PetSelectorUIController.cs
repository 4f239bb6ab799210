namespace Marivel.Game.People;

/// <summary>A button for one of the pets that may move in.</summary>
public sealed record PetUISelectorButton(PetType PetType, string ConfigName, Toggle Button);

/// <summary>Lets the player choose the first pet.</summary>
public sealed class PetSelectorUIController : CharacterSelectionControllerBase
{
    public required HeartController HeartController { get; init; }

    public required IReadOnlyList<PetUISelectorButton> Buttons { get; init; }

    public override void OnStateChange(CharacterSelectionState state)
    {
        base.OnStateChange(state);
        Owner.Active = state == CharacterSelectionState.PetCustomization;
        if (Owner.Active)
            Show(HeartController.PetActivity.VisualConfigName);
    }

    protected override void OnCreate()
    {
        foreach (var button in Buttons)
            button.Button.Clicked.Add(() => Show(button.ConfigName));
    }

    private void Show(string configName)
    {
        foreach (var (type, name, button) in Buttons)
        {
            button.SetSilently(name == configName);
            if (name == configName)
                HeartController.PetActivity.SetTutorialData(name, type);
        }
    }
}
