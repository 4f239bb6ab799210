namespace Marivel.Game.Debug;

/// <summary>Takes an action's word and its points, in pixels of the window from its bottom left.</summary>
internal delegate void Note(string action, params ReadOnlySpan<Vector2> points);

/// <summary>Makes taps, swipes and pinches of what fingers and the wheel do, each once it is over.</summary>
internal sealed class Gestures(Note note)
{
    private const float SwipePixels = 50;
    private const float PinchPixels = 20;

    private readonly List<Stroke> down = [];
    private readonly WheelZoom zoom = new(note);
    private bool isPinch;

    /// <summary>What was set rolling, and from where.</summary>
    private (Vector2 Start, ListsUnder Lists)? rolling;

    /// <summary>What begins there is left out.</summary>
    public Control? Ignored { get; set; }

    /// <summary>Called once a frame.</summary>
    public void Follow()
    {
        foreach (var touch in Pointer.Touches)
        {
            if (touch.Phase == TouchPhase.Began)
                Begin(touch);
            else if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
                End(touch);
        }
        if (Pointer.WheelWasTurned && Pointer.WheelTurns == 0)
            Roll();
        if (rolling?.Lists.HaveStopped() == true)
            FinishRolling();
        if (zoom.HasStopped)
            zoom.Finish();
    }

    /// <summary>The wheel was turned over the house.</summary>
    public void Zoom(Pinch pinch) => zoom.Turn(pinch);

    /// <summary>Notes what is still under way as if it ended here.</summary>
    public void Finish()
    {
        zoom.Finish();
        FinishRolling();
    }

    public void Forget()
    {
        down.Clear();
        rolling = null;
    }

    private void Begin(Touch touch)
    {
        var under = Pointer.Under(Screen.FromTouch(touch.Position));
        var lists = new ListsUnder(under);
        zoom.Finish();
        if (rolling?.Lists.Overlap(lists) == true)
            FinishRolling();
        if (Ignored is { } ours && under is [var top, ..] && (top == ours || top.IsBelow(ours)))
            return;
        // While the recording paused or input was off, nobody told that a finger was lifted.
        down.RemoveAll(each => each.Finger == touch.Finger || !Pointer.Touches.Any(other => other.Finger == each.Finger));
        for (var i = 0; i < down.Count; i++)
            down[i] = down[i] with { Start = PlaceOf(down[i]) };
        down.Add(new Stroke(touch.Finger, touch.Position, lists));
        isPinch = down.Count > 1;
    }

    private void End(Touch touch)
    {
        var index = down.FindIndex(each => each.Finger == touch.Finger);
        if (index < 0)
            return;
        if (touch.Phase == TouchPhase.Ended && !isPinch)
            Take(touch, down[index]);
        else if (touch.Phase == TouchPhase.Ended && down is [var one, var other])
            Take(one, other);
        down.RemoveAt(index);
    }

    private void Take(Touch touch, Stroke stroke)
    {
        var way = touch.Position - stroke.Start;
        if (touch.HasDragged && stroke.Lists.Follow(way))
        {
            FinishRolling();
            rolling = (stroke.Start, stroke.Lists);
            return;
        }
        // However short, a way by which something was dragged must not become a tap on it.
        if (touch.HasDragged ? way.Length() >= Pointer.DragThreshold * Screen.PixelsPerUnit : MathF.Round(way.Length(), 2) > SwipePixels)
            note("Swipe", stroke.Start, touch.Position);
        else if (touch is { HasDragged: false, OnlyStops: false })
            note("Tap", touch.Position);
    }

    private void Take(Stroke one, Stroke other)
    {
        var (to, otherTo) = (PlaceOf(one), PlaceOf(other));
        if (Vector2.Distance(one.Start, to) > PinchPixels && Vector2.Distance(other.Start, otherTo) > PinchPixels)
            note("Pinch", one.Start, to, other.Start, otherTo);
    }

    /// <summary>The wheel was turned over a list, or over something that doesn't care.</summary>
    private void Roll()
    {
        var place = Screen.ToTouch(Pointer.Position);
        if (rolling?.Start == place)
            return;
        Finish();
        rolling = (place, new ListsUnder(Pointer.Under(Pointer.Position)));
    }

    private void FinishRolling()
    {
        if (rolling is var (start, lists) && lists.Way is var way && way != Vector2.Zero)
            note("Swipe", start, start + way);
        rolling = null;
    }

    private static Vector2 PlaceOf(Stroke stroke) => Pointer.Touches.First(touch => touch.Finger == stroke.Finger).Position;

    private readonly record struct Stroke(int Finger, Vector2 Start, ListsUnder Lists);
}
