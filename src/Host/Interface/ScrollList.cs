namespace Marivel.Host;

/// <summary>Content longer than its room: dragged, rolled on and turned with the wheel.</summary>
/// <remarks>Give it children, or <see cref="Show{T}"/> items for which rows are made only where they can be seen.</remarks>
public class ScrollList(string? name = null) : Control(name), IDragHandler, IWheelHandler
{
    /// <summary>Runs in the direction one reads instead of down.</summary>
    public bool Across { get; set => Change(ref field, value); }

    /// <summary>How many items lie beside each other.</summary>
    public int Lanes { get; set => Change(ref field, value); } = 1;

    public float Spacing { get; set => Change(ref field, value); }

    /// <summary>The length of an item in the direction of the list; measured on the first one if not set.</summary>
    public float? ItemLength { get; set => Change(ref field, value); }

    /// <summary>How far it is scrolled from its start, in reference units.</summary>
    public float Offset { get; set; }

    /// <summary>How far it is scrolled, from 0 at its start to 1 at its end.</summary>
    public float Progress { get; set; }

    /// <summary>In reference units a second.</summary>
    public float Velocity { get; set; }

    public Signal Scrolled { get; } = new();

    protected internal override bool ClipsChildren => true;

    /// <summary>Shows a row for each item. They are made when they come into view and destroyed when they leave it.</summary>
    public void Show<T>(IReadOnlyList<T> items, Func<T, Control> row)
    {
    }

    /// <summary>Brings an item into view.</summary>
    public void ScrollTo(int index)
    {
    }

    public void OnBeginDrag(PointerEvent touch)
    {
    }

    public void OnDrag(PointerEvent touch)
    {
    }

    public void OnEndDrag(PointerEvent touch)
    {
    }

    public void OnWheel(PointerEvent touch)
    {
    }
}
