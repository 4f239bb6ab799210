namespace Marivel.Game.Debug;

/// <summary>Lets a panel be dragged anywhere in the window. A recording pauses meanwhile.</summary>
internal sealed class DragAndDropUI(Control panel, WriteReplayInputs recorder) : Component, IPressHandler, IDragHandler
{
    private Vector2 held;

    private Vector2 Corner => new(panel.OnScreen.Left, panel.OnScreen.Top);

    public void OnPress(PointerEvent touch)
    {
        held = Corner - touch.Position;
        recorder.IsWriteAllowed = false;
    }

    public void OnRelease(PointerEvent touch) => recorder.IsWriteAllowed = recorder.IsWriting;

    public void OnBeginDrag(PointerEvent touch) => recorder.IsWriteAllowed = false;

    public void OnDrag(PointerEvent touch) => MoveTo(touch.Position + held);

    public void OnEndDrag(PointerEvent touch) => recorder.IsWriteAllowed = recorder.IsWriting;

    /// <summary>The window may have become smaller.</summary>
    protected override void OnFrame() => MoveTo(Corner);

    private void MoveTo(Vector2 corner) =>
        panel.Position += Vector2.Clamp(corner, Vector2.Zero, Vector2.Max(Vector2.Zero, Screen.Size - panel.Size)) - Corner;
}
