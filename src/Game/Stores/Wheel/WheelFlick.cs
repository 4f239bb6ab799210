using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Lets the wheel be pushed by hand: a click or a flick sets it going.</summary>
internal sealed class WheelFlick(SpinningWheelController controller) : Component, IClickHandler, IDragHandler
{
    /// <summary>In degrees a second.</summary>
    private const float Least = 90, MemorySeconds = 0.08f;

    private float speed, before;
    private double when;

    private PrizeWheel Wheel => (PrizeWheel)Owner;

    void IClickHandler.OnClick(PointerEvent touch) => controller.PayForSpin();

    void IDragHandler.OnGrab(PointerEvent touch)
    {
        before = AngleOf(touch);
        speed = 0;
        when = Time.Seconds;
    }

    void IDragHandler.OnBeginDrag(PointerEvent touch)
    {
    }

    void IDragHandler.OnDrag(PointerEvent touch)
    {
        if (controller.IsBusy)
            return;
        var angle = AngleOf(touch);
        var step = (angle - before + 540) % 360 - 180;
        Wheel.Turned += step;
        var seconds = (float)Math.Max(0.001, Time.Seconds - when);
        speed = float.Lerp(step / seconds, speed, MathF.Exp(-seconds / MemorySeconds));
        (before, when) = (angle, Time.Seconds);
    }

    void IDragHandler.OnEndDrag(PointerEvent touch)
    {
        // On a slow machine the last push is a whole frame ago, however quick the hand was.
        if (!touch.IsCancelled && MathF.Abs(speed) >= Least && Time.Seconds - when < MemorySeconds + Time.UnscaledDelta)
            controller.PayForSpin(MathF.Sign(speed));
    }

    /// <summary>Clockwise round the hub.</summary>
    private float AngleOf(PointerEvent touch)
    {
        var arm = Wheel.FromScreen(touch.Position) - Wheel.Size / 2;
        return MathF.Atan2(arm.Y, arm.X) * 180 / MathF.PI;
    }
}
