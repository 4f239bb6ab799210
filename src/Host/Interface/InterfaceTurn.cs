namespace Marivel.Host;

/// <summary>Each frame: moves what moves by itself, then lays out the screens that changed.</summary>
internal sealed class InterfaceTurn
{
    private readonly List<Control> tops = [];
    private List<Control> moving = [];
    private List<Control> stepped = [];
    private Vector2 size;
    private Control? focus;

    public Signal<Control> Tapped { get; } = new();

    public bool RightToLeft
    {
        get;
        set
        {
            field = value;
            InvalidateAll();
        }
    }

    public Control? Focus
    {
        get => focus is { IsActive: true, IsAlive: true } ? focus : null;
        set
        {
            if (focus == value)
                return;
            var before = focus;
            focus = value;
            before?.OnFocusChanged();
            value?.OnFocusChanged();
        }
    }

    /// <summary>Whether the player goes about with the keys. Who points at things sees no frame around what Enter would press.</summary>
    public bool IsByKeys
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            (Focus as Piece)?.Refresh();
        }
    }

    public bool IsTyping => Focus is TextField;

    /// <summary>Whether a control moves by itself, such as a list that rolls on.</summary>
    public bool IsMoving => moving.Count > 0;

    /// <summary>Lays out a canvas, or a control that hangs on an object of the house, from now on.</summary>
    public void Add(Control top)
    {
        if (!tops.Contains(top))
            tops.Add(top);
    }

    /// <summary>Gives a control a step each frame until it has come to rest.</summary>
    public void Move(Control control)
    {
        if (!moving.Contains(control))
            moving.Add(control);
    }

    public void Step()
    {
        if (Focus is null)
            Focus = null;
        (moving, stepped) = (stepped, moving);
        foreach (var control in stepped)
        {
            if (control.IsActive && Guarded(control, static control => control.Step(Time.UnscaledDelta)))
                Move(control);
        }
        stepped.Clear();
        Layout();
    }

    public void Layout()
    {
        if (size != Screen.Size)
        {
            size = Screen.Size;
            InvalidateAll();
        }
        for (var i = tops.Count - 1; i >= 0; i--)
        {
            if (tops[i].IsActive)
                Guarded(tops[i], static top =>
                {
                    top.LayoutAll();
                    return true;
                });
            else
                tops.RemoveAt(i);
        }
    }

    /// <summary>A control that fails is left as it is, and the others go on.</summary>
    private static bool Guarded(Control control, Func<Control, bool> call)
    {
        try
        {
            return call(control);
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            return false;
        }
    }

    private void InvalidateAll()
    {
        foreach (var top in tops)
            top.InvalidateLayout();
    }
}
