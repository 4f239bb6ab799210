using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>The player's pets, to be given other names, and the places that are left.</summary>
public sealed class PetListPopup : ModalWithClosePopup
{
    internal PetListPopup()
    {
        var hint = new Row { Grow = 1, Spacing = 24, Content = Align.Middle, Items = Align.Middle, Children = { new Icon("fish", 88), Hint } };
        // A small house has two places; of many, a part of the fourth shows that there are more.
        var window = new Window("PetList_Title", Palette.Coral, PetStoreHelper.Places > 2 ? 1520 : 952, 900)
        {
            Content = new Column { Spacing = 24, Children = { Container, hint } },
        };
        CloseButton = window.CloseButton;
        Title = window.Title;
        PopupScreen.Of(window, this);
    }

    public ScrollList Container { get; } = new("PetList") { Across = true, Spacing = 24, ItemLength = 432, Height = 568 };

    /// <summary>Tells where the next pet comes from.</summary>
    public Label Hint { get; } = new(style: Letters.Body(34));

    protected override void OnEnable()
    {
        base.OnEnable();
        var pets = PetStoreHelper.GetPets();
        Container.Show([.. pets, .. new PetStoredData?[Math.Max(0, PetStoreHelper.Places - pets.Count)]], static pet => pet is null ? new FreePetPlace() : new PetListRow(pet));
        Hint.Key = pets.Count < PetStoreHelper.Places ? "PetList_Stray" : "PetLimit_Text";
    }
}

/// <summary>A cushion on which somebody lives.</summary>
public sealed class PetListRow : Panel
{
    private readonly Label name = new(style: Letters.Heading(44)) { OneLine = true, Grow = 1 };

    public PetListRow(PetStoredData pet)
        : base("PetRow")
    {
        Skin = Plates.Card;
        var rename = new IconButton("pencil") { Name = "RenamePet", OnClick = ChangeName };
        var stage = pet.Figure() is { } figure ? new CushionStage(figure) : new CushionStage();
        Add(new Column
        {
            Spacing = 16,
            Children = { PetPlace.Of(stage, Palette.Sunny), new Row { Margin = (16, 0, 0, 0), Spacing = 16, Items = Align.Middle, Children = { name, rename } } },
        });
        Configure(pet);
    }

    public PetStoredData PetData { get; private set; } = null!;

    public void Configure(PetStoredData pet)
    {
        PetData = pet;
        name.Text = Markup.Literal(GivenNames.OfPet(pet.PetName));
    }

    private void ChangeName()
    {
        if (Zell.PopUp.GetPopup<PetNameSelectionPopup>("PetSelectNamePopup") is not { } popup)
            return;
        popup.Configure(this);
        popup.SetOnAccept(Zell.PopUp.PopPresentedNavigationItem);
        popup.SetonClose(Zell.PopUp.PopPresentedNavigationItem);
        Zell.PopUp.PresentNavigationItem(popup);
    }
}

/// <summary>A cushion that waits for somebody.</summary>
public sealed class FreePetPlace : Panel
{
    public FreePetPlace()
    {
        Skin = Plates.Card;
        Add(new Column
        {
            Spacing = 16,
            Children =
            {
                PetPlace.Of(new CushionStage { Opacity = 0.5f }, Palette.Sky),
                new Label(style: Letters.Heading(36)) { Key = "PetList_Free", OneLine = true, TextAlign = Align.Middle, Height = 96 },
            },
        });
    }
}

internal static class PetPlace
{
    public static Well Of(CushionStage stage, SKColor tint)
    {
        stage.Place = Place.Middle(0, -8);
        stage.Scale = new Vector2(0.5f);
        return new Well(tint, new Stack { Children = { stage } }) { Height = 400 };
    }
}

internal sealed class PetListWindow() : NamedPopup("PetListPopup", static () => new PetListPopup().Owner);
