namespace Marivel.Host;

/// <summary>All tweens and clips under way.</summary>
internal sealed class MotionList
{
    public void Step()
    {
    }
}
