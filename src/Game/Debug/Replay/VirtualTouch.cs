namespace Marivel.Game.Debug;

/// <summary>Fingers that nobody has. What they do takes the way of real ones.</summary>
internal sealed class VirtualTouch
{
    /// <summary>The way is over before the time is, or lists would roll on.</summary>
    private const float MovingPart = 0.7f;

    /// <summary>While they touch anything, they reach through this.</summary>
    public Control? LetsThrough { get; set; }

    /// <summary>Each finger is pressed, moved and lifted. Ended early, they are lifted where they are.</summary>
    /// <param name="ways">In pixels of the window from its bottom left.</param>
    public IEnumerator<Wait> HoldClickOverSeconds(float seconds, params (Vector2 From, Vector2 To)[] ways)
    {
        var places = Array.ConvertAll(ways, static way => way.From);
        var isDown = true;
        LetsThrough?.BlocksTouches = false;
        try
        {
            foreach (var (finger, place) in places.Index())
                Pointer.Press(Screen.FromTouch(place), finger);
            yield return Wait.NextFrame;
            for (var elapsed = Time.Delta; elapsed < seconds; elapsed += Time.Delta)
            {
                foreach (var (finger, way) in ways.Index())
                    Pointer.Move(Screen.FromTouch(places[finger] = Along(way, elapsed / seconds)), finger);
                yield return Wait.NextFrame;
            }
            places = Array.ConvertAll(ways, static way => way.To);
            Lift();
            yield return Wait.NextFrame;
        }
        finally
        {
            if (isDown)
                Lift();
            LetsThrough?.BlocksTouches = true;
        }

        void Lift()
        {
            isDown = false;
            foreach (var (finger, place) in places.Index())
                Pointer.Release(Screen.FromTouch(place), finger);
        }
    }

    /// <summary>The first step already drags, or a list would lose the way up to there.</summary>
    private static Vector2 Along((Vector2 From, Vector2 To) way, float time)
    {
        var whole = Vector2.Distance(way.From, way.To);
        if (whole == 0)
            return way.To;
        var left = 1 - Math.Min(1, time / MovingPart);
        var gone = Math.Max((1 - left * left) * whole, Math.Min(whole, Pointer.DragThreshold * Screen.PixelsPerUnit + 1));
        return Vector2.Lerp(way.From, way.To, gone / whole);
    }
}
