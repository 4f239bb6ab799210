namespace Marivel.Game.People;

/// <summary>A new pet in all its glory: it comes in from the street, and is clean a moment later.</summary>
public sealed class NewPetBFD : ModalWithClosePopup
{
    private const float DirtySeconds = 0.9f;

    private PetSelectionData currentPetData;
    private bool sendToNamePopup;
    private string newPetID = "";

    public required NWispActorPetActivityController Pet { get; init; }

    /// <summary>Plays when the dirt is gone.</summary>
    public required ParticleGroup Sparkles { get; init; }

    public override Surroundings? Surroundings { get; init; } = new() { House = false, Bars = Bars.None, Backdrop = "BG_NewPetBFD" };

    public void Config(PetSelectionData data, bool sendToNamePopup, string petID) =>
        (currentPetData, this.sendToNamePopup, newPetID) = (data, sendToNamePopup, petID);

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
