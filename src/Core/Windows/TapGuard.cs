namespace Marivel.Core;

/// <summary>Lets one tap through and refuses the next ones for a short while, by what the player has seen of it.</summary>
public sealed class TapGuard(float seconds = 0.3f)
{
    private const float SecondsToRead = 0.35f;

    private double last = double.NegativeInfinity;

    /// <summary>For a price that is shown right now. On a machine that hangs it may come under a tap that was meant for what lay there before.</summary>
    public static TapGuard ForNewPrice() => new(SecondsToRead) { last = Time.Looked };

    /// <summary>Whether this tap counts; if so, the while begins anew.</summary>
    public bool Accepts()
    {
        if (Time.Looked - last < seconds)
            return false;
        last = Time.Looked;
        return true;
    }
}
