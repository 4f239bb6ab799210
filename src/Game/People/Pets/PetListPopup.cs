using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>The player's pets, to be given other names.</summary>
public sealed class PetListPopup : ModalWithClosePopup
{
    public required ScrollList Container { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        while (Container.Children.FirstOrDefault() is { } old)
            old.DestroyNow();
        foreach (var pet in PetStoreHelper.GetPets())
            Container.Add(new PetListRow(pet));
    }
}

/// <summary>One pet with its picture and name.</summary>
public sealed class PetListRow : Panel
{
    private readonly Label name = new(style: Letters.Heading(44)) { OneLine = true, Grow = 1 };
    private readonly Image picture = new() { Width = 156, Height = 130 };

    public PetListRow(PetStoredData pet)
        : base("PetRow")
    {
        Skin = Plates.Card;
        Height = 168;
        Padding = (16, 12, 32, 20);
        var rename = new IconButton("pencil") { Name = "RenamePet", OnClick = ChangeName };
        Add(new Row { Spacing = 32, Items = Host.Align.Middle, Children = { new Well(Palette.Sunny, picture) { Padding = 0 }, name, rename } });
        Configure(pet);
    }

    public PetStoredData PetData { get; private set; } = null!;

    public void Configure(PetStoredData pet)
    {
        PetData = pet;
        name.Text = Markup.Literal(GivenNames.Shown(pet.PetName));
        picture.Picture = pet.Portrait();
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
