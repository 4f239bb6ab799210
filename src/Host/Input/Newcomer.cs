namespace Marivel.Host;

/// <summary>Notices what comes under a pointer that rests: a click may still be meant for what lay there before.</summary>
internal sealed class Newcomer
{
    private const float SecondsToSee = 0.8f;

    private SceneObject? aim;
    private Vector2 seenFrom;
    private Vector2 cameTo;
    private float since = float.PositiveInfinity;
    private float sinceCalled = float.PositiveInfinity;

    /// <summary>Whether it has only just come, and the player has not moved towards it.</summary>
    public bool IsNews => since < SecondsToSee;

    public void Pass(float seconds)
    {
        since += seconds;
        sinceCalled += seconds;
    }

    /// <summary>The player brings other things under the pointer on purpose, such as with the wheel.</summary>
    public void Call() => sinceCalled = 0;

    /// <param name="aimAt">Tells what a click at a point is for.</param>
    public void Look(Vector2 pointer, Func<Vector2, SceneObject?> aimAt)
    {
        var now = aimAt(pointer);
        // Whoever slides from one thing to the next leaves the first where it was. If that has only just come, so has the next.
        if (now != aim && (pointer == seenFrom || aimAt(seenFrom) != aim))
            (cameTo, since) = (pointer, 0);
        if (sinceCalled < SecondsToSee || IsFar(seenFrom) || IsFar(cameTo))
            since = float.PositiveInfinity;
        (aim, seenFrom) = (now, pointer);

        // A hand that rests trembles as far on the desk, however small the window is.
        bool IsFar(Vector2 from) => Vector2.Distance(pointer, from) * Math.Min(1, Screen.PixelsPerUnit) > PointerPipeline.SamePlace;
    }
}
