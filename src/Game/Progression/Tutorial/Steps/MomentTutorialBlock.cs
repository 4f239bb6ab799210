using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>The pet lies in its own bed, and the first memory is taken of it.</summary>
public sealed class MomentTutorialBlock() : FirstDayStep(TutorialKeys.UnlockPetMoment, "Tutorial_PetMoment")
{
    /// <summary>Whoever looks at the picture for so long may wonder how to go on.</summary>
    private const float Admiration = 8;

    protected override IEnumerator<Wait> Play()
    {
        if (MarivelGameManager.Curtain is { } curtain)
        {
            curtain.Owner.Active = true;
            curtain.TransitionCurtain(static () => PutToBed(Pet));
        }
        yield return UntilSeen();
        Say("Init");
    }

    public void OnCameraOpen() => Hand.Hide();

    public void TriggerPetMoment()
    {
        if (FirstPet.PictureOf(Pet) is { } picture)
            MarivelGameManager.Moments.ReleaseSpecificMoment(picture);
        MVAnalytics.SendFunnelEvent("TG_Memory_Unlocked");
        Start(Look());
    }

    /// <summary>Whether the pet's own bed stands in the room that the player looks at, or can come there from the stock.</summary>
    internal static bool HasPlaceForBed(PetStoredData pet) => FirstPet.BedOf(pet) is PlaceableItemData bed
        && (House.SelectedRoom.Pieces.Any(piece => piece.ItemData == bed)
            || (UserInventoryController.GetItem(bed.Guid) is { Left: > 0 } && House.SelectedRoom.Grid.FindPlace(bed) is not null));

    /// <summary>The pet sleeps in its own basket, which comes from the stock if it isn't in the room yet.</summary>
    internal static void PutToBed(PetStoredData pet)
    {
        var bed = (PlaceableItemData)FirstPet.BedOf(pet);
        House.LoadFloorRooms(false);
        var room = House.SelectedRoom;
        if (!room.Pieces.Any(piece => piece.ItemData == bed))
        {
            if (UserInventoryController.GetItem(bed.Guid) is not { Left: > 0 })
                bed.GetInventoryItem().AddPersistent(1);
            // In a full room it stays in the stock.
            if (room.ForcePlaceableOnGrid(bed) is not null)
            {
                UserInventoryController.SetItemOnRoom(bed.Guid);
                room.SaveLayout();
            }
        }
        Gather(FirstPet.OwnBed(pet));
    }

    private IEnumerator<Wait> Look()
    {
        yield return Wait.EndOfFrame;
        var end = Time.Seconds + Admiration;
        yield return Wait.Until(() => !MomentsManager.ShowingMoment || (Time.Seconds > end && Zell.PopUp.Top is DiaryBFDModalWithClosePopup { Stage.IsWriting: false }));
        if (MomentsManager.ShowingMoment && Zell.PopUp.Top is DiaryBFDModalWithClosePopup { CloseButton: { } close })
            Hand.ShowTemporaryHand(close);
        yield return Wait.Until(static () => !MomentsManager.ShowingMoment);
        GoOn();
    }
}
