using Marivel.Host;

namespace Marivel.Look;

/// <summary>A value that goes softly to another one, or to and fro between two, and rests when it has come there.</summary>
internal struct Sway
{
    private float from, to, seconds, linger, passed;
    private int left;

    public readonly bool IsMoving => left > 0;

    public readonly float Value => passed < seconds ? float.Lerp(from, to, Ease.InOutSine(passed / seconds)) : to;

    /// <param name="seconds">For each way.</param>
    /// <param name="times">How many ways: with an even number it ends where it began.</param>
    /// <param name="linger">Seconds between two ways.</param>
    public void Go(float goal, float seconds, int times = 1, float linger = 0) =>
        this = new Sway { from = Value, to = goal, seconds = seconds, linger = linger, left = times };

    public void Pass(float delta)
    {
        if (left == 0)
            return;
        passed += delta;
        if (passed < seconds + (left > 1 ? linger : 0))
            return;
        left--;
        if (left > 0)
            (from, to, passed) = (to, from, 0);
    }
}
