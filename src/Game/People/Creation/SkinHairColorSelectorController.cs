using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>Lets the player choose hair, its colour and the skin of whoever is being created. The buttons show what that person wears.</summary>
public sealed class SkinHairColorSelectorController : CharacterSelectionControllerBase
{
    internal SkinHairColorSelectorController(HeartController heart)
    {
        HeartController = heart;
        var styles = new Grid { Columns = 4, Cell = new(202, 192), Spacing = new(16, 16) };
        foreach (var look in Looks)
        {
            look.Button.Clicked.Add(() => OnConfigurationSelected(look));
            if (look.Type == ClothSelectionType.HairStyle)
                styles.Add(look.Button);
        }
        new Column { Spacing = 20, Children = { styles, Colours("hair", ClothSelectionType.HairColor), Colours("face", ClothSelectionType.SkinColor) } }.Add(this);
    }

    public HeartController HeartController { get; }

    public IReadOnlyList<LookChoice> Looks { get; } = LookChoice.AllFree();

    public override void OnStateChange(CharacterSelectionState state)
    {
        base.OnStateChange(state);
        Owner.Active = state is CharacterSelectionState.CharacterCustomization or CharacterSelectionState.PartnerCustomization;
        if (Owner.Active)
            ShowChoices();
    }

    private Row Colours(string icon, ClothSelectionType type)
    {
        var row = new Row { Items = Align.Middle, Children = { new Icon(icon, 56) { Margin = (0, 0, 8, 0) } } };
        foreach (var look in Looks.Where(look => look.Type == type))
        {
            look.Button.Width = look.Button.Height = 79;
            row.Add(look.Button);
        }
        return row;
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
                card.Picture = Portraits.Head(figure.Person.Wear(look.ConfigName));
        }
    }
}
