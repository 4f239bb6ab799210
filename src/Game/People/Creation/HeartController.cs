/*
 * Leads the player through the opening of the heart and keeps the three actors for the pages after
 * it. OnFirstFrame gives them looks by chance. Counted taps run down to 0, the closing clip plays,
 * and its end is reported to the popup, so Config must have set the owner before then.
 * OnStateChange decides who is seen on which page, and OnConfigurationEnds brings all three
 * together.
 */
using Marivel.Look.People;

namespace Marivel.Game.People;

/// <summary>The heart that opens when tapped, and the three who come out of it.</summary>
public sealed partial class HeartController : CharacterSelectionControllerBase
{
    private const int BumpsToReveal = 3;
    private const float SwellsByTap = 0.12f, SwellSeconds = 0.4f;

    /// <summary>What the two begin with by chance.</summary>
    private static readonly ClothSelectionType[] drawn =
        [ClothSelectionType.HairStyle, ClothSelectionType.HairColor, ClothSelectionType.SkinColor, ClothSelectionType.Shirt, ClothSelectionType.Pants];

    private static readonly string[] tapTitles = ["heartTap", "heartHarder", "heartFaster"];

    private int heartBumpsToReveal = BumpsToReveal;

    /// <summary>Whom the player dresses now.</summary>
    public NWispActorActivityController? CurrentActivity => CurrentState switch
    {
        CharacterSelectionState.CharacterCustomization => MainActivity,
        CharacterSelectionState.PartnerCustomization => PartnerActivity,
        CharacterSelectionState.PetCustomization => PetActivity,
        _ => null,
    };

    public override void OnStateChange(CharacterSelectionState state)
    {
        // First, so that CurrentActivity already answers for the new page.
        base.OnStateChange(state);
        Heart.Active = state == CharacterSelectionState.HeartBeat;
        MainActivity.Owner.Active = state is CharacterSelectionState.CharacterCustomization or CharacterSelectionState.PartnerCustomization;
        // While the partner is chosen, the main character stands by, farther from the choices.
        var onwards = Screen.RightToLeft ? -1 : 1;
        // Alone, the main character stands in the middle. Beside the partner they stand at -0.52
        // and 0.26, or at 0.52 and -0.26 where the script runs from right to left.
        MainActivity.Owner.Position = state == CharacterSelectionState.PartnerCustomization ? new Vector2(-0.52f * onwards, 0.1f) : default;
        PartnerActivity.Owner.Position = new Vector2(0.26f * onwards, 0);
        PartnerActivity.Owner.Active = state == CharacterSelectionState.PartnerCustomization;
        PetActivity.Owner.Active = state == CharacterSelectionState.PetCustomization;
        // A choice counts as made when the page after it opens: the partner's page reports step 2,
        // the pet's page step 3. Step 4 has no page and is reported by OnConfigurationEnds.
        if (state == CharacterSelectionState.HeartBeat)
            Title.Key = "heartTapFirst";
        else if (state == CharacterSelectionState.PartnerCustomization)
            Funnel.Reach("TG_CharacterSelected", 2);
        else if (state == CharacterSelectionState.PetCustomization)
            Funnel.Reach("TG_PartnerSelected", 3);
    }

    /// <summary>All have been chosen: they gather for the player.</summary>
    public void OnConfigurationEnds()
    {
        Heart.Active = Title.Active = false;
        foreach (var (actor, x) in new[] { (MainActivity, -0.95f), (PartnerActivity, 0), (PetActivity, 0.9f) })
        {
            // The pet's page has left the couple inactive, so all three must be switched on again
            // here.
            Family.Ground.Add(actor.Owner);
            actor.Owner.Position = new Vector2(x, 0);
            actor.Owner.Active = true;
            actor.SetCharacterFaceExpression(WispCharacterFaceExpression.Excited);
        }
        ((Figure)MainActivity.Owner).Pose = Poses.Cheer;
        ((Figure)PartnerActivity.Owner).Pose = Poses.Wave;
        Funnel.Reach("TG_PetSelected", 4);
    }

    protected override void OnFirstFrame()
    {
        foreach (var type in drawn)
            DrawLooks(type);
        // Kept in a variable, because name and type must come from the same draw.
        var pet = Draw(InitialPets);
        PetActivity.SetTutorialData(pet, PetSelectorUIController.TypeOf(pet));
    }

    /// <summary>
    /// The list must not be empty, or the index fails.
    /// </summary>
    private static T Draw<T>(IReadOnlyList<T> from) => from[Device.Current.Random.Next(from.Count)];

    /// <summary>Gives the two something different each. Nobody is bald by chance.</summary>
    private void DrawLooks(ClothSelectionType type)
    {
        // Shuffling and taking the first two makes the looks differ without drawing again. It
        // needs at least two looks besides the bare one; with fewer, an index below throws.
        var looks = GivenClothes.OfEverybody(type).Where(name => name != OutfitSlot.Of(type).Bare).ToArray();
        Device.Current.Random.Shuffle(looks);
        MainActivity.LoadConfigurationByName(looks[0], type);
        PartnerActivity.LoadConfigurationByName(looks[1], type);
    }

    private void OnTap()
    {
        // While the closing clip plays the count is already 0, so further taps cannot start it
        // again.
        if (CurrentState != CharacterSelectionState.HeartBeat || heartBumpsToReveal <= 0)
            return;
        TapParticles.Play();
        if (--heartBumpsToReveal == 0)
        {
            Zell.AudioManager.PlaySoundOneShotByName("Success");
            HeartAnimator.Play("HeartCloseAnimation");
            return;
        }
        Zell.AudioManager.PlaySoundOneShotByName("Tap");
        HeartAnimator.Play("HeartBump");
        // Grows with the taps counted so far: 1.12 after the first, 1.24 after the second. The
        // third has returned above with the closing clip.
        Picture.ScaleTo(1 + SwellsByTap * (BumpsToReveal - heartBumpsToReveal), SwellSeconds).Ease(Ease.OutBack);
        Title.Key = Draw(tapTitles);
    }

    private void OnStateEnded(string state)
    {
        if (state == "HeartCloseAnimation")
            OwnerPopup?.OnHeartBumpEnd();
    }
}
