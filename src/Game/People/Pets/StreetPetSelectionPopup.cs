using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>The stray moves in: clean, it turns out to be one of several beauties.</summary>
public sealed class StreetPetSelectionPopup : ModalPopup
{
    private Action? movedIn;

    internal StreetPetSelectionPopup()
    {
        var row = new Row { Spacing = 24 };
        foreach (var card in SelectionButtons)
            row.Add(card);
        var window = new Window("Stray_Title", Palette.Coral, 1360, 640)
        {
            Content = new Column { Spacing = 24, Children = { new Label(style: Letters.Body(36)) { Key = "Stray_Text", TextAlign = Align.Middle }, row } },
        };
        // It has been promised a home.
        window.CloseButton.Active = false;
        Title = window.Title;
        PopupScreen.Of(window, this);
    }

    public IReadOnlyList<PictureCard> SelectionButtons { get; } =
        [.. Enumerable.Range(0, 3).Select(static place => new PictureCard(place, $"Stray{place}") { Grow = 1, Height = 380, Costs = true })];

    /// <summary>Draws what the player can choose from.</summary>
    /// <param name="movedIn">Called once it has a name; until then it is still a stray.</param>
    public void Configure(PetType petType, Action movedIn)
    {
        this.movedIn = movedIn;
        foreach (var (look, button) in PetStoreHelper.Newcomers(petType).Zip(SelectionButtons))
        {
            button.Picture = look.Pet is var (kind, coat) ? Portraits.Of(kind, coat) : null;
            button.Clicked.Clear();
            button.Clicked.Add(() => OnPetSelected(new PetSelectionData(petType, look.ConfigurationName, "")));
        }
    }

    /// <summary>Nobody who has been promised a home is sent away by a key.</summary>
    public override void OnBackKey()
    {
    }

    /// <summary>It moves in as soon as it has a name.</summary>
    public void OnPetSelected(PetSelectionData data) => PetPopups.AskName(data, movedIn: movedIn);
}

internal sealed class StraysWindow() : NamedPopup("StreetPetSelectorPopup", static () => new StreetPetSelectionPopup().Owner);
