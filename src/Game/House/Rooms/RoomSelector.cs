namespace Marivel.Game.House;

/// <summary>A click on the floor or a wall of a room selects it.</summary>
public sealed class RoomSelector(NRoomController room, CellMarks overlay) : Component, IPressHandler, IHoverHandler, IClickHandler
{
    private static readonly SKColor selectedColor = Palette.Ivory;
    private bool isPressed;

    /// <summary>Rooms are everywhere.</summary>
    bool IClickHandler.Invites => false;

    void IPressHandler.OnPress(PointerEvent touch)
    {
        // Whoever stands there may be meant instead.
        isPressed = touch.Hit?.Parent is RoomShell;
        Tint(isPressed);
    }

    void IPressHandler.OnRelease(PointerEvent touch)
    {
        isPressed = false;
        Tint(false);
    }

    void IHoverHandler.OnEnter(PointerEvent touch) => Tint(isPressed);

    void IHoverHandler.OnLeave(PointerEvent touch) => Tint(false);

    void IClickHandler.OnClick(PointerEvent touch)
    {
        if (!room.IsSelected && touch.IsTap)
            MarivelGameManager.House?.SelectRoom(room);
    }

    protected override void OnDisable() => Tint(false);

    private void Tint(bool on)
    {
        if (on && !room.IsSelected)
            overlay.Show(RoomSide.Floor, 0, 0, RoomOrder.Side, RoomOrder.Side, selectedColor);
        else
            overlay.Hide();
    }
}
