namespace Marivel.Host;

/// <summary>A rectangle of the interface, placed by its parent. Its space is in reference units, x right and y down from its top left.</summary>
/// <remarks>
/// The children of a plain control lie over each other, each at its <see cref="Place"/>; rows, columns, grids and lists line up
/// those without one. <see cref="SceneObject.Position"/>, scale and angle are motion on top of the layout and never disturb it;
/// a positive x moves the way one reads.
/// </remarks>
public abstract class Control(string? name = null) : Visual(name), IFades
{
    private static readonly (Vector2 Room, Vector2 Size) unknown = (new(float.NaN), default);
    private (Vector2 Room, Vector2 Size) measured = unknown;
    private (Vector2 Room, Vector2 Size) measuredBefore = unknown;
    private Vector2 corner;
    private bool isMirrored;

    /// <summary>Where it lies in its parent. In a row, column, grid or list: stands apart from the others, such as a badge on a corner.</summary>
    public Place? Place { get; set => Change(ref field, value); }

    /// <summary>A fixed width; otherwise as wide as its content, or as its place asks.</summary>
    public float? Width { get; set => Change(ref field, value); }

    public float? Height { get; set => Change(ref field, value); }

    public float MinWidth { get; set => Change(ref field, value); }

    public float MinHeight { get; set => Change(ref field, value); }

    public float MaxWidth { get; set => Change(ref field, value); } = float.PositiveInfinity;

    /// <summary>Its share of what a row or column has left.</summary>
    public float Grow { get; set => Change(ref field, value); }

    /// <summary>Where it lies across a row or column, if not as that says.</summary>
    public Align? Aligned { get; set => Change(ref field, value); }

    /// <summary>Room kept free around it.</summary>
    public Edges Margin { get; set => Change(ref field, value); }

    /// <summary>Room kept free inside it; as its skin says unless set.</summary>
    public Edges? Padding { get; set => Change(ref field, value); }

    /// <summary>Whether this tree reads from right to left; as its parent unless set.</summary>
    public bool? RightToLeft { get; set => Change(ref field, value); }

    /// <summary>0 to 1, for everything below it too.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Whether it and everything below it can be used. Only what is switched off itself looks so, not what lies below it.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            OnInteractableChanged();
        }
    } = true;

    /// <summary>Whether a press on it or something below it leaves the keys with the text field that has them.</summary>
    public bool KeepsFocus { get; set; }

    /// <summary>False lets touches through it and everything below it.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>The point that stays where it is when scaled or turned, and that <see cref="WorldPosition"/> means; a part of the size.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>As the last layout left it.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Whether neither it nor any control around it is switched off.</summary>
    public bool IsInteractable
    {
        get
        {
            for (var up = this; up is not null; up = up.Parent as Control)
            {
                if (!up.Interactable)
                    return false;
            }
            return true;
        }
    }

    /// <summary>Whether it reads from right to left, as of the last layout.</summary>
    public bool IsMirrored => isMirrored;

    /// <summary>Where its pivot lies in the house's space.</summary>
    public override Vector2 WorldPosition
    {
        get
        {
            CatchUp();
            return Vector2.Transform(Size * Pivot, World);
        }
        set
        {
            CatchUp();
            if (Parent is null || !Matrix3x2.Invert(Parent.World, out var inverse))
                return;
            var moved = Vector2.Transform(value, inverse) - Corner - Size * Pivot;
            Position = IsParentMirrored ? moved with { X = -moved.X } : moved;
        }
    }

    public override Matrix3x2 Local
    {
        get
        {
            var moved = IsParentMirrored ? Position with { X = -Position.X } : Position;
            var place = Corner + moved;
            if (Scale == Vector2.One && Angle == 0)
                return Matrix3x2.CreateTranslation(place);
            var pivot = Size * Pivot;
            return Matrix3x2.CreateTranslation(-pivot) * Matrix3x2.CreateScale(Scale)
                * Matrix3x2.CreateRotation(-Angle * MathF.PI / 180) * Matrix3x2.CreateTranslation(place + pivot);
        }
    }

    /// <summary>The canvas it lies on.</summary>
    public Canvas? Canvas
    {
        get
        {
            for (SceneObject? up = this; up is not null; up = up.Parent)
            {
                if (up is Canvas canvas)
                    return canvas;
            }
            return null;
        }
    }

    /// <summary>The part of its space in which children are seen; everywhere if null. They can only be touched inside the control.</summary>
    protected internal virtual SKRect? ClipArea => null;

    /// <summary>How far children fade away towards the sides of the <see cref="ClipArea"/>.</summary>
    protected internal virtual Edges SoftEdges => default;

    /// <summary>Moves all children without a new layout, such as by scrolling.</summary>
    protected internal virtual Vector2 ContentShift => default;

    /// <summary>Room between its sides and its content.</summary>
    protected virtual Edges Inset => Padding ?? default;

    internal bool NeedsLayout { get; private set; } = true;

    private Vector2 Corner => Parent is Control around ? corner + around.ContentShift : corner;

    private Control Top
    {
        get
        {
            var top = this;
            while (top.Parent is Control up)
                top = up;
            return top;
        }
    }

    private bool IsParentMirrored => Parent is Control { isMirrored: true };

    /// <summary>The rectangle it takes on the screen.</summary>
    public SKRect OnScreen
    {
        get
        {
            CatchUp();
            var toScreen = World * Camera.Main.ToScreen;
            var (a, b) = (Vector2.Transform(default, toScreen), Vector2.Transform(Size, toScreen));
            return new SKRect(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
        }
    }

    /// <summary>A point of the screen in the control's own space.</summary>
    public Vector2 FromScreen(Vector2 point) =>
        Matrix3x2.Invert(World, out var inverse) ? Vector2.Transform(Pointer.ToWorld(point), inverse) : default;

    /// <summary>Lays out the whole screen it is on at once, for code that needs sizes in the same frame.</summary>
    public void LayoutNow() => Top.LayoutAll();

    /// <summary>Nobody has read what stood on it until now, as if it had only just been switched on.</summary>
    public void ComeAnew()
    {
        Active = false;
        Active = true;
    }

    /// <summary>Asks for a new layout before the next picture. Properties that matter do it themselves.</summary>
    public void InvalidateLayout()
    {
        for (var up = this; up is not null; up = up.Parent as Control)
        {
            up.NeedsLayout = true;
            up.measured = up.measuredBefore = unknown;
        }
    }

    /// <summary>The size it would take in this much room, which may be endless; its margin included.</summary>
    public Vector2 SizeIn(Vector2 room)
    {
        var margin = new Vector2(Margin.Width, Margin.Height);
        room -= margin;
        room = new Vector2(Width ?? Math.Min(room.X, MaxWidth), Height ?? room.Y);
        if (Width is null || Height is null)
        {
            if (measured.Room != room)
                (measured, measuredBefore) = measuredBefore.Room == room ? (measuredBefore, measured) : ((room, Measure(room)), measured);
            room = new Vector2(Width ?? Math.Clamp(measured.Size.X, MinWidth, Math.Max(MinWidth, MaxWidth)), Height ?? Math.Max(measured.Size.Y, MinHeight));
        }
        return room + margin;
    }

    /// <summary>The size its content needs in this much room, which may be endless. Padding is part of it, the margin is not.</summary>
    protected virtual Vector2 Measure(Vector2 room)
    {
        var most = Vector2.Zero;
        var inset = new Vector2(Inset.Width, Inset.Height);
        foreach (var each in Children)
        {
            if (each is not Control { IsLaidOut: true } child)
                continue;
            var place = child.Place ?? Place.Fill;
            var inwards = place.Offset * (Vector2.One - 2 * place.From);
            most = Vector2.Max(most, child.SizeIn(room - inset) + Vector2.Max(inwards, Vector2.Zero));
        }
        return most + inset;
    }

    /// <summary>Puts the children where they belong with <see cref="Put"/>.</summary>
    protected virtual void Arrange()
    {
        foreach (var each in Children)
        {
            if (each is Control { IsLaidOut: true } child)
                PutAtPlace(child);
        }
    }

    /// <summary>Gives a child a rectangle, from which it leaves out its margin. Mirrors it where that is due.</summary>
    protected void Put(Control child, SKRect area)
    {
        var margin = child.Margin;
        var size = new Vector2(Math.Max(0, area.Width - margin.Width), Math.Max(0, area.Height - margin.Height));
        var x = area.Left + margin.Left;
        child.Settle(new Vector2(isMirrored ? Size.X - x - size.X : x, area.Top + margin.Top), size, isMirrored);
    }

    /// <summary>Puts a child where its <see cref="Place"/> says.</summary>
    protected void PutAtPlace(Control child)
    {
        var inset = Inset;
        PutAtPlace(child, new SKRect(inset.Left, inset.Top, Size.X - inset.Right, Size.Y - inset.Bottom));
    }

    protected void PutAtPlace(Control child, SKRect area)
    {
        var place = child.Place ?? Place.Fill;
        var room = new Vector2(area.Width, area.Height);
        var part = place.To - place.From;
        var wish = child.SizeIn(new Vector2(part.X > 0 ? part.X * room.X : room.X, part.Y > 0 ? part.Y * room.Y : room.Y));
        var stretchesX = part.X > 0 && child.Width is null && child.MaxWidth > part.X * room.X;
        var stretchesY = part.Y > 0 && child.Height is null;
        var size = new Vector2(stretchesX ? part.X * room.X : wish.X, stretchesY ? part.Y * room.Y : wish.Y);
        var pivot = new Vector2(part.X > 0 ? 0.5f : place.Pivot.X, part.Y > 0 ? 0.5f : place.Pivot.Y);
        var from = new Vector2(area.Left, area.Top) + (place.From + part / 2) * room + place.Offset - pivot * size;
        Put(child, SKRect.Create(from.X, from.Y, size.X, size.Y));
    }

    protected override void OnChildrenChanged() => InvalidateLayout();

    protected override void OnActiveChanged()
    {
        InvalidateLayout();
        if (Parent is Control around)
            around.InvalidateLayout();
        else if (IsActive)
            Stage!.Systems.Interface.Add(this);
    }

    protected internal override void Draw(Pen pen)
    {
    }

    protected bool IsInside(Vector2 point) => point.X >= 0 && point.Y >= 0 && point.X < Size.X && point.Y < Size.Y;

    /// <summary>A step of what moves by itself. False when it has come to rest.</summary>
    protected internal virtual bool Step(float seconds) => false;

    /// <summary>A key while the control has the focus. True if that was for the control alone.</summary>
    protected internal virtual bool OnKey(KeyStroke stroke) => false;

    /// <summary>Text that was typed while the control has the focus.</summary>
    protected internal virtual void OnText(string typed)
    {
    }

    /// <summary>Text that an input method is still composing while the control has the focus.</summary>
    protected internal virtual void OnComposed(string text)
    {
    }

    /// <summary>The keys go to it now, or no longer.</summary>
    protected internal virtual void OnFocusChanged()
    {
    }

    /// <summary>Sets a property that the layout depends on.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        InvalidateLayout();
    }

    /// <summary>Places are asked for right after a screen was built or changed, so a layout that is due comes first.</summary>
    private void CatchUp()
    {
        if (Top is Canvas { IsActive: true, NeedsLayout: true } canvas)
            canvas.LayoutAll();
    }

    private protected virtual void OnInteractableChanged()
    {
    }

    internal bool IsLaidOut => Active && IsAlive;

    /// <summary>On an object of the house a control takes the size it likes, its pivot on the object's place.</summary>
    internal virtual void LayoutAll()
    {
        if (!NeedsLayout)
            return;
        var size = SizeIn(new Vector2(float.PositiveInfinity));
        Settle(Parent is null ? default : -size * Pivot, size, RightToLeft ?? Screen.RightToLeft);
    }

    internal void Settle(Vector2 corner, Vector2 size, bool mirrored)
    {
        mirrored = RightToLeft ?? mirrored;
        this.corner = corner;
        if (!NeedsLayout && size == Size && mirrored == isMirrored)
            return;
        Size = size;
        isMirrored = mirrored;
        NeedsLayout = false;
        Arrange();
    }
}
