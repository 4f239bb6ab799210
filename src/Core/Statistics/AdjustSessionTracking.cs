namespace Marivel.Core;

/// <summary>Counts the launches that last, and notes the second, fourth and eighth.</summary>
public sealed class AdjustSessionTracking : Component
{
    /// <summary>The number of this launch, and of the next one once it has lasted; 0 before the first.</summary>
    public static Preference<int> Launch { get; } = new("TotalSessions", 0);

    protected override void OnFirstFrame() => Start(CountLaunch());

    private static IEnumerator<Wait> CountLaunch()
    {
        yield return Wait.NextFrame;
        if (!Device.Current.IsFirst(nameof(AdjustSessionTracking)))
            yield break;
        var preferences = Device.Current.Preferences;
        var launch = Math.Max(1, Launch.Value);
        if (launch == 1)
            MVAnalytics.SendFunnelEvent("TG_GameStart", new() { ["Version"] = GameVersion.Text });
        if (preferences.GetText("InitialVersion") == "")
            preferences.Set("InitialVersion", GameVersion.Text);

        yield return Wait.Seconds(3);
        var token = launch switch
        {
            2 => AttributionKeys.SessionSecond_Android,
            4 => AttributionKeys.SessionFourth_Android,
            8 => AttributionKeys.SessionEight_Android,
            _ => "",
        };
        Attribution.Track(token);
        Launch.Value = launch + 1;
    }
}
