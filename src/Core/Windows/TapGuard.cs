namespace Marivel.Core;

/// <summary>Lets one tap through and refuses the next ones for a short while.</summary>
public sealed class TapGuard(float seconds = 0.3f)
{
    private double last = double.NegativeInfinity;

    /// <summary>Whether this tap counts; if so, the while begins anew.</summary>
    public bool Accepts()
    {
        if (Time.Seconds - last < seconds)
            return false;
        last = Time.Seconds;
        return true;
    }
}
