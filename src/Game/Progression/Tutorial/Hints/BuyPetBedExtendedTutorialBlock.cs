using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Stores;

namespace Marivel.Game.Progression;

/// <summary>A pet of another kind has moved in and needs a basket of its own. Once the player has one, it is put up and photographed.</summary>
public sealed class BuyPetBedExtendedTutorialBlock() : HintStep(TutorialKeys.ExtendedTutorial_BuyPedBed, "Extended_PetBed"), IShopGuide
{
    /// <summary>The pet in its basket is seen for so long before anybody speaks.</summary>
    private const float FirstLook = 0.5f;

    private static readonly PersistentVariable<bool> wasHinted = PersistentVariable.Of("Tutorial", "PetBedHinted", false);

    private bool isShowing;

    /// <summary>The photo is what all this is for, whoever put the basket up.</summary>
    public override bool IsKnown => Newcomer is { } pet && FirstPet.PictureOf(pet)?.IsUnlocked() != false;

    public override bool IsTime => Newcomer is { } pet && (IsAwaited ? MomentTutorialBlock.HasPlaceForBed(pet) : !wasHinted.Value);

    public override bool IsAwaited => Basket is { Total: > 0 } && !IsKnown;

    public override bool KeepsOn => isShowing;

    WispItemData? IShopGuide.Promised => wasHinted.Value && !IsKnown && !IsAwaited && Newcomer is { } pet ? FirstPet.BedOf(pet) : null;

    private static PetStoredData? Newcomer => PetStoreHelper.GetPets() is [var first, ..] pets ? pets.Find(pet => pet.PetType != first.PetType) : null;

    private static UserInventoryItem? Basket => Newcomer is { } pet ? UserInventoryController.GetItem(FirstPet.BedOf(pet).Guid) : null;

    /// <summary>The player knows of it; the rest follows once there is a basket.</summary>
    public void OnHintEnded() => TutorialManager.Reset(Key);

    public override void Leave()
    {
        if (IsKnown)
            End();
        else
            OnHintEnded();
    }

    public void TriggerPetMoment()
    {
        if (Newcomer is { } pet && FirstPet.PictureOf(pet) is { } picture)
            MarivelGameManager.Moments.ReleaseSpecificMoment(picture);
        isShowing = false;
        Start(Explain());
    }

    public void OnMemoriesExplanationOver() => End();

    protected override void OnTrigger()
    {
        wasHinted.Value = true;
        if (!IsAwaited)
        {
            Say("Hint");
            return;
        }
        isShowing = true;
        var curtain = MarivelGameManager.Curtain!;
        curtain.Owner.Active = true;
        curtain.TransitionCurtain(() =>
        {
            MomentTutorialBlock.PutToBed(Newcomer!);
            Zell.PopUp.WhenFree(FirstLook, () => Say("TakePic"));
        });
    }

    private IEnumerator<Wait> Explain()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Until(static () => !MomentsManager.ShowingMoment);
        Say("Memories");
    }
}
