using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;

namespace Marivel.Game.Progression;

/// <summary>The first finished quest waits in its notice.</summary>
public sealed class ClaimQuestExtendedTutorialBlock() : HintStep(TutorialKeys.ExtendedTutorial_ClaimQuestReward, "Extended_ClaimQuest")
{
    public override bool IsKnown => QuestManager.GetActiveQuests().Any(static quest => quest.IsRedeemed);

    public override bool IsTime => QuestNotificationManager.ClaimQuestButton is { IsActive: true };

    public void OnDialogEnded()
    {
        if (QuestNotificationManager.ClaimQuestButton is { } claim)
            Hand.ShowTemporaryHand(claim);
        End();
    }
}

/// <summary>The player has looked at the sleeping gift box and wonders.</summary>
public sealed class OpenPartnerLootboxExtendedTutorialBlock() : HintStep(TutorialKeys.ExtendedTutorial_OpenPartnerLootbox, "Extended_PartnerBox")
{
    private bool wasSeen;

    /// <summary>Whoever has opened it through its first short waits.</summary>
    public override bool IsKnown => MarivelGameManager.IdleLoopManager.TotalLootboxes >= MarivelGameManager.BalanceManager.IdleBoxTimersTutorial.Length;

    public override bool IsTime => wasSeen;

    public void OnDialogEnded() => End();

    protected override void OnEnable() => PopupNavigationController.OnAnyPopupOpened.Add(OnOpened);

    protected override void OnDisable() => PopupNavigationController.OnAnyPopupOpened.Remove(OnOpened);

    private void OnOpened() => wasSeen |= Zell.PopUp.Top is LootboxDeliveryPopup;
}

/// <summary>Explains the presents of a level once their window has closed and the player's hands rest: their next click would cut it off for good.</summary>
public sealed class LevelUpExtendedTutorialBlock() : HintStep(TutorialKeys.ExtendedTutorial_LevelUp, "Extended_LevelUp")
{
    private bool wereSeen;

    public override bool IsTime => wereSeen;

    public override bool IsAwaited => true;

    public void OnDialogueFinished() => End();

    protected override void OnTrigger()
    {
        if (!Zell.PopUp.IsAnyPopupOpen())
        {
            SpeakUp();
            return;
        }
        wereSeen = true;
        TutorialManager.Reset(Key);
    }
}

/// <summary>There is nothing left to explain.</summary>
public sealed class ExtendedEndedTutorialBlock() : HintStep(TutorialKeys.ExtendedTutorial_ExtendedEnded, "Extended_End")
{
    private static readonly TutorialKeys[] all =
    [
        TutorialKeys.ExtendedTutorial_ClaimQuestReward, TutorialKeys.ExtendedTutorial_OpenPartnerLootbox, TutorialKeys.ExtendedTutorial_BuyPremiumLootbox,
        TutorialKeys.ExtendedTutorial_BuyANewRoom, TutorialKeys.ExtendedTutorial_BuyPedBed, TutorialKeys.ExtendedTutorial_LevelUp, TutorialKeys.ExtendedTutorial_RefreshShop,
    ];

    public override bool IsTime => all.All(TutorialManager.Finished);

    public void OnDialogueFinished() => End();
}
