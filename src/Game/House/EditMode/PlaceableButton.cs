namespace Marivel.Game.House;

/// <summary>A piece of furniture in a list that scrolls. Dragged towards the room it goes there, otherwise it rolls the list.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class PlaceableButton(ScrollList scroll) : ItemButton
{
    /// <summary>A click on a list that rolls faster only stops it.</summary>
    private const float Rolling = 30;

    public override NRoomEditable? CurrentRoom => MarivelGameManager.House?.SelectedRoom;

    public override void OnBeginDrag(PointerEvent touch)
    {
        base.OnBeginDrag(touch);
        scroll.OnBeginDrag(touch);
    }

    public override void OnDrag(PointerEvent touch)
    {
        base.OnDrag(touch);
        if (!ObjectSpawned)
            scroll.OnDrag(touch);
    }

    public override void OnEndDrag(PointerEvent touch)
    {
        base.OnEndDrag(touch);
        scroll.OnEndDrag(touch);
    }

    protected override void Click()
    {
        if (Math.Abs(scroll.Velocity) < Rolling)
            base.Click();
    }
}
