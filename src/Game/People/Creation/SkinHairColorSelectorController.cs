using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>Lets the player choose hair, its colour and the skin of whoever is being created. The buttons show what that person wears.</summary>
public sealed class SkinHairColorSelectorController : CharacterSelectionControllerBase
{
    public required HeartController HeartController { get; init; }

    public required IReadOnlyList<LookChoice> Looks { get; init; }

    public override void OnStateChange(CharacterSelectionState state)
    {
        base.OnStateChange(state);
        Owner.Active = state is CharacterSelectionState.CharacterCustomization or CharacterSelectionState.PartnerCustomization;
        if (Owner.Active)
            ShowChoices();
    }

    protected override void OnCreate()
    {
        foreach (var look in Looks)
            look.Button.Clicked.Add(() => OnConfigurationSelected(look));
    }

    private void OnConfigurationSelected(LookChoice look)
    {
        HeartController.CurrentActivity?.LoadConfigurationByName(look.ConfigName, look.Type);
        ShowChoices();
    }

    private void ShowChoices()
    {
        if (HeartController.CurrentActivity is not { Owner: Figure figure } actor)
            return;
        foreach (var look in Looks)
        {
            look.Button.SetSilently(actor.GetEquipedConfiguration(look.Type)?.ConfigurationName == look.ConfigName);
            if (look.Button is PictureCard card)
                card.Picture = Portraits.Of(figure.Person.Wear(look.ConfigName));
        }
    }
}
