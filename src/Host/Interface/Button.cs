namespace Marivel.Host;

/// <summary>Does something when tapped. Its listeners are called in the order in which they were added.</summary>
public class Button : Piece, IPressHandler, IClickHandler, IHoverHandler
{
    private const float FaintText = 0.5f;

    /// <summary>Nobody sees what comes, reads its price and taps it in less.</summary>
    private const double SecondsToRead = 0.45;

    private Label? label;
    private bool isHovered;
    private bool isPressed;
    private double came;

    public Button(string? name = null)
        : base(name)
    {
    }

    public Signal Clicked { get; } = new();

    /// <summary>The first listener, for initialisers.</summary>
    public Action OnClick { init => Clicked.Add(value); }

    /// <summary>The text in its middle, made when first asked for. Other content goes below the button like below any control.</summary>
    public Label Label
    {
        get
        {
            if (label is null)
                Add(label = new Label(style: Dress.Letters) { OneLine = true, TextAlign = Align.Middle });
            return label;
        }
        protected init => label = value;
    }

    /// <summary>Shows the text of this key on it.</summary>
    public string? Key
    {
        get => Label.Key;
        set => Label.Key = value;
    }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    /// <summary>The name of the sound that a tap makes; null for none.</summary>
    public string? Sound { get; set; } = "Tap";

    /// <summary>
    /// Enter presses it while it can be reached and no other button has the keys: what most players want next.
    /// Nothing that deletes, or costs what nobody asked for.
    /// </summary>
    public bool TakesEnter { get; set; }

    /// <summary>Whether a tap pays for something, or does what can't be taken back.</summary>
    public bool Costs { get; init; }

    /// <summary>Keys pass it by, where there is a key for the same thing.</summary>
    public bool IsForPointers { get; init; }

    protected internal override bool TakesKeys => !IsForPointers;

    /// <summary>Whether it costs something that the player can't have read yet.</summary>
    internal bool IsUnread => Costs && Time.Looked - came < SecondsToRead;

    protected override Skin DefaultSkin => Skins.Current.Button;

    protected override PieceState Goal => base.Goal with
    {
        Hover = isHovered && IsInteractable ? 1 : 0,
        Pressed = isPressed && isHovered && IsInteractable ? 1 : 0,
    };

    void IPressHandler.OnPress(PointerEvent touch)
    {
        isPressed = true;
        Refresh();
    }

    void IPressHandler.OnRelease(PointerEvent touch)
    {
        isPressed = false;
        Refresh();
    }

    void IHoverHandler.OnEnter(PointerEvent touch)
    {
        isHovered = true;
        Refresh();
    }

    void IHoverHandler.OnLeave(PointerEvent touch)
    {
        isHovered = false;
        Refresh();
    }

    void IClickHandler.OnClick(PointerEvent touch) => Tap();

    /// <summary>What a tap does: the sound first, then the listeners.</summary>
    protected internal virtual void Tap()
    {
        Screen.Tapped.Raise(this);
        Clicked.Raise();
    }

    protected override void OnActiveChanged()
    {
        if (IsActive)
            came = Stage!.Time.Looked;
        else
            isHovered = isPressed = false;
        base.OnActiveChanged();
        DressLabel();
    }

    protected internal override bool Step(float seconds)
    {
        var moves = base.Step(seconds);
        DressLabel();
        return moves;
    }

    private void DressLabel()
    {
        if (label is null)
            return;
        label.Opacity = Dress.DisabledLetters is null ? 1 - State.Disabled * FaintText : 1;
        label.Style = (State.Disabled > 0.5f ? Dress.DisabledLetters : null) ?? (Selected ? Dress.SelectedLetters : null) ?? Dress.Letters;
    }
}
