using Marivel.Game.Dialogue;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Stores;

namespace Marivel.Game.Progression;

/// <summary>The couple has no bed, and the shop has three that they can pay.</summary>
public sealed class BedOrderTutorialBLock() : FirstDayStep(TutorialKeys.BedOrder, "Tutorial_BedOrder"), IShopGuide
{
    private IReadOnlyList<Control> beds = [];

    protected override IEnumerator<Wait> Play()
    {
        Gather();
        yield return UntilSeen();
        Say("Init");
    }

    /// <summary>Whoever has spent something is given what is missing.</summary>
    public void OnFirstDialogEnd()
    {
        Open(Purse, Store);
        if (UICurrencyController.RaraCoins < FirstDay.Gift)
            UICurrencyController.Grant(WispCurrencies.RaraCoins, FirstDay.Gift - UICurrencyController.RaraCoins, House.SelectedRoom.Owner.WorldPosition);
    }

    /// <summary>The choice is the player's: all three shine, and no hand presses.</summary>
    public void PointBedPosition() => Hand.Show(new Guidance(beds) { HasHand = false, Line = ZellSayDialog.LastLine?.Saying("Tutorial_BedOrder.5") });

    void IShopGuide.ExecuteMiddleDialog()
    {
        Hand.Hide();
        MVAnalytics.SendFunnelEvent("TG_Enter_AmazingStore");
        Say("OrderBlock");
    }

    void IShopGuide.SetBedTransforms(IReadOnlyList<Control> beds)
    {
        var arePointedAt = Hand.Shown?.Targets == this.beds;
        this.beds = beds;
        if (arePointedAt)
            PointBedPosition();
    }

    void IShopGuide.OnBedPurchased()
    {
        if (Block.Triggered)
            GoOn();
    }
}
