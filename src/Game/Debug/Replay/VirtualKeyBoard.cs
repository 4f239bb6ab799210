/*
 * Shows a keyboard on the screen while recording or replay wants one and an editable field has the
 * focus. OnFrame drives it: ShowKeyBoard remembers the field, copies its settings and text to the
 * display line and moves the focus there; HideKeyBoard later writes the text back. The character
 * keys type through Pointer instead of changing the display themselves, so the panel must not take
 * the focus from it. The keyboard counts as closed while inputFieldSelected is null.
 */
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Keys on the screen, so that typing is a matter of taps while hands are recorded or played back.</summary>
/// <remarks>What is typed stands in a line of its own, which takes real keys too, and goes into the field at the end.</remarks>
public sealed class VirtualKeyBoard : Component
{
    internal const float KeySize = 84;

    private const float Gap = 8;

    private readonly Func<bool> isWanted;
    private readonly TextField inputFieldDisplay = new("Display") { Skin = Workshop.Field, Height = KeySize };
    /// <summary>
    /// Written in lower case to agree with areCapitals, which starts as false.
    /// </summary>
    private readonly Control alphabeticLines = Lines("qwertyuiop", "asdfghjkl", "zxcvbnm");
    private readonly Control numericLines = Lines("1234567890", "-.,:/", "+*=");
    private readonly Control symbolsLines = Lines("!?@#&%_'\"$", "()[]{}<>\\", "ñ;|~^");
    private readonly Panel backgroundPanel;
    private TextField? inputFieldSelected;
    private bool areCapitals;

    private VirtualKeyBoard(Func<bool> isWanted)
    {
        this.isWanted = isWanted;
        backgroundPanel = new Panel("Keyboard")
        {
            Skin = Workshop.Sheet,
            Padding = 16,
            Place = Place.Bottom(16),
            KeepsFocus = true,
            Active = false,
            Children =
            {
                new Column
                {
                    Spacing = Gap,
                    Children =
                    {
                        inputFieldDisplay,
                        new Stack { Children = { alphabeticLines, numericLines, symbolsLines } },
                        new Row
                        {
                            Spacing = Gap,
                            Children =
                            {
                                Key("Aa", ToogleMayusMinusAllKeys),
                                Key("abc", EnableAlphabetic),
                                Key("123", EnableNumeric),
                                Key("#?!", EnableSymbols),
                                Key("Space", static () => Pointer.Type(" "), grow: 1),
                                Key("Erase", static () => Strike(Host.Key.Backspace)),
                                Key("Enter", static () => Strike(Host.Key.Enter)),
                            },
                        },
                    },
                },
            },
        };
        // The three layouts share one Stack, so one has to be picked before the panel is first
        // shown.
        EnableAlphabetic();
    }

    internal static Control Make(Func<bool> isWanted)
    {
        var keyboard = new VirtualKeyBoard(isWanted);
        // The component sits on the outer Stack, not on the panel, so that it can watch the focus
        // while the panel is hidden.
        return new Stack { Place = Place.Fill, Children = { keyboard.backgroundPanel } }.With(keyboard);
    }

    protected override void OnFrame()
    {
        // The null test keeps the display, itself an editable field with the focus, from being
        // taken for the next field to edit.
        if (inputFieldSelected is null && isWanted() && Screen.Focus is TextField { ReadOnly: false } field)
            ShowKeyBoard(field);
        else if (inputFieldSelected is not null && !(isWanted() && inputFieldDisplay.HasFocus))
            HideKeyBoard(inputFieldSelected);
    }

    private void ShowKeyBoard(TextField field)
    {
        inputFieldSelected = field;
        // One display serves all fields in turn, so a setting that isn't copied here would carry
        // over from the field before.
        inputFieldDisplay.Kind = field.Kind;
        inputFieldDisplay.MaxLength = field.MaxLength;
        inputFieldDisplay.ShowsPassword = field.ShowsPassword;
        inputFieldDisplay.Placeholder = field.Placeholder;
        inputFieldDisplay.SelectsAtFirst = field.SelectsAtFirst;
        inputFieldDisplay.SetSilently(field.Text);
        backgroundPanel.Active = true;
        // Without the focus, the next OnFrame would close the keyboard again.
        inputFieldDisplay.Focus();
    }

    private void HideKeyBoard(TextField field)
    {
        inputFieldSelected = null;
        backgroundPanel.Active = false;
        // The next field starts with the letters, but areCapitals stays as it was.
        EnableAlphabetic();
        // A field that is no longer active gets neither the text nor Ended; what was typed for it
        // is dropped.
        if (!field.IsActive)
            return;
        field.Text = inputFieldDisplay.Text;
        // The typing ended in the display, so Ended is raised by hand for those who listen to the
        // field.
        field.Ended.Raise(field.Text);
    }

    private void EnableAlphabetic() => Enable(alphabeticLines);

    private void EnableNumeric() => Enable(numericLines);

    private void EnableSymbols() => Enable(symbolsLines);

    private void Enable(Control lines)
    {
        foreach (var each in new[] { alphabeticLines, numericLines, symbolsLines })
            each.Active = each == lines;
    }

    private void ToogleMayusMinusAllKeys()
    {
        areCapitals = !areCapitals;
        // Hidden layouts are included, or their letters would be in the wrong case when shown: ñ
        // among the symbols becomes Ñ, while digits and signs stay as they are.
        foreach (var key in backgroundPanel.FindAll<KeyboardButtonKey>(inactiveToo: true))
            key.UpdateChar(areCapitals ? char.ToUpperInvariant(key.Char) : char.ToLowerInvariant(key.Char));
    }

    private static void Strike(Key key)
    {
        // Press and release go out together, so that the key isn't left down.
        Pointer.Key(key);
        Pointer.Key(key, down: false);
    }

    private static Button Key(string text, Action onClick, float grow = 0)
    {
        // This is no KeyboardButtonKey, so changing the case leaves captions such as "abc" alone.
        var key = Tool.Key(text, onClick);
        key.Height = KeySize;
        key.Grow = grow;
        return key;
    }

    private static Column Lines(params ReadOnlySpan<string> lines)
    {
        var column = new Column { Spacing = Gap, Items = Align.Middle };
        foreach (var line in lines)
        {
            var row = new Row { Spacing = Gap };
            // Each char becomes a key, so a sign that takes two chars in UTF-16 would be split
            // over two keys.
            foreach (var letter in line)
                row.Add(new KeyboardButtonKey(letter));
            column.Add(row);
        }
        return column;
    }
}
