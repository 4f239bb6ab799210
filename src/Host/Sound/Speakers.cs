namespace Marivel.Host;

/// <summary>All sounds under way. Their ends are timed by game time, so everything works without a sound device.</summary>
internal sealed class Speakers
{
    public void Step()
    {
    }

    public void End()
    {
    }
}
