using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>Leads a new player from the heart to two people and a pet, page by page.</summary>
public sealed partial class TutorialUIPopup : ModalPopup
{
    /// <summary>Until the first page follows the open heart, and until the curtain falls over the three.</summary>
    private const float HeartGone = 0.3f, TogetherSeconds = 1.8f;

    private static readonly CharacterSelectionState[] selectionStates = Enum.GetValues<CharacterSelectionState>();
    private readonly TapGuard guard = new(), lastPage = new(TapGuard.ToChoose);
    private int currentIndex;
    private string petName = "", usualName = "", suggested = "";
    private Action<Action>? leave;

    public override Surroundings? Surroundings { get; init; } = new() { LocksView = true };

    /// <summary>Nobody goes home before the three are chosen.</summary>
    public override bool CanBeLeft => false;

    public CharacterSelectionState CurrentSelectionState => selectionStates[currentIndex];

    /// <summary>Where no names can be typed, the keys of the usual ones stand for them.</summary>
    private static bool CanType => Localization.Selected.HasTypedNames;

    /// <param name="whenDone">Leads on once all are chosen. It is given what lets the pet move in.</param>
    public void StartCharacterSelection(Action<Action> whenDone)
    {
        leave = whenDone;
        GivenNames.Write(GivenNames.MainCharacter, "");
        GivenNames.Write(GivenNames.Partner, "");
        currentIndex = 0;
        foreach (var controller in UiControllers)
            controller.Config(this);
        ConfigureByIndex();
    }

    /// <summary>The heart is open.</summary>
    public void OnHeartBumpEnd()
    {
        currentIndex++;
        After(HeartGone, ConfigureByIndex);
    }

    public override void OnBackKey()
    {
    }

    public override void OnAcceptButton()
    {
        // Whoever clicks again while their machine hangs has not seen the next page, and from the last there is no way back.
        var isLast = currentIndex + 1 == selectionStates.Length;
        if (!guard.Accepts() || (isLast && !lastPage.Accepts()))
            return;
        if (!GivenNames.IsName(InputName.Text))
        {
            InputName.Refuse();
            return;
        }
        if (isLast)
        {
            Start(EndConfiguration(InputName.Text));
            return;
        }
        Heart.CurrentActivity?.OnSelectedFromTutorial(InputName.Text);
        SetActivityNameData(InputName.Text);
        currentIndex++;
        ConfigureByIndex();
    }

    public void OnBack()
    {
        if (currentIndex == 0)
            return;
        // Whoever looks back finds what was typed here again.
        if (GivenNames.IsName(InputName.Text) && InputName.Text != suggested)
            SetActivityNameData(InputName.Text);
        currentIndex--;
        ConfigureByIndex();
    }

    /// <summary>Language and sound come before all else.</summary>
    private void OpenSettings()
    {
        if (Zell.PopUp.GetPopup<ModalWithClosePopup>("SettingsPopup") is not { } settings)
            return;
        settings.SetOnAccept(Return);
        settings.SetonClose(Return);
        Zell.PopUp.PresentNavigationItem(settings);

        void Return()
        {
            Zell.PopUp.PopPresentedNavigationItem();
            lastPage.Begin();
        }
    }

    private void ConfigureByIndex()
    {
        var state = CurrentSelectionState;
        lastPage.Begin();
        Pointer.EndDoubleClick();
        foreach (var controller in UiControllers)
            controller.OnStateChange(state);
        Sheet.Active = Progress.Active = state != CharacterSelectionState.HeartBeat;
        Progress.Current = Math.Max(0, currentIndex - 1);
        BackButton.Active = state is CharacterSelectionState.PartnerCustomization or CharacterSelectionState.PetCustomization;
        InputName.Active = CanType;
        if (state == CharacterSelectionState.HeartBeat)
            return;
        var (title, usual, given) = state switch
        {
            CharacterSelectionState.CharacterCustomization => ("tutMainTitle", "Name_You", GivenNames.Read(GivenNames.MainCharacter)),
            CharacterSelectionState.PartnerCustomization => ("tutPartnerTitle", "Name_Partner", GivenNames.Read(GivenNames.Partner)),
            _ => ("tutPetTitle", "Name_Pet", petName),
        };
        (Title!.Key, usualName, suggested) = (title, usual, "");
        // The greeting of a pet is long.
        Foot.Columns = state == CharacterSelectionState.PetCustomization ? 1 : 2;
        InputName.Text = CanType && GivenNames.IsName(given) ? given : "";
        Suggest();
    }

    /// <summary>Until somebody types another there is a usual name, in the language that was chosen last.</summary>
    private void Suggest()
    {
        if (InputName.Text == suggested)
            InputName.Text = suggested = CanType ? L(usualName) : usualName;
        NameButton();
    }

    private void SetActivityNameData(string name)
    {
        if (CurrentSelectionState == CharacterSelectionState.CharacterCustomization)
            GivenNames.Write(GivenNames.MainCharacter, name);
        else if (CurrentSelectionState == CharacterSelectionState.PartnerCustomization)
            GivenNames.Write(GivenNames.Partner, name);
        else
            petName = name;
    }

    /// <summary>The last button greets the pet by its name.</summary>
    private void NameButton() => ContinueButton.Label.Source = () => CurrentSelectionState == CharacterSelectionState.PetCustomization && GivenNames.IsName(InputName.Text)
        ? L("Creation_Welcome", Markup.Literal(GivenNames.Shown(InputName.Text)))
        : L("Creation_Next");

    /// <summary>All three together, before the curtain falls.</summary>
    private IEnumerator<Wait> EndConfiguration(string petName)
    {
        Group!.Interactable = false;
        Sheet.Active = Progress.Active = BackButton.Active = SettingsButton.Active = false;
        foreach (var other in UiControllers.Where(each => each != Heart))
            other.Owner.Active = false;
        Zell.AudioManager.PlaySoundOneShotByName("Success");
        Heart.OnConfigurationEnds();
        Confetti.Play();
        yield return Wait.Seconds(TogetherSeconds);
        leave?.Invoke(() => Heart.PetActivity.OnSelectedFromTutorial(petName));
    }
}
