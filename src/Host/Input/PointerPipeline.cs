namespace Marivel.Host;

/// <summary>Takes what the player did since the last frame and brings it to the objects it concerns.</summary>
internal sealed partial class PointerPipeline
{
    /// <summary>So far a hand moves that rests.</summary>
    internal const float SamePlace = 24;

    /// <summary>So far from each other lie two taps of a finger that are meant for the same place.</summary>
    private const float FingerPlace = 60;

    private const float PinchOfWheelTurn = 1.25f;

    /// <summary>While the player does nothing, what moves below the pointer is noticed so many frames later.</summary>
    private const int FramesToNotice = 4;

    /// <summary>Far from all that can be pointed at.</summary>
    private static readonly Vector2 away = new(-100_000);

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
    private readonly Series clicks = new();
    private readonly Series strokes = new();
    private readonly Newcomer newcomer = new();
    private bool isMirrored;
    private (int Tree, bool IsOff) seen;
    private int rested;
    private Vector2 clicked;
    private Visual? pointed, pressed;

    /// <summary>What the last click has pressed, if the player has done nothing else since.</summary>
    private SceneObject? used;

    public Vector2 Position => fingers[0].Event.Position;

    /// <summary>Where the press under way, or the last one, began.</summary>
    public Vector2 Start => fingers[0].Event.Start;

    /// <summary>The topmost object under the pointer. Whoever looks once a frame must see what was pressed, though the pointer may have gone on since.</summary>
    public Visual? Hit => WentDown ? pressed : pointed;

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

    public float IdleSeconds { get; private set; }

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

    /// <summary>Whoever looks once a frame must see a short stroke, too.</summary>
    public bool IsHeld(Key key) => !Interface.IsTyping && (held.Contains(key) || struck.Contains(key));

    public bool WasHit(Key key) => !Interface.IsTyping && struck.Contains(key);

    public bool WasLetGo(Key key) => !Interface.IsTyping && letGo.Contains(key);

    /// <summary>Whether this or something below it is being dragged.</summary>
    public bool IsDragged(SceneObject each) => fingers.Exists(finger => finger.Dragged is { } dragged && (dragged == each || dragged.IsBelow(each)));

    public IDisposable SwitchOff(SceneObject owner)
    {
        var hold = new InputHold(owner);
        holds.Add(hold);
        CancelAll();
        return hold;
    }

    public void EndDoubleClick()
    {
        clicks.Renew();
        strokes.Renew();
        used = null;
    }

    public void Replace(Control before, Control now) => clicks.Replace(before, now);

    public void Dispatch()
    {
        struck.Clear();
        letGo.Clear();
        SecondaryWentDown = KeyWentDown = WheelWasTurned = false;
        WheelTurns = 0;
        IdleSeconds += Time.UnscaledDelta;
        var looked = (float)Run.Current.Stage.Time.Look;
        clicks.Pass(looked);
        strokes.Pass(looked);
        newcomer.Pass(looked);
        foreach (var finger in fingers)
            finger.Turn();
        while (waiting.TryPeek(out var input))
        {
            if (Overtakes(input))
                break;
            waiting.Dequeue();
            Take(input);
            rested = 0;
            // Whoever goes to another window lets go here.
            if (input.Kind is not (InputKind.LetGo or InputKind.Leave))
                IdleSeconds = 0;
        }
        if (HasToLook())
            Hover();
        ListTouches();
    }

    /// <summary>Whoever looks once a frame must see every press and its end, where they were.</summary>
    private bool Overtakes(InputEvent input) => FingerOf(input).Phase switch
    {
        TouchPhase.Began => input.Kind == InputKind.Release,
        TouchPhase.Ended or TouchPhase.Cancelled => input.Kind is InputKind.Press or InputKind.Move or InputKind.Leave,
        _ => false,
    };

    private void Take(InputEvent input)
    {
        if (input.Kind == InputKind.KeyUp && held.Remove(input.Key))
            letGo.Add(input.Key);
        if (input.Kind == InputKind.LetGo)
            CancelAll();
        if (input.Kind == InputKind.Leave && !IsDown)
            fingers[0].Event.Position = away;
        if (IsOff)
        {
            if (input.Kind == InputKind.Move)
                FingerOf(input).Event.Position = input.Screen;
            if (input.Kind == InputKind.KeyDown)
                held.Add(input.Key);
            return;
        }
        switch (input.Kind)
        {
            case InputKind.Press when input.Button == PointerButton.Primary && !IsMeant(input.Screen):
                break;
            case InputKind.Press when input.Button == PointerButton.Primary:
                Press(FingerOf(input), input.Screen);
                isMirrored = input.Finger == 0 && held.Contains(Key.Control) && !BeganOnControl;
                if (isMirrored)
                {
                    Press(FingerOf(Mirrored(input)), Mirrored(input).Screen);
                    FingerOf(Mirrored(input)).LeaveAlone();
                }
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
            case InputKind.Composed:
                Interface.Focus?.OnComposed(input.Text);
                break;
        }
    }

    /// <summary>Whether a press is meant for what lies here now, and not for what lay here when a quick row of clicks began.</summary>
    private bool IsMeant(Vector2 screen)
    {
        var aim = AimAt(screen);
        var way = Vector2.Distance(screen, clicked);
        // A finger comes from nowhere: if its last tap has brought something else, nothing tells whether it seeks what lies beside that place.
        if (screen == Position || way > FingerPlace || AimAt(clicked) == clicks.Aim)
        {
            if (way > FingerPlace)
                clicks.End();
            else if (way > SamePlace)
                clicks.Drift();
            newcomer.Look(screen, AimAt);
        }
        clicked = screen;
        // Keys may go on at once where a click has led, but nobody pays with them so quickly.
        strokes.GoOn();
        strokes.GoBack();
        // Whoever saw that nothing happened may click it again at once.
        if (!clicks.Takes(aim))
            return false;
        // Whoever has done nothing since they clicked the same button waits for it to come back, and has read it.
        if (aim is Button { Costs: true } paid && (paid.IsUnread || (newcomer.IsNews && aim != used)))
            return false;
        used = aim;
        return true;
    }

    /// <summary>Other things come under the pointer on purpose: what is pressed next is meant.</summary>
    private void BringOthers()
    {
        clicks.End();
        newcomer.Call();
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

    private void Wheel(Finger finger, InputEvent input)
    {
        WheelWasTurned = true;
        BringOthers();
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
        Interface.IsByKeys = true;
        used = null;
        if (key == Key.Escape)
            clicks.GoBack();
        else
            clicks.End();
        var isRepeated = !held.Add(key);
        KeyWentDown |= !isRepeated && key is not (Key.Shift or Key.Control or Key.Alt);
        // That stroke may have led here, and then it means nothing here however long the key stays down.
        if (isRepeated && key is Key.Enter or Key.Escape)
            return;
        var stroke = new KeyStroke(key, held.Contains(Key.Shift), held.Contains(Key.Control));
        for (var up = Interface.Focus; up is not null; up = up.Parent as Control)
        {
            if (up.OnKey(stroke))
                return;
        }
        if (KeyWalk.Roll(key) || isRepeated)
            return;
        var button = KeyWalk.Aim(key);
        // Whoever goes on at once may press what they have reached, but hasn't read a price that came meanwhile.
        if (key is not (Key.Enter or Key.Space))
            strokes.GoBack();
        else if (!strokes.Takes(button) || button is { IsUnread: true })
            return;
        // What presses a button does nothing else.
        if (button is not null)
        {
            button.Tap();
            return;
        }
        // Nor does what leads to another one.
        if (KeyWalk.Take(stroke))
            return;
        struck.Add(key);
        if (key == Key.Escape)
            Back.Raise();
    }

    private bool HasToLook()
    {
        var now = (Run.Current.Stage.Systems.Renderer.Version, IsOff);
        if (seen != now)
            rested = 0;
        seen = now;
        return rested++ % FramesToNotice == 0;
    }

    private void Hover()
    {
        newcomer.Look(Position, AimAt);
        Pointer.Under(Position, under);
        pointed = under.Count > 0 && !IsOff ? under[0] : null;
        Handlers<IClickHandler>(found);
        Shape = pointed is TextField { ReadOnly: false, IsInteractable: true } ? PointerShape.Caret
            : pointed is not null && found is [var clickable, ..] && Invites(clickable) ? PointerShape.Hand
            : PointerShape.Arrow;
        Handlers<IHoverHandler>(found);
        var topmost = found.Count > 0 && pointed is not null ? found[0] : null;
        found.Clear();
        for (var up = topmost; up is not null; up = up.Parent)
        {
            if (Handles<IHoverHandler>(up))
                found.Add(up);
        }
        var touch = fingers[0].Event;
        touch.Hit = pointed;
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
            touches.Add(new Touch(finger.Id, place, place - Screen.ToTouch(finger.Before), phase, finger.HasDragged, finger.BeganOnControl, finger.Event.OnlyStops));
        }
    }
}
