namespace Marivel.Host;

/// <summary>Takes what the player did since the last frame and brings it to the objects it concerns.</summary>
internal sealed class PointerPipeline
{
    private const float PinchOfWheelTurn = 1.25f;
    private readonly Queue<InputEvent> waiting = new();
    private readonly List<Finger> fingers = [new(0)];
    private readonly List<Touch> touches = [];
    private readonly List<InputHold> holds = [];
    private readonly HashSet<Key> held = [];
    private readonly HashSet<Key> struck = [];
    private readonly HashSet<Key> letGo = [];
    private readonly List<Visual> under = [];
    private readonly List<SceneObject> hovered = [];
    private readonly List<SceneObject> found = [];
    private bool isMirrored;

    public Vector2 Position => fingers[0].Event.Position;

    /// <summary>The topmost object under the pointer.</summary>
    public Visual? Hit { get; private set; }

    public PointerShape Shape { get; private set; }

    public bool IsDown => fingers[0].IsDown;

    public bool WentDown => fingers[0].Phase == TouchPhase.Began;

    public bool WentUp => fingers[0].Phase == TouchPhase.Ended;

    public bool SecondaryWentDown { get; private set; }

    public bool BeganOnControl => fingers[0].BeganOnControl;

    public IReadOnlyList<Touch> Touches => touches;

    public float WheelTurns { get; private set; }

    public bool WheelWasTurned { get; private set; }

    public bool KeyWentDown { get; private set; }

    public Signal<Pinch> Pinched { get; } = new();

    public Signal Back { get; } = new();

    private static InterfaceTurn Interface => Run.Current.Stage.Systems.Interface;

    private bool IsOff
    {
        get
        {
            holds.RemoveAll(static hold => hold.IsOver);
            return holds.Count > 0;
        }
    }

    public void Add(InputEvent input) => waiting.Enqueue(input);

    public bool IsHeld(Key key) => !Interface.IsTyping && held.Contains(key);

    public bool WasHit(Key key) => !Interface.IsTyping && struck.Contains(key);

    public bool WasLetGo(Key key) => !Interface.IsTyping && letGo.Contains(key);

    /// <summary>Whether this or something below it is being dragged.</summary>
    public bool IsDragged(SceneObject each) => fingers.Exists(finger => finger.Dragged is { } dragged && (dragged == each || dragged.IsBelow(each)));

    public IDisposable SwitchOff(SceneObject owner)
    {
        var hold = new InputHold(owner);
        holds.Add(hold);
        foreach (var finger in fingers)
            Cancel(finger);
        return hold;
    }

    public void Dispatch()
    {
        struck.Clear();
        letGo.Clear();
        SecondaryWentDown = KeyWentDown = WheelWasTurned = false;
        WheelTurns = 0;
        foreach (var finger in fingers)
            finger.Turn();
        while (waiting.TryPeek(out var input))
        {
            if (Overtakes(input))
                break;
            waiting.Dequeue();
            Take(input);
        }
        Hover();
        ListTouches();
    }

    /// <summary>Whoever looks once a frame must see every press and its end, where they were.</summary>
    private bool Overtakes(InputEvent input) => FingerOf(input).Phase switch
    {
        TouchPhase.Began => input.Kind == InputKind.Release,
        TouchPhase.Ended => input.Kind is InputKind.Press or InputKind.Move,
        _ => false,
    };

    private void Take(InputEvent input)
    {
        if (input.Kind == InputKind.KeyUp && held.Remove(input.Key))
            letGo.Add(input.Key);
        if (IsOff)
        {
            if (input.Kind == InputKind.Move)
                FingerOf(input).Event.Position = input.Screen;
            return;
        }
        switch (input.Kind)
        {
            case InputKind.Press when input.Button == PointerButton.Primary:
                isMirrored = input.Finger == 0 && held.Contains(Key.Control);
                Press(FingerOf(input), input.Screen);
                if (isMirrored)
                    Press(FingerOf(Mirrored(input)), Mirrored(input).Screen);
                break;
            case InputKind.Press:
                SecondaryWentDown |= input.Button == PointerButton.Secondary;
                break;
            case InputKind.Move:
                Move(FingerOf(input), input.Screen);
                if (isMirrored && input.Finger == 0)
                    Move(FingerOf(Mirrored(input)), Mirrored(input).Screen);
                break;
            case InputKind.Release when input.Button == PointerButton.Primary:
                Release(FingerOf(input), input.Screen);
                if (isMirrored && input.Finger == 0)
                    Release(FingerOf(Mirrored(input)), Mirrored(input).Screen);
                isMirrored &= input.Finger != 0;
                break;
            case InputKind.Wheel:
                Wheel(FingerOf(input), input);
                break;
            case InputKind.KeyDown:
                KeyDown(input.Key);
                break;
            case InputKind.Text:
                Interface.Focus?.OnText(input.Text);
                break;
        }
    }

    private Finger FingerOf(InputEvent input)
    {
        foreach (var finger in fingers)
        {
            if (finger.Id == input.Finger)
                return finger;
        }
        fingers.Add(new Finger(input.Finger));
        return fingers[^1];
    }

    /// <summary>The second finger that the mouse moves while Control is held, opposite the first across the screen's middle.</summary>
    private static InputEvent Mirrored(InputEvent input) => input with { Finger = 1, Screen = Screen.Size - input.Screen };

    private void Press(Finger finger, Vector2 screen)
    {
        Cancel(finger);
        var touch = finger.Event;
        touch.Delta = default;
        touch.Position = touch.Start = finger.Before = screen;
        finger.IsDown = true;
        finger.HasDragged = false;
        finger.Phase = TouchPhase.Began;
        Pointer.Under(screen, under);
        touch.Hit = under.Count > 0 ? under[0] : null;
        finger.BeganOnControl = touch.Hit is Control;
        if (Interface.Focus is { } focus && !LeavesFocus(touch.Hit, focus))
            Interface.Focus = null;
        Handlers<IClickHandler>(finger.Clickable);
        Handlers<IDragHandler>(finger.Draggable);
        Handlers<IPressHandler>(found);
        foreach (var target in finger.Draggable.ToArray())
            Tell<IDragHandler>(target, touch, static (handler, touch) => handler.OnGrab(touch));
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
            Pinched.Raise(new Pinch(after.Middle, after.Distance / before.Distance));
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
            foreach (var target in found.ToArray())
            {
                if (!finger.Clickable.Contains(target) || !Tell<IClickHandler>(target, touch, static (handler, touch) => handler.OnClick(touch)))
                    break;
            }
        }
        finger.Clear();
        finger.Phase = TouchPhase.Ended;
    }

    /// <summary>Lets go without a click or a drop.</summary>
    private static void Cancel(Finger finger)
    {
        if (!finger.IsDown)
            return;
        var (pressed, dragged) = (finger.Pressed.ToArray(), finger.Dragged);
        finger.Clear();
        finger.Phase = TouchPhase.Cancelled;
        foreach (var target in pressed)
            Tell<IPressHandler>(target, finger.Event, static (handler, touch) => handler.OnRelease(touch));
        if (dragged is not null)
            Tell<IDragHandler>(dragged, finger.Event, static (handler, touch) => handler.OnEndDrag(touch));
    }

    private void Wheel(Finger finger, InputEvent input)
    {
        WheelWasTurned = true;
        var touch = finger.Event;
        touch.Position = input.Screen;
        touch.Wheel = input.Turns;
        Pointer.Under(input.Screen, under);
        touch.Hit = under.Count > 0 ? under[0] : null;
        Handlers<IWheelHandler>(found);
        if (found.Count == 0 && touch.Hit is not Control)
        {
            WheelTurns += input.Turns.Y;
            Pinched.Raise(new Pinch(input.Screen, MathF.Pow(PinchOfWheelTurn, input.Turns.Y)));
        }
        foreach (var target in found.ToArray())
        {
            if (!Tell<IWheelHandler>(target, touch, static (handler, touch) => handler.OnWheel(touch)))
                break;
        }
    }

    private void KeyDown(Key key)
    {
        KeyWentDown = true;
        var isRepeated = !held.Add(key);
        var stroke = new KeyStroke(key, held.Contains(Key.Shift), held.Contains(Key.Control));
        for (var up = Interface.Focus; up is not null; up = up.Parent as Control)
        {
            if (up.OnKey(stroke))
                return;
        }
        if (isRepeated)
            return;
        struck.Add(key);
        if (key == Key.Escape)
            Back.Raise();
        else
            KeyWalk.Take(stroke);
    }

    private void Hover()
    {
        Pointer.Under(Position, under);
        Hit = under.Count > 0 && !IsOff ? under[0] : null;
        Handlers<IClickHandler>(found);
        Shape = Hit is TextField { ReadOnly: false, IsInteractable: true } ? PointerShape.Caret
            : Hit is not null && found is [var clickable, ..] && Invites(clickable) ? PointerShape.Hand
            : PointerShape.Arrow;
        Handlers<IHoverHandler>(found);
        var topmost = found.Count > 0 && Hit is not null ? found[0] : null;
        found.Clear();
        for (var up = topmost; up is not null; up = up.Parent)
        {
            if (Handles<IHoverHandler>(up))
                found.Add(up);
        }
        var touch = fingers[0].Event;
        touch.Hit = Hit;
        for (var i = hovered.Count - 1; i >= 0; i--)
        {
            var before = hovered[i];
            if (found.Contains(before))
                continue;
            hovered.RemoveAt(i);
            Tell<IHoverHandler>(before, touch, static (handler, touch) => handler.OnLeave(touch));
        }
        for (var i = 0; i < found.Count; i++)
        {
            if (hovered.Contains(found[i]))
                continue;
            hovered.Add(found[i]);
            Tell<IHoverHandler>(found[i], touch, static (handler, touch) => handler.OnEnter(touch));
        }
    }

    private void ListTouches()
    {
        touches.Clear();
        foreach (var finger in fingers)
        {
            if (finger.Phase is not { } phase)
                continue;
            var place = Screen.ToTouch(finger.Event.Position);
            touches.Add(new Touch(finger.Id, place, place - Screen.ToTouch(finger.Before), phase, finger.HasDragged));
        }
    }

    /// <summary>Lists who handles a kind of event among those under the pointer. A control hides what is behind it, even if it does nothing itself.</summary>
    private void Handlers<T>(List<SceneObject> into)
        where T : class
    {
        into.Clear();
        foreach (var hit in under)
        {
            SceneObject? target = hit;
            while (target is not null && !Handles<T>(target))
                target = target.Parent;
            if (target is Control { IsInteractable: false } || (target is null && hit is Control))
                return;
            if (target is not null && !into.Contains(target))
                into.Add(target);
        }
    }

    private static bool Invites(SceneObject each)
    {
        if (each is IClickHandler { Invites: true })
            return true;
        foreach (var component in each.Components)
        {
            if (component is IClickHandler { Invites: true })
                return true;
        }
        return false;
    }

    private static bool Handles<T>(SceneObject each)
        where T : class
    {
        if (each is T)
            return true;
        foreach (var component in each.Components)
        {
            if (component is T && component.IsRunning)
                return true;
        }
        return false;
    }

    /// <summary>Calls the object and its components that handle a kind of event. True if they pass it on to what lies behind.</summary>
    private static bool Tell<T>(SceneObject target, PointerEvent touch, Action<T, PointerEvent> call)
        where T : class
    {
        if (!target.IsAlive)
            return false;
        touch.Target = target;
        if (target is T self)
            Try(self);
        for (var i = 0; i < target.Components.Count; i++)
        {
            if (target.Components[i] is T handler && target.Components[i].IsAlive)
                Try(handler);
        }
        return touch.TakePassedOn();

        void Try(T handler)
        {
            try
            {
                call(handler, touch);
            }
            catch (Exception failure)
            {
                Log.Error(failure);
            }
        }
    }
}
