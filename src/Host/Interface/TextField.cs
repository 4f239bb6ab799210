namespace Marivel.Host;

/// <summary>What may be typed into a text field.</summary>
public enum TextKind
{
    Any,
    Integer,
    Decimal,
}

/// <summary>Takes text from the keyboard.</summary>
public class TextField(string? name = null) : Piece(name)
{
    private string text = "";

    /// <summary>Raised whenever the text changes, by code too.</summary>
    public Signal<string> Changed { get; } = new();

    public Action<string> OnChange { init => Changed.Add(value); }

    /// <summary>Raised when the player is done: with Enter, Escape or a tap elsewhere.</summary>
    public Signal<string> Ended { get; } = new();

    public string Text
    {
        get => text;
        set
        {
            if (text == value)
                return;
            SetSilently(value);
            Changed.Raise(text);
        }
    }

    /// <summary>Shown while it is empty.</summary>
    public string Placeholder { get; set; } = "";

    public TextKind Kind { get; set; }

    /// <summary>The most characters it takes; 0 for any number.</summary>
    public int MaxLength { get; set; }

    /// <summary>Can be selected and copied, not changed.</summary>
    public bool ReadOnly { get; set; }

    /// <summary>Shows dots in place of what is typed.</summary>
    public bool Masked { get; set; }

    public bool HasFocus => Screen.Focus == this;

    protected override Skin DefaultSkin => Skins.Current.TextField;

    protected override PieceState Goal => base.Goal with { Focused = HasFocus ? 1 : 0 };

    /// <summary>Sets the text without telling anybody.</summary>
    public void SetSilently(string value) => text = value;

    public void Focus() => Screen.Focus = this;
}
