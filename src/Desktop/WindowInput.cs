using System.Numerics;
using Marivel.Host;
using SDL;
using static SDL.SDL3;

namespace Marivel.Desktop;

/// <summary>Hands what the player does in the window to the game.</summary>
internal sealed unsafe class WindowInput(Window window)
{
    /// <summary>How many milliseconds an input method has to hand over what it composed.</summary>
    private const int Patience = 100;

    /// <summary>After so many milliseconds without a word of it, it has dealt with every key.</summary>
    private const int Quiet = 40;

    /// <summary>Nobody presses again so soon, in nanoseconds. X may tell of a short tap twice. But a touchpad ends a tap only as the next begins.</summary>
    private const ulong Echo = 30_000_000;

    private readonly List<SDL_FingerID> fingers = [];
    private bool composes;
    private ulong pressed;
    private bool isEcho;

    /// <summary>Text that was typed in place of an input method that let the game wait. Should it come after all, it is there already.</summary>
    private string late = "";

    /// <summary>False if the event is no input.</summary>
    public bool Take(in SDL_Event happened)
    {
        switch ((SDL_EventType)happened.type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Pointer.Move(At(happened.motion.x, happened.motion.y));
                return true;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                Pointer.Leave();
                return true;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.clicks > 1 && happened.button.timestamp - pressed < Echo:
                isEcho = true;
                return true;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when isEcho:
                isEcho = false;
                return true;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                pressed = happened.button.timestamp;
                FinishTyping();
                Pointer.Press(At(happened.button.x, happened.button.y), button: ButtonOf(happened.button.button));
                return true;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Pointer.Release(At(happened.button.x, happened.button.y), button: ButtonOf(happened.button.button));
                return true;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Pointer.Wheel(At(happened.wheel.mouse_x, happened.wheel.mouse_y), new Vector2(happened.wheel.x, happened.wheel.y));
                return true;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                FinishTyping();
                Pointer.Press(At(happened.tfinger), Finger(happened.tfinger.fingerID));
                return true;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Pointer.Move(At(happened.tfinger), Finger(happened.tfinger.fingerID));
                return true;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                LetGo();
                return true;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                Pointer.Release(At(happened.tfinger), Finger(happened.tfinger.fingerID));
                fingers[Finger(happened.tfinger.fingerID)] = default;
                return true;
            // Enter counts once, however long it stays down, and with Alt that was for the window.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when happened.key.repeat && happened.key.key == SDL_Keycode.SDLK_RETURN:
                return true;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(happened.key):
                window.ToggleFullScreen();
                return true;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                late = "";
                var key = KeyOf(happened.key.key);
                var writes = happened.key.key is >= SDL_Keycode.SDLK_SPACE and not SDL_Keycode.SDLK_DELETE and < SDL_Keycode.SDLK_LEFT_TAB;
                if (happened.key.down && (writes || key is not (Key.None or Key.Shift or Key.Control or Key.Alt)))
                    EndComposing(writes);
                if (key != Key.None)
                    Pointer.Key(key, happened.key.down);
                return true;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Pointer.Compose(window.Composed = PtrToStringUTF8(happened.edit.text) ?? "");
                late = window.Composed == "" ? late : "";
                composes = true;
                return true;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                window.Composed = "";
                var text = PtrToStringUTF8(happened.text.text) ?? "";
                if (text != late)
                    Pointer.Type(text);
                late = "";
                return true;
            default:
                return false;
        }
    }

    /// <summary>For when the window no longer hears how a press ends.</summary>
    public void LetGo()
    {
        if (window.Composed != "")
            Pointer.Type(window.Composed);
        window.Composed = "";
        fingers.Clear();
        Pointer.LetGo();
    }

    /// <summary>Before a press: keys go to the input method and back, and whoever clicks right after the last one would overtake it.</summary>
    private void FinishTyping()
    {
        if (!composes || !window.TakesText)
            return;
        var last = Environment.TickCount64 + 3 * Patience;
        while (NextText(Math.Min(last, Environment.TickCount64 + Quiet)) is { } typed)
            Take(typed);
        window.RestartText();
        EndComposing();
    }

    /// <summary>Ends what is being composed before a press, or before a key that the input method leaves to the game.</summary>
    /// <remarks>By itself the text would come a moment later: behind the letter that the key writes, or in the next field.</remarks>
    private void EndComposing(bool writes = false)
    {
        if (window.Composed == "")
            return;
        var end = Environment.TickCount64 + Patience;
        var letter = writes ? AwaitText(end) : null;
        var text = AwaitText(end);
        late = text is null ? window.Composed : "";
        Pointer.Type(text ?? late);
        Pointer.Type(letter ?? "");
        window.Composed = "";
    }

    private static string? AwaitText(long end)
    {
        while (NextText(end) is { } next)
        {
            if (next.type == (uint)SDL_EventType.SDL_EVENT_TEXT_INPUT)
                return PtrToStringUTF8(next.text.text);
        }
        return null;
    }

    /// <summary>What the input method says next; null if it is silent until then.</summary>
    private static SDL_Event? NextText(long end)
    {
        do
        {
            SDL_Event next;
            SDL_PumpEvents();
            if (SDL_PeepEvents(&next, 1, SDL_EventAction.SDL_GETEVENT, (uint)SDL_EventType.SDL_EVENT_TEXT_EDITING, (uint)SDL_EventType.SDL_EVENT_TEXT_INPUT) > 0)
                return next;
            SDL_Delay(1);
        }
        while (Environment.TickCount64 < end);
        return null;
    }

    internal static Key KeyOf(SDL_Keycode key) => key switch
    {
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (int)(key - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => Key.D0 + (int)(key - SDL_Keycode.SDLK_0),
        >= SDL_Keycode.SDLK_KP_1 and <= SDL_Keycode.SDLK_KP_9 => Key.D1 + (int)(key - SDL_Keycode.SDLK_KP_1),
        SDL_Keycode.SDLK_KP_0 => Key.D0,
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (int)(key - SDL_Keycode.SDLK_F1),
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        // On many keyboards the plus is reached with Shift.
        SDL_Keycode.SDLK_PLUS or SDL_Keycode.SDLK_EQUALS or SDL_Keycode.SDLK_KP_PLUS => Key.Plus,
        SDL_Keycode.SDLK_MINUS or SDL_Keycode.SDLK_KP_MINUS => Key.Minus,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift,
        SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL => Key.Control,
        SDL_Keycode.SDLK_LALT or SDL_Keycode.SDLK_RALT => Key.Alt,
        _ => Key.None,
    };

    private static bool IsFullScreenKey(in SDL_KeyboardEvent stroke) =>
        !stroke.repeat && (stroke.key == SDL_Keycode.SDLK_F11 || (stroke.key == SDL_Keycode.SDLK_RETURN && (stroke.mod & SDL_Keymod.SDL_KMOD_ALT) != 0));

    private static PointerButton ButtonOf(byte button) => button switch
    {
        1 => PointerButton.Primary,
        3 => PointerButton.Secondary,
        _ => PointerButton.Middle,
    };

    private Vector2 At(float x, float y) => Screen.FromPixels(new Vector2(x, y) * window.Density);

    /// <summary>Fingers say where they are as parts of the window.</summary>
    private Vector2 At(in SDL_TouchFingerEvent finger) => Screen.FromPixels(new Vector2(finger.x, finger.y) * Screen.Pixels);

    /// <summary>The lowest free number, so that a lone finger is the pointer.</summary>
    private int Finger(SDL_FingerID id)
    {
        var known = fingers.IndexOf(id);
        if (known >= 0)
            return known;
        var free = fingers.IndexOf(default);
        if (free < 0)
        {
            fingers.Add(id);
            return fingers.Count - 1;
        }
        fingers[free] = id;
        return free;
    }
}
