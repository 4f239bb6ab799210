namespace Marivel.Host;

/// <summary>Mouse, fingers and keys. Real and made-up events enter here and take the same way; they have their effect at the next frame's start.</summary>
public static class Pointer
{
    /// <summary>So far a press must go to drag something, in reference units.</summary>
    public const float DragThreshold = 10;

    /// <summary>On the screen, in reference units.</summary>
    public static Vector2 Position => Pipeline.Position;

    /// <summary>Where the press under way, or the last one, began. On a slow machine the pointer may be far from there when it is first seen.</summary>
    public static Vector2 Start => Pipeline.Start;

    /// <summary>Where the pointer lies in the house.</summary>
    public static Vector2 World => ToWorld(Position);

    public static bool IsDown => Pipeline.IsDown;

    /// <summary>Whether it went down in this frame, anywhere.</summary>
    public static bool WentDown => Pipeline.WentDown;

    /// <summary>Whether it was let go in this frame, anywhere. A press that was taken away ends without.</summary>
    public static bool WentUp => Pipeline.WentUp;

    /// <summary>Whether the second mouse button went down in this frame.</summary>
    public static bool SecondaryWentDown => Pipeline.SecondaryWentDown;

    /// <summary>Whether the press under way, or just ended, began on a control: such a press must not grab what lies behind.</summary>
    public static bool BeganOnControl => Pipeline.BeganOnControl;

    /// <summary>The topmost object under the pointer, with its name and tag; what was pressed in the frame of a press.</summary>
    public static Visual? Hit => Pipeline.Hit;

    /// <summary>What it should look like.</summary>
    public static PointerShape Shape => Pipeline.Shape;

    /// <summary>The fingers on the screen, the mouse being one while pressed.</summary>
    public static IReadOnlyList<Touch> Touches => Pipeline.Touches;

    /// <summary>Turns of the wheel in this frame that no control took; up is positive.</summary>
    public static float WheelTurns => Pipeline.WheelTurns;

    /// <summary>Whether the wheel was turned in this frame, whoever took it.</summary>
    public static bool WheelWasTurned => Pipeline.WheelWasTurned;

    /// <summary>For how long the player has neither moved nor pressed anything.</summary>
    public static float IdleSeconds => Pipeline.IdleSeconds;

    /// <summary>Raised by two fingers on the world, and by the wheel where no control takes it.</summary>
    public static Signal<Pinch> Pinched => Pipeline.Pinched;

    /// <summary>Escape was pressed and no text field took it.</summary>
    public static Signal Back => Pipeline.Back;

    private static PointerPipeline Pipeline => Run.Current.Stage.Systems.Pointer;

    /// <summary>What lies under a point of the screen, topmost first.</summary>
    public static IReadOnlyList<Visual> Under(Vector2 screen)
    {
        var found = new List<Visual>();
        Under(screen, found);
        return found;
    }

    /// <summary>Whether a key is held, for shortcuts; never while a text field has the focus.</summary>
    public static bool IsHeld(Key key) => Pipeline.IsHeld(key);

    /// <summary>Whether a key went down in this frame and pressed no button; never while a text field has the focus.</summary>
    public static bool WasHit(Key key) => Pipeline.WasHit(key);

    /// <summary>Whether any key went down in this frame, whoever took it. Those that are only held for others do not count: what they lead to may be another window.</summary>
    public static bool KeyWentDown => Pipeline.KeyWentDown;

    /// <summary>Whether a key was let go in this frame; never while a text field has the focus.</summary>
    public static bool WasLetGo(Key key) => Pipeline.WasLetGo(key);

    /// <summary>Switches all input off until the result is disposed of or the owner is gone or inactive, whichever comes first.</summary>
    public static IDisposable SwitchOff(SceneObject owner) => Pipeline.SwitchOff(owner);

    /// <summary>The same control means something else from now on. Where another one has come, the second half of a double click does nothing anyway.</summary>
    public static void EndDoubleClick() => Pipeline.EndDoubleClick();

    /// <summary>A control takes the place of another and does the same, so that whoever clicks quickly may go on.</summary>
    public static void Replace(Control before, Control now) => Pipeline.Replace(before, now);

    public static void Move(Vector2 screen, int finger = 0) => Pipeline.Add(new(InputKind.Move, screen, finger));

    public static void Press(Vector2 screen, int finger = 0, PointerButton button = PointerButton.Primary) =>
        Pipeline.Add(new(InputKind.Press, screen, finger, button));

    public static void Release(Vector2 screen, int finger = 0, PointerButton button = PointerButton.Primary) =>
        Pipeline.Add(new(InputKind.Release, screen, finger, button));

    /// <summary>Ends whatever is pressed or dragged, without a click or a drop: the window doesn't hear of it any more.</summary>
    public static void LetGo() => Pipeline.Add(new(InputKind.LetGo));

    /// <summary>The mouse has gone to another window: what lay under it is no longer pointed at. Whatever is pressed or dragged goes on.</summary>
    public static void Leave() => Pipeline.Add(new(InputKind.Leave));

    /// <summary>Turns the wheel; up and right are positive.</summary>
    public static void Wheel(Vector2 screen, Vector2 turns) => Pipeline.Add(new(InputKind.Wheel, screen) { Turns = turns });

    /// <summary>A key goes down, again and again while it is held, or up.</summary>
    public static void Key(Key key, bool down = true) => Pipeline.Add(new(down ? InputKind.KeyDown : InputKind.KeyUp) { Key = key });

    /// <summary>Text as the keyboard composed it.</summary>
    public static void Type(string text) => Pipeline.Add(new(InputKind.Text) { Text = text });

    /// <summary>Text that an input method is still composing, all of it each time; empty if that comes to nothing.</summary>
    public static void Compose(string text) => Pipeline.Add(new(InputKind.Composed) { Text = text });

    internal static void Under(Vector2 screen, List<Visual> into)
    {
        into.Clear();
        Run.Current.Stage.Systems.Renderer.Hit(ToWorld(screen), into);
    }

    internal static Vector2 ToWorld(Vector2 screen) => Vector2.Transform(screen, Canvas.ScreenToWorld);
}
