using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>Asks for the name of a pet, be it new or one of the player's.</summary>
public sealed class PetNameSelectionPopup : ModalWithClosePopup
{
    private PetSelectionData newPet;
    private string newPetID = "";
    private PetListRow? row;
    private Action? movedIn;

    internal PetNameSelectionPopup()
    {
        AcceptButton = new PushButton("PetName_Accept", size: 44) { Name = "Accept", Width = 320, Height = 104, TakesEnter = true };
        InputName.Entered.Add(OnAcceptButton);
        var stage = new CushionStage(Pet.Owner) { Place = Place.Middle(0, -30), Scale = new(0.72f) };
        var window = new Window("PetName_Title", Palette.Coral, 1000, 880)
        {
            Content = new Column
            {
                Spacing = 16,
                Children = { new Stack { Grow = 1, Children = { stage } }, new Row { Spacing = 24, Children = { InputName, AcceptButton } } },
            },
        };
        CloseButton = window.CloseButton;
        Title = window.Title;
        PopupScreen.Of(window, this);
    }

    public NWispActorPetActivityController Pet { get; } = NWispActorPetActivityController.Make();

    public NameField InputName { get; } = new() { Grow = 1, Height = 104 };

    public bool IsEmptyName => !GivenNames.IsName(InputName.Text);

    /// <summary>For a pet that moves in: it must be given a name.</summary>
    /// <param name="pet">What it looks like.</param>
    /// <param name="newPetID">Its id, if it is here already under a usual name.</param>
    /// <param name="movedIn">Called as soon as it is the player's.</param>
    public void Configure(PetSelectionData pet, string newPetID, Action? movedIn = null)
    {
        newPet = pet;
        this.newPetID = newPetID;
        this.movedIn = movedIn;
        row = null;
        InputName.Text = "";
        CloseButton!.Active = false;
        Pet.SetTutorialData(pet.VisualConfig, pet.PetType);
    }

    /// <summary>For another name.</summary>
    public void Configure(PetListRow row)
    {
        this.row = row;
        InputName.Text = GivenNames.Shown(row.PetData.PetName);
        Pet.SetTutorialData(row.PetData.PetConfigName, row.PetData.PetType);
    }

    public override void OnAcceptButton()
    {
        if (IsEmptyName)
        {
            InputName.Refuse();
            InputName.Focus();
            return;
        }
        if (row is not null)
        {
            base.OnAcceptButton();
            var known = row.PetData;
            if (PetStoreHelper.RenamePet(known.PetId, known.PetName, InputName.Text) is null)
                return;
            // The list makes its row anew from the same pet whenever that comes into view again.
            known.PetName = InputName.Text;
            row.Configure(known);
            return;
        }
        if (string.IsNullOrWhiteSpace(newPetID))
        {
            if (PetStoreHelper.AddPet(newPet.VisualConfig, InputName.Text, newPet.PetType) is not null)
                movedIn?.Invoke();
        }
        else if (PetStoreHelper.FindPetByID(newPetID) is { } pet)
            PetStoreHelper.RenamePet(newPetID, pet.PetName, InputName.Text);
        else
            Log.Error($"Pet with ID {newPetID} not found!");
        Zell.PopUp.CloseAll();
        PetPopups.PetSettled.Raise();
    }

    /// <summary>A pet that moves in must have a name; one that had one may keep it.</summary>
    public override void OnBackKey()
    {
        if (row is not null)
            base.OnBackKey();
    }

    protected override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        InputName.Focus();
    }
}

internal sealed class PetNameWindow() : NamedPopup("PetSelectNamePopup", static () => new PetNameSelectionPopup().Owner);
