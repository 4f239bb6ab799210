namespace Marivel.Game.Progression;

/// <summary>
/// Keeps what the player is to be reminded of in a readable file, and shows it as a note of the desktop when its time comes
/// while the window is minimised. Nobody can be reminded while the game is closed.
/// </summary>
public static class NotificationManager
{
    public const string Daily = "daily_notify";
    public const string Box = "box_notify";

    private const string DefaultText = "ti tiri tiri ti ri... umh!";
    private static readonly PerRun<List<Notification>> schedule = new(Open);
    private static readonly PerRun<bool> isChanged = new(static () => false);

    public static IReadOnlyList<Notification> Schedule => schedule.Value;

    private static string ScheduleFile => Path.Combine(Device.Current.DataFolder, "notifications.json");

    /// <summary>Its key was misspelt when the first homes were saved.</summary>
    public static Preference<bool> AreWanted { get; } = new("NotifcationsRegistered", true);

    private static bool IsAllowed => AreWanted.Value && Device.Current.Preferences.GetInt("NOTIFLOCK") != 1;

    public static void CreateNotification(int secondsToWait, string message, string title, string idNotification) =>
        CreateNotification(Device.Current.Clock.Now.AddSeconds(secondsToWait), message, title, idNotification);

    /// <param name="returnTime">By the device's clock. Nothing is scheduled for a time that has passed.</param>
    /// <param name="message">A text of its own is shown for an empty one.</param>
    /// <param name="idNotification">The channel; what comes on <see cref="Daily"/> comes every day.</param>
    public static void CreateNotification(DateTime returnTime, string message, string title, string idNotification)
    {
        if (!IsAllowed || Device.Current.Clock.Now > returnTime)
            return;
        schedule.Value.Add(new Notification(idNotification, title, message == "" ? DefaultText : message, returnTime, idNotification == Daily));
        isChanged.Value = true;
        Log.Info("Notification Registered");
    }

    public static void CancelNotifications()
    {
        schedule.Value.Clear();
        isChanged.Value = true;
        Log.Info("Cancel Notifications");
    }

    private static List<Notification> Open()
    {
        Run.Current.Resting.Add(ShowDue);
        Run.Current.Settling.Add(Write);
        return File.Exists(ScheduleFile) ? Json.Read<List<Notification>>(File.ReadAllText(ScheduleFile)) ?? [] : [];
    }

    private static void ShowDue()
    {
        var now = Device.Current.Clock.Now;
        foreach (var due in schedule.Value.FindAll(each => each.Due <= now))
        {
            schedule.Value.Remove(due);
            if (due.RepeatsDaily)
                schedule.Value.Add(due with { Due = due.Due.AddDays(Math.Floor((now - due.Due).TotalDays) + 1) });
            isChanged.Value = true;
            if (IsAllowed)
                Device.Current.Desktop.Notify(due.Title, due.Text);
        }
    }

    /// <summary>Once, however much was changed.</summary>
    private static void Write()
    {
        if (!isChanged.Value)
            return;
        isChanged.Value = false;
        SafeFile.Write(ScheduleFile, Json.Write(schedule.Value));
    }
}

/// <summary>What the player is to be reminded of.</summary>
public sealed record Notification(string Channel, string Title, string Text, DateTime Due, bool RepeatsDaily);
