namespace Marivel.Core;

/// <summary>Lets one tap through and refuses the next ones for a short while, by what the player has seen of it.</summary>
public sealed class TapGuard(float seconds = 0.3f)
{
    /// <summary>Nobody sees what has just come and has chosen in less.</summary>
    public const float ToChoose = 0.8f;

    private double last = double.NegativeInfinity;

    /// <summary>Whether this tap counts; if so, the while begins anew.</summary>
    public bool Accepts()
    {
        if (Time.Looked - last < seconds)
            return false;
        Begin();
        return true;
    }

    /// <summary>The while begins without a tap.</summary>
    public void Begin() => last = Time.Looked;
}
