using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>A store that shows a set in a furnished room, beside a panel that sells what is clicked there.</summary>
public abstract class WispShowroomStorePopup : ModalWithClosePopup
{
    public override Surroundings? Surroundings =>
        new() { House = false, Bars = Bars.Currencies, Backdrop = Set.BackgroundStore?.ID, Music = "Shop", LocksView = true, Middle = -300 };

    public override bool IsOnlyOne => true;

    protected abstract WispSetData Set { get; }

    protected static NShowroomDisplay Room => MarivelGameManager.ShowroomDisplay!;

    private protected SetStage Stage { get; } = new();

    /// <param name="item">Null to clear the choice.</param>
    protected abstract void OnItemSelected(WispItemData? item);

    protected override void OnEnable()
    {
        base.OnEnable();
        NShowroomDisplay.OnItemSelected.Add(OnItemSelected);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        NShowroomDisplay.OnItemSelected.Remove(OnItemSelected);
    }

    private protected static Control Make(WispShowroomStorePopup store, Control screen) =>
        new Stack { Place = Place.Fill, Children = { screen } }.With(store.Stage, store, PopupMotion.Fading(screen, store.Stage.Fade));
}
