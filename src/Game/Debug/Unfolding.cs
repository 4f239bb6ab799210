namespace Marivel.Game.Debug;

/// <summary>Of the panels that belong together, only one is open.</summary>
internal sealed class Unfolding
{
    private Control? open;

    public void Toggle(Control panel)
    {
        var opens = !panel.Active;
        if (open is { IsAlive: true })
            open.Active = false;
        panel.Active = opens;
        open = opens ? panel : null;
    }
}
