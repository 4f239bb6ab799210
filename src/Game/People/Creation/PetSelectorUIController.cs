using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>A button for one of the pets that may move in.</summary>
public sealed record PetUISelectorButton(PetType PetType, string ConfigName, Toggle Button);

/// <summary>Lets the player choose the first pet.</summary>
public sealed class PetSelectorUIController : CharacterSelectionControllerBase
{
    internal PetSelectorUIController(HeartController heart)
    {
        HeartController = heart;
        Buttons = [.. heart.InitialPets.Select(MakeButton)];
        var grid = new Grid { Columns = 3, Cell = new(274, 222), Spacing = new(16, 16) };
        foreach (var button in Buttons)
            grid.Add(button.Button);
        grid.Add(this);
    }

    public HeartController HeartController { get; }

    public IReadOnlyList<PetUISelectorButton> Buttons { get; }

    public override void OnStateChange(CharacterSelectionState state)
    {
        base.OnStateChange(state);
        Owner.Active = state == CharacterSelectionState.PetCustomization;
        if (Owner.Active)
            Show(HeartController.PetActivity.VisualConfigName);
    }

    internal static PetType TypeOf(string configName) => configName.StartsWith("Dog", StringComparison.Ordinal) ? PetType.Dog : PetType.Cat;

    private PetUISelectorButton MakeButton(string name, int i)
    {
        var type = TypeOf(name);
        var (kind, coat) = ActorConfigurationHelper.OfPets(type).GetDataByName(name)!.Pet!.Value;
        return new(type, name, new PictureCard(i, name) { Picture = Portraits.Of(kind, coat), OnClick = () => Show(name) });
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
