namespace Marivel.Host;

/// <summary>Takes a line of text from the keyboard.</summary>
public class TextField(string? name = null) : Piece(name), IPressHandler, IDragHandler
{
    /// <summary>In this time two clicks are one double click.</summary>
    private const double DoubleClick = 0.5;

    private static readonly SKColor selection = new(0x2F, 0xBD, 0xB0, 90);
    private readonly TextEdit edit = new();
    private TextLayout? layout;
    private TextLayout? hint;
    private float scroll;
    private bool isUntouched;
    private bool isComposing;
    private (double Time, Vector2 Place) clicked = (double.NegativeInfinity, default);

    /// <summary>Where the press began that selected all.</summary>
    private int? grip;

    /// <summary>Raised whenever the text changes, by code too.</summary>
    public Signal<string> Changed { get; } = new();

    /// <summary>Raised when the player is done: with Enter, Escape or a tap elsewhere.</summary>
    public Signal<string> Ended { get; } = new();

    /// <summary>Raised when the player is done with Enter.</summary>
    public Signal Entered { get; } = new();

    public string Text
    {
        get => edit.Text;
        set
        {
            if (edit.Text == value)
                return;
            SetSilently(value);
            Changed.Raise(value);
        }
    }

    /// <summary>Shown while it is empty.</summary>
    public string Placeholder
    {
        get;
        set
        {
            field = value;
            hint = null;
        }
    } = "";

    public TextStyle? Style { get; set; }

    public TextKind Kind
    {
        get;
        set
        {
            field = value;
            layout = null;
        }
    }

    /// <summary>The most characters it takes; 0 for any number.</summary>
    public int MaxLength { get; set; }

    /// <summary>Can be selected and copied, not changed.</summary>
    public bool ReadOnly { get; set; }

    /// <summary>Whether a password can be read while it is typed. Else there are dots in its place, and nobody can copy it.</summary>
    public bool ShowsPassword
    {
        get;
        set
        {
            field = value;
            layout = null;
        }
    }

    /// <summary>Shows capitals, whatever was typed.</summary>
    public bool ShowsCapitals { get; init; }

    /// <summary>What it holds when the player comes to it is selected, so that typing replaces it.</summary>
    public bool SelectsAtFirst { get; set; }

    public bool HasFocus => Screen.Focus == this;

    public string SelectedText => edit.Selected;

    protected internal override bool TakesKeys => true;

    private protected override bool ShowsFocus => true;

    protected override Skin DefaultSkin => Skins.Current.TextField;

    private bool IsMasked => Kind == TextKind.Password && !ShowsPassword;

    private TextStyle Letters => Style ?? Dress.Letters;

    private SKRect Area => new(IsMirrored ? Inset.Right : Inset.Left, Inset.Top, Size.X - (IsMirrored ? Inset.Left : Inset.Right), Size.Y - Inset.Bottom);

    private string ShownText => IsMasked ? new string('•', edit.Text.Length) : ShowsCapitals ? edit.Text.ToUpperInvariant() : edit.Text;

    private TextLayout Layout => layout ??= new TextLayout(Markup.Plain(ShownText), Letters, float.PositiveInfinity, IsMirrored);

    /// <summary>Where the text begins, in the field's space.</summary>
    private float Left => IsMirrored ? Area.Right - Layout.Size.X + scroll : Area.Left - scroll;

    /// <summary>Where the system may show its suggestions: from the caret on, in pixels.</summary>
    private SKRectI Suggestions =>
        Screen.ToPixels(OnScreen with { Left = Vector2.Transform(new(Left + Layout.CaretAt(edit.From), 0), World * Camera.Main.ToScreen).X });

    /// <summary>Sets the text without telling anybody.</summary>
    public void SetSilently(string value)
    {
        edit.Set(value);
        layout = null;
    }

    public void Select(int from, int to) => edit.Select(from, to);

    public void SelectAll() => edit.Select(0, edit.Text.Length);

    public void Focus() => Screen.Focus = this;

    void IPressHandler.OnPress(PointerEvent touch)
    {
        // It may have got the keys by itself: the player's first click comes to it all the same.
        var isFirst = !HasFocus || isUntouched;
        Focus();
        // Whoever can read their password clicks where they want to mend it.
        grip = SelectsAtFirst && isFirst && !ShowsPassword ? IndexAt(touch) : null;
        if (grip is not null)
            SelectAll();
        else
            edit.MoveTo(IndexAt(touch), selects: false);
        if (Time.Looked - clicked.Time < DoubleClick && Vector2.Distance(touch.Position, clicked.Place) <= PointerPipeline.SamePlace)
        {
            // Dots look like one word, whatever they stand for.
            if (IsMasked)
                SelectAll();
            else
                edit.SelectWord();
        }
        clicked = (Time.Looked, touch.Position);
        isUntouched = false;
    }

    void IPressHandler.OnRelease(PointerEvent touch)
    {
    }

    void IDragHandler.OnBeginDrag(PointerEvent touch)
    {
    }

    void IDragHandler.OnDrag(PointerEvent touch)
    {
        edit.Select(grip ?? edit.Anchor, IndexAt(touch));
        // A hand that only trembled has chosen nothing else.
        if (grip is not null && edit.From == edit.To)
            SelectAll();
    }

    void IDragHandler.OnEndDrag(PointerEvent touch)
    {
    }

    /// <summary>Half the world writes one and a half as "1,5".</summary>
    protected internal override void OnText(string typed)
    {
        isComposing = false;
        Edit(() => edit.Insert(Kind == TextKind.Decimal && !typed.Contains('.', StringComparison.Ordinal) ? typed.Replace(',', '.') : typed, IsFine));
    }

    /// <summary>It is part of the text at once, so that nothing is lost however the player leaves, and selected, so that what follows replaces it.</summary>
    protected internal override void OnComposed(string text)
    {
        if (ReadOnly || (text == "" && !isComposing))
            return;
        var from = edit.From;
        if (!isComposing)
            Device.Current.Desktop.Typing(Suggestions);
        OnText(text);
        edit.Select(from, edit.Caret);
        isComposing = text != "";
    }

    protected internal override bool OnKey(KeyStroke stroke)
    {
        isUntouched = false;
        var word = stroke.Control;
        switch (stroke.Key)
        {
            case Key.Tab:
                return false;
            case Key.Enter:
                Screen.Focus = null;
                Entered.Raise();
                break;
            case Key.Escape:
                Screen.Focus = null;
                break;
            case Key.Left or Key.Right:
                StepCaret(toRight: stroke.Key == Key.Right, stroke);
                break;
            case Key.Home or Key.Up:
                edit.MoveTo(0, stroke.Shift);
                break;
            case Key.End or Key.Down:
                edit.MoveTo(edit.Text.Length, stroke.Shift);
                break;
            case Key.Backspace:
                Edit(() => edit.Erase(edit.Previous(word)));
                break;
            case Key.Delete:
                Edit(() => edit.Erase(edit.Next(word)));
                break;
            case Key.A when stroke.Control:
                SelectAll();
                break;
            case Key.C or Key.X when stroke.Control && !IsMasked && SelectedText != "":
                Device.Current.Desktop.Clipboard = SelectedText;
                if (stroke.Key == Key.X)
                    Edit(() => edit.Erase());
                break;
            // A picture has no text, and what is selected must not give way to nothing.
            case Key.V when stroke.Control && Device.Current.Desktop.Clipboard is { Length: > 0 } copied:
                OnText(copied);
                break;
        }
        return true;
    }

    protected internal override void OnFocusChanged()
    {
        base.OnFocusChanged();
        Device.Current.Desktop.Typing(HasKeys ? Suggestions : null);
        isComposing = false;
        if (HasKeys)
        {
            isUntouched = true;
            if (SelectsAtFirst)
                SelectAll();
            return;
        }
        edit.MoveTo(edit.Caret, selects: false);
        Ended.Raise(edit.Text);
    }

    protected override Vector2 Measure(Vector2 room) => Vector2.Max(base.Measure(room), new Vector2(0, Letters.Size * Letters.Leading + Inset.Height));

    protected override void Arrange()
    {
        layout = hint = null;
        base.Arrange();
    }

    protected internal override void Draw(Pen pen)
    {
        base.Draw(pen);
        var area = Area;
        ShowCaret(area);
        pen.Canvas.Save();
        pen.Canvas.ClipRect(area with { Left = area.Left - 3, Right = area.Right + 3 });
        var opacity = pen.Opacity;
        pen.Opacity *= 1 - State.Disabled / 2;
        if (edit.Text.Length > 0)
            TextPainter.Draw(pen, Layout, Letters, SKRect.Create(Left, area.Top, Layout.Size.X, area.Height), Align.Start, Align.Middle);
        else if (Placeholder.Length > 0)
            DrawHint(pen, area);
        if (HasKeys)
            DrawCaret(pen, area);
        pen.Opacity = opacity;
        pen.Canvas.Restore();
    }

    private void DrawHint(Pen pen, SKRect area)
    {
        hint ??= new TextLayout(Markup.Plain(Placeholder), Letters, float.PositiveInfinity, IsMirrored);
        var opacity = pen.Opacity;
        pen.Opacity *= 0.5f;
        TextPainter.Draw(pen, hint, Letters, area, IsMirrored ? Align.End : Align.Start, Align.Middle);
        pen.Opacity = opacity;
    }

    private void DrawCaret(Pen pen, SKRect area)
    {
        var height = Math.Min(area.Height, Letters.Size * 1.25f);
        var top = area.MidY - height / 2;
        // What is being composed is underlined.
        var (thick, color) = isComposing ? (3, selection.WithAlpha(255)) : (height, selection);
        foreach (var (left, right) in Layout.Letters(edit.From, edit.To))
            pen.Canvas.DrawRect(new SKRect(MathF.Round(Left + left), top + height - thick, MathF.Round(Left + right), top + height), pen.Brush(color));
        if (ReadOnly || (edit.From < edit.To && !isComposing) || Time.Seconds % 1 > 0.6)
            return;
        pen.Canvas.DrawRect(SKRect.Create(Left + Layout.CaretAt(edit.Caret) - 1.5f, top, 3, height), pen.Brush(selection.WithAlpha(255)));
    }

    /// <summary>Moves a text longer than the field so that the caret can be seen, and back to its beginning when the player leaves.</summary>
    private void ShowCaret(SKRect area)
    {
        if (!HasKeys)
        {
            scroll = 0;
            return;
        }
        var along = Layout.CaretAt(edit.Caret);
        if (IsMirrored)
            along = Layout.Size.X - along;
        scroll = Math.Clamp(Math.Clamp(scroll, along - area.Width, along), 0, Math.Max(0, Layout.Size.X - area.Width));
    }

    private int IndexAt(PointerEvent touch) => Layout.IndexAt(FromScreen(touch.Position).X - Left);

    /// <summary>Moves the caret the way the text runs as a whole: where it turns round, one could get stuck between its letters.</summary>
    private void StepCaret(bool toRight, KeyStroke stroke)
    {
        if (edit.From < edit.To && !stroke.Shift)
        {
            var fromIsLeft = Layout.CaretAt(edit.From) <= Layout.CaretAt(edit.To);
            edit.MoveTo(fromIsLeft == toRight ? edit.To : edit.From, selects: false);
            return;
        }
        var runsRight = Layout.CaretAt(edit.Text.Length) > Layout.CaretAt(0);
        edit.MoveTo(runsRight == toRight ? edit.Next(stroke.Control) : edit.Previous(stroke.Control), stroke.Shift);
    }

    private void Edit(Action change)
    {
        if (ReadOnly)
            return;
        var before = edit.Text;
        isUntouched = false;
        change();
        layout = null;
        if (edit.Text != before)
            Changed.Raise(edit.Text);
    }

    private bool IsFine(string text)
    {
        if (MaxLength > 0 && text.Length > MaxLength)
            return false;
        if (Kind is TextKind.Any or TextKind.Password)
            return true;
        var digits = text.StartsWith('-') ? text.AsSpan(1) : text;
        var point = Kind == TextKind.Decimal ? digits.IndexOf('.') : -1;
        return !digits[..Math.Max(0, point)].ContainsAnyExceptInRange('0', '9') && !digits[(point + 1)..].ContainsAnyExceptInRange('0', '9');
    }
}
