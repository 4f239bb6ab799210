using Marivel.Game.Progression;

namespace Marivel.Game.Shell;

/// <summary>Whether the player wants to be reminded.</summary>
public sealed class ToggleNotifications : Toggle
{
    public ToggleNotifications()
        : base("Reminders") => Value = NotificationManager.AreWanted;

    public void OnToggleChange(bool value) => IsOn = value;
}
