namespace Marivel.Host;

/// <summary>Chooses a number by dragging a knob.</summary>
public class Slider(string? name = null) : Piece(name), IPressHandler, IDragHandler, IHoverHandler
{
    private float value;
    private bool isHovered;
    private bool isHeld;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    /// <summary>Values lie this far from each other; 0 for any value.</summary>
    public float Interval { get; set; }

    /// <summary>From the bottom up instead of in the direction one reads.</summary>
    public bool Upright { get; set => Change(ref field, value); }

    /// <summary>Raised whenever the value changes, by code too.</summary>
    public Signal<float> Changed { get; } = new();

    public Action<float> OnChange { init => Changed.Add(value); }

    /// <summary>Raised when the player lets go, with the value chosen.</summary>
    public Signal<float> Released { get; } = new();

    public float Value
    {
        get => value;
        set
        {
            var before = this.value;
            SetSilently(value);
            if (this.value != before)
                Changed.Raise(this.value);
        }
    }

    public Skin? Fill { get; set; }

    public Skin? Knob { get; set; }

    protected internal override bool TakesKeys => true;

    protected override Skin DefaultSkin => Skins.Current.SliderTrack;

    protected override PieceState Goal => base.Goal with { Hover = isHovered ? 1 : 0, Pressed = isHeld ? 1 : 0 };

    private Skin KnobSkin => Knob ?? Skins.Current.SliderKnob;

    /// <summary>How far along the value lies, 0 to 1.</summary>
    private float Part => Max > Min ? (value - Min) / (Max - Min) : 0;

    /// <summary>Sets the value without telling anybody.</summary>
    public void SetSilently(float value)
    {
        if (Interval > 0)
            value = Min + MathF.Round((value - Min) / Interval) * Interval;
        this.value = Math.Clamp(value, Min, Math.Max(Min, Max));
    }

    void IPressHandler.OnPress(PointerEvent touch)
    {
        isHeld = true;
        Refresh();
        Follow(touch);
    }

    void IPressHandler.OnRelease(PointerEvent touch)
    {
        isHeld = false;
        Refresh();
        Released.Raise(value);
    }

    void IDragHandler.OnBeginDrag(PointerEvent touch)
    {
    }

    void IDragHandler.OnDrag(PointerEvent touch) => Follow(touch);

    void IDragHandler.OnEndDrag(PointerEvent touch)
    {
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

    protected internal override bool OnKey(KeyStroke stroke)
    {
        var step = Interval > 0 ? Interval : (Max - Min) / 20;
        var more = IsMirrored ? Key.Left : Key.Right;
        var less = IsMirrored ? Key.Right : Key.Left;
        if (stroke.Key != more && stroke.Key != less)
            return false;
        Value += stroke.Key == more ? step : -step;
        Released.Raise(value);
        return true;
    }

    protected override Vector2 Measure(Vector2 room)
    {
        var track = Upright ? new Vector2(Dress.Size.Y, Dress.Size.X) : Dress.Size;
        return Vector2.Max(track, KnobSkin.Size);
    }

    protected internal override void Draw(Pen pen)
    {
        var knob = KnobSkin.Size;
        var thick = Dress.Size.Y;
        var at = Travel(Part);
        if (Upright)
        {
            Paint(pen, Dress, (Size.X - thick) / 2, 0, thick, Size.Y);
            Paint(pen, Fill ?? Skins.Current.SliderFill, (Size.X - thick) / 2, at, thick, Size.Y - at);
            Paint(pen, KnobSkin, (Size.X - knob.X) / 2, at - knob.Y / 2, knob.X, knob.Y);
            return;
        }
        Paint(pen, Dress, 0, (Size.Y - thick) / 2, Size.X, thick);
        Paint(pen, Fill ?? Skins.Current.SliderFill, IsMirrored ? at : 0, (Size.Y - thick) / 2, IsMirrored ? Size.X - at : at, thick);
        Paint(pen, KnobSkin, at - knob.X / 2, (Size.Y - knob.Y) / 2, knob.X, knob.Y);
    }

    private void Paint(Pen pen, Skin skin, float x, float y, float width, float height)
    {
        pen.Canvas.Translate(x, y);
        skin.Paint(pen, new Vector2(width, height), State);
        pen.Canvas.Translate(-x, -y);
    }

    /// <summary>Where the knob's middle lies for a part of the way.</summary>
    private float Travel(float part)
    {
        var (length, knob) = Upright ? (Size.Y, KnobSkin.Size.Y) : (Size.X, KnobSkin.Size.X);
        var at = knob / 2 + part * Math.Max(0, length - knob);
        return Upright || IsMirrored ? length - at : at;
    }

    private void Follow(PointerEvent touch)
    {
        var point = FromScreen(touch.Position);
        var (from, to) = (Travel(0), Travel(1));
        if (from != to)
            Value = Min + Math.Clamp(((Upright ? point.Y : point.X) - from) / (to - from), 0, 1) * (Max - Min);
    }
}
