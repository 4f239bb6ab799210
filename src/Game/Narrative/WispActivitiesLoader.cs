using System.Globalization;

namespace Marivel.Game.Narrative;

/// <summary>Gives everybody in the house something to do, anew with each full hour.</summary>
public sealed partial class WispActivitiesLoader : Component
{
    private const string LastGeneration = "WispItemActivitiesLoader_StoredData";

    private static readonly TimeSpan period = TimeSpan.FromHours(1);

    private static readonly PerRun<bool> haveReloaded = new(static () => false);

    /// <summary>Everybody has something on their mind again, until a moment after they were placed.</summary>
    public static bool HaveActivitiesReloaded { get => haveReloaded.Value; set => haveReloaded.Value = value; }

    /// <summary>Until everybody may be given something else to do.</summary>
    public static TimeSpan LeftTimeForGeneration
    {
        get
        {
            // Hours are compared, as the date that was left behind may be any.
            var sinceThatHour = NTimeManager.CurrentTime - LastGenerationDate.AddTicks(-(LastGenerationDate.Ticks % period.Ticks));
            // An hour that is still to come was noted while the clock was wrong.
            return sinceThatHour >= TimeSpan.Zero && sinceThatHour < period ? period - sinceThatHour : TimeSpan.Zero;
        }
    }

    private static DateTime LastGenerationDate
    {
        get => DateText.Read(Json.Read<StoredData>(Device.Current.Preferences.GetText(LastGeneration))?.LastGenerationDate);
        set => Device.Current.Preferences.Set(LastGeneration, Json.Write(new StoredData(value.ToString(CultureInfo.InvariantCulture))));
    }

    /// <summary>Whether the hour is over for which all were given something to do.</summary>
    public static bool HasTimePassedForNewSeed() => LeftTimeForGeneration == TimeSpan.Zero;

    /// <summary>Lets everybody be given something else to do at once.</summary>
    public static void ResetLeftTimeForGeneration()
    {
        FreshenThoughts();
        LastGenerationDate = NTimeManager.CurrentTime - period;
    }

    /// <summary>Fills the rooms if it is time to; else they stay as they are.</summary>
    public static void LoadActivities(IReadOnlyList<LoadedFloor> loadedFloors)
    {
        if (!HasTimePassedForNewSeed())
            return;
        FreshenThoughts();
        LastGenerationDate = NTimeManager.CurrentTime;
        HouseCast.Fill(loadedFloors);
    }

    /// <summary>Leaves out of what a room has saved those who are there already, and those who no longer get along.</summary>
    public static HashSet<NActivityData> FilterSavedActivities(IEnumerable<NActivityData> saved) =>
        [.. ActivitiesFilter.FilterComposedList(Candidates(saved)).Select(static each => each.Activity)];

    /// <summary>Everybody has something on their mind again.</summary>
    private static void FreshenThoughts()
    {
        if (TutorialManager.Finished(TutorialKeys.TutorialEnded))
            HaveActivitiesReloaded = true;
    }

    private sealed record StoredData(string LastGenerationDate);
}
