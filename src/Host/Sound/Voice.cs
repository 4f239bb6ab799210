namespace Marivel.Host;

/// <summary>A clip as the mixer plays it. The game sets what it should sound like; the way there is smooth, so that nothing clicks.</summary>
internal sealed class Voice(Samples samples, double start)
{
    private const float Smoothness = 1f / (0.03f * Mixer.SampleRate);
    private double position = start * samples.Rate;
    private float left;
    private float right;
    private bool begun;

    public volatile float Left;

    public volatile float Right;

    public volatile float Pitch = 1;

    public volatile bool Loops;

    private volatile bool stopped;

    /// <summary>How far into the clip it is, or null while nothing was heard of it.</summary>
    public double? Seconds => Volatile.Read(ref begun) ? Volatile.Read(ref position) / samples.Rate : null;

    public void Stop() => stopped = true;

    /// <summary>Adds itself to a buffer. False when it is over.</summary>
    public bool Mix(Span<float> buffer)
    {
        var (toLeft, toRight) = stopped ? (0, 0) : (Left, Right);
        var ready = samples.Ready;
        if (!begun)
        {
            if (stopped || ready <= position)
                return !stopped;
            // A clip's own beginning is as sharp as it was made; from its middle it swells.
            if (position == 0)
                (left, right) = (toLeft, toRight);
            Volatile.Write(ref begun, true);
        }
        var step = Pitch * samples.Rate / Mixer.SampleRate;
        var at = position;
        for (var i = 0; i < buffer.Length; i += 2)
        {
            if (at >= samples.Frames)
            {
                if (!Loops)
                {
                    Volatile.Write(ref position, samples.Frames);
                    return false;
                }
                at %= samples.Frames;
            }
            if (at >= ready)
                break;
            var (l, r) = Between((int)at, (float)(at - (int)at), ready);
            left += (toLeft - left) * Smoothness;
            right += (toRight - right) * Smoothness;
            buffer[i] += l * left;
            buffer[i + 1] += r * right;
            at += step;
        }
        Volatile.Write(ref position, at);
        return !stopped || left + right > 1e-4f;
    }

    private (float Left, float Right) Between(int frame, float part, int ready)
    {
        var here = samples.At(frame);
        if (part == 0)
            return here;
        var next = frame + 1 < ready ? samples.At(frame + 1) : ready == samples.Frames && Loops ? samples.At(0) : here;
        return (here.Left + (next.Left - here.Left) * part, here.Right + (next.Right - here.Right) * part);
    }
}
