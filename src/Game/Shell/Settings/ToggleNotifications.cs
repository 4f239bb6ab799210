namespace Marivel.Game.Shell;

/// <summary>Whether the player wants to be reminded.</summary>
public sealed class ToggleNotifications : PreferenceToggle
{
    protected override string Key => "NotifcationsRegistered";
}
