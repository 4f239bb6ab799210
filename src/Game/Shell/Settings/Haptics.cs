namespace Marivel.Game.Shell;

/// <summary>Lets the player's hand feel what happens. Desktops have nothing for that.</summary>
public static class Haptics
{
    public static Preference<bool> IsOn { get; } = new("HapticsEnabled", true);

    public static bool IsSupported => false;
}
