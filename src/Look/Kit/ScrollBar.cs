using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>Stands beside a long list, shows what part of it is seen, and scrolls it when pressed or dragged. Short lists have none.</summary>
public sealed class ScrollBar : Control, IPressHandler, IDragHandler, IWheelHandler
{
    private const float Wide = 24, Reach = 48, Edge = 4, ShortestKnob = 88;
    private readonly ScrollList list;

    /// <summary>How far below the knob's upper end the pointer holds it.</summary>
    private float grip;

    public ScrollBar(ScrollList list)
        : base("ScrollBar")
    {
        this.list = list;
        Width = Reach;
    }

    private bool IsNeeded => list.Offset + list.Rest > 1;

    private float Knob => Math.Max(ShortestKnob, Size.Y * list.Size.Y / (list.Size.Y + list.Offset + list.Rest));

    /// <summary>Whoever takes the knob moves nothing yet. Pressed elsewhere, it comes with its middle.</summary>
    void IPressHandler.OnPress(PointerEvent touch)
    {
        grip = touch.Position.Y - OnScreen.Top - (Size.Y - Knob) * list.Progress;
        if (grip < 0 || grip > Knob)
            grip = Knob / 2;
        Follow(touch);
    }

    void IPressHandler.OnRelease(PointerEvent touch)
    {
    }

    void IDragHandler.OnBeginDrag(PointerEvent touch)
    {
    }

    void IDragHandler.OnDrag(PointerEvent touch) => Follow(touch);

    void IDragHandler.OnEndDrag(PointerEvent touch)
    {
    }

    void IWheelHandler.OnWheel(PointerEvent touch) => list.OnWheel(touch);

    protected override bool Covers(Vector2 point) => IsNeeded && IsInside(point);

    protected override void Draw(Pen pen)
    {
        if (!IsNeeded)
            return;
        var left = (Size.X - Wide) / 2;
        pen.Canvas.DrawRoundRect(SKRect.Create(left, 0, Wide, Size.Y), Wide / 2, Wide / 2, pen.Brush(Board.Groove));
        var knob = SKRect.Create(left + Edge, Edge + (Size.Y - Knob) * list.Progress, Wide - 2 * Edge, Knob - 2 * Edge);
        pen.Canvas.DrawRoundRect(knob, knob.Width / 2, knob.Width / 2, pen.Brush(Palette.Teal));
    }

    private void Follow(PointerEvent touch) => list.Progress = Math.Clamp((touch.Position.Y - OnScreen.Top - grip) / (Size.Y - Knob), 0, 1);
}
