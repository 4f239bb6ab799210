using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>Shows the list of quests. The first day tells all that, so only testers start this and the following ones.</summary>
public sealed class ShowTaskListTutorialBlock() : HintStep(TutorialKeys.ShowTaskList, "")
{
    protected override void OnTrigger() => PointAt("Hud_Quests");

    public void OnDialogueEnded()
    {
        Hand.Hide();
        TutorialManager.Finish(Key);
        TutorialManager.Trigger(TutorialKeys.TutorialEnded);
    }
}

/// <summary>Shows the menu with the memories, and out of them again.</summary>
public sealed class OpenMomentListTutorialBlock() : HintStep(TutorialKeys.ExtendedTutorial_CreateAMemory, "")
{
    protected override void OnTrigger() => PointAt("Menu");

    public void OnDialogeEnded()
    {
        if (Zell.PopUp.Top is MemoriesController { CloseButton: { } close })
            Hand.ShowTemporaryHand(close);
    }
}

/// <summary>Shows the store.</summary>
public sealed class BuyItemFromAmazingStoreTutorialBlock() : HintStep(TutorialKeys.ExtendedTutorial_BuyItemFromStore, "")
{
    protected override void OnTrigger() => PointAt("Hud_Store");
}

/// <summary>Shows the way to new clothes, and into the closet to put them on.</summary>
public sealed class BuyClothesExtendedTutorialBlock() : HintStep(TutorialKeys.ExtendedTutorial_BuyClothes, "")
{
    protected override void OnTrigger() => PointAt("Currencies");

    public void OnChangeClothesDialogueFinished() => PointAt("Hud_Closet");

    public void OnClosetExplanationFinished()
    {
        if (Zell.PopUp.Top is CharacterCustomizationPopup closet)
            Hand.ShowTemporaryHand(closet.ClothTabButtons[ClothSelectionType.Shirt]);
    }

    public void OnComplimentDialogueFinished() => End();
}
