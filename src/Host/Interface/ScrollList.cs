namespace Marivel.Host;

/// <summary>Content longer than its room: dragged, rolled on and turned with the wheel.</summary>
/// <remarks>Give it children, or <see cref="Show{T}"/> items for which rows are made only where they can be seen.</remarks>
public class ScrollList(string? name = null) : Control(name), IDragHandler, IWheelHandler
{
    private const float LeftAfterASecond = 0.135f;
    private const float Stillness = 5;

    /// <summary>Faster than this, nobody can aim at what rolls by.</summary>
    private const float TooFast = 150;
    private const float WheelTurn = 160;

    /// <summary>What was last on a page is still seen on the next.</summary>
    private const float PageTurn = 0.85f;
    private const float RoomForShadows = 32;
    private const float MostSoft = 28;
    private readonly List<(float From, float Length)> lines = [];
    private RowWindow? rows;
    private float rowLength;
    private float offset;
    private float offsetBefore;
    private float pulledTo;
    private float end;
    private float? goal;
    private int? awaited;
    private bool isHeld;

    /// <summary>Runs in the direction one reads instead of down.</summary>
    public bool Across { get; set => Change(ref field, value); }

    /// <summary>How many items lie beside each other.</summary>
    public int Lanes { get; set => Change(ref field, value); } = 1;

    public float Spacing { get; set => Change(ref field, value); }

    /// <summary>The length of an item in the direction of the list; that of the first one if not set.</summary>
    public float? ItemLength { get; set => Change(ref field, value); }

    /// <summary>How many lines are made before they come into view, on either side. For rows that need a moment.</summary>
    public int LinesAhead { get; set => Change(ref field, value); }

    /// <summary>How far it is scrolled from its start, in reference units.</summary>
    public float Offset
    {
        get => offset;
        set
        {
            goal = null;
            Velocity = 0;
            Roll(Math.Clamp(value, 0, end));
        }
    }

    /// <summary>How far it can still be scrolled.</summary>
    public float Rest => end - offset;

    /// <summary>How far it is scrolled, from 0 at its start to 1 at its end.</summary>
    public float Progress
    {
        get => end > 0 ? Math.Clamp(offset / end, 0, 1) : 0;
        set => Offset = value * end;
    }

    /// <summary>How fast it rolls, in reference units a second; positive towards its end.</summary>
    public float Velocity { get; private set; }

    /// <summary>Raised whenever it has moved.</summary>
    public Signal Scrolled { get; } = new();

    /// <summary>Cut off where it scrolls; beside that, the shadows of rows may stick out.</summary>
    protected internal override SKRect? ClipArea =>
        Across ? new(0, -RoomForShadows, Size.X, Size.Y + RoomForShadows) : new(-RoomForShadows, 0, Size.X + RoomForShadows, Size.Y);

    /// <summary>Soft where there is more to see.</summary>
    protected internal override Edges SoftEdges
    {
        get
        {
            var (before, after) = (Math.Clamp(offset, 0, MostSoft), Math.Clamp(end - offset, 0, MostSoft));
            return !Across ? new(0, before, 0, after) : IsMirrored ? new(after, 0, before, 0) : new(before, 0, after, 0);
        }
    }

    protected internal override Vector2 ContentShift => Across ? new(IsMirrored ? offset : -offset, 0) : new(0, -offset);

    /// <summary>Whether nothing covers its middle.</summary>
    internal bool IsInReach =>
        IsInteractable && Pointer.Under(new(OnScreen.MidX, OnScreen.MidY)) is [var top, ..] && (top == this || top.IsBelow(this));

    private float Length => Turned(Size - new Vector2(Inset.Width, Inset.Height)).Length;

    /// <summary>Shows a row for each item. They are made when they come into view and destroyed when they leave it.</summary>
    public void Show<T>(IReadOnlyList<T> items, Func<T, Control> row)
    {
        rows?.Clear();
        rows = new RowWindow(items.Count, index => row(items[index]));
        InvalidateLayout();
    }

    /// <summary>The row of an item, if it is in view.</summary>
    public Control? RowOf(int index) => rows is null ? Children[index] as Control : rows[index];

    /// <summary>Rolls until an item lies in the middle, or shows it there at once.</summary>
    public void ScrollTo(int index, bool atOnce = false)
    {
        if (NeedsLayout)
        {
            awaited = index;
            return;
        }
        awaited = null;
        var (from, length) = LineOf(index);
        var place = from + (length - Length) / 2;
        if (atOnce)
            Offset = place;
        else
            RollTo(place);
    }

    /// <summary>Rolls until the item with this on it lies in the middle, between those before and after it.</summary>
    internal void ScrollTo(Control inner)
    {
        while (inner.Parent is Control around && around != this)
            inner = around;
        var way = Turned(FromScreen(new(inner.OnScreen.MidX, inner.OnScreen.MidY)) - Size / 2).Length;
        RollTo(offset + (Across && IsMirrored ? -way : way));
    }

    /// <summary>Rolls by a page, or to its start or end.</summary>
    internal void Turn(Key key) => RollTo(key switch
    {
        Key.Home => 0,
        Key.End => end,
        Key.PageUp => (goal ?? offset) - PageTurn * Length,
        _ => (goal ?? offset) + PageTurn * Length,
    });

    /// <summary>Shows at once where it is rolling to.</summary>
    internal void Arrive()
    {
        if (goal is not { } place)
            return;
        Offset = place;
        LayoutNow();
    }

    /// <summary>Rolls no farther than it takes to see an item whole.</summary>
    public void Reveal(int index)
    {
        var (from, length) = LineOf(index);
        if (NeedsLayout)
            ScrollTo(index);
        else if (from < offset)
            RollTo(from);
        else if (from + length > offset + Length)
            RollTo(from + length - Length);
    }

    public void OnGrab(PointerEvent touch)
    {
        touch.OnlyStops |= Math.Abs(Velocity) > TooFast;
        goal = null;
        Velocity = 0;
    }

    public void OnBeginDrag(PointerEvent touch)
    {
        var way = touch.Position - touch.Start;
        if (touch.Target == this && (end == 0 || Math.Abs(way.X) > Math.Abs(way.Y) != Across))
        {
            touch.PassOn();
            return;
        }
        isHeld = true;
        offsetBefore = pulledTo = offset;
        BeginToMove();
    }

    public void OnDrag(PointerEvent touch)
    {
        var way = -Turned(touch.Delta).Length;
        if (Across && IsMirrored)
            way = -way;
        pulledTo += way;
        var within = Math.Clamp(pulledTo, 0, end);
        Roll(within + (pulledTo - within) / 3);
    }

    public void OnEndDrag(PointerEvent touch) => isHeld = false;

    public void OnWheel(PointerEvent touch)
    {
        var back = IsMirrored ? touch.Wheel.X : -touch.Wheel.X;
        // Swipes are never quite straight.
        var turns = Across && Math.Abs(touch.Wheel.X) > Math.Abs(touch.Wheel.Y) ? back : touch.Wheel.Y;
        var place = Math.Clamp((goal ?? offset) - turns * WheelTurn, 0, end);
        if (place == offset)
            touch.PassOn();
        else
            RollTo(place);
    }

    protected internal override bool Covers(Vector2 point) => IsInside(point);

    protected internal override bool Step(float seconds)
    {
        if (isHeld)
        {
            if (seconds > 0)
                Velocity += ((offset - offsetBefore) / seconds - Velocity) * Math.Min(1, seconds * 20);
            offsetBefore = offset;
            return true;
        }
        if ((goal ?? Math.Clamp(offset, 0, end)) is var place && (goal is not null || place != offset))
        {
            Velocity = 0;
            var left = (place - offset) * MathF.Exp(-12 * seconds);
            if (Math.Abs(left) >= 0.5f)
            {
                Roll(place - left);
                return true;
            }
            goal = null;
            Roll(place);
            return false;
        }
        Velocity *= MathF.Pow(LeftAfterASecond, seconds);
        if (Math.Abs(Velocity) < Stillness)
            Velocity = 0;
        Roll(offset + Velocity * seconds);
        return Velocity != 0;
    }

    /// <summary>Whoever comes back finds it where it was rolling to, and at rest.</summary>
    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (!IsActive)
            Offset = goal ?? offset;
    }

    protected override Vector2 Measure(Vector2 room)
    {
        var inset = new Vector2(Inset.Width, Inset.Height);
        var (length, breadth) = Turned(room - inset);
        var (content, widest) = LineUp(breadth);
        return Turned(Math.Min(length, content), float.IsFinite(breadth) ? breadth : widest * Lanes + (Lanes - 1) * Spacing) + inset;
    }

    protected override void Arrange()
    {
        var breadth = Turned(Size - new Vector2(Inset.Width, Inset.Height)).Breadth;
        end = Math.Max(0, LineUp(breadth).Content - Length);
        if (awaited is { } index)
            ScrollTo(index, atOnce: true);
        else if (!isHeld && offset > end)
            Offset = end;
        var (first, last) = InView();
        rows?.Show(this, first, last);

        if (rows is not null)
        {
            foreach (var (item, row) in rows.Shown)
                PutItem(row, item, Lane(breadth));
            return;
        }
        var next = 0;
        foreach (var each in Children)
        {
            if (each is Control { IsLaidOut: true } child)
                PutItem(child, next++, Lane(breadth));
        }
    }

    private void PutItem(Control child, int item, float lane)
    {
        var (from, length) = LineOf(item);
        var corner = Turned(from, item % Lanes * (lane + Spacing)) + new Vector2(Inset.Left, Inset.Top);
        var size = Turned(length, lane);
        PutAtPlace(child, SKRect.Create(corner.X, corner.Y, size.X, size.Y));
    }

    private (float Length, float Breadth) Turned(Vector2 size) => Across ? (size.X, size.Y) : (size.Y, size.X);

    private Vector2 Turned(float length, float breadth) => Across ? new(length, breadth) : new(breadth, length);

    private float Lane(float breadth) => (breadth + Spacing) / Lanes - Spacing;

    /// <summary>Finds out how long each line is, and with them the whole content, and how broad the broadest child.</summary>
    private (float Content, float Widest) LineUp(float breadth)
    {
        var room = Turned(float.PositiveInfinity, Lane(breadth));
        if (rows is { Count: 0 })
            return default;
        if (rows is not null)
        {
            var (length, wide) = Turned(rows.SizeIn(room));
            rowLength = ItemLength ?? length;
            return ((rows.Count + Lanes - 1) / Lanes * (rowLength + Spacing) - Spacing, wide);
        }
        lines.Clear();
        var (at, widest, index) = (0f, 0f, 0);
        foreach (var each in Children)
        {
            if (each is not Control { IsLaidOut: true } child)
                continue;
            var (length, wide) = Turned(child.SizeIn(room));
            if (index++ % Lanes == 0)
                lines.Add((at, 0));
            lines[^1] = (lines[^1].From, Math.Max(lines[^1].Length, ItemLength ?? length));
            at = lines[^1].From + lines[^1].Length + Spacing;
            widest = Math.Max(widest, wide);
        }
        return (Math.Max(0, at - Spacing), widest);
    }

    private (float From, float Length) LineOf(int item) =>
        rows is not null ? (item / Lanes * (rowLength + Spacing), rowLength) : lines.Count > 0 ? lines[Math.Clamp(item / Lanes, 0, lines.Count - 1)] : default;

    /// <summary>The first and the last item that can be seen, or soon will be.</summary>
    private (int First, int Last) InView()
    {
        if (rows is null or { Count: 0 })
            return (0, -1);
        var pitch = Math.Max(1, rowLength + Spacing);
        var before = Across ? Inset.Left : Inset.Top;
        var first = ((int)MathF.Floor((offset - before) / pitch) - LinesAhead) * Lanes;
        var last = ((int)MathF.Floor((offset - before + Turned(Size).Length) / pitch) + 1 + LinesAhead) * Lanes - 1;
        return (Math.Clamp(first, 0, rows.Count - 1), Math.Clamp(last, 0, rows.Count - 1));
    }

    /// <summary>Rolls until its start lies this far outside, or as far as it goes.</summary>
    public void RollTo(float place)
    {
        Velocity = 0;
        goal = Math.Clamp(place, 0, end);
        BeginToMove();
    }

    private void Roll(float place)
    {
        if (place == offset)
            return;
        offset = place;
        if (rows is not null && InView() != (rows.First, rows.Last))
            InvalidateLayout();
        Scrolled.Raise();
    }

    private void BeginToMove() => Run.Current.Stage.Systems.Interface.Move(this);
}
