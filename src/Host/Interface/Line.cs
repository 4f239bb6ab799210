namespace Marivel.Host;

/// <summary>Children one after the other, in one direction.</summary>
public abstract class Line : Control
{
    private readonly bool across;

    private protected Line(string? name, bool across)
        : base(name) => this.across = across;

    public float Spacing { get; set => Change(ref field, value); }

    /// <summary>Where the children lie in the other direction, unless they say otherwise.</summary>
    public Align Items { get; set => Change(ref field, value); }

    /// <summary>Where the whole line lies if nothing in it grows; stretched, it spreads its children.</summary>
    public Align Content { get; set => Change(ref field, value); } = Align.Start;

    protected override Vector2 Measure(Vector2 room)
    {
        var inset = new Vector2(Inset.Width, Inset.Height);
        var (length, breadth) = Turned(room - inset);
        var lengths = new Lengths(this, length, breadth);
        var most = 0f;
        foreach (var each in Children)
        {
            if (Flows(each, out var child))
                most = Math.Max(most, Turned(child.SizeIn(Turned(lengths.Of(child), breadth))).Breadth);
        }
        return Turned(lengths.Total, most) + inset;
    }

    protected override void Arrange()
    {
        var inset = Inset;
        var (length, breadth) = Turned(Size - new Vector2(inset.Width, inset.Height));
        var lengths = new Lengths(this, length, breadth);
        var left = Math.Max(0, length - lengths.Filled);
        var at = Content switch { Align.Middle => left / 2, Align.End => left, _ => 0 };
        var gap = Spacing + (Content == Align.Stretch && lengths.Count > 1 ? left / (lengths.Count - 1) : 0);
        foreach (var each in Children)
        {
            if (!Flows(each, out var child))
            {
                if (each is Control { IsLaidOut: true } apart)
                    PutAtPlace(apart);
                continue;
            }
            var own = lengths.Of(child);
            var align = child.Aligned ?? Items;
            var isFixed = (across ? child.Height : child.Width) is not null;
            var wish = align == Align.Stretch && !isFixed ? breadth : Math.Min(breadth, Turned(child.SizeIn(Turned(own, breadth))).Breadth);
            var beside = align switch { Align.Start => 0, Align.End => breadth - wish, _ => (breadth - wish) / 2 };
            var corner = Turned(at, beside) + new Vector2(inset.Left, inset.Top);
            var size = Turned(own, wish);
            Put(child, SKRect.Create(corner.X, corner.Y, size.X, size.Y));
            at += own + gap;
        }
    }

    private static bool Flows(SceneObject each, out Control child)
    {
        child = (each as Control)!;
        return child is { IsLaidOut: true, Place: null };
    }

    private (float Length, float Breadth) Turned(Vector2 size) => across ? (size.X, size.Y) : (size.Y, size.X);

    private Vector2 Turned(float length, float breadth) => across ? new(length, breadth) : new(breadth, length);

    /// <summary>Shares out the length: children get what they wish, growing ones share the rest; if it is too short, those without a fixed size give way.</summary>
    private readonly struct Lengths
    {
        private readonly Line line;
        private readonly float breadth;
        private readonly float perGrow = -1;
        private readonly float squeeze = 1;

        public Lengths(Line line, float length, float breadth)
        {
            this.line = line;
            this.breadth = breadth;
            float stiff = 0, soft = 0, growing = 0, grow = 0;
            foreach (var each in line.Children)
            {
                if (!Flows(each, out var child))
                    continue;
                Count++;
                var wish = Wish(child);
                if (child.Grow > 0)
                {
                    growing += wish;
                    grow += child.Grow;
                }
                else if (IsStiff(child))
                    stiff += wish;
                else
                    soft += wish;
            }
            var gaps = Math.Max(0, Count - 1) * line.Spacing;
            Total = stiff + soft + growing + gaps;
            Filled = Total;
            if (!float.IsFinite(length))
                return;
            var left = length - gaps - stiff;
            if (soft > left)
                squeeze = Math.Max(0, left) / soft;
            if (grow > 0)
            {
                perGrow = Math.Max(0, left - soft) / grow;
                Filled = length;
            }
        }

        public int Count { get; }

        public float Total { get; }

        public float Filled { get; }

        public float Of(Control child)
        {
            if (child.Grow > 0 && perGrow >= 0)
                return perGrow * child.Grow;
            return IsStiff(child) ? Wish(child) : Wish(child) * squeeze;
        }

        private bool IsStiff(Control child) => (line.across ? child.Width : child.Height) is not null;

        private float Wish(Control child) => line.Turned(child.SizeIn(line.Turned(float.PositiveInfinity, breadth))).Length;
    }
}

/// <summary>Children side by side, in the direction one reads.</summary>
public class Row(string? name = null) : Line(name, across: true);

/// <summary>Children one below the other.</summary>
public class Column(string? name = null) : Line(name, across: false);
