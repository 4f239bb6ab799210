using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>Turns pages as the wheel rolls lists: one for each notch, and no farther than the last.</summary>
/// <param name="turn">Called with 1 for the next page and -1 for the one before.</param>
public sealed class PageWheel(Action<int> turn) : Component, IWheelHandler
{
    /// <summary>A swipe on a touchpad counts as many notches, of which most would be missed.</summary>
    private const double SecondsToSee = 0.15;

    private float rolled;
    private double turned;

    public void OnWheel(PointerEvent touch)
    {
        // Whoever rolls a list beside the pages goes on for a bit when it has come to its end.
        var isForList = touch.Hit?.FindAbove<ScrollList>() is { } list && list.Offset + list.Rest > 0;
        if (isForList || Time.Seconds - turned < SecondsToSee)
            return;
        // Touchpads tell of every bit of a notch.
        rolled = rolled * touch.Wheel.Y < 0 ? touch.Wheel.Y : rolled + touch.Wheel.Y;
        if (Math.Abs(rolled) < 1)
            return;
        turn(-Math.Sign(rolled));
        rolled = 0;
        turned = Time.Seconds;
    }
}
