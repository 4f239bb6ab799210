namespace Marivel.Host;

/// <summary>A control that a skin paints. It goes from one state to the next within a tenth of a second.</summary>
public abstract class Piece(string? name = null) : Control(name)
{
    private const float FadeSeconds = 0.1f;
    private PieceState state;

    /// <summary>How it looks, if not like all others of its kind.</summary>
    public Skin? Skin
    {
        get;
        set
        {
            Change(ref field, value);
            // Its letters come with it.
            if (IsActive)
                Refresh();
        }
    }

    /// <summary>Chosen among others, such as a tab.</summary>
    public virtual bool Selected
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>Whether the pointer could use it: it isn't switched off, and nothing covers it.</summary>
    public bool IsInReach => IsInteractable && IsUncovered;

    /// <summary>Whether the middle of what its list shows of it lies in the window with nothing over it.</summary>
    internal bool IsUncovered
    {
        get
        {
            var seen = FindAbove<ScrollList>() is { } list ? SKRect.Intersect(OnScreen, list.OnScreen) : OnScreen;
            var middle = new Vector2(seen.MidX, seen.MidY);
            return middle == Vector2.Clamp(middle, Vector2.Zero, Screen.Size) && Pointer.Under(middle) is [var top, ..] && (top == this || top.IsBelow(this));
        }
    }

    /// <summary>Whether it can be reached with the keyboard.</summary>
    protected internal virtual bool TakesKeys => false;

    /// <summary>Whether the keys go to it, as of the last change of that.</summary>
    protected bool HasKeys { get; private set; }

    /// <summary>Keeps it looking like this whatever happens to it, such as to show all its looks side by side.</summary>
    public PieceState? Kept { get; init; }

    private protected virtual bool ShowsFocus => Run.Current.Stage.Systems.Interface.IsByKeys;

    protected abstract Skin DefaultSkin { get; }

    protected Skin Dress => Skin ?? DefaultSkin;

    protected override Edges Inset => Padding ?? Dress.Padding;

    protected PieceState State => state with { IsMirrored = IsMirrored };

    /// <summary>What it fades towards.</summary>
    protected virtual PieceState Goal => new(Disabled: Interactable ? 0 : 1, Selected: Selected ? 1 : 0, Focused: HasKeys && ShowsFocus ? 1 : 0);

    protected internal override Vector2 ContentShift => Dress.Shift(state);

    protected override Vector2 Measure(Vector2 room) => Vector2.Max(base.Measure(room), Dress.Size);

    protected internal override void Draw(Pen pen) => Dress.Paint(pen, Size, State);

    protected internal override bool Covers(Vector2 point) => IsInside(point);

    /// <summary>The state may have changed: begins to fade towards it.</summary>
    protected internal void Refresh()
    {
        if (IsActive)
            Run.Current.Stage.Systems.Interface.Move(this);
        else
            state = Kept ?? Goal;
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        state = Kept ?? Goal;
    }

    protected internal override void OnFocusChanged()
    {
        HasKeys = Screen.Focus == this;
        Refresh();
    }

    private protected override void OnInteractableChanged() => Refresh();

    protected internal override bool Step(float seconds)
    {
        var goal = Kept ?? Goal;
        var most = seconds / FadeSeconds;
        state = new PieceState(
            Near(state.Hover, goal.Hover),
            Near(state.Pressed, goal.Pressed),
            Near(state.Disabled, goal.Disabled),
            Near(state.Selected, goal.Selected),
            Near(state.Focused, goal.Focused));
        return state != goal;

        float Near(float from, float to) => from + Math.Clamp(to - from, -most, most);
    }
}
