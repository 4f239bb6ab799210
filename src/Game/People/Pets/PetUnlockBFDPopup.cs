using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>Tells that a pet can move in now.</summary>
public sealed class PetUnlockBFDPopup : ModalPopup
{
    internal PetUnlockBFDPopup()
    {
        AcceptButton = new PushButton("NewPet_Accept", size: 44) { Name = "Accept", Height = 104, TakesEnter = true };
        Message = new Label(style: Letters.Body(40)) { TextAlign = Align.Middle };
        var stage = new CushionStage(Pet.Owner) { Place = Place.Middle(0, -30), Scale = new(0.6f) };
        var window = new Window("NewPet_Title", Palette.Coral, 1000, 880)
        {
            Content = new Column { Spacing = 24, Children = { new Stack { Grow = 1, Children = { stage } }, Message, AcceptButton } },
        };
        window.CloseButton.Active = false;
        Title = window.Title;
        PopupScreen.Of(window, this);
    }

    public NWispActorPetActivityController Pet { get; } = NWispActorPetActivityController.Make();

    public void Config(PetSelectionData pet)
    {
        Pet.SetTutorialData(pet.VisualConfig, pet.PetType);
        Message?.Text = L("PetUnlock_BFDMessage", Markup.Literal(GivenNames.OfPet(pet.PetName)));
    }
}

internal sealed class UnlockedPetWindow() : NamedPopup("PetUnlockBFDPopup", static () => new PetUnlockBFDPopup().Owner);
