using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Rewards;

namespace Marivel.Game.Progression;

/// <summary>The pet has taken the new bed, and the partner's first gift box holds one of its own.</summary>
public sealed class FirstPartnerLootBoxTutorialBlock() : FirstDayStep(TutorialKeys.FirstPartnerLootBox, "Tutorial_FirstPetBox"), IGiftGuide
{
    /// <summary>The view goes to the bed, to see who lies there.</summary>
    private const float Near = 0.5f, Approach = 1.2f;

    protected override IEnumerator<Wait> Play()
    {
        MarivelGameManager.IdleLoopManager.SkipPartnerLootboxTimer();
        yield return UntilSeen();
        Talk.SetVariable("Pet", '=', GivenNames.OfPet(Pet.PetName));
        Say("Init");
    }

    public void GenerateSavedActivitiesForEndOfTutorial()
    {
        Gather(FirstPet.StolenBed(Pet));
        var pet = House.SelectedRoom.Activities.Controllers.OfType<NWispActorPetActivityController>().First();
        Camera.Main.MoveTo(pet.Owner.WorldPosition, Approach);
        Camera.Main.ZoomTo(Camera.Main.Size * Near, Approach);
    }

    public void OnDialogueEnds()
    {
        var near = Camera.Main.Size;
        House.FocusOnCurrentRoom();
        var far = Camera.Main.Size;
        Camera.Main.Size = near;
        Camera.Main.ZoomTo(far, 1);
        MarivelGameManager.WorldElements?.Active = true;
        Hand.ShowHand(WispIdleLoopManager.Box!.Owner);
    }

    void IGiftGuide.UnlockFirstPetBed()
    {
        Hand.Hide();
        var bed = FirstPet.BedOf(Pet);
        bed.GetInventoryItem().AddPersistent(1);
        ItemBFD.Reveal(reveal => reveal.SetupItems([bed]));
        Start(PutUp());
    }

    /// <summary>Whoever wants to put it into the room at once can do so.</summary>
    private IEnumerator<Wait> PutUp()
    {
        yield return Wait.Until(static () => Zell.PopUp.Top is null or EditModePopup { Animating: false });
        if (Zell.PopUp.Top is EditModePopup editMode)
        {
            foreach (var piece in House.SelectedRoom.Pieces)
                piece.AllowEditing(FirstPet.Beds.Contains(piece.ItemData));
            editMode.SetAcceptButtonState(true);
            // Its place is the player's choice, so all of the room shines.
            Hand.Show(new Guidance([editMode.AcceptButton!, House.SelectedRoom.Owner]));
            yield return UntilHome();
        }
        GoOn();
    }
}
