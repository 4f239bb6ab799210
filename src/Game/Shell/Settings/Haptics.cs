namespace Marivel.Game.Shell;

/// <summary>Lets the player's hand feel what happens. Desktops have nothing for that.</summary>
public static class Haptics
{
    private static readonly PerRun<Switch> state = new(static () => new Switch());

    public static bool IsSupported => false;

    public static bool IsOn
    {
        get => state.Value.IsOn;
        set => state.Value.IsOn = value && IsSupported;
    }

    private sealed class Switch
    {
        public bool IsOn { get; set; }
    }
}
