using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;

namespace Marivel.Game.Progression;

/// <summary>Leads to the surprise store and its free box.</summary>
public sealed class BuyPremiumLootboxExtendedTutorialBlock() : HintStep(TutorialKeys.ExtendedTutorial_BuyPremiumLootbox, "Extended_Gacha"), IShopGuide
{
    /// <summary>Whether the player follows what was said.</summary>
    private bool follows;

    private bool wasShown;

    public override bool IsKnown => GachaStorePopup.GachaVisited;

    public override bool IsTime => MarivelGameManager.DailyRewardsManager.TodayRewardClaimed;

    public void OnInitialDialogueFinished()
    {
        PointAt("Hud_Surprise");
        Leave();
    }

    /// <summary>Whoever goes there before all is said follows, too.</summary>
    public override void Leave()
    {
        follows = Zell.PopUp.Top is null or GachaStorePopup;
        End();
    }

    public void OnGachaDialogueFinished()
    {
        if (Zell.PopUp.Top is GachaStorePopup store)
            Hand.ShowTemporaryHand(store.OneGachaButton);
    }

    public void OnEndingDialogueFinished() => follows = false;

    /// <summary>The store opens once more after the free box. The next one costs, so nobody is led to it.</summary>
    void IShopGuide.OnGachaStoreOpened()
    {
        if (!follows || wasShown)
            return;
        wasShown = true;
        Say("OnGachaStoreOpen");
    }

    void IShopGuide.OnGachaBFDOver()
    {
        if (follows)
            Say("OnBFDOver");
    }

    protected override void OnEnable() => PopupNavigationController.OnAnyPopupOpened.Add(OnOpened);

    protected override void OnDisable() => PopupNavigationController.OnAnyPopupOpened.Remove(OnOpened);

    private void OnOpened() => follows &= Zell.PopUp.Top is GachaStorePopup or ItemBFD;
}

/// <summary>Shows the way to the map once a second room can be paid.</summary>
public sealed class BuyANewRoomExtendedTutorialBlock() : HintStep(TutorialKeys.ExtendedTutorial_BuyANewRoom, "Extended_NewRoom")
{
    private bool follows;

    public override bool IsKnown => MarivelGameManager.TotalRooms > 1;

    public override bool IsTime => UICurrencyController.Dollars >= NewRoom.Price;

    public void OnIntialDialogueFinished()
    {
        PointAt("Menu");
        Leave();
        Start(PointAtMap());
    }

    /// <summary>Whoever goes there before all is said follows, too.</summary>
    public override void Leave()
    {
        follows = Zell.PopUp.Top is null;
        End();
    }

    public void OnMapDialogueFinished() => follows = false;

    protected override void OnEnable() => PopupNavigationController.OnAnyPopupOpened.Add(OnOpened);

    protected override void OnDisable() => PopupNavigationController.OnAnyPopupOpened.Remove(OnOpened);

    /// <summary>The map is behind the menu button, so the hand goes on if it has led there.</summary>
    private IEnumerator<Wait> PointAtMap()
    {
        yield return Wait.Until(static () => Hand.Shown is null || Scenes.FindAll<Control>().Exists(static each => each.Name == "Menu_Map"));
        if (follows)
            PointAt("Menu_Map");
    }

    private void OnOpened()
    {
        if (!follows)
            return;
        if (Zell.PopUp.Top is MapPopup)
            Say("MapDialogue");
        follows = false;
    }
}

/// <summary>The first new offer of furniture is free, for those who try the button.</summary>
public sealed class RefreshShopExtendedTutorialBlock() : HintStep(TutorialKeys.ExtendedTutorial_RefreshShop, "Extended_RefreshShop"), IShopGuide
{
    /// <summary>From the press of a button until it has done its work.</summary>
    private const float Grace = 0.6f;

    /// <summary>Whoever looks at another tab is not followed there.</summary>
    public override bool KeepsOn => Scenes.Find<FurnitureTab>() is not null;

    public void OnDialogueFinished()
    {
        if (Scenes.Find<FurnitureTab>() is not { } tab)
        {
            End();
            return;
        }
        Hand.ShowTemporaryHand(tab.RefreshButton);
        Start(WaitForTap());
    }

    /// <summary>The next offer costs, so nobody is led to it who comes back, such as from a purchase.</summary>
    public override void Leave()
    {
        Hand.Hide();
        End();
    }

    /// <summary>Whoever was quicker than the talk or the hand needs neither any more.</summary>
    void IShopGuide.OnRefreshComplete() => BreakOff();

    /// <summary>A tap elsewhere is an answer, too.</summary>
    private IEnumerator<Wait> WaitForTap()
    {
        yield return Wait.Until(static () => Hand.Shown is null);
        yield return Wait.Seconds(Grace);
        End();
    }
}
