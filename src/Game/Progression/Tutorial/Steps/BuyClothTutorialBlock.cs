using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Stores;
using Marivel.Look.People;

namespace Marivel.Game.Progression;

/// <summary>Leads to the free shirt in the shop, and from there into the closet.</summary>
public sealed class BuyClothTutorialBlock() : FirstDayStep(TutorialKeys.BuyCloths, "Tutorial_Clothes"), IShopGuide
{
    private const int Present = 123;

    /// <summary>How long the player sees the new look before anybody remarks on it.</summary>
    private const float InMirror = 1;

    private bool triggerOnce;

    private static TutorialFreeBox? Bag => Scenes.Find<TutorialFreeBox>(inactiveToo: true);

    private static ProductObject Shirt => TradingManager.TradingObject.GetProduct(Present)!;

    protected override IEnumerator<Wait> Play()
    {
        triggerOnce = false;
        if (!IsHere(FirstPet.OwnBed(Pet)))
            Gather(FirstPet.OwnBed(Pet));
        yield return UntilSeen();
        Say("Init");
    }

    public void OnHintEnded() => Open(Purse);

    /// <summary>The bag is there to be taken.</summary>
    public void OnStoreDialogueFinished()
    {
        if (Bag is { Active: true } bag)
            Hand.ShowHand(bag);
    }

    public void OnChangeClothesDialogueFinished()
    {
        Open(Purse, Closet);
        Start(Open());
    }

    public void OnClosetExplanationFinished()
    {
        if (Zell.PopUp.Top is not CharacterCustomizationPopup closet)
            return;
        Hand.ShowHand(closet.ClothTabButtons[ClothSelectionType.Shirt]);
        Start(Dress(closet));
    }

    public void OnComplimentDialogueFinished()
    {
        (Zell.PopUp.Top as CharacterCustomizationPopup)?.OnSaveChanges();
        MVAnalytics.SendFunnelEvent("TG_EditChar_Close");
        Deeds.Done.Raise(Quest.TutorialQuest_BuyClothes);
        Start(Leave());
    }

    void IShopGuide.MoveHandToClothesStore(Control button) => Hand.ShowHand(button);

    void IShopGuide.OnClothingStoreTabOpened()
    {
        if (triggerOnce || !Block.Triggered)
            return;
        triggerOnce = true;
        Hand.Hide();
        // It is seen while it is spoken of.
        Bag?.Active = true;
        Start(Unwrap());
        Say("StoreExplanation");
    }

    private IEnumerator<Wait> Unwrap()
    {
        yield return Wait.Until(static () => Shirt.GetInventoryItem()!.IsUnlocked() && !Zell.PopUp.IsAnyPopupOpen());
        Hand.Hide();
        Say("ChangeClothes");
    }

    private IEnumerator<Wait> Open()
    {
        yield return UntilOpen<CharacterCustomizationPopup>();
        Hand.Hide();
        Say("ClosetExplanation");
    }

    private IEnumerator<Wait> Dress(CharacterCustomizationPopup closet)
    {
        yield return Wait.Until(() => closet.CurrentClothType == ClothSelectionType.Shirt);
        MVAnalytics.SendFunnelEvent("TG_Shirt_Tab");
        var (card, isChosen) = (closet.TurnTo(Shirt), false);
        card.Clicked.Add(Choose);
        Hand.ShowHand(card);
        yield return Wait.Until(() => isChosen);
        card.Clicked.Remove(Choose);
        MVAnalytics.SendFunnelEvent("TG_Shirt_Select");
        Hand.Hide();
        closet.SaveCharactersVisualConfiguration();
        ((Figure)closet.MainCharacter.Owner).Pose = Poses.Cheer;
        yield return Wait.Seconds(InMirror);
        Say("Compliment");

        void Choose() => isChosen = true;
    }

    private IEnumerator<Wait> Leave()
    {
        yield return UntilHome();
        GoOn();
    }
}
