namespace Marivel.Host;

internal sealed partial class PointerPipeline
{
    private void Press(Finger finger, Vector2 screen)
    {
        Cancel(finger);
        Interface.IsByKeys = false;
        var touch = finger.Event;
        touch.Delta = default;
        touch.Position = touch.Start = finger.Before = screen;
        touch.IsCancelled = touch.OnlyStops = false;
        finger.IsDown = true;
        finger.HasDragged = false;
        finger.Phase = TouchPhase.Began;
        Pointer.Under(screen, under);
        touch.Hit = under.Count > 0 ? under[0] : null;
        finger.BeganOnControl = touch.Hit is Control;
        if (finger == fingers[0])
            pressed = touch.Hit;
        if (Interface.Focus is { } focus && !LeavesFocus(touch.Hit, focus))
            Interface.Focus = null;
        Handlers<IClickHandler>(finger.Clickable);
        Handlers<IDragHandler>(finger.Draggable);
        Handlers<IPressHandler>(found);
        foreach (var target in finger.Draggable.ToArray())
            Tell<IDragHandler>(target, touch, static (handler, touch) => handler.OnGrab(touch));
        if (touch.OnlyStops)
        {
            finger.Clickable.Clear();
            return;
        }
        foreach (var target in found.ToArray())
        {
            finger.Pressed.Add(target);
            if (!Tell<IPressHandler>(target, touch, static (handler, touch) => handler.OnPress(touch)))
                break;
        }
    }

    private static bool LeavesFocus(SceneObject? hit, Control focus)
    {
        while (hit is not null && hit != focus && hit is not Control { KeepsFocus: true })
            hit = hit.Parent;
        return hit is not null;
    }

    private void Move(Finger finger, Vector2 screen)
    {
        var touch = finger.Event;
        var spread = Spread();
        touch.Delta = screen - touch.Position;
        touch.Position = screen;
        if (!finger.IsDown || touch.Delta == Vector2.Zero)
            return;
        if (finger.Phase == TouchPhase.Still)
            finger.Phase = TouchPhase.Moved;
        if (spread is { Distance: > 0 } before && Spread() is { } after)
        {
            foreach (var each in fingers)
            {
                if (!each.BeganOnControl)
                    each.LeaveAlone();
            }
            Pinched.Raise(new Pinch(after.Middle, after.Distance / before.Distance, after.Middle - before.Middle));
        }
        if (finger.Dragged is null && finger.Draggable.Count > 0 && Vector2.Distance(screen, touch.Start) >= Pointer.DragThreshold)
            BeginDrag(finger);
        if (finger.Dragged is { } dragged)
            Tell<IDragHandler>(dragged, touch, static (handler, touch) => handler.OnDrag(touch));
    }

    /// <summary>How two fingers lie on the world.</summary>
    private (Vector2 Middle, float Distance)? Spread()
    {
        Finger? first = null;
        foreach (var finger in fingers)
        {
            if (!finger.IsDown || finger.BeganOnControl)
                continue;
            if (first is not null)
                return ((first.Event.Position + finger.Event.Position) / 2, Vector2.Distance(first.Event.Position, finger.Event.Position));
            first = finger;
        }
        return null;
    }

    private void BeginDrag(Finger finger)
    {
        var touch = finger.Event;
        touch.IsDragging = true;
        foreach (var target in finger.Draggable.ToArray())
        {
            // Who passes the beginning on leaves the drag to the next.
            if (Tell<IDragHandler>(target, touch, static (handler, touch) => handler.OnBeginDrag(touch)) || !finger.IsDown)
                continue;
            finger.Dragged = target;
            finger.HasDragged = true;
            break;
        }
        finger.Draggable.Clear();
        if (finger.Dragged is null)
        {
            touch.IsDragging = false;
            return;
        }
        finger.Clickable.Clear();
        foreach (var target in finger.Pressed.ToArray())
        {
            if (target == finger.Dragged)
                continue;
            finger.Pressed.Remove(target);
            Tell<IPressHandler>(target, touch, static (handler, touch) => handler.OnRelease(touch));
        }
    }

    private void Release(Finger finger, Vector2 screen)
    {
        if (!finger.IsDown)
            return;
        Move(finger, screen);
        // Who drags one thing after the other presses where other things have come.
        if (finger.HasDragged)
            BringOthers();
        else
            clicks.GoOn();
        var touch = finger.Event;
        Pointer.Under(screen, under);
        touch.Hit = under.Count > 0 ? under[0] : null;
        foreach (var target in finger.Pressed.ToArray())
            Tell<IPressHandler>(target, touch, static (handler, touch) => handler.OnRelease(touch));
        if (finger.Dragged is { } dragged)
        {
            under.RemoveAll(each => each == dragged || each.IsBelow(dragged));
            Handlers<IDropHandler>(found);
            foreach (var target in found.ToArray())
            {
                if (!Tell<IDropHandler>(target, touch, static (handler, touch) => handler.OnDrop(touch)))
                    break;
            }
            Tell<IDragHandler>(dragged, touch, static (handler, touch) => handler.OnEndDrag(touch));
        }
        else
        {
            Handlers<IClickHandler>(found);
            // Whoever slides off what they pressed has thought better of it, and means nothing that lies behind.
            if (found.FirstOrDefault() != finger.Clickable.FirstOrDefault())
                found.Clear();
            foreach (var target in found.ToArray())
            {
                if (!finger.Clickable.Contains(target) || !Tell<IClickHandler>(target, touch, static (handler, touch) => handler.OnClick(touch)))
                    break;
            }
        }
        finger.Clear();
        finger.Phase = TouchPhase.Ended;
    }

    private void CancelAll()
    {
        isMirrored = false;
        foreach (var finger in fingers)
            Cancel(finger);
    }

    /// <summary>Lets go without a click or a drop.</summary>
    private static void Cancel(Finger finger)
    {
        if (!finger.IsDown)
            return;
        var (pressed, dragged) = (finger.Pressed.ToArray(), finger.Dragged);
        finger.Clear();
        finger.Phase = TouchPhase.Cancelled;
        finger.Event.IsCancelled = true;
        foreach (var target in pressed)
            Tell<IPressHandler>(target, finger.Event, static (handler, touch) => handler.OnRelease(touch));
        if (dragged is not null)
            Tell<IDragHandler>(dragged, finger.Event, static (handler, touch) => handler.OnEndDrag(touch));
    }
}
