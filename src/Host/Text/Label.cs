namespace Marivel.Host;

/// <summary>A text in a screen: broken into lines, shrunk if it is too long for its room, mirrored where one reads from right to left.</summary>
public class Label : Control
{
    private const float SmallestScale = 0.5f;

    /// <summary>Down to this, letters rather shrink than that a word is broken.</summary>
    private const float WholeWordScale = 0.7f;

    private string text = "";
    private Func<string>? source;
    private MarkedText marked = Markup.Plain("");
    private TextLayout? measured;
    private (float Width, bool Mirrored) measuredFor;
    private TextLayout? laidOut;
    private (Vector2 Size, bool Mirrored) laidOutFor;
    private Typing typing = Typing.Done;
    private float speed;

    public Label(string? text = null, TextStyle? style = null)
    {
        Style = style ?? TextStyle.Plain;
        Text = text ?? "";
        BlocksTouches = false;
    }

    /// <summary>What is shown, with tags.</summary>
    public string Text
    {
        get => text;
        set
        {
            Key = null;
            Show(value);
        }
    }

    /// <summary>Shows the text of this key, in whatever language is spoken, until it is given another text.</summary>
    public string? Key
    {
        get;
        set
        {
            field = value;
            source = value is null ? null : () => Wording.Of(value);
            Renew();
        }
    }

    /// <summary>Puts the text together, now and whenever the language changes; for texts with numbers or names in them.</summary>
    public Func<string>? Source
    {
        get => source;
        set
        {
            Key = null;
            source = value;
            Renew();
        }
    }

    /// <summary>Shows tags as they stand. Set before the text.</summary>
    public bool IsLiteral { get; init; }

    public TextStyle Style
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Forget();
        }
    }

    /// <summary>Where lines begin that are shorter than the room.</summary>
    public Align TextAlign { get; set; } = Align.Start;

    public Align TextUpright { get; set; } = Align.Middle;

    /// <summary>Keeps all in one line.</summary>
    public bool OneLine { get; set => Change(ref field, value); }

    public Signal<string> TextChanged { get; } = new();

    /// <summary>Raised with each letter that is typed out; for its sound.</summary>
    public Signal<char> LetterTyped { get; } = new();

    /// <summary>Raised when all of a text that is typed out can be read.</summary>
    public Signal AllShown { get; } = new();

    public bool IsTyping => speed > 0;

    /// <summary>Holds the typing where it is.</summary>
    public bool IsPaused { get; set; }

    /// <summary>So long each letter that is typed out takes to spring into its place.</summary>
    public float SpringSeconds { get; set; }

    /// <summary>Lets the letters appear one after the other.</summary>
    /// <param name="start">So many of them stand there already.</param>
    public void TypeOut(float lettersPerSecond, int start = 0)
    {
        typing = new Typing(start, start, SpringSeconds * lettersPerSecond);
        speed = lettersPerSecond;
        IsPaused = false;
        KeepMoving();
    }

    /// <summary>Shows the rest of a text that is being typed out.</summary>
    public void ShowAll()
    {
        if (!IsTyping)
            return;
        typing = Typing.Done;
        speed = 0;
        AllShown.Raise();
    }

    /// <summary>Asks anew for the text of its key or source.</summary>
    public void Renew()
    {
        if (source is not null)
            Show(source());
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (!IsActive)
            return;
        // The language may have changed, and typing rested, while nobody saw it.
        Renew();
        KeepMoving();
    }

    protected internal override bool Step(float seconds)
    {
        if (!IsTyping)
            return marked.IsLively;
        if (IsPaused)
            return true;
        var before = (int)typing.Typed;
        typing = typing with { Typed = typing.Typed + speed * seconds };
        for (var i = before; i < Math.Min((int)typing.Typed, marked.Text.Length); i++)
            LetterTyped.Raise(marked.Text[i]);
        if (typing.Typed >= marked.Text.Length + typing.Springing)
            ShowAll();
        return IsTyping || marked.IsLively;
    }

    /// <summary>A sentence runs as its language does, also in places that are never mirrored.</summary>
    private bool ReadsLeft => IsMirrored || (RightToLeft ?? Screen.RightToLeft);

    protected override Vector2 Measure(Vector2 room)
    {
        var inset = new Vector2(Inset.Width, Inset.Height);
        var width = OneLine ? float.PositiveInfinity : room.X - inset.X;
        if (measured is null || measuredFor != (width, ReadsLeft))
        {
            measured = new TextLayout(marked, Style, width, ReadsLeft);
            measuredFor = (width, ReadsLeft);
        }
        // Rounded up, or the same text may not fit into the room it asked for.
        return new Vector2(MathF.Ceiling(measured.Size.X), MathF.Ceiling(measured.Size.Y)) + inset;
    }

    protected internal override void Draw(Pen pen)
    {
        if (marked.Text.Length == 0)
            return;
        var inset = Inset;
        var area = new SKRect(inset.Left, inset.Top, Size.X - inset.Right, Size.Y - inset.Bottom);
        if (laidOut is null || laidOutFor != (Size, ReadsLeft))
        {
            laidOut = LayOut(new Vector2(area.Width, area.Height));
            laidOutFor = (Size, ReadsLeft);
        }
        var along = TextAlign;
        if (IsMirrored && along is Align.Start or Align.End)
            along = along == Align.Start ? Align.End : Align.Start;
        TextPainter.Draw(pen, laidOut, Style, area, along, TextUpright, typing);
    }

    private void Show(string value)
    {
        if (text == value)
            return;
        text = value;
        marked = IsLiteral ? Markup.Plain(value) : Markup.Read(value);
        Forget();
        KeepMoving();
        TextChanged.Raise(value);
    }

    /// <summary>Asks for steps, and so for smooth frames, while letters appear or dance.</summary>
    private void KeepMoving()
    {
        if (IsActive && (IsTyping || marked.IsLively))
            Run.Current.Stage.Systems.Interface.Move(this);
    }

    /// <summary>Smaller letters where the usual ones don't fit.</summary>
    private TextLayout LayOut(Vector2 room)
    {
        var scale = 1f;
        while (true)
        {
            var layout = LayOut(marked, room, scale);
            if (Fits(layout, room) && (!layout.BreaksWords || scale <= WholeWordScale))
                return TextAlign == Align.Middle ? Balanced(layout, scale) : layout;
            if (scale <= SmallestScale)
                return Shorten(room);
            scale = Math.Max(SmallestScale, scale * (OneLine ? 0.99f * Math.Min(1, room.X / layout.Size.X) : 0.94f));
        }
    }

    /// <summary>Lines of about the same length, so that no word is left alone in the last one.</summary>
    private TextLayout Balanced(TextLayout layout, float scale)
    {
        var (tooNarrow, fits) = (layout.Size.X / 2, layout.Size.X);
        while (layout.Lines.Count > 1 && fits - tooNarrow > 8)
        {
            var middle = (tooNarrow + fits) / 2;
            var tried = LayOut(marked, new Vector2(middle), scale);
            if (tried.Lines.Count == layout.Lines.Count && !tried.BreaksWords)
                (layout, fits) = (tried, middle);
            else
                tooNarrow = middle;
        }
        return layout;
    }

    private TextLayout LayOut(MarkedText shown, Vector2 room, float scale) =>
        new(shown, Style, OneLine ? float.PositiveInfinity : room.X, ReadsLeft, scale);

    private static bool Fits(TextLayout layout, Vector2 room) =>
        layout.Size.X <= room.X + 1 && (layout.Lines.Count == 1 || layout.Size.Y <= room.Y + 1);

    /// <summary>As much as fits in the smallest letters.</summary>
    private TextLayout Shorten(Vector2 room)
    {
        var (fits, tooMuch) = (0, marked.Text.Length);
        while (tooMuch - fits > 1)
        {
            var middle = (fits + tooMuch) / 2;
            if (Fits(LayOut(marked.Cut(middle), room, SmallestScale), room))
                fits = middle;
            else
                tooMuch = middle;
        }
        return LayOut(marked.Cut(fits), room, SmallestScale);
    }

    private void Forget()
    {
        measured = laidOut = null;
        InvalidateLayout();
    }
}
