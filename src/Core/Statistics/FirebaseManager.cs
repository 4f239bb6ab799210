namespace Marivel.Core;

/// <summary>The game's client of the cloud service. Events that come before it has started wait for it, with the time at which they came.</summary>
public sealed class FirebaseManager : Component
{
    private static readonly PersistentVariable<int> level = PersistentVariable.Of("System", "Level", 0);
    private readonly List<Event> waiting = [];

    public static FirebaseManager Instance => One.Of<FirebaseManager>() ?? Make();

    /// <summary>Whether the player may have an account: grown up and not opted out.</summary>
    public static bool IsEnabled => !CCPA.IsGDPRorCCPAOut && !CCPA.IsMinor;

    /// <summary>The device's id, its characters in another order. Support mails carry the same.</summary>
    public static string UserID => Rearranged(Device.Current.Id);

    public bool AnalyticsInitialized { get; private set; }

    /// <summary>Every event begins with its time, the player's level and the user.</summary>
    /// <remarks>Some old events are sent straight from here; new ones go through <see cref="MVAnalytics"/>.</remarks>
    public static void SendEvents(string eventName, params (string Name, object Value)[] parameters)
    {
        if (!TLAnalyticsAdapter.IsEnabled)
            return;
        var sent = new Event(eventName,
        [
            ("timeStamp", Device.Current.Clock.Now.ToString("G", DateText.Culture)),
            ("Level", $"{level.Value}"),
            ("userID", UserID),
            .. parameters,
        ]);
        if (Instance.AnalyticsInitialized)
            AnalyticsLog.Write("event", sent.Name, sent.Parameters);
        else
            Instance.waiting.Add(sent);
    }

    /// <summary>Takes one character in turn from what is left and skips the next; hyphens fall out.</summary>
    internal static string Rearranged(string id)
    {
        var left = id.ToList();
        var result = "";
        for (var turn = 0; left.Count > 0; turn++)
        {
            var index = turn % left.Count;
            if (left[index] != '-')
                result += left[index];
            left.RemoveAt(index);
        }
        return result;
    }

    protected override void OnFirstFrame()
    {
        AnalyticsInitialized = true;
        SendEvents("OnOpenApp");
        foreach (var each in waiting)
            AnalyticsLog.Write("event", each.Name, each.Parameters);
        waiting.Clear();
    }

    protected override void OnFocus(bool focused)
    {
        if (focused)
            SendEvents("OnFocusApp");
    }

    private static FirebaseManager Make()
    {
        var client = new FirebaseManager();
        Scenes.Keep(new SceneObject("Controller").With(client));
        return client;
    }

    private sealed record Event(string Name, (string Name, object Value)[] Parameters);
}
