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

    /// <summary>Its name is asked for in the same place.</summary>
    internal static Surroundings Doorstep { get; } = new() { House = false, Bars = Bars.None, Backdrop = "BG_NewPetBFD" };

    public override Surroundings? Surroundings { get; init; } = Doorstep;

    public void Config(PetSelectionData data, bool sendToNamePopup, string petID) =>
        (currentPetData, this.sendToNamePopup, newPetID) = (data, sendToNamePopup, petID);

    public override void Open()
    {
        base.Open();
        Pet.SetTutorialData(currentPetData.VisualConfig, currentPetData.PetType);
        if (Pet.Owner is PetFigure figure)
            figure.Become(figure.Kind, figure.Coat with { Dirt = true });
    }

    public override void Close()
    {
        base.Close();
        if (!sendToNamePopup)
            return;
        if (newPetID != "" && !Localization.Selected.HasTypedNames)
            PetPopups.PetSettled.Raise();
        else
            Zell.PopUp.After(0, () => PetPopups.AskName(currentPetData, newPetID));
    }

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
}
