using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>A new pet in all its glory: it comes in from the street, and is clean a moment later.</summary>
public sealed class NewPetBFD : ModalWithClosePopup
{
    private const float DirtySeconds = 0.9f;

    private PetSelectionData currentPetData;
    private bool sendToNamePopup;
    private string newPetID = "";

    internal NewPetBFD()
    {
        AcceptButton = new PushButton("NewPet_Accept", size: 48) { Width = 520, Height = 112, TakesEnter = true };
        var stars = new Burst(Icon.Picture("star")) { Count = 14, Speed = 7, Fall = 5, Life = 1.2f };
        var page = new Stack
        {
            Place = Place.Fill,
            Children =
            {
                new Diorama(stars) { Place = Place.Fill, BlocksTouches = false }.With(Sparkles),
                new CushionStage(Pet.Owner) { Place = Place.Middle(0, 8), Scale = new(0.86f) },
                new Label(style: Letters.Title(80)) { Key = "NewPet_Title", OneLine = true, TextAlign = Align.Middle, Place = Place.Top(72) },
                new Stack { Place = Place.Bottom(56), Children = { AcceptButton } },
            },
        };
        new Stack { Place = Place.Fill, Children = { page } }.With(this, PopupMotion.For(page));
    }

    public NWispActorPetActivityController Pet { get; } = NWispActorPetActivityController.Make();

    /// <summary>Plays when the dirt is gone.</summary>
    public ParticleGroup Sparkles { get; } = new();

    public override Surroundings? Surroundings { get; init; } = new() { House = false, Bars = Bars.None, Backdrop = "BG_NewPetBFD" };

    public void Config(PetSelectionData data, bool sendToNamePopup, string petID)
    {
        currentPetData = data;
        this.sendToNamePopup = sendToNamePopup;
        newPetID = petID;
    }

    public override void Open()
    {
        base.Open();
        Pet.SetTutorialData(currentPetData.VisualConfig, currentPetData.PetType);
        if (Pet.Owner is PetFigure figure)
            figure.Become(figure.Kind, figure.Coat with { Dirt = true });
    }

    public override void OnAcceptButton() => GoOn();

    public override void OnBackKey() => GoOn();

    protected override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        After(DirtySeconds, () =>
        {
            Pet.SetTutorialData(currentPetData.VisualConfig, currentPetData.PetType);
            Zell.AudioManager.PlaySoundOneShotByName("Success");
            Sparkles.Play();
        });
    }

    /// <summary>The pet is still here when it is asked for its name, so nothing else is seen in between.</summary>
    private void GoOn()
    {
        if (Animating)
            return;
        if (sendToNamePopup && (newPetID == "" || Localization.Selected.HasTypedNames))
        {
            PetPopups.AskName(currentPetData, newPetID);
            return;
        }
        Zell.PopUp.PopNavigationItem();
        if (sendToNamePopup)
            PetPopups.PetSettled.Raise();
    }
}

internal sealed class NewPetWindow() : NamedPopup("NewPetBFD", static () => new NewPetBFD().Owner);
